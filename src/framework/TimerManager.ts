/**
 * Clock that shows the server's time. The server sends its time now and then; in between, the engine's clock is used.
 */
import { clock } from '../engine';
import { single } from './single';

export class TimerManager {
  static get instance() {
    return single(this);
  }

  private offset: number | undefined;

  /** Sets the clock to a server time in milliseconds. */
  syncTime(serverTime: number | bigint) {
    this.offset = Number(serverTime) - clock.now();
  }

  /** Returns the server's time in milliseconds. Until the server has sent its time, returns the device's time. */
  static getServerNowTime(): number {
    const offset = TimerManager.instance.offset;
    return offset === undefined ? Date.now() : Math.floor(clock.now() + offset);
  }
}
