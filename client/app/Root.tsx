import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { DimBackdrop } from '../views/DimBackdrop.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { motion } from '../views/motion.ts';
import { WaitingView } from '../views/WaitingView.tsx';
import { ConfirmDialogView } from './ConfirmDialogView.tsx';
import { type ConfirmDialog, dialogs } from './confirmDialog.ts';
import { covering } from './covering.ts';
import { ErrorBoundary } from './ErrorBoundary.tsx';
import { NpcMessageBox } from './NpcMessageBox.tsx';
import { navigationState, type Route, routes } from './navigation.ts';
import { npcMessages } from './npcMessages.ts';
import { OverlayView } from './OverlayView.tsx';
import { overlays } from './overlays.ts';
import styles from './Root.module.css';
import { waitOverlay } from './waitOverlay.ts';

/** Players come back to the village again and again, until they leave the game. */
const staysBehind = (route: Route): boolean =>
  route === 'mainMenu' && navigationState.route !== 'login' && navigationState.route !== 'signUp';

const PageLayer = observer(({ pages }: { pages: Record<Route, ComponentType> }) =>
  routes.map((route) => {
    const Page = pages[route];
    return (
      <FadingLayer key={route} value={route === navigationState.route || undefined} stays={staysBehind(route)}>
        {() => (
          <ErrorBoundary>
            <Page />
          </ErrorBoundary>
        )}
      </FadingLayer>
    );
  }),
);

const OverlayLayers = observer(() =>
  ([0, 1] as const).map((slot) => (
    <FadingLayer key={slot} value={overlays.slots[slot]}>
      {({ opening, view }) => (
        <OverlayView key={opening} slot={slot}>
          {view}
        </OverlayView>
      )}
    </FadingLayer>
  )),
);

/** Screen readers say what comes up here. */
const NpcMessageLayer = observer(() => (
  <div role="status" className={styles.covered}>
    <FadingLayer value={npcMessages.shown} className={styles.letsTapsThrough}>
      {({ top, ...message }) => (
        <button
          type="button"
          className={styles.npcMessage}
          style={{ top: `${top * 100}cqh` }}
          onClick={npcMessages.hide}
        >
          <NpcMessageBox {...message} />
        </button>
      )}
    </FadingLayer>
  </div>
));

const WaitLayer = observer(() => (
  <FadingLayer value={waitOverlay.visible || undefined}>
    {() => (
      <>
        <DimBackdrop opacity={waitOverlay.opacity} />
        <WaitingView />
      </>
    )}
  </FadingLayer>
));

/** What a dialog or a panel covers can't be reached with keys or a screen reader either. */
const Covered = observer(({ by, children }: { by: () => boolean; children: ReactNode }) => (
  <div className={styles.covered} data-covered inert={by()}>
    {children}
  </div>
));

const hasPanel = (): boolean => overlays.slots.some(Boolean);
const hasDialog = (): boolean => dialogs.shown !== undefined;
const hasExplanation = (): boolean => dialogs.above !== undefined;

/** Each has buttons of its own, so that a double tap doesn't answer two of them. */
const viewOf = (dialog: ConfirmDialog) => <ConfirmDialogView key={dialog.shownAt} dialog={dialog} />;

const DialogLayers = observer(() => (
  <>
    <Covered by={hasExplanation}>
      <FadingLayer value={dialogs.shown}>{viewOf}</FadingLayer>
    </Covered>
    <FadingLayer value={dialogs.above}>{viewOf}</FadingLayer>
  </>
));

interface Props {
  pages: Record<Route, ComponentType>;
  /** Leads new players through the game, over its pages and panels. */
  Guide?: ComponentType;
}

/** The whole game on the screen, from its page up to what covers everything while players wait. */
export const Root = observer(({ pages, Guide }: Props) => (
  <main className={styles.screen} data-motion={motion()} data-route={navigationState.route}>
    <Covered by={hasDialog}>
      <Covered by={() => covering.get()}>
        <Covered by={hasPanel}>
          <PageLayer pages={pages} />
        </Covered>
        <OverlayLayers />
      </Covered>
      {Guide && (
        <ErrorBoundary dispensable>
          <Guide />
        </ErrorBoundary>
      )}
      <NpcMessageLayer />
    </Covered>
    <DialogLayers />
    <WaitLayer />
  </main>
));
