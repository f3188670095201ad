import { StandInPage } from './StandInPage.tsx';

export const MinigameStandIn = () => <StandInPage name="Armory Memory" />;
