import { observer } from 'mobx-react-lite';
import type { ShownFighter } from '../playback/shownFighter.ts';
import { HpBar } from './HpBar.tsx';
import { isKeeperShown } from './keeper.ts';

interface Props {
  shown: ShownFighter;
  /** A CSS length. */
  width: string;
  /** On the right side of the scene. */
  mirrored?: boolean;
  frenzy: boolean;
}

/** The HP bar of a fighter on the scene. */
export const FighterHpBar = observer(({ shown, width, mirrored, frenzy }: Props) => (
  <HpBar
    values={shown}
    width={width}
    flare={shown.fighter.looks.hpFlare}
    mirrored={mirrored}
    frenzy={frenzy}
    keeper={isKeeperShown(shown)}
  />
));
