import { Blight } from '../../../rules/enumerations.ts';
import { elementColours } from '../../views/colours.ts';

/** CSS colours by blight. */
export const blightColours: Readonly<Record<Blight, string>> = {
  [Blight.none]: 'var(--white)',
  [Blight.water]: elementColours[0],
  [Blight.fire]: elementColours[1],
  [Blight.earth]: elementColours[2],
  [Blight.air]: elementColours[3],
};
