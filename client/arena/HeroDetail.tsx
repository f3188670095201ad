/*
 * Shows one hero's card with portrait, price, points, skills and description, and a button to buy
 * the hero. The record from the catalogue gives the fixed facts, while heroStanding tells what the
 * player has of the hero, which decides on the price, the labels and the button. The skills are
 * worked out from the hero's points: a skill that unlocks at 10 points is listed with 12 points in
 * its mastery entry, but not with 9, and a missing entry counts as 0.
 */
import { observer } from 'mobx-react-lite';
import { type HeroRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { LENT_HERO_PRICE } from '../../rules/shop/prices.ts';
import type { PanelValues } from '../app/panels.tsx';
import { catalogues, heroAt, skillAt } from '../catalogue/tables.ts';
import { skillPicture } from '../fight/scene/skillUser.ts';
import { showSkillInfo } from '../fight/skillInfo.tsx';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { buyHero } from '../shop/heroOffer.ts';
import { finalPathColour } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph, OfferGlyph } from '../views/glyphs.ts';
import { StatRingChart } from '../views/StatRingChart.tsx';
import { useScrollPlace } from '../views/scrollPlace.ts';
import styles from './HeroDetail.module.css';
import { HeroPortrait } from './HeroPortrait.tsx';
import { placeInDescription } from './heroDetail.ts';
import { heroStanding } from './heroStanding.ts';

/** What the hero's points have taught them. */
const skillsOf = ({ points }: HeroRecord): number[] =>
  catalogues.skills.flatMap(({ masteryEntry, unlockPoints }, skill) =>
    skill > 0 && masteryEntry > 0 && unlockPoints <= (points[masteryEntry] ?? 0) ? [skill] : [],
  );

/**
 * Standing leaves this out for an owned hero, so the price is always that of a hero still to be
 * bought.
 */
const Price = observer(({ hero }: { hero: number }) => {
  const { inRotation, kept } = heroStanding(hero);
  // Only a listed offer counts. If there is none, the item is undefined and the icon stands
  // without a price or discount.
  const item = catalogues.shopItems.find(
    ({ kind, listed, target }) => kind === ShopItemTypes.hero && listed && target === hero,
  );
  // Being in the rotation or being kept is enough for the lower price, and having both changes
  // nothing more. The discount label is a fixed text and isn't worked out from the two prices, so
  // it has to be adapted by hand when they change.
  const isLent = inRotation || kept;
  return (
    <span className={styles.price}>
      <GameIcon source={SHARDS} label="Shards" width="2.35cqh" height="2.35cqh" />
      {item && (isLent ? LENT_HERO_PRICE : item.price)}
      {item && isLent && <span className={styles.discount}>30% OFF</span>}
    </span>
  );
});

const Standing = observer(({ hero }: { hero: number }) => {
  const { owned, inRotation, kept } = heroStanding(hero);
  // Ownership comes first, since an owned hero may be in the rotation too and would otherwise show
  // a price.
  if (owned) return <span className={styles.owned}>Owned</span>;
  // The rotation goes before the kept mark: a hero that is both shows just the free rotation.
  return (
    <span className={styles.standing}>
      {inRotation && (
        <span className={styles.rotation}>
          <OfferGlyph /> Free rotation
        </span>
      )}
      {!inRotation && kept && (
        <span className={styles.kept}>
          <CheckGlyph /> Kept
        </span>
      )}
      <Price hero={hero} />
    </span>
  );
});

/** A hero of the arena: who they are, what they can do, and what they cost. */
export const HeroDetail = observer(({ hero, unlockable = true }: PanelValues['heroDetail']) => {
  const record = heroAt(hero);
  // The variant is passed on as the element for the pictures of the skills and for their
  // explanations, so that both match this hero.
  const { name, subtitle, description, variant } = record;
  // The markup calls the hook useScrollPlace for the description, so that paragraph must not
  // become conditional. The unlock button needs both a panel that allows it and a hero not yet
  // owned; the price doesn't depend on the panel.
  return (
    <div
      className={styles.hero}
      role="dialog"
      aria-label={name}
      style={{ '--path': finalPathColour(record.finalPath) }}
    >
      <div className={styles.card}>
        <h2>{name}</h2>
        <p className={styles.subtitle}>{subtitle}</p>
        <div className={styles.row}>
          <HeroPortrait hero={hero} size="8cqh" />
          <Standing hero={hero} />
        </div>
        <StatRingChart points={record.points} />
        <div className={styles.skills}>
          {skillsOf(record).map((skill) => (
            <button
              key={skill}
              type="button"
              aria-label={skillAt(skill).name}
              onClick={() => showSkillInfo(skill, variant)}
            >
              <GameIcon source={skillPicture(skill, { element: variant })} width="100%" height="100%" />
            </button>
          ))}
        </div>
        <p {...useScrollPlace<HTMLParagraphElement>(placeInDescription(hero))} className={styles.description}>
          {description}
        </p>
      </div>
      {unlockable && !heroStanding(hero).owned && (
        <button
          type="button"
          className={styles.unlock}
          style={{ '--letters': name.length }}
          onClick={() => buyHero(hero)}
        >
          Unlock
          <br />
          {name}
        </button>
      )}
    </div>
  );
});
