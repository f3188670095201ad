import { pictureUrl } from './pictures.ts';

/** The browser forgets how an image looks once nobody holds it. All of them together take a few megabytes. */
const held = new Map<string, HTMLImageElement>();

/** Done when the picture can be shown without a wait, or can't be shown at all. */
export const precachePicture = async (name: string): Promise<void> => {
  const url = pictureUrl(name);
  if (!url || held.has(url)) return;
  const image = new Image();
  image.src = url;
  held.set(url, image);
  await image.decode().catch(() => held.delete(url));
};
