/** Tests of the HTML text field that lies over a text field on the stage. Small fakes replace the web page. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { device } from '../device/current';
import { Node } from '../Node';
import { stage } from '../Stage';
import { press, release } from '../testing/pointer';
import { PageField } from './PageField';
import { TextInput } from './TextInput';

/**
 * Real events reach the listeners of `PageField` because this extends EventTarget. The empty
 * methods exist only because `PageField` calls them.
 */
class Element extends EventTarget {
  value = '';
  readonly style = {};
  /**
   * With null, `PageField` calculates the cursor from the length of the accepted text.
   */
  readonly selectionStart = null;
  focus() {}
  remove() {}
  setSelectionRange() {}

  /** Types letters that an input method, such as Pinyin, hasn't turned into a word yet. */
  compose(letters: string) {
    // The start must come before the input event. It sets `composing`, which makes `PageField`
    // ignore the unfinished letters.
    this.dispatchEvent(new Event('compositionstart'));
    this.value = letters;
    this.dispatchEvent(new Event('input'));
  }

  /** Reports that the word typed with the input method is complete. */
  close() {
    this.dispatchEvent(new Event('compositionend'));
  }
}

/**
 * The width equals `clientWidth`, so the page scale is 1 and stage pixels equal CSS pixels in
 * these tests.
 */
const canvas = {
  clientWidth: 375,
  style: { transform: '' },
  onmousedown: null as ((press: Event) => void) | null,
  getBoundingClientRect() {
    // Reads the shift back from the style, as a browser would report it: "translateY(-300px)"
    // gives -300, and an empty style gives 0. `CanvasLift` relies on this, because it adds its own
    // shift to the measured top.
    const top = Number(/-?\d+/.exec(this.style.transform) ?? 0);
    return { left: 0, top, width: 375, height: 800 };
  },
};
let element: Element;
/** Visible part of the web page (`window.visualViewport`). */
let seen: { offsetTop: number; height: number; scale: number };

beforeEach(() => {
  // `PageField` checks its element with `instanceof HTMLInputElement`, a class that doesn't exist
  // outside a browser.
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
  // Goes first: destroying a field takes its focus and closes its `PageField` while the fakes are
  // still in place.
  stage.destroyChildren();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function field(set: Partial<TextInput>) {
  const input = Object.assign(new TextInput().size(200, 40), set);
  stage.addChild(input);
  // Comes last, because `PageField` reads properties such as `type` and `text` when the focus
  // opens it.
  input.focus = true;
  return input;
}

// The field's own text stays empty throughout. When the word ends, `restrict` removes both
// letters, so the HTML field is emptied too and the hint returns.
it("hides the hint while an input method composes a word, and shows it again if the word isn't allowed", () => {
  const { textNode } = field({ prompt: '点击输入数量', restrict: '0-9' });
  const shown = [textNode.visible];
  element.compose('er');
  shown.push(textNode.visible);
  element.close();
  shown.push(textNode.visible);
  expect([shown, element.value]).toEqual([[true, false, true], '']);
});

it("accepts typed letters after code has replaced an unfinished word, even if the browser doesn't report the word's end", () => {
  const input = field({});
  element.compose('zh');
  // This calls `show`, which ends the composition by itself. No "compositionend" follows here, and
  // without that reset the next input event would be ignored.
  input.text = '掌柜';
  element.value += '好';
  element.dispatchEvent(new Event('input'));
  expect(input.text).toBe('掌柜好');
});

// Six letters exceed `maxChars`, but only typed text is cut. Closing the field must therefore pass
// its content on only if a word is unfinished.
it("keeps an unfinished word when the field loses the focus, and doesn't shorten an unchanged text", () => {
  const texts = ['', 'an'].map((letters) => {
    const input = field({ text: '云锦商会总号', maxChars: 4 });
    if (letters) element.compose(letters);
    input.focus = false;
    return input.text;
  });
  expect(texts).toEqual(['云锦商会总号', 'an']);
});

/**
 * Opens a keyboard of this height, and returns how far the canvas has moved up. `moved` is how far the browser itself
 * has scrolled the web page.
 */
function heightOver(keyboard: number, moved = 0) {
  Object.assign(seen, { height: 800 - keyboard, offsetTop: moved });
  stage.step();
  // Subtracts from 0 because a plain minus would turn 0 into -0, which `toEqual` treats as a
  // different number.
  return 0 - canvas.getBoundingClientRect().top;
}

// A keyboard of 300 leaves 500 pixels visible. The field at 500 needs 500 + 40 + 30 = 570, so the
// canvas moves up 70. The field at 750 would need 820, but the canvas ends at 800, which limits
// the move to 300.
it.each([
  ['by its whole height for a field at the bottom', 750, 300],
  ['only as far as necessary for a field further up', 500, 70],
  ['not at all for a field that stays visible', 200, 0],
])('moves the canvas up when a keyboard opens: %s', (_, y, height) => {
  const input = field({ y });
  expect([heightOver(0), heightOver(300), heightOver(300, 300)]).toEqual([0, height, 0]);
  heightOver(300);
  input.focus = false;
  expect(heightOver(0)).toBe(0);
});

it("doesn't move the canvas down while a finger is on the screen", () => {
  field({ y: 750 });
  const button = stage.addChild(new Node().size(100, 40));
  heightOver(300);
  // The press takes the focus from the field, which starts the canvas's way down. It has to wait
  // until the release, even though the keyboard has already gone.
  const { x, y } = press(button);
  const pressed = heightOver(0);
  release(x, y);
  expect([pressed, heightOver(0)]).toEqual([300, 0]);
});

it('keeps the focus when a phone sends a mouse press after the tap', () => {
  const input = field({ y: 750 });
  heightOver(300);
  // Must be cancelable, or `preventDefault` would have no effect. The blur below imitates a
  // browser, which moves the focus unless the press was cancelled.
  const press = new Event('mousedown', { cancelable: true });
  canvas.onmousedown?.(press);
  if (!press.defaultPrevented) element.dispatchEvent(new Event('blur'));
  expect(input.focus).toBe(true);
});
