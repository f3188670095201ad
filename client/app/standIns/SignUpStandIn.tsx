import { StandInPage } from './StandInPage.tsx';

export const SignUpStandIn = () => <StandInPage name="New character" />;
