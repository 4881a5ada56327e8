/**
 * Keyboard of the host app, when the client runs as a mini-game. The player types into the host app's own input line,
 * and the field on the stage shows the same text.
 */
import { NodeEvent } from '../../NodeEvent';
import { timer } from '../../Timer';
import type { TextInput } from '../../text/TextInput';
import type { Keyboard } from '../Device';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

/** The host app needs a maximum text length. Fields without a limit get this one. */
const LONGEST = 1000;
/** Milliseconds after which waiting touches are handled even if the keyboard hasn't closed yet. */
const PATIENCE = 500;
/** Milliseconds to wait for the host app's report that a keyboard has closed. Some host apps never send it. */
const LATE = 5000;

const host = () => miniGameHost() as MiniGameHost;

/** The keyboard on which the player types now. */
let current: HostKeyboard | undefined;
/** Keyboards that the game has closed, but whose closing the host app hasn't reported yet. The oldest is first. */
let leaving: HostKeyboard[] = [];

/** Touches that are handled after the keyboard has closed. */
const waiting: (() => void)[] = [];

export function watchKeyboard() {
  host().onKeyboardInput?.(({ value }) => current?.typed(value));
  host().onKeyboardConfirm?.(({ value }) => current?.confirmed(value));
  host().onKeyboardComplete?.(({ value }) => ended(value));
}

/**
 * Finds out which keyboard has closed. The host app reports only the final text, which is ignored if it isn't clear to
 * which field it belongs.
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
 * Handles a touch. If a keyboard is open, a press closes it, and the touch waits until the host app has reported the
 * last word. Otherwise a tap on a button could send a message without that word.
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
  // Handles the press before the field loses the focus, because losing it may change the screen. The field loses the
  // focus even if the player pressed this field. The end of the tap then opens the keyboard again.
  press?.();
  if (current) current.input.focus = false;
  for (const run of rest) run();
}

export class HostKeyboard implements Keyboard {
  readonly coversText = false;
  /** Text in the host app's input line, as far as the client knows. */
  private line: string;
  /** Text that the host app reported last. If the game has changed the text since then, `line` is newer. */
  private told: string;
  /** Text of the field at the moment when it lost the focus. */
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

  /** Returns true if `value` is the text that the host app reported last, or the text that the client set last. */
  holds(value: string) {
    return value === this.told || value === this.line;
  }

  /** Returns true if `value` is the text that the host app reported last, with a word added anywhere in it. */
  continues(value: string) {
    const { told } = this;
    let start = 0;
    while (start < told.length && told[start] === value[start]) start++;
    return !!told && value.length > told.length && value.endsWith(told.slice(start));
  }

  /**
   * Removes this keyboard and all older ones from `leaving`, the keyboards that the host app hasn't reported as closed
   * yet. The host app reports them in order, so it won't report the older ones any more.
   */
  private forget() {
    leaving = leaving.slice(leaving.indexOf(this) + 1);
  }

  /**
   * Puts the keyboard's final text into the field, unless the game has changed the field's text since the player left
   * it.
   */
  closed(value: string) {
    const { input, told, left = input.text } = this;
    this.isClosed = true;
    if (this === current) leaving = [];
    else this.forget();
    if (value !== told && input.text === left) input.typed(value);
    if (this === current) leaveField();
  }
}
