/*
 * Draws two pieces of a fight's result: the offer to rest at a checkpoint, and the verdict on a
 * room's challenge. The first reads the fight's end, the own fighter and the player's tokens from
 * shared stores, and as an observer it redraws when they change. The second works from its props
 * and the catalogue alone. Nothing is paid or healed here: the button hands over to rest.
 */
import { observer } from 'mobx-react-lite';
import { Resource } from '../../../rules/enumerations.ts';
import { heldOf } from '../../../rules/gains.ts';
import { catalogues, skillAt } from '../../catalogue/tables.ts';
import { playerValues } from '../../store/playerValues.ts';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { HpBar } from '../scene/HpBar.tsx';
import { skillPicture } from '../scene/skillUser.ts';
import styles from './Checkpoint.module.css';
import { showChallengeInfo } from './challengeInfo.ts';
import { partyFight } from './partyFight.ts';
import { rest, restGain } from './rest.ts';

/**
 * A limit of 0 stands for a skill without a count: it gets no figures and isn't marked as spent,
 * even if nothing is left. With limit 3 and left 0 the picture shows 0/3 and counts as spent.
 */
const Uses = observer(() => (
  <div className={styles.uses}>
    {partyFight.skills.map(({ skill, limit, left }) => (
      <span key={skill} role="img" aria-label={skillAt(skill).name} data-spent={limit > 0 && left === 0}>
        <GameIcon source={skillPicture(skill, partyFight.own.vitals)} width="100%" height="100%" />
        {limit > 0 && (
          <OutlinedText>
            {left}/{limit}
          </OutlinedText>
        )}
      </span>
    ))}
  </div>
));

/** Every tenth room of the Grand Dungeon lets the party recover, for Challenge Tokens. */
export const CheckpointRest = observer(() => {
  const { own, end } = partyFight;
  // Without an end the price falls back to 0, and then any number of tokens counts as enough.
  const price = end?.restPrice ?? 0;
  const tokens = heldOf(playerValues, Resource.challengeToken);
  // HpBar wants the HP under the name currentHp, so it is split off here and the other vitals pass
  // through unchanged.
  const { hp, ...vitals } = own.vitals;
  return (
    <div className={styles.checkpoint}>
      <h2>Checkpoint</h2>
      <p>
        You can rest for {price} Challenge Tokens to recover 50% of your missing HP ({restGain(own)}) and 1 skill usage
        for every skill.
      </p>
      <span className={styles.tokens} data-enough={tokens >= price}>
        <GameIcon
          source={`resources/${Resource.challengeToken}.png`}
          width="4cqh"
          height="4cqh"
          greyscale={tokens < price}
        />
        {tokens}/{price}
      </span>
      <div className={styles.hp}>
        <HpBar values={{ ...vitals, currentHp: hp }} width="40cqw" flare={-1} />
      </div>
      <Uses />
      <GameButton
        label="Rest"
        onClick={rest}
        width="40cqw"
        height="6.5cqh"
        fontSize="3.5cqh"
        gradient="var(--violet)"
      />
    </div>
  );
});

/** Whether the challenge of the room was kept. */
export const ChallengeResult = ({ id, kept }: { id: number; kept: boolean }) => {
  const record = catalogues.challenges[id];
  // Id 0 means no challenge and draws nothing, as does an id the catalogue doesn't have. This has
  // to come before the name of the record is read.
  if (id === 0 || !record) return null;
  return (
    <button type="button" className={styles.challenge} data-kept={kept} onClick={() => showChallengeInfo(id)}>
      <GameIcon source={`challs/${id}.png`} width="6.5cqh" height="6.5cqh" />
      <span>
        Challenge: {record.name}
        <b>{kept ? 'Completed' : 'Failed'}</b>
      </span>
    </button>
  );
};
