import type { PanelTable } from './app/panels.tsx';

/** Where the view of each panel is. */
export const panels: PanelTable = {
  about: async () => (await import('./app/AboutPanel.tsx')).AboutPanel,
  colourPicker: async () => (await import('./character/ColourPickerPanel.tsx')).ColourPickerPanel,
  finalPathInfo: async () => (await import('./character/FinalPathInfo.tsx')).FinalPathInfo,
  finalPathLook: async () => (await import('./character/FinalPathInfo.tsx')).FinalPathLook,
  guestInfo: async () => (await import('./account/GuestInfoPanel.tsx')).GuestInfoPanel,
  guestLogout: async () => (await import('./account/GuestLogout.tsx')).GuestLogout,
  loginHelp: async () => (await import('./account/LoginHelpPanel.tsx')).LoginHelpPanel,
  mapPin: async () => (await import('./village/MapPinPicker.tsx')).MapPinPicker,
  monster: async () => (await import('./maker/MonsterPage.tsx')).MonsterPage,
  patchNotes: async () => (await import('./account/PatchNotesPanel.tsx')).PatchNotesPanel,
  settings: async () => (await import('./account/SettingsOverlay.tsx')).SettingsOverlay,
  terms: async () => (await import('./account/TermsPanel.tsx')).TermsPanel,
};
