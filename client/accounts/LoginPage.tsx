/*
 * Builds the login page over a dusky village with a random monster decoration. Stored data decides
 * what stands in the middle: a known player gets the way back in, anybody else the ways to sign in
 * and the help button. On opening, the page also starts the attempt to enter without a tap.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { RandomDecoration } from '../views/RandomDecoration.tsx';
import { AgreementRow } from './AgreementRow.tsx';
import { KnownPlayer } from './KnownPlayer.tsx';
import styles from './LoginPage.module.css';
import { LoginTopBar } from './LoginTopBar.tsx';
import { SignInPanel } from './SignInPanel.tsx';
import { enterByItself } from './signingIn.ts';
import { VillageAtDusk } from './VillageAtDusk.tsx';

const Monsters = observer(() => {
  // A monster's number is its place in the table, so flatMap filters while the index is still the
  // original one. If only entries 1 and 3 qualify, the result is [1, 3]; filter followed by map
  // would give [0, 1].
  const numbers = catalogues.monsters.flatMap(({ capturable, hidden }, number) =>
    capturable && !hidden ? [number] : [],
  );
  // With no monster to pick from, this yields false, which React renders as nothing.
  return numbers.length > 0 && <RandomDecoration folder="monsters" numbers={numbers} width="100cqw" height="100cqh" />;
});

/** The first page of the game, and where whoever leaves the village comes back to. */
export const LoginPage = observer(() => {
  const { name } = dataStore.read('basicData');
  // Of a guest whose data the browser has cleared, only the login is back.
  const known = name || (dataStore.read('isAnon').guest && 'Guest');
  // Runs once per visit to the page, not on each change of the stored data.
  useEffect(() => {
    enterByItself();
  }, []);
  return (
    <div className={styles.page}>
      <VillageAtDusk darkness={0.6}>
        <Monsters />
      </VillageAtDusk>
      <LoginTopBar offersHelp={!known} />
      <div className={styles.column}>
        <GameIcon source="icons/logo.png" label="Emberholt" width="min(100cqw, 42cqh)" height="min(66cqw, 28cqh)" />
        {known ? <KnownPlayer name={known} /> : <SignInPanel />}
      </div>
      <AgreementRow />
    </div>
  );
});
