import { openPanel } from '../app/overlays.ts';
import { settings } from '../platform/settings.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    communityInvite: object;
  }
}

/** Games without a community of their own invite nobody. */
export const hasCommunity = settings.communityInviteUri !== '';

export const inviteToCommunity = (): void => openPanel('communityInvite', {});
