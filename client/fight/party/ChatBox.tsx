/*
 * Shows the party's chat, in which messages are rows of icon tokens instead of typed text. The
 * state lives in `fightChat` and `partyFight`; the components observe it and change it only
 * through `addWord`, `removeWord`, `sendChat` and `toggleChat`. A tap on the palette adds a word
 * to the draft, a tap on a word in the draft takes it out, and sending is left to `sendChat`.
 * Holding an icon, or tapping a message in the log, explains it in words.
 */
import { observer } from 'mobx-react-lite';
import { MOST_CHAT_WORDS } from '../../../protocol/messages/partyFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { messenger } from '../../app/speakers.ts';
import { ChatGlyph, CloseGlyph, SendGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { ChatPortrait } from '../scene/Bubbles.tsx';
import { ChoiceRow } from '../scene/ChoiceRow.tsx';
import { chatWordRows, inlineIconTable } from '../scene/inlineIconTable.ts';
import styles from './ChatBox.module.css';
import { addWord, type ChatEntry, fightChat, removeWord, sendChat, toggleChat } from './fightChat.ts';
import { placeAt } from './fighterPlaces.ts';
import { partyFight, sizeOf } from './partyFight.ts';

const NO_MESSAGES = "Send a message to your party members and let them know what you're up to!";
/**
 * Nine unread messages show as "9", ten as "9+". The label for screen readers keeps the exact
 * number.
 */
const MOST_COUNTED = 9;

/**
 * A token is a place in `inlineIconTable`. All labels of the icon are shown here, while a
 * spelled-out message uses just the first. Entries without labels, or unknown tokens, open
 * nothing.
 */
const explain = (token: number): void => {
  const entry = inlineIconTable[token];
  if (entry && 'labels' in entry) showNpcMessage(messenger(entry.labels.join(' | '), 1));
};

/** A message in words, with the fighters' names. */
const spellOut = ({ tokens }: ChatEntry): void => {
  // Tokens that have no words return an empty list and so vanish from the sentence, without
  // leaving a gap.
  const words = tokens.flatMap((token) => {
    const entry = inlineIconTable[token];
    // Fighters come first because their name depends on who stands in that slot, which the table
    // can't tell.
    if (entry?.kind === 'fighter') return [placeAt(entry.slot).name];
    return entry && 'labels' in entry ? [entry.labels[0]] : [];
  });
  // A message made only of icons without words would open an empty dialog.
  if (words.length > 0) showNpcMessage(messenger(words.join(' '), 1));
};

const Message = observer(({ entry }: { entry: ChatEntry }) => {
  const { hour, minute, slot, tokens } = entry;
  // The entry names its sender by slot, which must be a filled place in `ownTeam`. Name, picture
  // and colour are looked up there.
  const { name, picture, colour } = partyFight.ownTeam[slot]!.looks;
  return (
    <button type="button" className={styles.message} onClick={() => spellOut(entry)}>
      <time>
        {hour}:{`${minute}`.padStart(2, '0')}
      </time>
      <ChatPortrait slot={slot} picture={picture} colour={colour} size="4.5cqh" />
      <span className={styles.name}>{name}</span>
      <ChoiceRow icons={tokens} colour={colour} size="3.5cqh" justify="start" />
    </button>
  );
});

/**
 * The log is shown from its end to its beginning. `toReversed` makes a copy; `reverse` would turn
 * the shared log around during rendering. The stamps serve as keys, so they must differ between
 * entries.
 */
const ChatLog = observer(() => (
  <div className={styles.log} role="log" aria-label="Chat">
    {fightChat.log.length === 0 ? (
      <p>{NO_MESSAGES}</p>
    ) : (
      fightChat.log.toReversed().map((entry) => <Message key={entry.stamp} entry={entry} />)
    )}
  </div>
));

/**
 * Draws a fixed number of places, filled from the draft or left empty, so the row keeps its length
 * while words come and go. Removal goes by place and not by token, because the same word can stand
 * there twice. The check against undefined lets a token of 0 count as a word.
 */
const Composer = observer(({ colour }: { colour: number }) => (
  <div className={styles.composer}>
    <div className={styles.words}>
      {Array.from({ length: MOST_CHAT_WORDS }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a word can stand there twice
        <span key={place} className={styles.word}>
          {fightChat.draft[place] !== undefined && (
            <ChoiceRow
              icons={[fightChat.draft[place]]}
              colour={colour}
              size="4.5cqh"
              onSelect={() => removeWord(place)}
              onHold={explain}
            />
          )}
        </span>
      ))}
    </div>
    <button type="button" className={styles.send} aria-label="Send" onClick={sendChat}>
      <SendGlyph />
    </button>
  </div>
));

/** What the own team says, in signs. It grows out of a small tab at the foot of the screen. */
export const ChatBox = observer(() => {
  const { open, unread } = fightChat;
  const { end, selectedSkill, ownTeam, own } = partyFight;
  const { colour } = own.looks;
  // With nobody else in the team, or with the player's own place empty, there is no one to talk to
  // and the tab can't be used.
  const isAlone = sizeOf(ownTeam) === 1 || own.kind === FighterKind.empty;
  // Tab and panel both stay in the page, and `inert` keeps the one not in use from taking taps or
  // focus. The tab also rests once the fight has ended or while a skill is selected; a negative
  // `selectedSkill` means none. Tab, backdrop and close button share one toggle. Composer and
  // palette exist only while the chat is open, but the log remains.
  return (
    <>
      <button
        type="button"
        className={styles.tab}
        inert={open || isAlone || end !== undefined || selectedSkill >= 0}
        aria-label={unread > 0 ? `Chat, ${unread} new` : 'Chat'}
        data-unread={unread > 0}
        onClick={toggleChat}
      >
        <ChatGlyph />
        {unread > 0 && (
          <OutlinedText className={styles.unread} outline={1.5}>
            {unread > MOST_COUNTED ? `${MOST_COUNTED}+` : unread}
          </OutlinedText>
        )}
      </button>
      <div className={styles.chat} inert={!open}>
        <button type="button" className={styles.dim} aria-label="Close chat" onClick={toggleChat} />
        <ChatLog />
        <div className={styles.panel}>
          {open && (
            <>
              <Composer colour={colour} />
              <div className={styles.palette}>
                {chatWordRows.map((icons) => (
                  <ChoiceRow
                    key={icons[0]}
                    icons={icons}
                    colour={colour}
                    size="4.5cqh"
                    justify="space-evenly"
                    onSelect={addWord}
                    onHold={explain}
                  />
                ))}
              </div>
            </>
          )}
          <button type="button" className={styles.close} aria-label="Close" onClick={toggleChat}>
            <CloseGlyph />
          </button>
        </div>
      </div>
    </>
  );
});
