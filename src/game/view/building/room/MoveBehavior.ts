/** Lets a character walk along a given path, from point to point. */
import { ActorDirection } from '../../../../core/defs/ActorDirection';
import { EActorState } from '../../../../core/defs/EActorState';
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { Tween } from '../../../../engine';
import { MapFacade } from '../../../../model/map/MapFacade';
import { BaseBehavior } from './BaseBehavior';

export interface Place {
  x: number;
  y: number;
}

/** Opacity of a character behind scenery, such as a wall. */
const COVERED = 0.5;

export class MoveBehavior extends BaseBehavior {
  override readonly type = EBehaviorType.Move;
  /**
   * Starts one before the first point, because `advance` adds 1 before it reads the path.
   */
  private index = -1;

  constructor(private path: readonly Place[] | null) {
    super();
  }

  /**
   * Leaves `index` as it is, so a path set after `clear` starts at its first point.
   */
  set paths(value: readonly Place[]) {
    this.path = value;
  }

  override start() {
    this.advance();
  }

  override update() {
    const { owner } = this;
    if (!this.path || !owner) return;
    owner.changeState(EActorState.Walk);
    this.advance();
  }

  /**
   * Walks to one point, and calls itself when that tween completes, until the index runs past the
   * end of the path and `finish` is called.
   */
  private advance() {
    const { owner, path } = this;
    if (!path || !owner) return;
    const target = path[++this.index];
    if (!target) return this.finish();
    owner.changeDirection(owner.x > target.x ? ActorDirection.Left : ActorDirection.Right);
    // `speed` is a distance per second, so the pace stays the same however far apart the points
    // are: 30 across and 40 down is a distance of 50, which takes 500 ms at speed 100.
    const ms = (Math.hypot(owner.x - target.x, owner.y - target.y) / owner.speed) * 1000;
    Tween.to(owner, { x: target.x, y: target.y }, ms, { update: this.checkCover, complete: () => this.advance() });
  }

  /** Makes the character half transparent while scenery covers it. */
  private readonly checkCover = () => {
    const { owner } = this;
    if (!owner) return;
    const alpha = MapFacade.it.isShileByMapPos(owner.x, owner.y) ? COVERED : 1;
    // Runs on each tween update, so the opacity is set only when it has to change.
    if (owner.alpha !== alpha) owner.setAlpha(alpha);
  };

  override clear() {
    const { owner } = this;
    if (!owner) return;
    owner.changeState(EActorState.Idle);
    // Without a path, a late call of `advance` or `update` does nothing.
    this.path = null;
    this.index = -1;
    Tween.clearAll(owner);
  }
}
