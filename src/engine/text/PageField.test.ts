/** The page's own field over one on the stage, with a page that has no more than it needs. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { device } from '../device/current';
import { stage } from '../Stage';
import '../testing/headless';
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

const canvas = { clientWidth: 375, getBoundingClientRect: () => ({ left: 0, top: 0, width: 375 }) };
let element: Element;

beforeEach(() => {
  vi.stubGlobal('HTMLInputElement', Element);
  vi.stubGlobal('window', { scrollX: 0, scrollY: 0 });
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
