import './views/theme.css';
import './app/game.css';
import { flushSync } from 'react-dom';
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
const root = createRoot(withQuietMotion(document.getElementById('game')!), options);
// With its effects, or the first picture would still show what covers the login page, and newcomers wait for the next one.
flushSync(() => root.render(<Root pages={pages} Guide={Guide} />));
