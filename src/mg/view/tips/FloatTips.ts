/**
 * Base class of short messages that rise over the screen and fade out. Subclasses define the look and the animation.
 */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { type Callback, Image, Label, Node, runCallback, type Timeline, Tween } from '../../../engine';

const MARGIN = 150;
const WIDEST = 600;
const EDGE = 10;

export abstract class FloatTips extends Node {
  isPlaying = false;
  protected background: Image | null = null;
  protected readonly line = new Label();
  protected timeline: Timeline | null = null;

  constructor(
    private owner: unknown = null,
    private callback: Callback | null = null,
  ) {
    super();
    this.mouseThrough = true;
    this.build();
  }

  /** Path of the background picture, or '' for none. */
  protected abstract imageBackgroundName(): string;
  protected abstract fontColor(): string;
  protected abstract fontSize(): number;
  abstract play(...args: any[]): void;

  protected getSizeGrid() {
    return '10,60,12,60';
  }

  protected build() {
    const skin = this.imageBackgroundName();
    if (skin) {
      this.background = this.addChild(new Image());
      Object.assign(this.background, { sizeGrid: this.getSizeGrid(), anchorX: 0.5, anchorY: 0.5, skin });
    }
    Object.assign(this.line, { color: this.fontColor(), fontSize: this.fontSize() });
    this.addChild(this.line);
  }

  /** Sets the text and centres it on the node's origin. */
  setText(html: string) {
    const { line, background } = this;
    Object.assign(line, { wordWrap: false, width: Number.NaN });
    ToolHtmlText.setHtml(line, html);
    // A text that is too wide for the screen is wrapped.
    if (line.textWidth > WIDEST) Object.assign(line, { wordWrap: true, width: WIDEST, align: 'center' });
    if (background) {
      background.width = line.textWidth + MARGIN;
      background.height = line.wordWrap ? line.textHeight + 2 * EDGE : Number.NaN;
    }
    line.pos(-(line.wordWrap ? WIDEST : line.textWidth) / 2 + this.shift(), -line.textHeight / 2);
  }

  get text() {
    return this.line.text;
  }

  /**
   * Distance in layout pixels by which the text moves to the right, to leave room for a decoration of the background.
   */
  protected shift() {
    return 0;
  }

  setCallBack(owner: unknown, callback: Callback | null) {
    this.owner = owner;
    this.callback = callback;
  }

  setColor(_color: string) {}

  /** Starts an animation and stops the previous one. */
  protected run(timeline: Timeline) {
    this.timeline?.stop();
    this.timeline = timeline;
    this.isPlaying = true;
    timeline.play();
  }

  protected ended() {
    this.isPlaying = false;
    if (typeof this.callback === 'function') this.callback.call(this.owner, this);
    else runCallback(this.callback, this);
  }

  protected override onDestroy() {
    this.timeline?.stop();
    Tween.clearAll(this);
    this.isPlaying = false;
  }
}
