import { SIGN_IN_CHANNEL } from './signInChannel.ts';

/** A service sent the player back: the game in the other window goes on with what the service said. */
new BroadcastChannel(SIGN_IN_CHANNEL).postMessage(location.hash.slice(1));
// Whoever reads the history of this window later must not find the token there.
history.replaceState(null, '', location.pathname);
window.close();
