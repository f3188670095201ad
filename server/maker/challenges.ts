/*
 * Answers what players ask about the dungeons of others: the lists, the skills picked for a floor,
 * and the way in. Entering looks the maker's dungeon up again, since it may have changed after the
 * list was sent, then looks for a reason to refuse, and only then opens a run.
 */
import { catalogues } from '../../content/catalogues.ts';
import {
  ChallengeStatus,
  enterChallenge,
  listDungeons,
  listFellowDungeons,
  saveHardcorePick,
} from '../../protocol/messages/maker.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { MOST_EQUIPMENT_SETS, summarizeSet } from '../../rules/equipmentSets.ts';
import { BASIC_SKILL } from '../../rules/fight/usableSkills.ts';
import { MAKER_LEVEL } from '../../rules/levels.ts';
import { pickSkills } from '../../rules/maker/hardcore.ts';
import { isListedAt } from '../../rules/maker/sets.ts';
import { openRun } from '../fight/entry.ts';
import { type Asker, answer } from '../handlers.ts';
import { playerOf } from '../players/players.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { isFellowOf } from './attempts.ts';
import { dungeonOf, type OpenDungeon } from './dungeons.ts';
import { hasChallenged, listFellows, listFloor } from './lists.ts';
import { standingOf } from './standing.ts';

/**
 * Gives the first reason that applies, or undefined if the player may enter. The bound on the set
 * has to come first, because the set later serves as an index into the player's equipment.
 */
const reasonAgainst = (asker: Asker, dungeon: OpenDungeon, set: number): ChallengeStatus | undefined => {
  const { character } = asker;
  const floor = dungeon.floor - 1;
  if (set >= MOST_EQUIPMENT_SETS) return ChallengeStatus.refused;
  if (hasChallenged(asker, dungeon)) return ChallengeStatus.challenged;
  const { level } = character.basicData;
  if (level < MAKER_LEVEL || !isFloorOpen(floor, level)) return ChallengeStatus.notYet;
  if (summarizeSet(character.dungEquipSet[set]!, catalogues.equipment).floor > dungeon.floor) {
    return ChallengeStatus.equipmentTooHigh;
  }
  // The pass is only looked for here. It is taken by beginAttempt, so a run that is left before
  // its first turn costs nothing.
  const hasPass = character.challengeData[floor]! > 0 || isFellowOf(asker, dungeon.player);
  return hasPass ? undefined : ChallengeStatus.noPass;
};

/** Players get through the dungeons that others have built. */
export const challenges = [
  answer(listDungeons, (asker, wish) => ({ dungeons: listFloor(asker, wish) })),
  answer(listFellowDungeons, (asker, wish) => ({ dungeons: listFellows(asker, wish) })),

  answer(saveHardcorePick, (asker, pick) => ({
    status: keep(asker, pickSkills(valuesOf(asker), pick, catalogues.skills)),
  })),

  answer(enterChallenge, (asker, { maker, makerSet, set }) => {
    const { game, character } = asker;
    const now = game.clock.now();
    const player = maker === character.player ? undefined : playerOf(game, maker);
    const dungeon = player && dungeonOf(player, now);
    // A maker without a dungeon gives undefined, which matches no set number, so that case ends
    // here too.
    if (dungeon?.published.set !== makerSet || !isListedAt(dungeon.published.at, now)) {
      return { status: ChallengeStatus.gone };
    }
    const status = reasonAgainst(asker, dungeon, set);
    if (status !== undefined) return { status };

    // The bonus is fixed on entering, and the time of publishing tells count later whether the
    // attempt still belongs to the dungeon that is out.
    const { at, bonus } = standingOf(dungeon, now);
    const floor = dungeon.floor - 1;
    const skills = [BASIC_SKILL, ...character.hardcoreSkills[floor]!];
    const challenge = { maker, at, bonus, monsters: dungeon.rooms, skills };
    const opened = { rooms: dungeon.rooms.length, ...openRun(asker, { dungeon: 1, floor }, set, challenge) };
    return { status: ChallengeStatus.open, opened };
  }),
];
