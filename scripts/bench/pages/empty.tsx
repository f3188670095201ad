/*
 * Renders a single button with React, as a yardstick for start times.
 */
import { createRoot } from 'react-dom/client';

createRoot(document.getElementById('page')!).render(
  <main>
    <button type="button">Empty</button>
  </main>,
);
