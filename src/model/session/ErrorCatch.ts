/** Reports errors that nobody caught, each text once in a while. */
import { clock, device } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';

export class ErrorCatch {
  static readonly TIME_LIMIT = 1_800_000;

  static get instance() {
    return single(this);
  }

  private readonly reported = new Map<string, number>();
  private isListening = false;

  /** Starts listening; the login does so each time it begins. */
  init() {
    if (this.isListening) return;
    this.isListening = true;
    // Refused requests reject with the server's code, and the player has been told.
    device.onFault((error) => typeof error !== 'number' && this.report(error));
  }

  private report(error: unknown) {
    const { stack, message } = (error ?? {}) as Partial<Error>;
    const text = stack ?? message ?? String(error);
    const last = this.reported.get(text);
    if (last !== undefined && clock.now() - last < ErrorCatch.TIME_LIMIT) return;
    this.reported.set(text, clock.now());
    EventCenter.event('logException', text);
  }
}
