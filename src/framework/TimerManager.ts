/** The server's clock: set by its time stamps, carried on by the engine's clock between them. */
import { clock } from '../engine';
import { single } from './single';

export class TimerManager {
  static get instance() {
    return single(this);
  }

  private offset: number | undefined;

  /** Takes a server time in milliseconds; 64-bit stamps may come as they are. */
  syncTime(serverTime: number | bigint) {
    this.offset = Number(serverTime) - clock.now();
  }

  /** The current server time in milliseconds; before the first stamp, the device's. */
  static getServerNowTime(): number {
    const offset = TimerManager.instance.offset;
    return offset === undefined ? Date.now() : Math.floor(clock.now() + offset);
  }
}
