import { observable, runInAction } from 'mobx';
import type { PictureFile } from '../../protocol/pictures.ts';

/** A view that asked for a picture redraws when that picture arrives or changes, and only then. */
const shipped = observable.map<string, Uint8Array>([], { deep: false });
const delivered = observable.map<string, Uint8Array>([], { deep: false });

/** The file behind a name such as "icons/42.png"; none while it is still on its way. */
export const pictureBytes = (name: string): Uint8Array | undefined => delivered.get(name) ?? shipped.get(name);

export const hasPicture = (name: string): boolean => pictureBytes(name) !== undefined;

/** All pictures that are here, for the developers' gallery. */
export const pictureNames = (): string[] => [...new Set([...shipped.keys(), ...delivered.keys()])];

/** A call takes only so many arguments. */
const PORTION = 8_192;

/** Newer browsers do it themselves, many times as fast. */
const toBase64 = (bytes: Uint8Array & { toBase64?: () => string }): string => {
  if (bytes.toBase64) return bytes.toBase64();
  let text = '';
  for (let at = 0; at < bytes.length; at += PORTION) text += String.fromCharCode(...bytes.subarray(at, at + PORTION));
  return btoa(text);
};

/**
 * An address that holds the picture itself. It shows at once and leaves nothing behind, while a phone takes milliseconds to
 * keep a file for an address.
 */
export const dataUrl = (bytes: Uint8Array, type = 'image/png'): string => `data:${type};base64,${toBase64(bytes)}`;

const urls = new WeakMap<Uint8Array, string>();

/** An address of picture bytes for `src` and `url()`, made once. */
export const bytesUrl = (bytes: Uint8Array, type?: string): string => {
  const url = urls.get(bytes) ?? dataUrl(bytes, type);
  urls.set(bytes, url);
  return url;
};

export const pictureUrl = (name: string): string | undefined => {
  const bytes = pictureBytes(name);
  return bytes && bytesUrl(bytes, name.endsWith('.svg') ? 'image/svg+xml' : 'image/png');
};

/** Takes in pictures that ship with the game. */
export const addShippedPictures = (pictures: PictureFile[]): void =>
  runInAction(() => {
    for (const { name, file } of pictures) shipped.set(name, file);
  });

/** Takes in a picture that the server sent with a catalogue. It wins over the shipped one, whichever comes first. */
export const addDeliveredPicture = (name: string, file: Uint8Array): void =>
  runInAction(() => {
    delivered.set(name, file);
  });
