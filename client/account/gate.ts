import { navigateTo, navigationState } from '../app/navigation.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { loginChanged } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';

const showLoginPage = (): void => {
  waitOverlay.hide();
  navigateTo('login');
};

/** Who is logged in decides who may be in the village: opens it for players and sends everybody else away. */
export const watchTheGate = (): void => {
  loginChanged.listen((change) => {
    const { route } = navigationState;
    if (change.state === 'refused') showLoginPage();
    else if (change.state === 'noCharacter') navigateTo('signUp');
    // A connection that was lost comes back while the player is anywhere.
    else if (route === 'login' || route === 'signUp') navigateTo('mainMenu');
  });
  loggedOut.listen(({ goToLogin }) => {
    if (goToLogin) showLoginPage();
  });
};
