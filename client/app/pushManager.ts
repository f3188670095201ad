import { makeAutoObservable, runInAction } from 'mobx';
import { savePushToken, TokenResult } from '../../protocol/messages/notices.ts';
import { connection } from '../net/connection.ts';
import { loginChanged } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';
import { serverRequest } from '../net/request.ts';
import { setAnalyticsUserProperty } from '../platform/analytics.ts';
import { askForNotifications, type NotificationPermission, notificationPermission } from '../platform/notifications.ts';
import { pause } from '../platform/pause.ts';
import { pushToken } from '../platform/pushMessages.ts';
import { dataStore } from '../store/dataStore.ts';

const TRIES = 26;
const PAUSE = 10_000;

/** Whether and where the player can be reached while the game is closed. */
class PushManager {
  /** What the player said in this run. */
  private answer: NotificationPermission | undefined;
  private asking: Promise<unknown> | undefined;
  private player = 0;

  constructor() {
    makeAutoObservable<this, 'asking' | 'player'>(this, { asking: false, player: false }, { autoBind: true });
  }

  /** Asking the browser takes its time, so nobody does before it matters. */
  get permission(): NotificationPermission {
    return this.answer ?? notificationPermission();
  }

  async requestPermission(): Promise<NotificationPermission> {
    this.asking ??= askForNotifications()
      .then((permission) => {
        runInAction(() => {
          this.answer = permission;
        });
        setAnalyticsUserProperty('fcm_status', permission);
        if (permission === 'authorized') this.tellWhere();
      })
      .finally(() => {
        this.asking = undefined;
      });
    await this.asking;
    return this.permission;
  }

  /** Asks each player once for the permission. 0 is nobody. */
  async followPlayer(player: number): Promise<void> {
    if (player === this.player) return;
    this.player = player;
    if (player !== 0) await this.requestPermission();
  }

  /** Tells the server where this device is, however the player came to allow it. */
  private async tellWhere(): Promise<void> {
    const { player } = this;
    // For another player it begins anew.
    const stillPlays = () => player !== 0 && player === this.player;
    for (let tries = 0; tries < TRIES && stillPlays(); tries++) {
      if (tries > 0) await pause(PAUSE);
      if (!connection.isReady) continue;
      const token = await pushToken();
      if (token === '' || !stillPlays() || dataStore.read('fcmSavedTokens').includes(token)) return;
      const answer = await serverRequest(savePushToken, { token }, { show: false });
      if (!answer) continue;
      if (answer.result < TokenResult.unknown) await dataStore.update('fcmSavedTokens', () => [token]);
      return;
    }
  }
}

export const notificationManager = new PushManager();

export const followPushPermission = (): void => {
  loginChanged.listen((change) => {
    if (change.state === 'loggedIn') notificationManager.followPlayer(change.player);
  });
  loggedOut.listen(() => notificationManager.followPlayer(0));
};
