/** Lets the player draw a line with a finger, as if writing a wish. After that, the wish tree (许愿树) gives a reward. */
import { Lang } from '../../../core/text/Lang';
import type { Point } from '../../../core/util/MathUtil';
import { type Label, type Node, NodeEvent, Shape } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';

interface Sheet {
  boxDraw: Node;
  boxInk: Node;
  boxEffect: Node;
  lbHint: Label;
}

const INK = '#fa6858';
const WIDTH = 12;
const MIDDLE: Point = { x: 0, y: 0 };

export class WishStroke {
  private readonly line = new Shape();
  private points: number[] = [];
  private isDown = false;
  private written: (() => void) | null = null;

  constructor(private readonly sheet: Sheet) {
    const { boxDraw, boxInk } = sheet;
    const height = boxDraw.height + ScreenAdapter.footH;
    const shade = new Shape().drawRect(0, 0, boxDraw.width, height, { fill: '#000000', alpha: 0.5 });
    boxDraw.addChildAt(shade, 0);
    boxInk.addChild(this.line);
    boxDraw.on(NodeEvent.Down, this, this.begin);
    boxDraw.on(NodeEvent.Move, this, this.draw);
    for (const end of [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Out]) boxDraw.on(end, this, this.end);
  }

  /** Asks the player to write a wish with a finger, and calls `written` after the first line that they draw. */
  ask(written: () => void) {
    const { boxDraw, boxEffect, lbHint } = this.sheet;
    this.written = written;
    this.points = [];
    this.line.clear();
    boxDraw.visible = lbHint.visible = true;
    lbHint.text = Lang.Lang.lb93;
    EffectHelper.playSpine(EffectParams.create('wishTree/fiveStar/xys_1', MIDDLE, 'lighter'), boxEffect);
    EffectHelper.playSpine(EffectParams.create('wishTree/fiveStar/xys_2', MIDDLE), boxEffect);
  }

  private begin() {
    this.isDown = true;
    this.sheet.lbHint.visible = false;
    this.sheet.boxEffect.destroyChildren();
  }

  private draw() {
    if (!this.isDown) return;
    const { mouseX, mouseY } = this.sheet.boxInk;
    this.points.push(mouseX, mouseY);
    this.line.clear().drawLines(this.points, INK, WIDTH);
  }

  private end() {
    const { written, isDown } = this;
    this.isDown = false;
    if (!isDown || !written) return;
    // If the player has only tapped, shows the hint and waits until they draw a line.
    if (!this.points.length) return this.ask(written);
    this.written = null;
    this.sheet.boxDraw.visible = false;
    this.line.clear();
    written();
  }
}
