import { describe, expect, it } from 'vitest';
import { bitmapFontText } from './bitmapFonts';
import { catalogue } from './catalogue';
import { named } from './named';
import { paint } from './paint';

/** How many of a picture's pixels show anything. */
function painted(path: string): number {
  const canvas = paint(path, undefined, 0.25);
  const { data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  return data.filter((value, index) => index % 4 === 3 && value > 8).length;
}

describe('pictures', () => {
  it('are there for every name that screens and code use', () => {
    const bare = Object.keys({ ...catalogue, ...named }).filter((path) => !painted(path));
    expect(bare).toEqual([]);
  });

  it.each([
    'ui/item/no such item.png',
    'ui/personnel/setPaintingLarge/101big.png',
    'dress/clothes/40001.png',
    'icon/pet/p1.png',
    'ui/some feature/some button_btn.png',
    'effect/pet/petFlash/3.png',
  ])('are painted for names that nobody thought of: %s', (path) => {
    expect(painted(path)).toBeGreaterThan(0);
  });

  it('look the same each time, and one item unlike the next', () => {
    const [one, again, other] = ['a', 'a', 'b'].map((name) => paint(`ui/item/${name}.png`).toDataURL());
    expect(again).toBe(one);
    expect(other).not.toBe(one);
  });
});

it('drawn digits come with the letters of the captions beside them', () => {
  const captions = ['总势力：123.4万', '势力: 8.5亿', '经营力:3兆', '第1名', '+20%'];
  const font = bitmapFontText('huobanzi');
  expect([...captions.join('')].filter((letter) => !font.includes(`id=${letter.codePointAt(0)} `))).toEqual([]);
});
