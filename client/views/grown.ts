import { useEffect, useState } from 'react';

const GROWING = 250;

/** Whether a panel that grows out of its button has its full size, so that its contents can show. */
export const useGrown = (open: boolean): boolean => {
  const [grown, setGrown] = useState(open);
  if (grown && !open) setGrown(false);
  useEffect(() => {
    if (!open) return;
    const timer = setTimeout(setGrown, GROWING, true);
    return () => clearTimeout(timer);
  }, [open]);
  return grown;
};
