import { StandInPage } from './StandInPage.tsx';

export const DungeonStandIn = () => <StandInPage name="Solo fight" />;
