import { settings } from '../platform/settings.ts';
import { GameIcon } from '../views/GameIcon.tsx';

/** Leads to the community's chat. */
export const CommunityBadge = ({ size }: { size: string }) =>
  settings.communityInviteUri && (
    <a href={settings.communityInviteUri} target="_blank" rel="noreferrer">
      <GameIcon source="icons/discord.svg" label="Community on Discord" width={size} height={size} tint="#7289da" />
    </a>
  );
