import { LoginStatus } from '../../protocol/messages/login.ts';
import { endAllQuestions } from '../app/confirmDialog.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { askToUpdate } from '../app/serverNotices.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { type LoginChange, loginChanged } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';

const sendToLoginPage = (): void => {
  waitOverlay.hide();
  navigateTo('login');
};

const followLogin = (change: LoginChange): void => {
  switch (change.state) {
    case 'loggedIn':
      // A connection that was lost comes back wherever the player is.
      if (['login', 'signUp'].includes(navigationState.route)) navigateTo('mainMenu');
      break;
    case 'noCharacter':
      navigateTo('signUp');
      break;
    case 'refused':
      // Nothing may lie above the login page that hides why the player is there.
      endAllQuestions();
      // What a newcomer has filled in stays, for the next try.
      if (change.status === LoginStatus.maintenance && navigationState.route === 'signUp') waitOverlay.hide();
      else sendToLoginPage();
      if (change.status === LoginStatus.updateRequired) askToUpdate();
  }
};

/** Who is logged in decides who may be in the village: opens it for players and sends everybody else away. */
export const watchTheGate = (): void => {
  loginChanged.listen(followLogin);
  loggedOut.listen(({ goToLogin }) => {
    if (goToLogin) sendToLoginPage();
  });
};
