/** The page's own field over one on the stage, with a page that has no more than it needs. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { device } from '../device/current';
import { Node } from '../Node';
import { stage } from '../Stage';
import { press, release } from '../testing/pointer';
import { PageField } from './PageField';
import { TextInput } from './TextInput';

class Element extends EventTarget {
  value = '';
  readonly style = {};
  readonly selectionStart = null;
  focus() {}
  remove() {}
  setSelectionRange() {}

  /** Letters that a keyboard still holds open. */
  compose(letters: string) {
    this.dispatchEvent(new Event('compositionstart'));
    this.value = letters;
    this.dispatchEvent(new Event('input'));
  }

  /** The keyboard is done with them. */
  close() {
    this.dispatchEvent(new Event('compositionend'));
  }
}

const canvas = {
  clientWidth: 375,
  style: { transform: '' },
  onmousedown: null as ((press: Event) => void) | null,
  getBoundingClientRect() {
    const top = Number(/-?\d+/.exec(this.style.transform) ?? 0);
    return { left: 0, top, width: 375, height: 800 };
  },
};
let element: Element;
/** What the player sees of the page. */
let seen: { offsetTop: number; height: number; scale: number };

beforeEach(() => {
  vi.stubGlobal('HTMLInputElement', Element);
  seen = { offsetTop: 0, height: 800, scale: 1 };
  vi.stubGlobal('window', { scrollX: 0, scrollY: 0, visualViewport: seen });
  vi.stubGlobal('document', {
    createElement: () => {
      element = new Element();
      return element;
    },
    body: { appendChild() {} },
  });
  vi.spyOn(device, 'openKeyboard').mockImplementation((input) => new PageField(input, canvas as never));
});
afterEach(() => {
  stage.destroyChildren();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function field(set: Partial<TextInput>) {
  const input = Object.assign(new TextInput().size(200, 40), set);
  stage.addChild(input);
  input.focus = true;
  return input;
}

it('lets the hint give way to letters that are still open, and brings it back where none of them may stay', () => {
  const { textNode } = field({ prompt: '点击输入数量', restrict: '0-9' });
  const shown = [textNode.visible];
  element.compose('er');
  shown.push(textNode.visible);
  element.close();
  shown.push(textNode.visible);
  expect([shown, element.value]).toEqual([[true, false, true], '']);
});

it('goes on hearing her after a text from code cut off an open word, of which some browsers say nothing', () => {
  const input = field({});
  element.compose('zh');
  input.text = '掌柜';
  element.value += '好';
  element.dispatchEvent(new Event('input'));
  expect(input.text).toBe('掌柜好');
});

it('takes the word that is still open when she goes on, and else leaves the text as code has set it', () => {
  const texts = ['', 'an'].map((letters) => {
    const input = field({ text: '云锦商会总号', maxChars: 4 });
    if (letters) element.compose(letters);
    input.focus = false;
    return input.text;
  });
  expect(texts).toEqual(['云锦商会总号', 'an']);
});

/** How high the canvas stands once a keyboard takes some of the page, which the browser may have moved itself. */
function heightOver(keyboard: number, moved = 0) {
  Object.assign(seen, { height: 800 - keyboard, offsetTop: moved });
  stage.step();
  return 0 - canvas.getBoundingClientRect().top;
}

it.each([
  ['one at the foot of the page goes up with all below it', 750, 300],
  ['one further up by what it needs', 500, 70],
  ['one that is in sight anyway stays', 200, 0],
])('keeps a field above a keyboard that lies over the page: %s', (_, y, height) => {
  const input = field({ y });
  expect([heightOver(0), heightOver(300), heightOver(300, 300)]).toEqual([0, height, 0]);
  heightOver(300);
  input.focus = false;
  expect(heightOver(0)).toBe(0);
});

it('leaves what a finger has pressed in its place until it lifts, though the keyboard is gone', () => {
  field({ y: 750 });
  const button = stage.addChild(new Node().size(100, 40));
  heightOver(300);
  const { x, y } = press(button);
  const pressed = heightOver(0);
  release(x, y);
  expect([pressed, heightOver(0)]).toEqual([300, 0]);
});

it('keeps the focus when the canvas goes up under a tap, which phones let a press of the mouse follow', () => {
  const input = field({ y: 750 });
  heightOver(300);
  const press = new Event('mousedown', { cancelable: true });
  canvas.onmousedown?.(press);
  if (!press.defaultPrevented) element.dispatchEvent(new Event('blur'));
  expect(input.focus).toBe(true);
});
