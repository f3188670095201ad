import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { MapArea } from '../../rules/numbers.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { areaBadge } from './areaBadges.ts';

const gold = { colour: 'var(--amber)', glow: '#a88011' };

export const AreaBadge = observer(({ area, size = '10px' }: { area: MapArea; size?: string }) => {
  const badge = areaBadge(area);
  // It fades away in its own colour.
  const [look, setLook] = useState(badge);
  if (badge && badge !== look) setLook(badge);
  return <AlertFlash shown={!!badge} size={size} animated={look === 'urgent'} {...(look === 'new' && gold)} />;
});
