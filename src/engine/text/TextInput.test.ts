/** Tests of text fields without a web page: accepted letters, events and focus. */
import { afterEach, expect, it } from 'vitest';
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import { tap } from '../testing/pointer';
import { type } from '../testing/typing';
import { TextInput } from './TextInput';

/**
 * Listens only after the properties are set, so `heard` doesn't contain events caused by the
 * setup.
 */
function field(set: Partial<TextInput> = {}) {
  const input = Object.assign(new TextInput().size(200, 40), set);
  const heard: string[] = [];
  for (const name of [NodeEvent.Input, NodeEvent.Change, NodeEvent.Focus, NodeEvent.Blur])
    input.on(name, heard, () => heard.push(name));
  stage.addChild(input);
  return { input, heard };
}

afterEach(() => stage.destroyChildren());

// The emoji consists of two UTF-16 units, so counting by string length would cut "a" as well. In
// "0-9" the hyphen marks a range and isn't itself allowed, which is why "-" is refused.
it.each([
  ['counts an emoji as one letter', { maxChars: 3 }, '😀好ab', '😀好a'],
  ['accepts only allowed letters', { restrict: '0-9' }, '1a2-', '12'],
  ['rejects forbidden letters', { restrict: '^<>\\]' }, 'a<b>]', 'ab'],
  ['removes line feeds from a single-line field', {}, 'a\nb', 'ab'],
  ['keeps line feeds in a field with several lines', { multiline: true }, 'a\nb', 'a\nb'],
])('%s', (_, set, typed, text) => {
  const { input } = field(set);
  type(input, typed);
  expect(input.text).toBe(text);
});

it('sends "input" when the player types, but not when code sets the text', () => {
  const { input, heard } = field();
  input.text = '掌柜';
  // Setting an equal text sends nothing, so the list has a single "change" before the focus.
  input.text = '掌柜';
  type(input, '好');
  expect([input.text, heard]).toEqual(['掌柜好', ['change', 'focus', 'input', 'change']]);
});

// The listener runs inside `typed`. If `typed` returned its own "ab", the HTML field would go on
// showing text that differs from the field on the stage.
it('returns the text after a listener has changed it', () => {
  const { input } = field();
  input.on(NodeEvent.Input, input, () => {
    input.text = input.text.toUpperCase();
  });
  expect([input.typed('ab'), input.text]).toEqual(['AB', 'AB']);
});

it('shows its hint while it is empty, and a password as dots', () => {
  const { input } = field({ prompt: '点击输入密码', promptColor: '#999999', color: '#222222', type: 'password' });
  const shown = () => [input.textNode.text, input.textNode.color];
  // Taken before the text is set, since both values change with it.
  const empty = shown();
  input.text = 'abc';
  expect([empty, shown()]).toEqual([
    ['点击输入密码', '#999999'],
    ['●●●', '#222222'],
  ]);
});

it('gets the focus by a tap, and loses it when another field is tapped or the field is destroyed', () => {
  const first = field();
  const second = field();
  // Both fields start at the same position. Without this, the second would cover the first and
  // catch its tap.
  second.input.y = 100;
  tap(first.input);
  tap(second.input);
  expect([first.heard, first.input.focus, second.input.focus]).toEqual([['focus', 'blur'], false, true]);
  // A destroyed field must give up the focus, because only one field can hold it.
  second.input.destroy();
  expect(second.input.focus).toBe(false);
  first.input.editable = false;
  tap(first.input);
  expect(first.input.focus).toBe(false);
});

// The padding order is top, right, bottom, left, so 200 - 20 - 60 leaves 120 pixels. The 40
// letters of size 20 would need 800.
it("doesn't draw text over its padding, even if the text is too long for the field", () => {
  const { input } = field({ padding: '0,60,0,20', fontSize: 20 });
  type(input, '说点什么'.repeat(10));
  const [{ x, width }] = input.textNode.parts();
  // Because of the padding, the letters have to be between 20 and 140. Their outlines may extend a little further.
  expect(x).toBeGreaterThan(10);
  expect(x + width).toBeLessThan(150);
});
