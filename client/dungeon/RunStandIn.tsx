import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { soloFightController } from '../fight/solo/soloFightController.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameButton } from '../views/GameButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './RunStandIn.module.css';

/** Holds the place of the solo fight until its page is built: whom the player has met, and the way back. */
export const RunStandIn = observer(() => {
  useEffect(() => {
    soloFightController.enterFight();
  }, []);
  const { name, picture } = dataStore.read('dungFightData').monster.looks;
  return (
    <div className={styles.page}>
      {picture && <GameIcon source={picture} width="50cqw" height="50cqw" />}
      <OutlinedText className={styles.name}>{name}</OutlinedText>
      <GameButton
        label="Leave"
        onClick={() => soloFightController.leaveDungeon()}
        width="47.5cqw"
        height="6cqh"
        fontSize="3cqh"
      />
    </div>
  );
});
