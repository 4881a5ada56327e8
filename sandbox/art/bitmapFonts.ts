/**
 * Makes bitmap fonts, for numbers and the few words beside them. Each font has a description (".fnt") and a picture.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Dye } from './brush/palette';
import { down, faded } from './brush/pen';
import { registerFonts } from './fonts';
import { tints } from './painters/marks';

const letters = '0123456789+-x×/%.,:：()!~ 万亿兆京第名级次折天时分秒元层关星两倍点总势力经营值战武体VIPLv';
/** Letters that the brush font doesn't have, and what is drawn for them. */
const shapes: Record<string, string> = { '：': ': ' };
const size = 42;
const cellHeight = 54;
const pageWidth = 512;

/** Colour of each font. The fonts differ in nothing else. */
const looks: Record<string, string> = {
  huobanzi: 'blue',
  pingfenshuzi: 'gold',
  zi_fwq_01: 'red',
  zi_fwq_02: 'blue',
  yueka: 'gold',
  zhanli: 'gold',
  jingyingzhi: 'red',
  zmsl: 'red',
  zmcs: 'gold',
  chemahangzi: 'green',
  zaoxinglouzi: 'purple',
  fontui_partner_txt_01: 'green',
  fontui_partner_txt_00: 'gold',
  fuhualingchongzi: 'green',
  qianghongbaozi: 'gold',
  caishenzhigouzi: 'red',
  paihangbangzi: 'gold',
  zhutifuzhuangfukezi_0: 'purple',
  zhutifuzhuangfukezi_1: 'red',
};

export const bitmapFontNames = Object.keys(looks);
export const lookOf = (name: string) => looks[name] ?? 'gold';

interface Glyph {
  letter: string;
  x: number;
  y: number;
  width: number;
}

const edge = 5;

function arrange(): { glyphs: Glyph[]; height: number } {
  registerFonts();
  const pen = createCanvas(8, 8).getContext('2d');
  pen.font = `${size}px fz`;
  let [x, y] = [0, 0];
  const glyphs = [...letters].map((letter) => {
    const width = Math.ceil(pen.measureText(shapes[letter] ?? letter).width) + edge * 2;
    if (x + width > pageWidth) [x, y] = [0, y + cellHeight];
    const glyph = { letter, x, y, width };
    x += width + 1;
    return glyph;
  });
  return { glyphs, height: y + cellHeight };
}

/** Returns the text file (.fnt) of a bitmap font. It tells where each letter is in the font's picture. */
export function bitmapFontText(name: string): string {
  const { glyphs, height } = arrange();
  return [
    `info face="${name}" size=${size} bold=0 italic=0 charset="" unicode=1 stretchH=100 smooth=1 aa=1 padding=0,0,0,0 spacing=0,0`,
    `common lineHeight=${cellHeight} base=${size} scaleW=${pageWidth} scaleH=${height} pages=1 packed=0`,
    'page id=0 file="page.png"',
    `chars count=${glyphs.length}`,
    ...glyphs.map(
      ({ letter, x, y, width }) =>
        `char id=${letter.codePointAt(0)} x=${x} y=${y} width=${width} height=${cellHeight} xoffset=${-edge} yoffset=0 xadvance=${width - edge * 2 + 1} page=0 chnl=15`,
    ),
    '',
  ].join('\n');
}

/** Returns the picture with the letters of a font. */
export function bitmapFontPage(name: string): Promise<Buffer> {
  const { glyphs, height } = arrange();
  const canvas = createCanvas(pageWidth, height);
  const pen = canvas.getContext('2d');
  const color = lookOf(name);
  const { light, base, deep }: Dye = tints[color];
  pen.font = `${size}px fz`;
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  for (const { letter, x, y } of glyphs) {
    const shape = shapes[letter] ?? letter;
    const [left, middle] = [x + edge, y + cellHeight / 2];
    pen.strokeStyle = faded('#2a1712', 0.8);
    pen.lineWidth = 9;
    pen.strokeText(shape, left, middle + 1);
    pen.strokeStyle = color === 'gold' ? '#7a2416' : '#fff3d0';
    pen.lineWidth = 5;
    pen.strokeText(shape, left, middle);
    pen.fillStyle = down(pen, y + 8, y + cellHeight - 8, [light, base, deep]) as string;
    pen.fillText(shape, left, middle);
  }
  return canvas.encode('webp', 92);
}
