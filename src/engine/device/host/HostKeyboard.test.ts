/**
 * Tests typing when the client runs as a mini-game inside a host app. The host app reports an unfinished word, for
 * example in Chinese, only when the keyboard closes.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '../../Clock';
import { NodeEvent } from '../../NodeEvent';
import { StageBoundary } from '../../Pointer';
import { stage } from '../../Stage';
import { TextInput } from '../../text/TextInput';
import { runOn } from '../current';
import { page } from '../page';
import { watchFingers } from './fingers';
import { HostKeyboard, watchKeyboard } from './HostKeyboard';

type Call = (event: any) => void;

/** `tell` reports events of the host app to the game. `asked` lists the game's calls to the host app. */
let tell: Record<string, Call>;
let asked: string[];

beforeEach(() => {
  clock.hold();
  tell = {};
  asked = [];
  // Stores the listener under its own name, so a test can fire an event of the host app with
  // `tell.onKeyboardInput({ value })`.
  const listen = (name: string) => (listener: Call) => Object.assign(tell, { [name]: listener });
  // Notes a call as its name, followed by `value` if that isn't empty: `updateKeyboard({ value:
  // '5' })` becomes 'updateKeyboard 5'.
  const ask =
    (name: string): Call =>
    ({ value }) =>
      asked.push(value ? `${name} ${value}` : name);
  // The proxy has a function for every name, so optional host functions such as `updateKeyboard`
  // count as present.
  const get = (_: object, name: string) => (name.startsWith('on') ? listen : ask)(name);
  vi.stubGlobal('wx', new Proxy({}, { get }));
  runOn({ ...page, openKeyboard: (input) => new HostKeyboard(input) });
  watchKeyboard();
  watchFingers(new StageBoundary());
});

afterEach(() => {
  stage.destroyChildren();
  // The 5000 ms equal `LATE`, so keyboards that are still in `leaving` are forgotten here. That
  // list belongs to the module and would otherwise carry over into the next test. The clock must
  // still be on hold for this.
  wait(5000);
  clock.release();
  runOn(page);
  vi.unstubAllGlobals();
});

function wait(ms: number) {
  clock.move(ms);
  stage.step();
}

function field(y = 0) {
  return stage.addChild(new TextInput().size(200, 40).pos(0, y));
}

/**
 * Presses and releases one finger 10 pixels inside the field. The field must be a direct child of
 * the stage, because its position is used as the touch position.
 */
function tap({ x, y }: TextInput) {
  const changedTouches = [{ identifier: 0, clientX: x + 10, clientY: y + 10 }];
  tell.onTouchStart({ changedTouches });
  tell.onTouchEnd({ changedTouches });
}

it('handles a tap on a button only after the host app has reported the last typed word', () => {
  const input = field();
  const button = field(100);
  const heard: string[] = [];
  input.on(NodeEvent.Blur, heard, () => heard.push(`left with ${input.text}`));
  button.on(NodeEvent.Tap, heard, () => heard.push(`sent ${input.text}`));
  tap(input);
  tell.onKeyboardInput({ value: '今天' });
  tap(button);
  // The press has hidden the keyboard, but press and release still wait for the final text, so
  // neither listener has run.
  expect([asked, heard]).toEqual([['showKeyboard', 'hideKeyboard'], []]);
  tell.onKeyboardComplete({ value: '今天好吗' });
  expect(heard).toEqual(['left with 今天好吗', 'sent 今天好吗']);
});

it('sends the tap to the node that was under the finger before the keyboard closed', () => {
  const input = field();
  const button = field(100);
  const curtain = field(100);
  const heard: string[] = [];
  input.on(NodeEvent.Blur, heard, () => {
    curtain.visible = false;
  });
  button.on(NodeEvent.Tap, heard, () => heard.push('tapped'));
  tap(input);
  tap(button);
  // The waiting press is handled first and hits the curtain. The blur then hides the curtain, so
  // the release meets a different node than the press, and the button gets no tap.
  tell.onKeyboardComplete({ value: '' });
  expect([curtain.visible, heard]).toEqual([false, []]);
  tap(button);
  expect(heard).toEqual(['tapped']);
});

it.each([
  ['adds the last word to its own field', 200, '今天', '今天好吗'],
  ['adds a late word to its own field', 600, '今天', '今天好吗'],
  ['adds a word that is seconds late to its own field', 3000, '今天', '今天好吗'],
  ['ignores a late word if the game has changed the text', 600, '', ''],
])('%s, and keeps the next keyboard open', (_, delay, set, text) => {
  const [first, second] = [field(), field(100)];
  tap(first);
  tell.onKeyboardInput({ value: '今天' });
  tap(second);
  wait(delay);
  // After 200 ms the first keyboard is still current, because touches wait up to 500 ms. In the
  // other cases it is in `leaving`, and `continues` assigns '今天好吗' to it, since it was last told
  // '今天'. Setting '' makes the text differ from `left`, so the late word is dropped.
  first.text = set;
  tell.onKeyboardComplete({ value: '今天好吗' });
  // Passes the 500 ms limit of the touches. If `leaveField` hadn't cleared its timer, it would now
  // take the focus from the second field.
  wait(500);
  expect([first.text, second.text, second.focus]).toEqual([text, '', true]);
  // Now the player closes the keyboard of the second field.
  tell.onKeyboardComplete({ value: '明天' });
  expect([first.text, second.text, second.focus]).toEqual([text, '明天', false]);
});

it.each([
  ['never reports the end of a keyboard that the game closed', 100, 'anna', false],
  ['reports that end when the next keyboard is open', 1100, 'secret', true],
  ['reports a text that may belong to either field', 1100, 'someone', true],
])('keeps a password and a name in their own fields if the host app %s', (_, delay, last, isFocused) => {
  const [password, name] = [field(), field(100)];
  name.text = 'anna';
  tap(password);
  tell.onKeyboardInput({ value: 'secret' });
  tap(name);
  wait(500);
  wait(delay);
  // 'anna' and 'secret' are each held by one keyboard, which is then closed. 'someone' is neither
  // held nor continued by either, so the oldest entry of `leaving` is dropped and no text changes.
  tell.onKeyboardComplete({ value: last });
  expect([password.text, name.text, name.focus]).toEqual(['secret', 'anna', isFocused]);
});

it('keeps a field empty after its text was sent with Enter', () => {
  const input = field();
  input.on(NodeEvent.Enter, input, () => {
    input.text = '';
  });
  tap(input);
  tell.onKeyboardConfirm({ value: '今天' });
  // The final text equals the one already reported, so `closed` doesn't type it into the emptied
  // field again.
  tell.onKeyboardComplete({ value: '今天' });
  expect([input.text, input.focus]).toEqual(['', false]);
});

it('opens the keyboard again if the player taps the field a second time', () => {
  const input = field();
  tap(input);
  tap(input);
  // The second tap waits until this time is over. Its press takes the focus away, and its release
  // gives it back.
  wait(500);
  expect([asked, input.focus]).toEqual([['showKeyboard', 'hideKeyboard', 'showKeyboard'], true]);
});

it("corrects the host app's input line if the field changes or refuses what the player has typed", () => {
  const input = field();
  input.on(NodeEvent.Input, input, () => {
    input.text = String(Math.min(Number(input.text), 5));
  });
  input.restrict = '0-9';
  tap(input);
  // '1' is accepted as it is. '13' becomes 5 in the listener, and '5a' loses its letter, so both
  // need a correction.
  for (const value of ['1', '13', '5a']) tell.onKeyboardInput({ value });
  expect(asked).toEqual(['showKeyboard', 'updateKeyboard 5', 'updateKeyboard 5']);
});
