/** The keyboard of a mini-game's host. It has a line of its own, and the field on the stage shows each letter too. */
import { NodeEvent } from '../../NodeEvent';
import type { TextInput } from '../../text/TextInput';
import type { Keyboard } from '../Device';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

/** The host asks for a limit where the field has none. */
const LONGEST = 1000;

/** A host may tell of a keyboard's end only once the next field has its own. */
const LATE = 300;
let removedAt = Number.NEGATIVE_INFINITY;

type Typed = { value: string };

export class HostKeyboard implements Keyboard {
  readonly coversText = false;
  private readonly host = miniGameHost() as MiniGameHost;

  constructor(private readonly input: TextInput) {
    const { host } = this;
    this.open();
    host.onKeyboardInput?.(this.typed);
    host.onKeyboardConfirm?.(this.confirmed);
    host.onKeyboardComplete?.(this.completed);
  }

  private open() {
    const { text, maxChars, multiline } = this.input;
    this.host.showKeyboard?.({
      defaultValue: text,
      maxLength: maxChars || LONGEST,
      multiple: multiline,
      confirmHold: false,
      confirmType: 'done',
      fail: ({ errMsg }) => console.warn('the host shows no keyboard', errMsg),
    });
  }

  /** The host can't be told another text while its keyboard stands: the next letter goes on from the old one. */
  show() {}

  remove() {
    const { host } = this;
    host.offKeyboardInput?.(this.typed);
    host.offKeyboardConfirm?.(this.confirmed);
    host.offKeyboardComplete?.(this.completed);
    host.hideKeyboard?.({});
    removedAt = performance.now();
  }

  private readonly typed = ({ value }: Typed) => {
    this.input.typed(value);
  };

  private readonly confirmed = ({ value }: Typed) => {
    this.input.typed(value);
    if (!this.input.multiline) this.input.event(NodeEvent.Enter);
  };

  /** The player put the keyboard away. */
  private readonly completed = () => {
    if (performance.now() - removedAt > LATE) this.input.focus = false;
  };
}
