import './views/theme.css';
import './app/game.css';
import { createRoot, type ErrorInfo } from 'react-dom/client';
import { reportError } from './app/errorReporter.ts';
import { providePanels } from './app/panels.tsx';
import { Root } from './app/Root.tsx';
import { startGame } from './app/startUp.ts';
import { Guide, goBackFrom, pages, prepareWayIn } from './pages.tsx';
import { withQuietMotion } from './platform/quietMotion.ts';
import { keepWaitingViews } from './platform/waitingViews.ts';
import { watchers } from './watchers.ts';

providePanels(async () => (await import('./panels.ts')).panels);
keepWaitingViews();
startGame(watchers, goBackFrom, prepareWayIn);

const report = (error: unknown, { componentStack }: ErrorInfo) => reportError(error, componentStack);
const options = { onCaughtError: report, onUncaughtError: report };
createRoot(withQuietMotion(document.getElementById('game')!), options).render(<Root pages={pages} Guide={Guide} />);
