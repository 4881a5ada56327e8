/**
 * Reads markup in texts, such as `<font>` and `<b>`. Has to work without a web page, so it doesn't use the browser's
 * HTML parser.
 */
import type { TextLook } from './fonts';
import type { Align, InlineImage } from './TextLayout';

/** Part of a text, with the font and colours that its tags set. */
export interface MarkupRun {
  text: string;
  set: Partial<TextLook>;
  href?: string;
  image?: InlineImage;
}

/** Paragraph of a text with markup. */
export interface MarkupBlock {
  runs: MarkupRun[];
  align?: Align;
}

/** Tag that isn't closed yet. `set` also contains what the tags around it have set. */
interface Element {
  tag: string;
  set: Partial<TextLook>;
  href?: string;
  align?: Align;
}

const tags = /<!--[\s\S]*?-->|<(\/?)([a-z][a-z\d]*)((?:"[^"]*"|'[^']*'|[^<>"'])*)>/gi;
const attributes = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
const blockTags = /^(div|p|li|tr|h[1-6])$/;
/** Matches the beginning of a known tag. Complete tags are taken out first, so each match is an incomplete tag. */
const ownTags = /<\/?(font|span|b|strong|i|em|u|br|img|a|div|p)\b/i;

const looks: Record<string, Partial<TextLook>> = {
  b: { bold: true },
  strong: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underline: true },
  a: { underline: true },
};

type Setter = (element: Element, value: string) => void;

const setColor: Setter = ({ set }, value) => {
  if (/^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%/]+\))$/i.test(value)) set.color = value;
};
const setSize: Setter = ({ set }, value) => {
  if (/^[\d.]+(px)?$/.test(value) && Number.parseFloat(value)) set.fontSize = Number.parseFloat(value);
};
const setFamily: Setter = ({ set }, value) => {
  set.font = value.split(',')[0].replace(/["']/g, '').trim();
};
const setBold: Setter = ({ set }, value) => {
  set.bold = value === 'true' || value === 'bold' || Number(value) >= 600;
};
const setAlign: Setter = (element, value) => {
  if (value === 'left' || value === 'center' || value === 'right') element.align = value;
};

/** Functions that apply an attribute of a tag, or a property in its `style` attribute. */
const setters = new Map<string, Setter>(
  Object.entries({
    color: setColor,
    size: setSize,
    fontsize: setSize,
    'font-size': setSize,
    face: setFamily,
    family: setFamily,
    'font-family': setFamily,
    bold: setBold,
    'font-weight': setBold,
    align: setAlign,
    'text-align': setAlign,
    italic: ({ set }, value) => {
      set.italic = value === 'true';
    },
    'font-style': ({ set }, value) => {
      set.italic = value === 'italic';
    },
    'text-decoration': ({ set }, value) => {
      set.underline = value.includes('underline');
    },
    'letter-spacing': ({ set }, value) => {
      set.letterSpacing = Number.parseFloat(value) || 0;
    },
    stroke: ({ set }, value) => {
      set.stroke = Number.parseFloat(value) || 0;
    },
    strokecolor: ({ set }, value) => {
      set.strokeColor = value;
    },
    href: (element, value) => {
      element.href = value;
    },
    style: (element, value) => {
      for (const line of value.split(';')) {
        const colon = line.indexOf(':');
        if (colon > 0) setters.get(line.slice(0, colon).trim().toLowerCase())?.(element, line.slice(colon + 1).trim());
      }
    },
  } satisfies Record<string, Setter>),
);

/**
 * Splits a text with markup into paragraphs. Throws an error if a known tag is incomplete. Ignores unknown tags, but
 * keeps the text in them.
 */
export function readMarkup(source: string): MarkupBlock[] {
  const reader = new Reader();
  let at = 0;
  for (const match of source.matchAll(tags)) {
    reader.text(source.slice(at, match.index));
    at = match.index + match[0].length;
    if (match[2]) reader.tag(match[2].toLowerCase(), !!match[1], match[3]);
  }
  reader.text(source.slice(at));
  return reader.end();
}

class Reader {
  private readonly blocks: MarkupBlock[] = [];
  private readonly open: Element[] = [{ tag: '', set: {} }];
  private runs: MarkupRun[] = [];
  private align: Align | undefined;

  private get top() {
    return this.open[this.open.length - 1];
  }

  text(source: string) {
    if (!source) return;
    const broken = ownTags.exec(source);
    if (broken) throw new Error(`text markup breaks off at "${source.slice(broken.index, broken.index + 40)}"`);
    // Ignore a line feed at the beginning of a paragraph, because it only makes the markup easier to read.
    const text = this.runs.length ? source : source.replace(/^\s*\n\s*/, '');
    if (text) this.add({ text: decode(text) });
  }

  tag(tag: string, closes: boolean, source: string) {
    if (tag === 'br') return this.add({ text: '\n' });
    const block = blockTags.test(tag);
    if (block) this.endBlock();
    if (closes) return this.close(tag);
    const element: Element = { ...this.top, tag, set: { ...this.top.set, ...looks[tag] } };
    const values: Record<string, string> = {};
    for (const [, name, ...quoted] of source.matchAll(attributes)) {
      const value = decode(quoted.find((one) => one !== undefined) ?? '');
      values[name.toLowerCase()] = value;
      setters.get(name.toLowerCase())?.(element, value);
    }
    if (tag === 'img') this.image(values);
    else if (tag !== 'hr' && !source.endsWith('/')) this.open.push(element);
    if (block) this.align = element.align;
  }

  private image({ src = '', width = '', height = '' }: Record<string, string>) {
    const image = { src, width: Number.parseFloat(width) || 0, height: Number.parseFloat(height) || 0 };
    if (src) this.add({ text: '', image });
  }

  private add(run: Pick<MarkupRun, 'text' | 'image'>) {
    const { set, href } = this.top;
    this.runs.push({ ...run, set, href });
  }

  /** Closes the innermost open tag with this name, and all tags inside it that are still open. */
  private close(tag: string) {
    for (let i = this.open.length - 1; i > 0; i--) {
      if (this.open[i].tag !== tag) continue;
      this.open.length = i;
      break;
    }
    this.align = this.top.align;
  }

  private endBlock() {
    const { runs } = this;
    this.runs = [];
    const last = runs.at(-1);
    if (!last || runs.every((run) => !run.image && /^\s*$/.test(run.text) && !run.text.startsWith('\n'))) return;
    // A line feed at the end of a paragraph doesn't add an empty line.
    if (last.text.endsWith('\n')) runs[runs.length - 1] = { ...last, text: last.text.slice(0, -1) };
    this.blocks.push({ runs, align: this.align });
  }

  end(): MarkupBlock[] {
    this.endBlock();
    return this.blocks;
  }
}

const entities = new Map(
  Object.entries({
    nbsp: '\u00a0',
    lt: '<',
    gt: '>',
    amp: '&',
    quot: '"',
    apos: "'",
    ensp: '\u2002',
    emsp: '\u2003',
    middot: '·',
    hellip: '…',
    mdash: '—',
    ldquo: '“',
    rdquo: '”',
    lsquo: '‘',
    rsquo: '’',
  }),
);

function decode(text: string): string {
  return text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return entities.get(name) ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}
