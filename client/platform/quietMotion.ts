const motion = /^(animation|transition)/;

/**
 * React listens to everything that can happen to what it draws. While anybody listens for the beginnings, turns and ends of
 * what moves, the browser wakes the whole page for each of them; else they run beside it. Whoever wants to know listens at
 * the place itself.
 */
export const withQuietMotion = (container: HTMLElement): HTMLElement => {
  const listen = container.addEventListener;
  container.addEventListener = (type: string, ...more: [listener: EventListener, options?: boolean]) => {
    if (!motion.test(type)) listen.call(container, type, ...more);
  };
  return container;
};
