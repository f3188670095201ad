/*
 * Maps the name of each panel to a function that imports its module and resolves to the component.
 * The import sits inside the function, so listing a panel here loads nothing until its entry is
 * called. Only a type comes from panels.tsx, and it is gone at run time, so this table does not
 * pull that module in.
 */
import type { PanelTable } from './app/panels.tsx';

/** Where the view of each panel is. */
export const panels: PanelTable = {
  about: async () => (await import('./app/AboutPanel.tsx')).AboutPanel,
  adsCorner: async () => (await import('./rewards/AdsCorner.tsx')).AdsCorner,
  colourPicker: async () => (await import('./character/ColourPickerPanel.tsx')).ColourPickerPanel,
  communityInvite: async () => (await import('./party/CommunityInvite.tsx')).CommunityInvite,
  connectedPlayers: async () => (await import('./party/ConnectedPlayersPicker.tsx')).ConnectedPlayersPicker,
  equipSlot: async () => (await import('./character/EquipSlotPicker.tsx')).EquipSlotPicker,
  finalPathInfo: async () => (await import('./character/FinalPathInfo.tsx')).FinalPathInfo,
  // Shares its module with the entry above. A module that was imported once is kept, so the second
  // of the two to be called has nothing more to load.
  finalPathLook: async () => (await import('./character/FinalPathInfo.tsx')).FinalPathLook,
  guestInfo: async () => (await import('./accounts/GuestInfoPanel.tsx')).GuestInfoPanel,
  guestLogout: async () => (await import('./accounts/GuestLogout.tsx')).GuestLogout,
  loginHelp: async () => (await import('./accounts/LoginHelpPanel.tsx')).LoginHelpPanel,
  lookPicker: async () => (await import('./players/LookPicker.tsx')).LookPicker,
  mapPin: async () => (await import('./village/MapPinPicker.tsx')).MapPinPicker,
  monster: async () => (await import('./bestiary/MonsterPage.tsx')).MonsterPage,
  patchNotes: async () => (await import('./settings/PatchNotesPanel.tsx')).PatchNotesPanel,
  pathGuide: async () => (await import('./mastery/PathGuide.tsx')).PathGuide,
  resource: async () => (await import('./armory/ResourceCard.tsx')).ResourceCard,
  profileCard: async () => (await import('./players/ProfileCard.tsx')).ProfileCard,
  setLabel: async () => (await import('./character/SetLabelPanel.tsx')).SetLabelPanel,
  settings: async () => (await import('./settings/SettingsOverlay.tsx')).SettingsOverlay,
  terms: async () => (await import('./accounts/TermsPanel.tsx')).TermsPanel,
};
