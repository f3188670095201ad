/*
 * Shows what players see while something loads or covers the screen: a tinted panel, a backdrop,
 * waiting signs, a notification switch and a titled card.
 */
import { DimBackdrop } from '../../views/DimBackdrop.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LoadingSquares } from '../../views/LoadingSquares.tsx';
import { NotificationOptInSwitch } from '../../views/NotificationOptInSwitch.tsx';
import { TintedBlurPanel } from '../../views/TintedBlurPanel.tsx';
import { TitledCard } from '../../views/TitledCard.tsx';
import { WaitingView } from '../../views/WaitingView.tsx';

/**
 * Has no state, so it renders the same each time. The picture's height is half the container's
 * width, which keeps its frame at two to one on any screen.
 */
export const WaitingPage = () => (
  <>
    <TintedBlurPanel tint="var(--violet)">
      <GameIcon source="background/fight/D1F1.png" width="100cqw" height="50cqw" />
    </TintedBlurPanel>
    <DimBackdrop opacity={0.5} />
    <WaitingView />
    <NotificationOptInSwitch />
    <TitledCard heading="Shard Lamp" colours={['#f5c400', '#635000']} ratio={0.75}>
      <p style={{ top: '45%' }}>Glows when somebody spends money.</p>
    </TitledCard>
    <LoadingSquares size="35cqw" ringWidth="2px" colour="var(--white)" />
  </>
);
