import { setAnalyticsUserProperty } from '../platform/analytics.ts';
import { type SecureKey, secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';

const SETTLED_AFTER = 400;

/** A volume that the device keeps. While a slider moves, only its last value is stored. */
export class StoredVolume {
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly key: SecureKey & `${string}Volume`,
    private readonly property: string,
    private readonly usual: number,
  ) {}

  async load(): Promise<number> {
    const text = await secureStorageRead(this.key);
    const volume = text === '' || Number.isNaN(Number(text)) ? this.usual : clampVolume(Number(text));
    setAnalyticsUserProperty(this.property, String(volume));
    return volume;
  }

  save(volume: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      secureStorageWrite(this.key, String(volume));
      setAnalyticsUserProperty(this.property, String(volume));
    }, SETTLED_AFTER);
  }
}

export const clampVolume = (volume: number): number => Math.min(1, Math.max(0, volume));
