import { LabelButton } from '../views/LabelButton.tsx';
import { DialogCard } from './DialogCard.tsx';
import { InfoText } from './InfoText.tsx';
import { guestInfo } from './loginInfoTexts.ts';
import { startAsGuest } from './signingIn.ts';

/** What players should know before they start as a guest. */
export const GuestInfoPanel = () => (
  <DialogCard
    title={guestInfo.title}
    foot={<LabelButton label="New Character" colour="#1bc49e" width="47.5cqw" height="5.5cqh" onClick={startAsGuest} />}
  >
    <InfoText paragraphs={guestInfo.paragraphs} />
  </DialogCard>
);
