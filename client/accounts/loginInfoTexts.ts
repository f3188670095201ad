export interface InfoParagraph {
  heading?: string;
  text: string;
}

interface InfoText {
  title: string;
  paragraphs: InfoParagraph[];
}

export const guestInfo: InfoText = {
  title: 'Sign in as Guest',
  paragraphs: [
    {
      heading: 'Account Security:',
      text: 'Guest accounts are inherently less safe than linked ones.\nMake sure to copy the unique login code generated post creation and store it safely, as it is the sole means of access to that account.',
    },
    {
      heading: 'Username:',
      text: 'The character names of Guest accounts have some trailing numbers, which are considered part of the name itself.\nYou can pick a different character name upon linking the account.',
    },
  ],
};

export const loginHelp: InfoText = {
  title: 'Login Help',
  paragraphs: [
    {
      text: "If signing in with Google or Apple doesn't work on your device, start as a guest and link your account later.",
    },
    { text: "If you can't make a guest account, check your internet connection or try another one." },
    { text: 'Still stuck? Write us a mail or ask the community on Discord.' },
  ],
};
