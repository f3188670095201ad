import { useEffect } from 'react';
import { waitOverlay } from '../waitOverlay.ts';
import { StandInPage } from './StandInPage.tsx';

export const LoginStandIn = () => {
  useEffect(waitOverlay.hide, []);
  return <StandInPage name="Login" />;
};
