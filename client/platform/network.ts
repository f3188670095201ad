/** Only some browsers tell by what kind of network a device is connected. */
type Network = EventTarget & { type?: string };

interface Changes {
  lost: () => void;
  /** Another network, or one after none: connections over the earlier one may be dead. */
  changed: () => void;
}

/** Tells what the device knows of its network, and gives back how to stop listening. */
export const onNetworkChange = ({ lost, changed }: Changes): (() => void) => {
  const { connection } = (globalThis.navigator ?? {}) as { connection?: Network };
  let type = connection?.type;
  const compare = () => {
    // It also tells how fast the network seems to be, again and again.
    if (connection?.type !== type) changed();
    type = connection?.type;
  };
  globalThis.addEventListener?.('online', changed);
  globalThis.addEventListener?.('offline', lost);
  connection?.addEventListener?.('change', compare);
  return () => {
    globalThis.removeEventListener?.('online', changed);
    globalThis.removeEventListener?.('offline', lost);
    connection?.removeEventListener?.('change', compare);
  };
};
