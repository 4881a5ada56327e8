/** Button with a label. Its picture file can contain several images of the button, such as normal and pressed. */
import type { Texture } from 'pixi.js';
import { cellsOf } from '../assets/cells';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import { Label } from '../text/Label';

type State = 'up' | 'over' | 'down';

/** Colour that darkens a pressed button if its picture file has no image for the pressed state. */
const pressedTint = 0xcfc8c0;

export class Button extends Image {
  /** True if each tap selects or deselects the button, as in a check box. */
  toggle = false;

  protected caption: Label | null = null;
  private sheet: Texture | null = null;
  private bands = 1;
  private isSelected = false;
  private state: State = 'up';
  private colors = '';
  private dimmedFrom: number | undefined;

  constructor(skin = '', label = '') {
    super();
    this.on(NodeEvent.Down, this, this.onDown);
    this.on(NodeEvent.Tap, this, this.onTap);
    if (skin) this.skin = skin;
    if (label) this.label = label;
  }

  // ---- states

  /**
   * Number of images in the picture file, one below the other: 1 (normal), 2 (normal, pressed) or 3 (normal, mouse over
   * the button, pressed). A selected button looks pressed.
   */
  get stateNum() {
    return this.bands;
  }

  set stateNum(value: number) {
    this.bands = Math.max(1, Number(value) || 1);
    if (this.bands > 2) this.on(NodeEvent.Over, this, this.onOver);
    this.show(this.sheet);
  }

  get selected() {
    return this.isSelected;
  }

  set selected(value: boolean) {
    if (this.isSelected === !!value) return;
    this.isSelected = !!value;
    this.showState();
  }

  protected override show(texture: Texture | null) {
    this.sheet = texture;
    super.show(texture && cellsOf(texture, 1, this.bands)[this.stateOf(this.bands)]);
  }

  /**
   * A button can have several pictures and label colours, for states such as normal and pressed. Returns the index for
   * the current state. `looks` is the number of pictures or colours.
   */
  private stateOf(looks: number) {
    if (this.isSelected || this.state === 'down') return Math.min(2, looks - 1);
    return this.state === 'over' && looks > 2 ? 1 : 0;
  }

  /** Keeps the old picture, because it usually shows the same button in another state. */
  override hideOld() {}

  private showState() {
    if (this.destroyed) return;
    if (this.bands > 1) this.show(this.sheet);
    this.colorLabel();
  }

  private setState(state: State) {
    if (this.state === state || this.destroyed) return;
    this.state = state;
    if (this.bands === 1) this.dim(state === 'down');
    this.showState();
  }

  private dim(on: boolean) {
    if (on === (this.dimmedFrom !== undefined)) return;
    const tint = this.dimmedFrom ?? pressedTint;
    this.dimmedFrom = on ? (this.tint as number) : undefined;
    this.tint = tint;
  }

  // ---- label

  override get label(): string {
    return this.caption?.text ?? '';
  }

  override set label(value: string) {
    if (!this.caption && !value) return;
    this.text.text = value;
  }

  /** Node that draws the label. Use it for properties of the label that the button itself doesn't have. */
  get text(): Label {
    if (!this.caption) {
      this.caption = new Label();
      Object.assign(this.caption, { align: 'center', valign: 'middle', fontSize: 28 });
      this.addChild(this.caption);
      this.onResize();
    }
    return this.caption;
  }

  get labelSize(): number {
    return this.caption?.fontSize ?? 0;
  }

  set labelSize(value: number) {
    this.text.fontSize = value;
  }

  get labelFont(): string {
    return this.caption?.font ?? '';
  }

  set labelFont(value: string) {
    this.text.font = value;
  }

  get labelBold(): boolean {
    return this.caption?.bold ?? false;
  }

  set labelBold(value: boolean) {
    this.text.bold = value;
  }

  get labelStroke(): number {
    return this.caption?.stroke ?? 0;
  }

  set labelStroke(value: number) {
    this.text.stroke = value;
  }

  get labelStrokeColor(): string {
    return this.caption?.strokeColor ?? '';
  }

  set labelStrokeColor(value: string) {
    this.text.strokeColor = value;
  }

  /** Space around the label in layout pixels: "top,right,bottom,left". */
  get labelPadding(): string {
    return this.caption?.padding ?? '';
  }

  set labelPadding(value: string) {
    this.text.padding = value;
  }

  /**
   * Colours of the label, separated by commas. Two colours: normal and pressed. Three colours: normal, mouse over
   * the button, and pressed. A selected button uses the colour for pressed.
   */
  get labelColors(): string {
    return this.colors;
  }

  set labelColors(value: string) {
    this.colors = value ?? '';
    this.colorLabel();
  }

  private colorLabel() {
    if (!this.colors) return;
    const colors = this.colors.split(',');
    this.text.color = colors[this.stateOf(colors.length)].trim();
  }

  protected override onResize() {
    super.onResize();
    if (this.caption && this.texture) this.caption.size(this.width, this.height);
    else this.caption?.size(this.hasWidth ? this.width : Number.NaN, this.hasHeight ? this.height : Number.NaN);
  }

  // ---- presses and taps

  private onDown() {
    this.setState('down');
    for (const event of [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Out]) this.on(event, this, this.onRelease);
  }

  private onOver() {
    if (this.state === 'up') this.setState('over');
    this.on(NodeEvent.Out, this, this.onRelease);
  }

  private onRelease() {
    for (const event of [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Out]) this.off(event, this, this.onRelease);
    this.setState('up');
  }

  protected override onStaged(staged: boolean) {
    if (!staged && this.state !== 'up') this.onRelease();
  }

  private onTap() {
    if (this.toggle) this.toggled();
  }

  protected override onDestroy() {
    super.onDestroy();
    this.sheet = null;
  }

  /** Selects or deselects the button after a tap. Other listeners for the tap run later and see the new state. */
  protected toggled() {
    this.selected = !this.selected;
    this.event(NodeEvent.Change, this.selected);
  }
}
