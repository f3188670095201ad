/*
 * Lays out the character card: name and stats, then three columns of equipment slots, then the
 * passives layer and two corner buttons. Corners writes its switches to characterMenuState, and
 * Passives reads one of them back from there, so the two need no props between them. The parts
 * that read stores here are observers of their own; CharacterMenu reads none, and a change redraws
 * just the part concerned. The root carries CARD_ID, the id that comes from the code for sharing
 * the card.
 */
import { observer } from 'mobx-react-lite';
import { SlotKind } from '../../protocol/catalogues/records.ts';
import { dataStore } from '../store/dataStore.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { levelColours, textGradient } from '../views/colours.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { FittingLine } from '../views/FittingLine.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { DetailsGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './CharacterMenu.module.css';
import { CharacterStatsPanel } from './CharacterStatsPanel.tsx';
import { characterMenuState } from './characterMenu.ts';
import { ElementalBonus } from './ElementalBonus.tsx';
import { EquipmentSlot } from './EquipmentSlot.tsx';
import { PassivesPanel } from './PassivesPanel.tsx';
import { SetBox } from './SetBox.tsx';
import { CARD_ID } from './shareCard.ts';

/**
 * The only reader of basicData in this module, so a new name or level redraws the heading alone.
 * The level decides the colours of the text.
 */
const Name = observer(() => {
  const { name, level } = dataStore.read('basicData');
  return (
    <h1 className={styles.name}>
      <FittingLine>
        <OutlinedText outline={2.5} gradient={textGradient(levelColours(level), [0.4, 1])}>
          {name}
        </OutlinedText>
      </FittingLine>
    </h1>
  );
});

const { head, chest, waist, legs, weapon, offHand, accessory } = SlotKind;

/**
 * Two switches at the bottom of the card, for the passives and for the equipment's share in the
 * stats.
 */
const Corners = observer(() => {
  const { capturingCard, passivesShown, statDetailsShown } = characterMenuState;
  // Common to both buttons. While capturingCard is set they are not shown, which keeps the
  // controls out of the captured card.
  const place = { bottom: '0.75cqh', width: '17.5cqw', shown: !capturingCard, fade: 0 };
  // A function, because the button needs the icon twice: grey while the passives are hidden, in
  // colour as childrenOn while they are shown.
  const passives = (greyscale: boolean) => (
    <GameIcon source="icons/8.png" width="4.5cqh" height="4.5cqh" greyscale={greyscale} />
  );
  return (
    <>
      <CornerToggleButton
        {...place}
        label="Passives"
        on={passivesShown}
        onClick={() => characterMenuState.put({ passivesShown: !passivesShown })}
        childrenOn={passives(false)}
      >
        {passives(true)}
      </CornerToggleButton>
      <CornerToggleButton
        {...place}
        label="Equipment's part"
        side="right"
        on={statDetailsShown}
        onClick={() => characterMenuState.put({ statDetailsShown: !statDetailsShown })}
      >
        <DetailsGlyph className={styles.details} />
      </CornerToggleButton>
    </>
  );
});

/**
 * False becomes undefined here, so the layer has a value only while the passives are shown. Its
 * content is a function, so the panel's element is not created until the layer calls it.
 */
const Passives = observer(() => (
  <FadingLayer value={characterMenuState.passivesShown || undefined} className={styles.passives}>
    {() => <PassivesPanel />}
  </FadingLayer>
));

/** The character at a glance: look, stats and equipment. */
export const CharacterMenu = () => (
  <div id={CARD_ID} className={styles.card}>
    <div className={styles.stats}>
      <Name />
      <CharacterStatsPanel />
    </div>
    <div className={styles.slots} data-spot="equipment">
      <div>
        <ElementalBonus />
        <EquipmentSlot slotKind={weapon} />
        <EquipmentSlot slotKind={accessory} />
      </div>
      <div>
        {[head, chest, waist, legs].map((kind) => (
          <EquipmentSlot key={kind} slotKind={kind} />
        ))}
      </div>
      <div>
        <div className={styles.free} />
        <EquipmentSlot slotKind={offHand} />
        <SetBox />
      </div>
    </div>
    <Passives />
    <Corners />
  </div>
);
