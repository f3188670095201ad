import { DimBackdrop } from '../../views/DimBackdrop.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LoadingSquares } from '../../views/LoadingSquares.tsx';
import { NotificationOptInSwitch } from '../../views/NotificationOptInSwitch.tsx';
import { TintedBlurPanel } from '../../views/TintedBlurPanel.tsx';
import { WaitingView } from '../../views/WaitingView.tsx';

export const WaitingPage = () => (
  <>
    <TintedBlurPanel tint="var(--violet)">
      <GameIcon source="background/fight/D1F1.png" width="100cqw" height="50cqw" />
    </TintedBlurPanel>
    <DimBackdrop opacity={0.5} />
    <WaitingView />
    <NotificationOptInSwitch />
    <LoadingSquares size="35cqw" ringWidth="2px" colour="var(--white)" />
  </>
);
