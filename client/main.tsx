import './views/theme.css';
import './app/game.css';
import { createRoot, type ErrorInfo } from 'react-dom/client';
import { reportError } from './app/errorReporter.ts';
import { providePanels } from './app/panels.tsx';
import { Root } from './app/Root.tsx';
import { startGame } from './app/startUp.ts';
import { areas } from './areas.ts';
import { backActions, Guide, pages } from './pages.tsx';
import { panels } from './panels.ts';
import { withQuietLoops } from './platform/quietLoops.ts';
import { provideAreas } from './village/areaScreens.ts';
import { watchers } from './watchers.ts';

providePanels(panels);
provideAreas(areas);
startGame(watchers, backActions);

const report = (error: unknown, { componentStack }: ErrorInfo) => reportError(error, componentStack);
const options = { onCaughtError: report, onUncaughtError: report };
createRoot(withQuietLoops(document.getElementById('game')!), options).render(<Root pages={pages} Guide={Guide} />);
