/** The keyboard of a mini-game's host. It has a line of its own, and the field on the stage shows each letter too. */
import { NodeEvent } from '../../NodeEvent';
import { timer } from '../../Timer';
import type { TextInput } from '../../text/TextInput';
import type { Keyboard } from '../Device';
import { type MiniGameHost, miniGameHost } from './MiniGameHost';

/** The host asks for a limit where the field has none. */
const LONGEST = 1000;
/** A finger waits no longer for a keyboard to close. */
const PATIENCE = 500;
/** Milliseconds after which a host no longer reports the end of a keyboard that the game has closed. */
const LATE = 5000;

const host = () => miniGameHost() as MiniGameHost;

/** The keyboard that the player types on. */
let current: HostKeyboard | undefined;
/** Keyboards that the game has closed, the oldest first. Some hosts report their ends late, others never. */
let leaving: HostKeyboard[] = [];

/** What fingers do while a keyboard closes. */
const waiting: (() => void)[] = [];

export function watchKeyboard() {
  host().onKeyboardInput?.(({ value }) => current?.typed(value));
  host().onKeyboardConfirm?.(({ value }) => current?.confirmed(value));
  host().onKeyboardComplete?.(({ value }) => ended(value));
}

/** The host doesn't say which keyboard has ended: its last text tells. A text that may belong to another field is dropped. */
function ended(value: string) {
  const open = current ? [...leaving, current] : leaving;
  if (open.length < 2) return open[0]?.closed(value);
  const [certain, ...others] = open.filter((keyboard) => keyboard.continues(value));
  const keyboard = open.find((keyboard) => keyboard.holds(value)) ?? (others.length ? undefined : certain);
  if (keyboard) keyboard.closed(value);
  else leaving.shift();
}

/**
 * Hosts tell the word that she is still typing only as the keyboard closes. So a finger that comes down closes it
 * first, and does all else after that word: it may send what the field holds.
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
  // It meets what stood there while she typed. Where that is the field itself, the tap asks for the keyboard again.
  press?.();
  if (current) current.input.focus = false;
  for (const run of rest) run();
}

export class HostKeyboard implements Keyboard {
  readonly coversText = false;
  /** What the host's line holds, as far as it is known. */
  private line: string;
  /** What the host told last. Its keyboard may close before it hears what the line should say. */
  private told: string;
  /** What the field held when she left it. */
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
      fail: ({ errMsg }) => console.warn('the host shows no keyboard', errMsg),
    });
  }

  /** An old host can't be told another text while its keyboard stands: the next letter goes on from the old one. */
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

  /** Asks the host once. */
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

  /** Returns true if the host's line has this text already. */
  holds(value: string) {
    return value === this.told || value === this.line;
  }

  /** Returns true if this text is the one that the host told last, with one more word in it. */
  continues(value: string) {
    const { told } = this;
    let start = 0;
    while (start < told.length && told[start] === value[start]) start++;
    return !!told && value.length > told.length && value.endsWith(told.slice(start));
  }

  /** Hosts report ends in order: those of older keyboards won't be reported any more, either. */
  private forget() {
    leaving = leaving.slice(leaving.indexOf(this) + 1);
  }

  /** Takes the last word, unless the game has set another text since she left the field. */
  closed(value: string) {
    const { input, told, left = input.text } = this;
    this.isClosed = true;
    if (this === current) leaving = [];
    else this.forget();
    if (value !== told && input.text === left) input.typed(value);
    if (this === current) leaveField();
  }
}
