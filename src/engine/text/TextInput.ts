/** A field to type in: drawn like everything else, with the device's keyboard while the player types. */
import { device } from '../device/current';
import type { Keyboard } from '../device/Device';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { Label } from './Label';
import type { Align, VAlign } from './TextNode';

export type InputType = 'text' | 'password' | 'number' | 'tel' | 'email' | 'url';

/** The field the player types in; there is one keyboard. */
let focused: TextInput | undefined;

const looks = [
  'font',
  'fontSize',
  'bold',
  'italic',
  'stroke',
  'strokeColor',
  'letterSpacing',
  'leading',
  'align',
  'valign',
  'padding',
] as const;

export class TextInput extends Image {
  declare font: string;
  declare fontSize: number;
  declare bold: boolean;
  declare italic: boolean;
  declare stroke: number;
  declare strokeColor: string;
  declare letterSpacing: number;
  declare leading: number;
  declare align: Align;
  declare valign: VAlign;
  declare padding: string;

  /** Draws the text; the page's field takes its look from it. */
  readonly textNode = new Label();
  /** Most letters the player may type; 0 sets no limit. */
  maxChars = 0;
  /** False lets the player read only. */
  editable = true;

  private value = '';
  private hint = '';
  private hintColor = '#a0a0a0';
  private textColor: string | undefined;
  private kind: InputType = 'text';
  private lines = false;
  private allowed = '';
  private refused: RegExp | undefined;
  private keyboard: Keyboard | undefined;

  constructor(text = '') {
    super();
    this.textNode.valign = 'middle';
    this.textNode.overflow = 'hidden';
    this.addChild(this.textNode);
    this.on(NodeEvent.Tap, this, this.tapped);
    if (text) this.text = text;
  }

  // ---- text

  get text(): string {
    return this.value;
  }

  set text(value: string) {
    const text = String(value ?? '');
    if (text === this.value || this.destroyed) return;
    this.value = text;
    this.keyboard?.show(text);
    this.refresh();
    this.event(NodeEvent.Change);
  }

  /** What the field holds after a key: takes of it what it may hold, and gives that back. */
  typed(text: string): string {
    let taken = this.refused ? text.replace(this.refused, '') : text;
    if (!this.lines) taken = taken.replace(/[\r\n]+/g, '');
    if (this.maxChars > 0) taken = [...taken].slice(0, this.maxChars).join('');
    if (taken === this.value || this.destroyed) return taken;
    this.value = taken;
    this.refresh();
    this.event(NodeEvent.Input);
    this.event(NodeEvent.Change);
    // Who listens may have set another text.
    return this.value;
  }

  /** Shown while there is no text. */
  get prompt(): string {
    return this.hint;
  }

  set prompt(value: string) {
    this.hint = String(value ?? '');
    this.refresh();
  }

  get promptColor(): string {
    return this.hintColor;
  }

  set promptColor(value: string) {
    this.hintColor = value;
    this.refresh();
  }

  get color(): string {
    return this.textColor ?? '#000000';
  }

  set color(value: string) {
    this.textColor = value;
    this.refresh();
  }

  /** "password" hides the letters; the others choose the keyboard. */
  get type(): InputType {
    return this.kind;
  }

  set type(value: InputType) {
    this.kind = value;
    this.refresh();
  }

  get multiline(): boolean {
    return this.lines;
  }

  set multiline(value: boolean) {
    this.lines = !!value;
    this.textNode.wordWrap = this.lines;
    this.textNode.valign = this.lines ? 'top' : 'middle';
  }

  /** The letters that may be typed, as in "0-9a-z"; "^" in front: those that may not. */
  get restrict(): string {
    return this.allowed;
  }

  set restrict(value: string) {
    this.allowed = value ?? '';
    const letters = this.allowed
      .replace(/^\^/, '')
      .replace(/\\(?![-^\\])/g, '')
      .replace(/]/g, '\\]');
    const refuses = this.allowed.startsWith('^') ? '' : '^';
    this.refused = letters ? new RegExp(`[${refuses}${letters}]`, 'gu') : undefined;
  }

  /** Draws text or hint as they stand now. */
  refresh() {
    if (this.destroyed) return;
    const { textNode, value } = this;
    textNode.color = value ? this.color : this.hintColor;
    if (!value) textNode.text = this.hint;
    else textNode.showTyped(this.kind === 'password' ? '●'.repeat([...value].length) : value);
    textNode.visible = !this.keyboard?.coversText;
  }

  // ---- focus

  get focus(): boolean {
    return focused === this;
  }

  set focus(value: boolean) {
    if (value === this.focus || (value && (this.destroyed || !this.editable || this.disabled))) return;
    if (value) this.enter();
    else this.leave();
  }

  private enter() {
    if (focused) focused.focus = false;
    focused = this;
    this.keyboard = device.openKeyboard(this);
    stage.hooks.on(NodeEvent.Down, this, this.pressedElsewhere);
    this.refresh();
    this.event(NodeEvent.Focus);
  }

  private leave() {
    focused = undefined;
    const { keyboard } = this;
    this.keyboard = undefined;
    keyboard?.remove();
    stage.hooks.offAllCaller(this);
    this.refresh();
    this.event(NodeEvent.Blur);
  }

  private tapped() {
    this.focus = true;
  }

  private pressedElsewhere(event: PointerEvent) {
    const target = event.target as unknown;
    if (target !== this && target !== this.textNode) this.focus = false;
  }

  protected override onStaged(staged: boolean) {
    if (!staged) this.focus = false;
  }

  protected override onDestroy() {
    this.focus = false;
    super.onDestroy();
  }

  // ---- box

  protected override onResize() {
    const own = this.texture !== null;
    this.textNode.width = own || this.hasWidth ? this.width : Number.NaN;
    this.textNode.height = own || this.hasHeight ? this.height : Number.NaN;
  }
}

for (const name of looks) {
  Object.defineProperty(TextInput.prototype, name, {
    get(this: TextInput) {
      return this.textNode[name];
    },
    set(this: TextInput, value: never) {
      this.textNode[name] = value;
    },
  });
}
