/*
 * Draws the small badges and worded labels for ownership, sales, limited editions and kinds of
 * flare. A bare mark is a glyph inside a span with the image role and a spoken name, and a label
 * puts such a mark beside visible words. The flare mark and the flare label read the same table,
 * so a sign and its name can't drift apart.
 */
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import {
  CheckGlyph,
  HpFlareGlyph,
  LimitedGlyph,
  ProfileFlareGlyph,
  RankingFlareGlyph,
  SaleGlyph,
} from '../views/glyphs.ts';
import styles from './marks.module.css';

/** Small signs on what the shop sells. */

export const OwnedMark = () => (
  <span role="img" aria-label="Owned" className={styles.owned}>
    <CheckGlyph />
  </span>
);

export const SaleMark = () => (
  <span role="img" aria-label="On sale" className={styles.sale}>
    <SaleGlyph />
  </span>
);

export const LimitedMark = () => (
  <span role="img" aria-label="Limited edition" className={styles.limited}>
    <LimitedGlyph />
  </span>
);

/**
 * The keys define `FlareKind`, so an entry added here is accepted at once by both flare
 * components.
 */
const flareKinds = {
  [ShopItemTypes.flareHP]: { name: 'HP Bar Flare', Glyph: HpFlareGlyph },
  [ShopItemTypes.flareProfile]: { name: 'Profile Flare', Glyph: ProfileFlareGlyph },
  [ShopItemTypes.flareRanking]: { name: 'Ranking Flare', Glyph: RankingFlareGlyph },
} as const;
export type FlareKind = keyof typeof flareKinds;

/**
 * Takes its spoken name from the table, since the glyph gives no text of its own here.
 */
export const FlareKindMark = ({ kind }: { kind: FlareKind }) => {
  const { name, Glyph } = flareKinds[kind];
  return (
    <span role="img" aria-label={name} className={styles.flare}>
      <Glyph />
    </span>
  );
};

export const FlareKindLabel = ({ kind }: { kind: FlareKind }) => (
  <span className={styles.label}>
    <FlareKindMark kind={kind} />
    {flareKinds[kind].name}
  </span>
);

export const OwnedLabel = () => (
  <span className={styles.label} data-colour="green">
    Owned
    <OwnedMark />
  </span>
);

export const LimitedEditionLabel = () => (
  <span className={styles.label} data-colour="amber">
    <span className={styles.twoLines}>Limited Edition</span>
    <LimitedMark />
  </span>
);
