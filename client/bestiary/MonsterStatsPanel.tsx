/*
 * Shows a monster's attacks, weaknesses, resistances and loot as icons that can be tapped for an
 * explanation. knowledgeOf tells how much the player knows, and knownOf cuts each list of the
 * record down to that. A question mark stands for entries that are still hidden. The loot row is
 * also used alone, without its label.
 */
import { observer } from 'mobx-react-lite';
import { MonsterElementCode } from '../../protocol/catalogues/records.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { equipmentAt, monsterAt, resourceAt, statusEffectAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { elementNames } from '../views/ElementBadge.tsx';
import { showEquipmentDetail, showResourceDetail } from '../views/equipmentDetail.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './MonsterStatsPanel.module.css';
import { knowledgeOf, knownOf, type MonsterKnowledge } from './monsterKnowledge.ts';

const ICON = '3cqh';

/** What the rows of a monster's page say about an element or a kind of damage. */
const rows = {
  attacks: { label: 'Attack', says: 'has access to', title: 'Damage', icons: ['14', '15'], stats: [2, 3] },
  weaknesses: { label: 'Weakness', says: 'is weak to', title: 'Weakness', icons: ['16', '17'], stats: [4, 5] },
  resistances: {
    label: 'Resistance',
    says: 'is resistant to',
    title: 'Resistance',
    icons: ['16', '17'],
    stats: [4, 5],
  },
} as const;
/**
 * The keys are also fields of a monster's record, which lets a row look up its own list.
 */
type Row = keyof typeof rows;

/**
 * The number of the status effect whose name serves as the title for healing.
 */
const HEAL_POWER = 9;

/**
 * Builds the icon, title and message for one code of a row; the same object feeds the button and
 * the dialog. Healing comes first because its sentence doesn't depend on the row.
 */
const explain = (row: Row, code: MonsterElementCode) => {
  const { says, title, icons, stats } = rows[row];
  const heals = { icon: 'icons/21.png', title: statusEffectAt(HEAL_POWER).name };
  if (code === MonsterElementCode.healing) {
    return { ...heals, message: 'This monster has access to HP restoring skills.' };
  }
  // In icons and stats the physical entry comes first and the magic one second. Magic in the
  // weaknesses row takes icon 17 and the name of status effect 5, and reads "is weak to magic
  // skills".
  const magic = code === MonsterElementCode.magic;
  if (magic || code === MonsterElementCode.physical) {
    return {
      icon: `icons/${icons[magic ? 1 : 0]}.png`,
      title: statusEffectAt(stats[magic ? 1 : 0]).name,
      message: `This monster ${says} ${magic ? 'magic' : 'physical'} skills.`,
    };
  }
  // What remains are elements. Their picture is the row's first icon with the code added: code 2
  // among the attacks gives icons/14.2.png.
  const element = elementNames[code]!;
  return {
    icon: `icons/${icons[0]}.${code}.png`,
    title: `${element} ${title}`,
    message: `This monster ${says} ${element} skills.`,
  };
};

interface RowProps {
  monster: number;
  knowledge: MonsterKnowledge;
  /**
   * Left out where the loot stands alone.
   */
  label?: string;
}

const ElementRow = ({ monster, knowledge, row }: RowProps & { row: Row }) => {
  // The dash for "none" appears only when nothing is known and nothing is hidden; as long as
  // something is hidden, the question mark shows instead, so the player isn't told that the list
  // is empty.
  const { known, more } = knownOf(monsterAt(monster)[row], knowledge);
  return (
    <p>
      {rows[row].label}:
      {known.map((code) => {
        const question = explain(row, code);
        return (
          <button key={code} type="button" aria-label={question.title} onClick={() => showConfirmDialog(question)}>
            <GameIcon source={question.icon} width={ICON} height={ICON} />
          </button>
        );
      })}
      {more ? ' ?' : known.length === 0 && ' -'}
    </p>
  );
};

/** With the BeastMaster's help, players know all loot of what they have met. */
const LootRow = observer(({ monster, knowledge, label }: RowProps) => {
  const { resources, equipment } = monsterAt(monster);
  const { beastMaster } = dataStore.read('purchaseData');
  // With beastMaster the whole list passes, so no question mark follows it.
  const knownLoot = (list: readonly number[]) => (beastMaster ? list : knownOf(list, knowledge).known);
  const tiles = [
    { all: resources, folder: 'resources', nameOf: (item: number) => resourceAt(item).name, show: showResourceDetail },
    {
      all: equipment,
      folder: 'equipment',
      nameOf: (item: number) => equipmentAt(item).name,
      // Level 0 is the lowest one, as stored levels count from 0.
      show: (item: number) => showEquipmentDetail({ item, level: 0 }),
    },
  ];
  // Before the first meeting only the label shows, even with beastMaster. Afterwards each kind of
  // loot gets its own question mark: 2 known of 3 resources adds one behind the resources,
  // whatever is known of the equipment.
  return (
    <p>
      {label}
      {knowledge.met &&
        tiles.map(({ all, folder, nameOf, show }) => {
          const known = knownLoot(all);
          return (
            <span key={folder}>
              {known.map((number) => (
                <button key={number} type="button" aria-label={nameOf(number)} onClick={() => show(number)}>
                  <GameIcon source={`${folder}/${number}.png`} width={ICON} height={ICON} />
                </button>
              ))}
              {known.length < all.length && ' ?'}
            </span>
          );
        })}
    </p>
  );
});

/** A monster's ways to fight and what it leaves behind. The more often it was seen, the more shows. */
export const MonsterStatsPanel = observer(({ monster }: { monster: number }) => {
  // Worked out once and handed to all rows, so that they agree on what the player knows.
  const knowledge = knowledgeOf(monster);
  return (
    <div className={styles.stats}>
      {(Object.keys(rows) as Row[]).map((row) => (
        <ElementRow key={row} monster={monster} knowledge={knowledge} row={row} />
      ))}
      <LootRow monster={monster} knowledge={knowledge} label="Loot:" />
    </div>
  );
});

/** Only what it leaves behind. */
export const MonsterLoot = observer(({ monster }: { monster: number }) => (
  <div className={styles.loot}>
    <LootRow monster={monster} knowledge={knowledgeOf(monster)} />
  </div>
));
