import { type DeviceStore, openDeviceStore, tryTwice } from './deviceStore.ts';
import { OneByOne } from './oneByOne.ts';

export type SecureKey =
  'secureID' | 'secureCode' | 'anonID' | 'gToken' | 'aToken' | 'agreements' | 'musicVolume' | 'sfxVolume';

const NAME = 'emberholt-secure';
const VALUES = 'values';
const KEYS = 'keys';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

interface Vault {
  device: DeviceStore;
  secret: CryptoKey;
}

const cache = new Map<SecureKey, string>();
const encode = (text: string): Uint8Array<ArrayBuffer> => new Uint8Array(new TextEncoder().encode(text));

/** Browsers offer it only on pages that came over an encrypted connection or from the same machine. */
const canEncrypt = (): boolean => crypto.subtle !== undefined;

/** The key can be used by the game but not read out, so a copy of the device's files gives no login away. */
const openVault = async (): Promise<Vault> => {
  if (!canEncrypt()) throw new Error('Nothing can be encrypted here');
  const device = await openDeviceStore(NAME, [VALUES, KEYS]);
  const secret = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  return { device, secret: (await device.keep(KEYS, 'storage', secret)) as CryptoKey };
};

let vault: Promise<Vault> | undefined;
let hasFailed = false;
const oneByOne = new OneByOne();

/** One step after the other, or a text could come back after it was deleted. Undefined when the storage fails. */
const inTurn = <T>(step: (vault: Vault) => Promise<T>): Promise<T | undefined> =>
  oneByOne.run(async () => {
    const attempt = async () => {
      vault ??= openVault();
      try {
        return await step(await vault);
      } catch (error) {
        vault = undefined;
        throw error;
      }
    };
    try {
      return await (hasFailed || !canEncrypt() ? attempt() : tryTwice(attempt));
    } catch {
      hasFailed = true;
      return undefined;
    }
  });

/** The name is sealed in with the text, so that no entry can be put in another's place. */
const cipher = (key: SecureKey, iv: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: 'AES-GCM',
  iv,
  additionalData: encode(key),
});

/** The plain storage answers at once. On a new device it tells that there is nothing to open and to wait for. */
const isUsed = (): boolean => {
  try {
    return localStorage.getItem(NAME) !== null;
  } catch {
    return true;
  }
};

const markAsUsed = (): void => {
  try {
    localStorage.setItem(NAME, 'used');
  } catch {
    // A device without room for this keeps no text either.
  }
};

const readFromDevice = (key: SecureKey): Promise<string | undefined> =>
  inTurn(async ({ device, secret }) => {
    const sealed = (await device.readBox(VALUES)).get(key) as Sealed | undefined;
    if (!sealed) return '';
    return new TextDecoder().decode(await crypto.subtle.decrypt(cipher(key, sealed.iv), secret, sealed.data));
  });

/** The stored text, or "" when there is none or the storage fails. Asked again, it is what this page found first. */
export const secureStorageRead = async (key: SecureKey): Promise<string> => {
  if (!cache.has(key)) {
    const text = isUsed() ? await readFromDevice(key) : '';
    // Whoever wrote in the meantime knows better.
    if (text !== undefined && !cache.has(key)) cache.set(key, text);
  }
  return cache.get(key) ?? '';
};

/** The same, also when another page of the game has written it since this one looked. */
export const secureStorageReadAgain = async (key: SecureKey): Promise<string> => {
  const text = isUsed() ? await readFromDevice(key) : '';
  if (text) cache.set(key, text);
  return cache.get(key) ?? '';
};

/** False when the device doesn't keep the text; it then holds for this run alone. */
export const secureStorageWrite = async (key: SecureKey, text: string): Promise<boolean> => {
  cache.set(key, text);
  markAsUsed();
  const stored = await inTurn(async ({ device, secret }) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(cipher(key, iv), secret, encode(text));
    await device.write([{ box: VALUES, key, value: { iv, data } satisfies Sealed }]);
    return true;
  });
  return stored ?? false;
};

export const secureStorageDelete = async (key: SecureKey): Promise<boolean> => {
  cache.set(key, '');
  const deleted = await inTurn(async ({ device }) => {
    await device.write([{ box: VALUES, key, value: undefined }]);
    return true;
  });
  return deleted ?? false;
};
