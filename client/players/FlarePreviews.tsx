/*
 * Shows a flare on the thing that it decorates, together with its name from the catalogue. The
 * profile and ranking previews leave picture and movement to FlareFrame, while the HP preview goes
 * through FlaredHpBar, which is exported without the name for use elsewhere.
 */
import { observer } from 'mobx-react-lite';
import { hpFlareAt, profileFlareAt, rankingFlareAt } from '../catalogue/tables.ts';
import { HpBar } from '../fight/scene/HpBar.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { FlareFrame } from './FlareFrame.tsx';
import styles from './FlarePreviews.module.css';

/** Flares as they look in use, each with its name. */

interface Props {
  flare: number;
}

/**
 * Current, maximum and cap are equal, so 150 of 150 makes a full bar, with neither shield nor
 * erosion to cover the flare.
 */
const unhurt = { currentHp: 150, maxHp: 150, shield: 0, hpCap: 150, erosion: 0 };

const Name = ({ children }: { children: string }) => (
  <OutlinedText outline={2} className={styles.name}>
    {children}
  </OutlinedText>
);

/** An HP bar of somebody unhurt. */
export const FlaredHpBar = ({ flare, width }: Props & { width: string }) => (
  <HpBar values={unhurt} width={width} flare={flare} textHidden />
);

/**
 * The smaller length wins: in a container of 400 by 600 px, the bar gets min(200, 180) = 180 px.
 */
export const HpFlarePreview = observer(({ flare }: Props) => (
  <span className={styles.hp}>
    <Name>{hpFlareAt(flare).name}</Name>
    <FlaredHpBar flare={flare} width="min(50cqw, 30cqh)" />
  </span>
));

export const ProfileFlarePreview = observer(({ flare }: Props) => (
  <span className={styles.profile}>
    <FlareFrame kind="profile" flare={flare} width="min(95cqw, 50cqh)" />
    <Name>{profileFlareAt(flare).name}</Name>
  </span>
));

export const RankingFlarePreview = observer(({ flare }: Props) => (
  <span className={styles.ranking}>
    <FlareFrame kind="ranking" flare={flare} width="min(92.5cqw, 50cqh)" />
    <Name>{rankingFlareAt(flare).name}</Name>
  </span>
));
