/** Tests of texts on the stage: size, line breaks, markup, pictures and links. */
import { createCanvas } from '@napi-rs/canvas';
import { CanvasSource, Texture } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import { tap } from '../testing/pointer';
import { escapeMarkup } from './escapeMarkup';
import { Label } from './Label';
import { loadBitmapFont } from './loadFont';
import { RichText } from './RichText';

/**
 * Object.assign goes through the setters, in the order in which the test lists the properties, and
 * returns the same label. A label made here is therefore ready to measure.
 */
const make = <T extends Label>(label: T, set: Partial<T>) => Object.assign(label, set);
/** Returns the lines into which a label has broken its text. */
const linesOf = (label: Label) =>
  (label as unknown as { layout: { lines: { pieces: { text: string }[] }[] } }).layout.lines.map((line) =>
    line.pieces.map((piece) => piece.text).join(''),
  );

// At font size 30, three Chinese letters are 90 pixels wide, and one line is 36 high. Because
// `right` is 0 in a parent that is 200 wide, x has to follow the new width: 200 - 90 = 110.
it('updates its size and position immediately when the text changes', () => {
  const label = make(new Label('你好'), { fontSize: 30 });
  const parent = new Node().size(200, 100);
  parent.addChild(label);
  label.right = 0;
  const changed = vi.fn();
  label.on(NodeEvent.Change, label, changed);
  label.text = '你好吗';
  // The same text again must not count as a change: `take` returns before it sends the event, so
  // the listener is called only once.
  label.text = '你好吗';
  expect([label.width, label.height, label.x, changed.mock.calls.length]).toEqual([90, 36, 110, 1]);
  // Undefined becomes an empty string in `adapted`. A plain empty text has no blocks, so the width
  // drops to 0.
  label.text = undefined as unknown as string;
  expect([label.text, label.width]).toEqual(['', 0]);
});

// At font size 20, a Chinese letter is 20 pixels wide, so a width of 80 holds four. In the second
// case the full stop would be the fifth letter, and "意" moves down with it so that the stop
// doesn't begin a line. In the third case the bracket would be the fourth letter, and it moves
// down to the word that it opens. A width of 10 is less than one letter, yet each line still takes
// one.
it.each([
  ['breaks Chinese text between any two characters', '今日生意兴隆', 80, ['今日生意', '兴隆']],
  ['never begins a line with a full stop', '今日生意。真好', 80, ['今日生', '意。真好']],
  ['never ends a line with an opening bracket', '今日生（意）', 80, ['今日生', '（意）']],
  ['keeps Latin words whole', '今日 abcdefgh', 100, ['今日', 'abcdefgh']],
  ['puts one letter on each line if the text is very narrow', '一二三四五六', 10, ['一', '二', '三', '四', '五', '六']],
  ['begins a new line at each line feed', '一\n\n二', 100, ['一', '', '二']],
])('%s', (_, text, width, lines) => {
  expect(linesOf(make(new Label(text), { fontSize: 20, wordWrap: true, width }))).toEqual(lines);
});

// Six letters of size 40 need 240 pixels but get 120, so they are drawn at half the size.
// `fontSize` still returns the 40 that was set, not the size used for drawing.
it('makes the letters smaller if the text is too large for its box', () => {
  const label = make(new Label('今日生意兴隆'), { fontSize: 40, width: 120, height: 40, overflow: 'shrink' });
  expect([label.textWidth, label.fontSize]).toEqual([expect.closeTo(120, 0), 40]);
});

// Ten letters of size 26 need 260 pixels and get 110. Shrinking alone would make them tiny, so the
// label also cuts the text and ends it with dots. The number stays whole, because with digits
// missing it would show a different amount.
it.each([
  ['shortens words that would be too small to read', '锦绣天下万宝商会掌柜', '锦绣天下万…'],
  ['shortens names that begin with a server number', '2服.锦绣天下万宝商会', '2服.锦绣天…'],
  ['never shortens numbers', '12345678901234567890', '12345678901234567890'],
])('makes a long text fit its box: %s', (_, text, line) => {
  expect(linesOf(make(new Label(text), { fontSize: 26, width: 110, height: 40, overflow: 'shrink' }))).toEqual([line]);
});

it('ends a text with dots if it is too long', () => {
  const label = make(new Label(), { fontSize: 20, width: 100, height: 30, overflow: 'ellipsis' });
  label.html = '<font color="#ff0000">今日</font>生意兴隆';
  // Read the lines now, because `linesOf` looks at the current layout, which the next text
  // replaces. Four letters take 80 of the 100 pixels and leave 20 for the dots, although the text
  // consists of two runs with different colours.
  const long = linesOf(label);
  label.text = '今日生意';
  expect([long, linesOf(label)]).toEqual([['今日生意…'], ['今日生意']]);
});

it('measures a text with a bitmap font', async () => {
  // `id` is the character code: 49 is "1" and 50 is "2". `xadvance` is the distance to the next
  // letter, and it decides the width of the text.
  const glyph = (id: number, x: number, advance: number) =>
    `char id=${id} x=${x} y=0 width=10 height=20 xoffset=0 yoffset=0 xadvance=${advance} page=0 chnl=15`;
  const description = [
    'info face="any" size=20',
    'common lineHeight=24 base=20 scaleW=64 scaleH=32 pages=1',
    'page id=0 file="number.png"',
    glyph(49, 0, 12),
    glyph(50, 10, 14),
  ].join('\n');
  const files: Record<string, unknown> = { 'font/number.fnt': description, 'font/number.png': createCanvas(64, 32) };
  // Files that aren't in the map are rejected, as if the download had failed. `loadBitmapFont`
  // must turn that into false instead of throwing.
  vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => files[url] ?? Promise.reject(new Error(url)));
  // The label exists before its font has loaded, so the sizes below also show that it is measured
  // again afterwards.
  const label = make(new Label('12'), { font: 'number' });
  stage.addChild(label);
  expect([await loadBitmapFont('font/number.fnt'), await loadBitmapFont('font/none.fnt')]).toEqual([true, false]);
  // The advances 12 + 14 give the width 26, and `lineHeight` gives the height 24. The font was
  // made for size 20, so size 40 doubles both.
  expect([label.width, label.height]).toEqual([26, 24]);
  label.fontSize = 40;
  expect([label.width, label.height]).toEqual([52, 48]);
});

// Each expected string holds the colour, the size, "bold" if it applies, and the text of one run.
// Where the markup sets nothing, or something invalid, the run keeps the label's own look: #111111
// and size 20. A closing tag restores the look from before its opening tag, so "d" is green again
// and not bold.
it.each([
  [
    'font and span tags',
    `<font color='#ff0000' size="30">a</font><span style="color: rgb(1, 2, 3);font-weight:bold">b</span>c`,
    ['#ff0000 30 a', 'rgb(1, 2, 3) 20 bold b', '#111111 20 c'],
  ],
  [
    'nested tags',
    `<font color='#00ff00'>a<b>b<font color='#0000ff'>c</font></b>d</font>`,
    ['#00ff00 20 a', '#00ff00 20 bold b', '#0000ff 20 bold c', '#00ff00 20 d'],
  ],
  ['entities', '&lt;b&gt;&nbsp;&#65;&amp;&unknown;', ['#111111 20 <b>\u00a0A&&unknown;']],
  [
    'text in unknown tags, and ignores invalid colours',
    '<blink>a</blink><font color="url(x)">b</font>',
    ['#111111 20 a', '#111111 20 b'],
  ],
  ['escaped text of players', escapeMarkup(`<a href='x'>&"`), [`#111111 20 <a href='x'>&"`]],
  ['signs that belong to no tag', '血量 < 50% && 1 > 0', ['#111111 20 血量 < 50% && 1 > 0']],
])('reads %s', (_, html, runs) => {
  const text = make(new RichText(), { color: '#111111', html });
  const shown = text.runs.map(({ text, look }) => `${look.color} ${look.fontSize} ${look.bold ? 'bold ' : ''}${text}`);
  expect(shown).toEqual(runs);
});

// A br at the very end adds no empty line, nor does one at the end of a paragraph that has text. A
// paragraph with nothing but a br does give an empty line, while line feeds between the paragraphs
// give none.
it.each([
  ['br tags, except for the last one', 'a<br>b<br/>', ['a', 'b']],
  ['div and p tags', 'a<div>b</div><p>c<br></p>\n<p><br></p>\n<p>d</p>', ['a', 'b', 'c', '', 'd']],
])('begins a new line at %s', (_, html, lines) => {
  expect(linesOf(new RichText(html))).toEqual(lines);
});

// `readMarkup` throws while the arguments of `take` are still being evaluated, so neither the
// source nor the parsed markup has been replaced.
it('rejects markup with an incomplete tag, and keeps the old text', () => {
  const text = new RichText('<b>好</b>');
  expect(() => {
    text.html = '坏<font color="#ff0000';
  }).toThrow('breaks off');
  expect(text.text).toBe('好');
});

it('makes room for a picture in the text', () => {
  const texture = new Texture({ source: new CanvasSource({ resource: createCanvas(40, 60) as never }) });
  // Put the texture into the loader first. The label then finds it while it reads the markup, and
  // the test needn't wait for a file.
  loader.put('ui/coin.png', texture);
  const text = make(new RichText('得<img src="ui/coin.png" height="30"/>金'), { fontSize: 20 });
  // The texture is 40 by 60, so a height of 30 gives a width of 20. With a letter of 20 on either
  // side, the text is 60 wide. The picture is taller than the letters and sets the height of the
  // line.
  expect([text.contextWidth, text.contextHeight]).toEqual([60, 30]);
  expect(text.parts().find((part) => part.texture)).toMatchObject({
    x: 20,
    y: expect.closeTo(0),
    width: 20,
    height: 30,
    texture,
  });
});

it('sends the target of a tapped link, and ignores new text after the label is destroyed', () => {
  const text = make(new RichText('请看<span href="1001">协议</span>全文'), { fontSize: 20 });
  stage.addChild(text);
  const opened = vi.fn();
  text.on(NodeEvent.Link, text, opened);
  // The link covers x from 40 to 80, after two letters of 20 pixels. The tap at 50 hits it, and
  // the one at 90 hits the plain text behind it, which sends nothing.
  tap(text, 50, 10);
  tap(text, 90, 10);
  expect(opened.mock.calls).toEqual([['1001']]);
  text.destroy();
  text.text = '晚到';
  expect(text.text).toBe('请看协议全文');
});
