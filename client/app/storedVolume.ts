/*
 * Holds one volume between 0 and 1 as an observable value, reads it from secure storage and writes
 * it back once changes have paused for 400 milliseconds.
 */
import { makeObservable, observable, runInAction } from 'mobx';
import { between } from '../../rules/numbers.ts';
import { setAnalyticsUserProperty } from '../platform/analytics.ts';
import { type SecureKey, secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';

const SETTLED_AFTER = 400;

/** A volume that the device keeps. While a slider moves, only its last value is stored. */
export class StoredVolume {
  value: number;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly key: SecureKey & `${string}Volume`,
    private readonly property: string,
    usual: number,
  ) {
    this.value = usual;
    makeObservable(this, { value: observable });
  }

  /**
   * An arrow function, so it can be handed on without its object, as `SoundEffectPlayer.open`
   * does. Stored text that isn't a number leaves the usual volume.
   */
  load = async (): Promise<void> => {
    const text = await secureStorageRead(this.key);
    if (text !== '' && !Number.isNaN(Number(text))) this.change(Number(text));
    setAnalyticsUserProperty(this.property, String(this.value));
  };

  set(volume: number): void {
    this.change(volume);
    // Each change starts the wait again, so a moving slider writes nothing.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      secureStorageWrite(this.key, String(this.value));
      setAnalyticsUserProperty(this.property, String(this.value));
    }, SETTLED_AFTER);
  }

  private change(volume: number): void {
    runInAction(() => {
      this.value = between(0, volume, 1);
    });
  }
}
