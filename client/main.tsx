import './views/theme.css';
import './app/game.css';
import { createRoot } from 'react-dom/client';
import { providePanels } from './app/panels.tsx';
import { Root } from './app/Root.tsx';
import { startGame } from './app/startUp.ts';
import { pages } from './pages.tsx';
import { panels } from './panels.ts';

startGame();
providePanels(panels);
createRoot(document.getElementById('game')!).render(<Root pages={pages} />);
