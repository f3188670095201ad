import { LoginKind } from '../../protocol/messages/login.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { openPanel } from '../app/overlays.ts';
import { villageGuard } from '../app/speakers.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { bringGuestBack, type Credentials, storedCredentials } from '../net/credentials.ts';
import { connectToServer, isNewGuest, isServerConnected, type LoginOutcome } from '../net/login.ts';
import { logout } from '../net/logout.ts';
import { lines } from '../net/npcLines.ts';
import { openGuestSignUp } from '../net/signUp.ts';
import { untilInForeground } from '../platform/foreground.ts';
import { secureStorageWrite } from '../platform/secureStorage.ts';
import { SignInDelayed, type SignInService, signInWith } from '../platform/signIn.ts';
import { agreement, ensureAgreement } from './agreement.ts';
import { helpReminder } from './helpReminder.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    guestInfo: object;
  }
}

const SHORTEST_CODE = 35;

export const services = {
  google: { name: 'Google', kind: LoginKind.google, storedAs: 'gToken' },
  apple: { name: 'Apple', kind: LoginKind.apple, storedAs: 'aToken' },
} as const satisfies Record<SignInService, object>;

export const signInServices = Object.keys(services) as SignInService[];

/** Where the player gets in, the village takes the overlay away when it stands. */
const enter = async (credentials?: Credentials): Promise<LoginOutcome> => {
  waitOverlay.show();
  // Browsers open tabs by themselves, and a login there would end the game on the device that the player holds.
  await untilInForeground();
  const outcome = await connectToServer(credentials);
  if (outcome !== 'loggedIn') waitOverlay.hide();
  return outcome;
};

/**
 * What the login page does when it comes up: lets players in who agreed to the terms and whom the device knows. Whoever
 * comes back to this page later has a reason to be here, and decides.
 */
export const enterByItself = async (): Promise<void> => {
  const gameStarts = navigationState.routeHistory.length === 1;
  const returning = gameStarts ? bringGuestBack() : undefined;
  const agreed = await agreement.read();
  if (agreed && isServerConnected()) navigateTo('mainMenu');
  else if (agreed && gameStarts) await enter();
  else waitOverlay.hide();
  // Newcomers don't wait for the server to say that it knows nobody on this device. So guests whom it does know see the
  // login page first, and may have begun to make a new character.
  const guest = await returning;
  const entersAsOther = waitOverlay.visible && !isNewGuest();
  if (guest && !isServerConnected() && !entersAsOther && (await agreement.read())) await enter(guest);
};

/** For a player whose character the device knows. */
export const enterAgain = async (): Promise<void> => {
  if (!(await ensureAgreement())) return;
  const outcome = await enter();
  if (outcome === 'noCredentials') {
    showNpcMessage(villageGuard("You'll need a new secret code to enter the village."));
  } else if (outcome !== 'refused' || (await storedCredentials())) return;
  // Nothing that the device holds opens this account any more.
  await logout({ eraseCredentials: true, goToLogin: false, sayGoodbye: false, resetCharacterData: true });
};

/** Undefined when the player thought better of it or the service can't be reached, which the guard tells. */
export const askService = async (service: SignInService): Promise<string | undefined> => {
  try {
    return (await signInWith(service)) ?? undefined;
  } catch (error) {
    const isDelayed = error instanceof SignInDelayed;
    showNpcMessage(isDelayed ? lines.tryLater : villageGuard("Sorry, it seems you can't use this now..."));
    return undefined;
  }
};

export const signInWithService = async (service: SignInService): Promise<void> => {
  helpReminder.signInBegins();
  if (!(await ensureAgreement())) return;
  const { kind, storedAs } = services[service];
  const key = await askService(service);
  if (key === undefined) return;
  secureStorageWrite(storedAs, key);
  await enter({ kind, key });
};

/** A guest's login code, as it was typed or pasted. */
export const loginWithCode = async (text: string): Promise<void> => {
  if (!(await ensureAgreement())) return;
  const key = text.trim();
  if (key.length < SHORTEST_CODE) showNpcMessage(lines.unknownAdventurer);
  else await enter({ kind: LoginKind.guestCode, key });
};

/** Tells what being a guest means, before the player starts as one. */
export const explainGuests = async (): Promise<void> => {
  helpReminder.signInBegins();
  if (await ensureAgreement()) openPanel('guestInfo', {});
};

/** The page for a new character opens at once, and the connection meanwhile. */
export const startAsGuest = (): void => {
  navigateTo('signUp');
  openGuestSignUp();
};
