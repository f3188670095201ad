import { makeAutoObservable, runInAction } from 'mobx';
import { navigationState } from '../app/navigation.ts';

const PATIENCE = 10_000;

/** Players who tried to sign in and are still at the login page may need help. */
class HelpReminder {
  isShown = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  signInBegins(): void {
    setTimeout(() => {
      runInAction(() => {
        this.isShown = navigationState.route === 'login';
      });
    }, PATIENCE);
  }

  hide(): void {
    this.isShown = false;
  }
}

export const helpReminder = new HelpReminder();
