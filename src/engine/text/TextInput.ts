/** Text field on the stage. Opens the device's keyboard while the player types. */
import { device } from '../device/current';
import type { Keyboard } from '../device/Device';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { Label } from './Label';
import type { Align, VAlign } from './TextNode';

export type InputType = 'text' | 'password' | 'number' | 'tel' | 'email' | 'url';

/** Text field that has the focus. Only one field can have it, because there is only one keyboard. */
let focused: TextInput | undefined;

/** Properties of the text field that are passed on to `textNode`. */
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

  /**
   * Draws the text. While the player types in a web page, an HTML field (`PageField`) with the same font and colour
   * takes its place.
   */
  readonly textNode = new Label();
  /** How many letters the player may type. 0 means no limit. */
  maxChars = 0;
  /** False if the player can only read the text. */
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

  // ---- text, placeholder and colours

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

  /**
   * Called with the whole content of the field after each typed letter. Removes letters that aren't allowed, and
   * returns the text that the field now has.
   */
  typed(text: string): string {
    let taken = this.refused ? text.replace(this.refused, '') : text;
    if (!this.lines) taken = taken.replace(/[\r\n]+/g, '');
    if (this.maxChars > 0) taken = [...taken].slice(0, this.maxChars).join('');
    if (taken === this.value || this.destroyed) return taken;
    this.value = taken;
    this.refresh();
    this.event(NodeEvent.Input);
    this.event(NodeEvent.Change);
    // Return the current text, because a listener may have changed it.
    return this.value;
  }

  /** Hint that is shown while the field is empty. */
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

  /** "password" shows dots instead of letters. The other types choose the keyboard on phones. */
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

  /**
   * Letters that the player may type, such as "0-9a-z". If this begins with "^", it lists the letters that the player
   * may not type.
   */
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

  /** Updates what is drawn: the text, or the hint if there is no text. */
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

  // ---- size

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
