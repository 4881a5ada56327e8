/**
 * Base class of all characters in a manor: they walk a little, rest, and walk on. The node's position is that of their
 * feet.
 */
import { Node, Skeleton, Tween, timer } from '../../../../engine';
import { ManorFurnitureSize } from '../../../../model/manor/ManorFurnitureSize';
import { CELL } from '../../../../model/manor/manorPlan';
import { MalePathUtil, type Path } from './MalePathUtil';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

/** Milliseconds that a character rests between two walks. */
const REST = 3000;
const ONE = new ManorFurnitureSize(1, 1);

export abstract class MaleConfidantAnimation extends Node {
  areaId = 0;
  readonly skPosition = { x: 0, y: 0 };
  /** Walking speed, in layout pixels per second. */
  protected readonly _speed = 60;
  protected _skeleton: Skeleton | null = null;
  protected _path: Path = [];

  /** Names of the animations for standing and walking. */
  protected abstract get motions(): readonly [standing: string, walking: string];
  /** Scale at which the character is drawn. */
  protected abstract get skScale(): number;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  protected async load(url: string) {
    const skeleton = new Skeleton();
    if (!(await skeleton.load(url)) || this.destroyed) {
      skeleton.destroy();
      return;
    }
    this._skeleton = skeleton;
    skeleton.pos(this.skPosition.x, this.skPosition.y);
    skeleton.scale.set(this.skScale);
    this.addChild(skeleton);
    this.onLoaded(skeleton);
  }

  onLoaded(_skeleton: Skeleton) {
    this.standAction();
  }

  getPosition() {
    return { x: this.x + this.skPosition.x, y: this.y + this.skPosition.y };
  }

  standAction() {
    this._skeleton?.play(this.motions[0]);
  }

  moveAction() {
    this._skeleton?.play(this.motions[1]);
  }

  pause() {
    timer.clear(this, this.startMove);
    Tween.clearAll(this);
    this.standAction();
  }

  /** Starts the next walk after a rest, unless the character has been removed. */
  delayMove() {
    if (this.parent) timer.once(REST, this, this.startMove);
  }

  startMove() {
    // The character stands in the middle of a cell, but `screenToCoordinate` needs the cell's upper corner.
    // `CELL.height` is half the height of a cell.
    const corner = { x: this.x, y: this.y - CELL.height };
    const cell = ManorFurnitureUtil.screenToCoordinate(this.areaId, corner, ONE, true);
    const path: Path = [];
    if (cell) MalePathUtil.findPath(this.areaId, cell.x, cell.y, path);
    this.move(path);
  }

  move(path: Path) {
    if (!this._skeleton) {
      this.delayMove();
      return;
    }
    this._path = path;
    if (!path.length) {
      this.moveComplete();
      return;
    }
    this.moveAction();
    this.movePath();
  }

  movePath() {
    const next = this._path.shift();
    if (!next) return;
    const { x, y } = ManorFurnitureUtil.coordinateToScreen({ x: next[0], y: next[1] });
    this.goto(x, y);
  }

  goto(x: number, y: number) {
    this.lookTo(x);
    const ms = (Math.hypot(x - this.x, y - this.y) / this._speed) * 1000;
    Tween.to<Node>(this, { x, y }, ms, { complete: () => this.moveComplete() });
  }

  moveComplete() {
    if (this._path.length) {
      this.movePath();
      return;
    }
    this.standAction();
    this.delayMove();
  }

  protected lookTo(x: number) {
    if (this._skeleton) this._skeleton.scaleX = x < this.x ? -this.skScale : this.skScale;
  }

  remove() {
    this._path = [];
    timer.clear(this, this.startMove);
    Tween.clearAll(this);
    this.parent?.removeChild(this);
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    super.onDestroy();
  }
}
