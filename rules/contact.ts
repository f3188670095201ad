/** Whom players and other companies write to, unless whoever runs the game names somebody else. */
export const SUPPORT_MAIL = 'support@emberholt.example';
