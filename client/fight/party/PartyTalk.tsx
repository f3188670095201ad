/*
 * Shows a portrait for each member of the own team with the icons last said beside it. The icons
 * come from fightChat by slot, and a tap on a bubble calls hush for that slot.
 */
import { observer } from 'mobx-react-lite';
import { FighterKind } from '../../../rules/enumerations.ts';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { ChatBubble, ChatPortrait } from '../scene/Bubbles.tsx';
import { fightChat, hush } from './fightChat.ts';
import styles from './PartyTalk.module.css';
import { partyFight } from './partyFight.ts';

const Speaker = observer(({ slot }: { slot: number }) => {
  const { kind, looks } = partyFight.ownTeam[slot]!;
  // An empty slot still yields an element, so the team keeps three children.
  if (kind === FighterKind.empty) return <div />;
  const { picture, colour } = looks;
  // No icons count as no value, which lets the layer fade the bubble out. The inner words come
  // from the layer, not from this line.
  const words = fightChat.bubbles[slot]!;
  return (
    <div className={styles.speaker}>
      <ChatPortrait slot={slot} picture={picture} colour={colour} size="4.5cqh" />
      <div className={styles.bubble}>
        <FadingLayer value={words.length > 0 ? words : undefined}>
          {(words) => (
            <button type="button" aria-label="Dismiss message" onClick={() => hush(slot)}>
              <ChatBubble icons={words} colour={colour} width="50cqw" height="4.5cqh" />
            </button>
          )}
        </FadingLayer>
      </div>
    </div>
  );
});

/** The faces of the own team, and what each of them said last. */
export const PartyTalk = () => (
  <div className={styles.team}>
    {[0, 1, 2].map((slot) => (
      <Speaker key={slot} slot={slot} />
    ))}
  </div>
);
