import { observer } from 'mobx-react-lite';
import type { ShopItemRecord } from '../../protocol/catalogues/records.ts';
import { Chest } from '../rewards/Chest.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { foundSkin } from './openChest.ts';
import styles from './SkinChest.module.css';

const SIZE = 'min(40cqw, 12.5cqh)';

/** A chest with skins. While it opens, the one that was found rises out of it. */
export const SkinChest = observer(({ record: { frames } }: { record: ShopItemRecord }) => {
  const { skin } = foundSkin;
  if (skin === 0) return <GameIcon source={frames[0]} width={SIZE} height={SIZE} />;
  // The fourth picture belongs to neither the opening nor the open chest.
  const opening = frames.filter((_, frame) => frame !== 3);
  return (
    <span className={styles.chest}>
      <Chest frames={opening} opening size={SIZE} swing={`calc(0.075 * ${SIZE})`} lid={900} />
      <span className={styles.skin}>
        <GameIcon source={`skins/${skin}.png`} width="100%" height="100%" />
      </span>
    </span>
  );
});
