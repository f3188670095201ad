/** Between the game and the window in which the player signs in. */
export const SIGN_IN_CHANNEL = 'emberholt sign-in';
