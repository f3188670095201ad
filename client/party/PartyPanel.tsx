/*
 * Shows the party as three cards, the player in the middle, with the Fellows Board for filling a
 * free place. Cards draw what partyStatus says about members and queues, while partyState holds
 * which place is selected and whether the player is available. A tap on a card goes to
 * tapPartySlot with its place, 0 for the player and 1 or 2 for the others, and what it changes
 * comes back through those states. The mode decides whose look and emblem a card takes: in the
 * arena the picked hero can replace the player's own.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { FightMode, MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA, type Colour, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { heroAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import type { PartyMember } from '../store/values.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { CloseGlyph, PlusGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { FellowsBoard } from './FellowsBoard.tsx';
import { availableFellows } from './fellows.ts';
import styles from './PartyPanel.module.css';
import { PlayerStatusDot } from './PlayerStatusDot.tsx';
import { tapPartySlot } from './partySlots.ts';
import { memberAt, partyState } from './partyState.ts';

interface Look {
  skin: number;
  colour: Colour;
}

/** In the arena, heroes fight in their own look or in one that the player has chosen for them. */
const arenaLook = ({ hero, skin }: PartyMember['pick'], own: Look): Look => {
  // Hero 0 means that none is picked.
  if (hero === 0) return own;
  const { skin: usual, colour } = heroAt(hero);
  // The hero's usual skin comes with the hero's colour. Another skin takes the colour of the
  // player, so the two parts of a look can have different sources.
  return { skin, colour: skin === usual ? colour : own.colour };
};

/** Others are known by their own look, unless their hero came as everybody knows them. */
const arenaLookOfMember = ({ hero, skin }: PartyMember['pick'], own: Look): Look =>
  hero > 0 && skin === heroAt(hero).skin ? heroAt(hero) : own;

/** What somebody is queued for. */
const QueueIcons = ({ queues, size }: { queues: readonly Place[]; size: string }) => {
  // Floors share one icon however many there are: two floors and the arena give two icons, not
  // three. The icon number serves as the key, which works because a kind appears at most once.
  const icons = [
    queues.some((place) => place !== ARENA && place !== GRAND_DUNGEON) && 43,
    queues.includes(ARENA) && 77,
    queues.includes(GRAND_DUNGEON) && 87,
  ];
  // A kind that nobody queued for is false here, which React renders as nothing.
  return icons.map((icon) => icon && <GameIcon key={icon} source={`icons/${icon}.png`} width={size} height={size} />);
};

type Glow = 'invited' | 'floors' | 'arena' | 'grandDungeon';

const glowOf = (queues: readonly Place[]): Glow | undefined => {
  if (queues.length === 0) return undefined;
  // A card has one glow even when several icons show, so the order decides: the arena goes before
  // the Grand Dungeon, and that before the floors.
  if (queues.includes(ARENA)) return 'arena';
  return queues.includes(GRAND_DUNGEON) ? 'grandDungeon' : 'floors';
};

interface CardProps {
  label: string;
  glow: Glow | undefined;
  caption: string | undefined;
  /** The player looks for somebody for this place. */
  selected?: boolean;
  /**
   * Somebody has this place, be it a member or one who is only invited.
   */
  taken?: boolean;
  own?: boolean;
  /** What villagers call it. */
  spot?: string;
  onClick: () => void;
  children: ReactNode;
}

/**
 * The frame and the caption are rendered even without a glow or a text. They tell their state
 * through data attributes, so the styles can act on the change while the elements stay.
 */
const Card = ({ label, glow, caption, selected, taken, own, spot, onClick, children }: CardProps) => (
  <button
    type="button"
    aria-label={label}
    className={styles.card}
    data-own={own}
    data-spot={spot}
    data-selected={selected}
    data-taken={taken}
    onClick={onClick}
  >
    <span className={styles.frame} data-glow={glow} />
    {children}
    <span className={styles.caption} data-spot={spot} data-shown={caption !== undefined}>
      <OutlinedText outline={2}>{caption}</OutlinedText>
    </span>
  </button>
);

const ownCaption = (queues: readonly Place[]): string => {
  // The queue goes first: a player who waits together with others reads "Cancel", and "Leave" once
  // no queue is left.
  if (queues.length > 0) return 'Cancel';
  // Whoever is not free counts, so a pending invitation is enough for "Leave".
  if (dataStore.read('partyStatus').members.some(({ state }) => state !== MemberState.free)) return 'Leave';
  return partyState.availability > 0 ? 'Available' : 'Unavailable';
};

const OwnCard = observer(({ mode }: { mode: FightMode }) => {
  const { own, members } = dataStore.read('partyStatus');
  // Waiting to help counts as waiting here, for the glow, the icons and the caption alike.
  const queues = [...own.queues, ...own.helpQueues];
  const self = dataStore.read('basicData');
  const { skin, colour } = mode === FightMode.arena ? arenaLook(own.pick, self) : self;
  // The status light is for a player with no queue and no one in either place; playerId 0 marks an
  // empty one.
  const isAlone = queues.length === 0 && members.every(({ playerId }) => playerId === 0);
  const isAvailable = partyState.availability > 0;
  // While a place is being filled, the player's own card serves to close the board. Its label says
  // so, and the caption goes.
  const isChoosing = partyState.selectedSlot !== 0;
  const caption = ownCaption(queues);
  return (
    <Card
      own
      spot="own place"
      label={isChoosing ? 'Close Fellows Board' : caption}
      glow={glowOf(queues)}
      caption={isChoosing ? undefined : caption}
      onClick={() => tapPartySlot(0, mode)}
    >
      <span className={styles.content} data-dimmed={isChoosing}>
        <GameIcon source={`skins/${skin}.png`} width="10cqh" height="10cqh" recolour={colour} mirrored />
        <span className={styles.light} data-shown={isAlone} data-high={isAvailable}>
          <PlayerStatusDot status={isAvailable ? PlayerStatus.available : PlayerStatus.unavailable} size="3.5cqh" />
        </span>
        <span className={styles.queues}>
          <QueueIcons queues={queues} size="4.5cqh" />
        </span>
      </span>
    </Card>
  );
});

/** The emblem that counts in a fight: the hero's in the arena, where only great adventurers have their own. */
const emblemOf = ({ playerId, pick }: PartyMember, mode: FightMode): number => {
  const { level, finalPath } = displayRowOf(playerId);
  // Outside of the arena the player's own path counts, whatever hero is picked.
  if (mode !== FightMode.arena) return finalPath;
  if (pick.hero > 0) return heroAt(pick.hero).finalPath;
  // Below this level the result is 0, for which Member draws no emblem.
  return level < OWN_ARENA_LEVEL ? 0 : finalPath;
};

const Member = observer(({ member, mode }: { member: PartyMember; mode: FightMode }) => {
  const { playerId, pick, queues, availability } = member;
  const own = displayRowOf(playerId);
  // Unlike the player's own card, a hero in another skin does not show here: the member's own look
  // is drawn instead.
  const { skin, colour } = mode === FightMode.arena ? arenaLookOfMember(pick, own) : own;
  const emblem = emblemOf(member, mode);
  // Somebody who is invited is not dimmed, even with an availability of 0.
  const isHere = availability > 0 || member.state === MemberState.invited;
  return (
    <span className={styles.content}>
      <span className={styles.person} data-dimmed={!isHere}>
        <GameIcon source={`skins/${skin}.png`} width="6.5cqh" height="6.5cqh" recolour={colour} mirrored />
        <OutlinedText className={styles.name} maxWidth="13cqh" style={{ '--letters': own.name.length }}>
          {own.name}
        </OutlinedText>
      </span>
      <span className={styles.queues}>
        <QueueIcons queues={queues} size="4cqh" />
        {availability === PlayerStatus.busy && <GameIcon source="icons/9.png" width="4cqh" height="4cqh" />}
      </span>
      {emblem > 0 && (
        <span className={styles.emblem}>
          <GameIcon source={`passives/f${emblem}r.png`} width="2.25cqh" height="2.25cqh" />
        </span>
      )}
    </span>
  );
});

const MemberCard = observer(({ slot, mode }: { slot: 1 | 2; mode: FightMode }) => {
  const member = memberAt(slot);
  const { name } = displayRowOf(member.playerId);
  // Being taken is not enough to draw the member. As long as the row has no name, the card keeps
  // the signs of a free place and the label "Invite", though it is marked as taken.
  const isTaken = member.state !== MemberState.free;
  const isSelected = partyState.selectedSlot === slot;
  // An invitation sets the glow before the member's queues are looked at. The caption "Invite"
  // leaves both free places as soon as one of them is selected.
  return (
    <Card
      spot={slot === 1 ? 'fellow' : undefined}
      label={isTaken && name ? name : 'Invite'}
      glow={member.state === MemberState.invited ? 'invited' : glowOf(member.queues)}
      caption={isTaken || partyState.selectedSlot !== 0 ? undefined : 'Invite'}
      selected={isSelected}
      taken={isTaken}
      onClick={() => tapPartySlot(slot, mode)}
    >
      {isTaken && name ? (
        <Member member={member} mode={mode} />
      ) : (
        <span className={styles.free} data-selected={isSelected} data-inviting={availableFellows() > 0}>
          <PlusGlyph />
          <CloseGlyph />
        </span>
      )}
    </Card>
  );
});

/** The player between the two others of a party, at the foot of the screens that lead to common fights. */
export const PartyPanel = ({ mode }: { mode: FightMode }) => (
  <div className={styles.panel}>
    <FellowsBoard inArena={mode === FightMode.arena} />
    <div className={styles.bar} data-spot="party" data-arena={mode === FightMode.arena}>
      <MemberCard slot={1} mode={mode} />
      <OwnCard mode={mode} />
      <MemberCard slot={2} mode={mode} />
    </div>
  </div>
);
