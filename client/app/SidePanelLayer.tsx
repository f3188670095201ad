import { observer } from 'mobx-react-lite';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { ErrorBoundary } from './ErrorBoundary.tsx';
import { sidePanel } from './sidePanel.ts';

/** Where the village page shows the open picker: over everything else of it. */
export const SidePanelLayer = observer(() => (
  <FadingLayer value={sidePanel.open}>
    {({ opening, view }) => <ErrorBoundary key={opening}>{view}</ErrorBoundary>}
  </FadingLayer>
));
