/** Keys pressed anywhere on the page; listeners hear the key's code, such as "Digit1" or "F4". */
import { EventDispatcher } from '../../engine';

const PRESSED = 'keydown';

export class KeyboardUtils extends EventDispatcher {
  static readonly it = new KeyboardUtils();

  private constructor() {
    super();
    // Host apps may have no keyboard.
    globalThis.addEventListener?.(PRESSED, ({ code }) => this.event(PRESSED, code));
  }

  addKeyDown(fn: (code: string) => unknown, caller: unknown) {
    this.on(PRESSED, caller, fn);
  }

  removeKeyDown(fn: (code: string) => unknown, caller: unknown) {
    this.off(PRESSED, caller, fn);
  }
}
