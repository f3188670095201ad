/**
 * React listens to everything that can happen to what it draws. While anybody listens for the turns of endless
 * animations, the browser wakes the whole page for each of them; else they run beside it. Nobody here wants to know.
 */
export const withQuietLoops = (container: HTMLElement): HTMLElement => {
  const listen = container.addEventListener;
  container.addEventListener = (type: string, ...more: [listener: EventListener, options?: boolean]) => {
    if (type !== 'animationiteration') listen.call(container, type, ...more);
  };
  return container;
};
