import { StandInPage } from './StandInPage.tsx';

export const PartyFightStandIn = () => <StandInPage name="Party fight" />;
