import { observer } from 'mobx-react-lite';
import type { MapArea } from '../../rules/numbers.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { areaBadge } from './areaBadges.ts';

const gold = { colour: 'var(--amber)', glow: '#a88011' };

export const AreaBadge = observer(({ area, size = '10px' }: { area: MapArea; size?: string }) => {
  const badge = areaBadge(area);
  return <AlertFlash shown={!!badge} size={size} animated={badge === 'urgent'} {...(badge === 'new' && gold)} />;
});
