/** Reports uncaught errors to the analytics logs, and leaves out repeated ones for a while. */
import { clock, device } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';

export class ErrorCatch {
  /** Milliseconds during which the same error isn't reported again. */
  static readonly TIME_LIMIT = 1_800_000;

  static get instance() {
    return single(this);
  }

  private readonly reported = new Map<string, number>();
  private isListening = false;

  /** Starts to listen for errors. Each login calls this method, but only the first call has an effect. */
  init() {
    if (this.isListening) return;
    this.isListening = true;
    // Numbers are error codes of requests that the server refused. The player has already seen a tip about them.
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
