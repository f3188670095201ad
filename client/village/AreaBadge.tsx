/*
 * Shows whether something waits in an area. The multi area has a badge of its own, and the others
 * get a flash whose look follows `areaBadge`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { AvailableFellowsBadge } from '../party/AvailableFellowsBadge.tsx';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { areaBadge } from './areaBadges.ts';

const gold = { colour: 'var(--amber)', glow: '#a88011' };

export const AreaBadge = ({ area, size = '10px' }: { area: MapArea; size?: string }) =>
  area === MapAreas.multi ? <AvailableFellowsBadge /> : <NewsBadge area={area} size={size} />;

const NewsBadge = observer(({ area, size }: { area: MapArea; size: string }) => {
  const badge = areaBadge(area);
  // It fades away in its own colour.
  const [look, setLook] = useState(badge);
  // `look` keeps the last badge after `badge` turns undefined, so a gold one stays gold while it
  // fades. The comparison stops the renders from repeating.
  if (badge && badge !== look) setLook(badge);
  return <AlertFlash shown={!!badge} size={size} animated={look === 'urgent'} {...(look === 'new' && gold)} />;
});
