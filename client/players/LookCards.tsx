/*
 * Draws the cards on which players pick a title, skin or flare, and a tap puts the thing on. A
 * card looks its number up in the catalogue and compares it with the stored data to learn whether
 * it is worn and whether to dim it. Card then adds the entry around it and the sign for new
 * things. Flares pass through FlareCard first, since they differ just in catalogue, look and
 * picture. No card keeps state of its own: what is worn comes from the data store.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { wornSorts } from '../../rules/players/looks.ts';
import { masteryPathFlags } from '../../rules/stats/masteryGains.ts';
import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { hpFlareAt, profileFlareAt, rankingFlareAt, skinAt, titleAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { treeColours } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { NewGlyph } from '../views/glyphs.ts';
import { PickerEntry } from '../views/PickerPage.tsx';
import { FlareFrame } from './FlareFrame.tsx';
import { FlaredHpBar } from './FlarePreviews.tsx';
import styles from './LookCards.module.css';
import { wearLook, wearOwnSkin } from './ownLook.ts';

interface Props {
  /** Of the title, skin or flare. */
  number: number;
}

interface CardProps extends Props {
  /**
   * Also the index into newUnlockables, so it has to be the sort that the number belongs to, or
   * the sign for new things looks in the wrong list.
   */
  sort: OwnedSort;
  name: string;
  chosen: boolean;
  /**
   * Reaches the styles as a data attribute and isn't passed on to PickerEntry, so a dimmed card
   * keeps its onClick.
   */
  dimmed: boolean;
  look?: string;
  onClick: () => void;
  children: ReactNode;
}

/** What everything that can be worn has in common. */
const Card = observer(({ number, sort, name, chosen, dimmed, look = '', onClick, children }: CardProps) => (
  <PickerEntry label={name} chosen={chosen} onClick={onClick}>
    <span className={`${styles.card} ${look}`} data-dimmed={dimmed}>
      {children}
    </span>
    {dataStore.read('newUnlockables')[sort]!.includes(number) && (
      <span role="img" aria-label="New" className={styles.new}>
        <NewGlyph />
      </span>
    )}
  </PickerEntry>
));

/**
 * Without a colour, as on the flare cards, React leaves the property out and the stylesheet
 * decides.
 */
const Words = ({ name, description, colour }: { name: string; description: string; colour?: string }) => (
  <span className={styles.words}>
    <strong style={{ color: colour }}>{name}</strong>
    <span>{description}</span>
  </span>
);

/**
 * The level of exactly minLevel is enough: for 20, a player of level 19 is held back and one of
 * level 20 isn't.
 */
const isTooHigh = (minLevel: number): boolean => dataStore.read('basicData').level < minLevel;
/**
 * For each sort, wornSorts names the field of basicData with the number worn. Skins don't come
 * through here; their card compares the skin field itself.
 */
const isWorn = (sort: keyof typeof wornSorts, number: number): boolean =>
  dataStore.read('basicData')[wornSorts[sort].worn] === number;

export const TitleCard = observer(({ number }: Props) => {
  const { name, description, condition, secretCondition, minLevel } = titleAt(number);
  // Until a title is owned, its name and description stay hidden, but its condition shows unless
  // that is secret. Once owned, even a secret condition can be read, and a level that is too low
  // merely dims the card.
  const isOwned = dataStore.read('titles').includes(number);
  return (
    <Card
      number={number}
      sort={OwnedSort.titles}
      name={isOwned ? name : '???'}
      chosen={isWorn(OwnedSort.titles, number)}
      dimmed={!isOwned || isTooHigh(minLevel)}
      look={styles.title}
      onClick={() => wearLook({ sort: OwnedSort.titles, number })}
    >
      {isOwned ? <strong>{name}</strong> : <em>???</em>}
      {isOwned && <span>{description}</span>}
      <span className={styles.condition}>Condition: {!isOwned && secretCondition ? 'Secret' : condition}</span>
    </Card>
  );
});

export const SkinCard = observer(({ number }: Props) => {
  // The mastery flags are indexed by path itself, but masteryPathInfos by path - 1. Path 3 reads
  // entry 2; path 0 finds no entry at -1 and takes the colour of tree 0.
  const { name, description, path } = skinAt(number);
  // The present colour goes along to wearOwnSkin, so that a tap changes the skin and keeps the
  // colour.
  const { skin, colour } = dataStore.read('basicData');
  return (
    <Card
      number={number}
      sort={OwnedSort.skins}
      name={name}
      chosen={skin === number}
      dimmed={!masteryPathFlags(dataStore.read('masteryData'))[path]}
      look={styles.skin}
      onClick={() => wearOwnSkin({ skin: number, colour })}
    >
      <GameIcon source={`skins/${number}.png`} width="10cqh" height="10cqh" recolour={colour} mirrored />
      <Words
        name={name}
        description={description}
        colour={treeColours[masteryPathInfos[path - 1]?.treeIndex ?? 0][2]}
      />
    </Card>
  );
});

/**
 * The keys also make up the type of sort that FlareCard accepts, so a further sort of flare needs
 * its lookup here first.
 */
const flares = {
  [OwnedSort.profileFlares]: profileFlareAt,
  [OwnedSort.rankingFlares]: rankingFlareAt,
  [OwnedSort.hpFlares]: hpFlareAt,
};

/**
 * Ownership isn't looked at here: the level alone dims a flare.
 */
const FlareCard = observer(
  ({ number, sort, look, children }: Props & { sort: keyof typeof flares; look?: string; children: ReactNode }) => {
    const { name, description, minLevel } = flares[sort](number);
    return (
      <Card
        number={number}
        sort={sort}
        name={name}
        chosen={isWorn(sort, number)}
        dimmed={isTooHigh(minLevel)}
        look={look}
        onClick={() => wearLook({ sort, number })}
      >
        {children}
        <Words name={name} description={description} />
      </Card>
    );
  },
);

export const ProfileFlareCard = ({ number }: Props) => (
  <FlareCard number={number} sort={OwnedSort.profileFlares} look={styles.profileFlare}>
    <FlareFrame kind="profile" flare={number} width="85cqw" />
  </FlareCard>
);

export const RankingFlareCard = ({ number }: Props) => (
  <FlareCard number={number} sort={OwnedSort.rankingFlares} look={styles.rankingFlare}>
    <FlareFrame kind="ranking" flare={number} width="86cqw" />
  </FlareCard>
);

/**
 * Shares its layout class with the skin cards, so a change to that class shows on both.
 */
export const HpFlareCard = ({ number }: Props) => (
  <FlareCard number={number} sort={OwnedSort.hpFlares} look={styles.skin}>
    <FlaredHpBar flare={number} width="min(40cqw, 25cqh)" />
  </FlareCard>
);
