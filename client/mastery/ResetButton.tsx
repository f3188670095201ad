import { observer } from 'mobx-react-lite';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { canReset, takePointsBack } from './reset.ts';

/** Lets players begin their way anew. */
export const ResetButton = observer(() => (
  <CornerToggleButton label="Reset Mastery" on={canReset()} onClick={takePointsBack}>
    <GameIcon source="icons/65.png" width="5cqh" height="5cqh" greyscale={!canReset()} />
  </CornerToggleButton>
));
