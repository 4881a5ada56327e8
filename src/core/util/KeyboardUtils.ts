/** Sends an event for each key that is pressed, with the code of the key, such as "Digit1" or "F4". */
import { EventDispatcher } from '../../engine';

const PRESSED = 'keydown';

export class KeyboardUtils extends EventDispatcher {
  static readonly it = new KeyboardUtils();

  private constructor() {
    super();
    // Some host apps have no keyboard events.
    globalThis.addEventListener?.(PRESSED, ({ code }) => this.event(PRESSED, code));
  }

  addKeyDown(fn: (code: string) => unknown, caller: unknown) {
    this.on(PRESSED, caller, fn);
  }

  removeKeyDown(fn: (code: string) => unknown, caller: unknown) {
    this.off(PRESSED, caller, fn);
  }
}
