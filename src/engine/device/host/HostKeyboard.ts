/**
 * Keyboard of a mini-game's host app. It has an input line of its own, and the field on the stage shows the text, too.
 */
import { NodeEvent } from '../../NodeEvent';
import { timer } from '../../Timer';
import type { TextInput } from '../../text/TextInput';
import type { Keyboard } from '../Device';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

/** Maximum length of texts in fields without a limit, because the host app needs one. */
const LONGEST = 1000;
/** Milliseconds for which touches wait at most until the keyboard closes. */
const PATIENCE = 500;
/** Milliseconds after which a host app no longer reports that a keyboard closed by the game has ended. */
const LATE = 5000;

const host = () => miniGameHost() as MiniGameHost;

/** The keyboard on which the player types now. */
let current: HostKeyboard | undefined;
/** Keyboards that the game has closed, the oldest first. Some host apps report their ends late, others never. */
let leaving: HostKeyboard[] = [];

/** Touches that are handled after the keyboard has closed. */
const waiting: (() => void)[] = [];

export function watchKeyboard() {
  host().onKeyboardInput?.(({ value }) => current?.typed(value));
  host().onKeyboardConfirm?.(({ value }) => current?.confirmed(value));
  host().onKeyboardComplete?.(({ value }) => ended(value));
}

/**
 * Finds out which keyboard has closed, because the host app reports only its last text. Ignores a text that may belong
 * to another field.
 */
function ended(value: string) {
  const open = current ? [...leaving, current] : leaving;
  if (open.length < 2) return open[0]?.closed(value);
  const [certain, ...others] = open.filter((keyboard) => keyboard.continues(value));
  const keyboard = open.find((keyboard) => keyboard.holds(value)) ?? (others.length ? undefined : certain);
  if (keyboard) keyboard.closed(value);
  else leaving.shift();
}

/**
 * Handles a touch. If a keyboard is open, a press closes it first, and the touch waits until the host app has reported
 * the last word. Otherwise a tap could send the text without that word.
 */
export function afterLastWord(isPress: boolean, run: () => void) {
  if (!waiting.length && !(isPress && current)) return run();
  if (waiting.push(run) > 1) return;
  timer.once(PATIENCE, waiting, leaveField);
  current?.hide();
}

function leaveField() {
  timer.clear(waiting, leaveField);
  const [press, ...rest] = waiting.splice(0);
  // The press is handled before the field loses the focus, because that may change the screen. If the player has tapped
  // the field itself, the tap opens the keyboard again.
  press?.();
  if (current) current.input.focus = false;
  for (const run of rest) run();
}

export class HostKeyboard implements Keyboard {
  readonly coversText = false;
  /** Text in the host app's input line, as far as the client knows. */
  private line: string;
  /**
   * Text that the host app reported last. It may differ from `line` if the keyboard closes before it shows the new
   * text.
   */
  private told: string;
  /** Text of the field when the player left it. */
  private left: string | undefined;
  private isHidden = false;
  private isClosed = false;

  constructor(readonly input: TextInput) {
    const { text, maxChars, multiline } = input;
    this.line = text;
    this.told = text;
    current = this;
    host().showKeyboard?.({
      defaultValue: text,
      maxLength: maxChars || LONGEST,
      multiple: multiline,
      confirmHold: false,
      confirmType: 'done',
      fail: ({ errMsg }) => console.warn("the host app can't open its keyboard", errMsg),
    });
  }

  /** Replaces the text in the host app's input line. Old host apps can't do that while the keyboard is open. */
  show(text: string) {
    if (text === this.line || !host().updateKeyboard) return;
    this.line = text;
    host().updateKeyboard?.({ value: text });
  }

  remove() {
    current = undefined;
    if (this.isClosed) return;
    this.left = this.input.text;
    leaving.push(this);
    timer.once(LATE, this, this.forget);
    this.hide();
  }

  hide() {
    if (!this.isHidden) host().hideKeyboard?.({});
    this.isHidden = true;
  }

  typed(value: string) {
    this.line = value;
    this.told = value;
    this.show(this.input.typed(value));
  }

  confirmed(value: string) {
    this.typed(value);
    if (!this.input.multiline) this.input.event(NodeEvent.Enter);
  }

  /** Returns true if the client already knows this text from the host app's input line. */
  holds(value: string) {
    return value === this.told || value === this.line;
  }

  /** Returns true if this text is the one that the host app reported last, with one more word in it. */
  continues(value: string) {
    const { told } = this;
    let start = 0;
    while (start < told.length && told[start] === value[start]) start++;
    return !!told && value.length > told.length && value.endsWith(told.slice(start));
  }

  /**
   * Forgets this keyboard and all older ones. Host apps report ends in order, so those of older keyboards won't follow.
   */
  private forget() {
    leaving = leaving.slice(leaving.indexOf(this) + 1);
  }

  /** Adds the last word to the field, unless the game has changed its text since the player left it. */
  closed(value: string) {
    const { input, told, left = input.text } = this;
    this.isClosed = true;
    if (this === current) leaving = [];
    else this.forget();
    if (value !== told && input.text === left) input.typed(value);
    if (this === current) leaveField();
  }
}
