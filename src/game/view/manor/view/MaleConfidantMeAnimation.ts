/** The player's character in a manor. It walks around by itself, or follows the joystick. */
import { timer } from '../../../../engine';
import { ManorActorBubbleUI } from '../../../../gen/ui/ui/manor/ManorActorBubbleUI';
import { MapFacade } from '../../../../model/map/MapFacade';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { MaleConfidantAnimation } from './MaleConfidantAnimation';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { mapPlace } from './mapPlace';

const FIGURE = 'effect/manor/PlayerMe.sk';
/** Milliseconds for which an emoticon is shown. */
const FACE = 10_000;
/** Opacity of the character behind scenery. */
const COVERED = 0.5;
const BUBBLE = { pivotX: 24, pivotY: 48, x: 10, y: -170 };

export class MaleConfidantMeAnimation extends MaleConfidantAnimation {
  readonly skMeScale = 0.58;
  /**
   * Extra speed at which the joystick moves the character: 0 is the normal speed, and 1 doubles it. Always 0 outside
   * the rooms of the manor.
   */
  moveSpeed = 0;
  protected readonly motions = ['idle', 'move'] as const;
  private _bubble: ManorActorBubbleUI | null = null;

  constructor(areaId = 0) {
    super();
    this.areaId = areaId;
    void this.load(FIGURE);
  }

  protected get skScale() {
    return this.skMeScale;
  }

  setAreaId(areaId: number) {
    this.areaId = areaId;
  }

  getAreaId() {
    return this.areaId;
  }

  enterBrowseModel() {
    if (this.parent) this.pause();
  }

  exitBrowseModel() {
    this.delayMove();
  }

  setPos([x, y]: readonly [x: number, y: number]) {
    this.lookTo(x);
    this.pos(x, y);
  }

  /** Makes the character half transparent behind scenery. `isInRoom` is true if its position is relative to a room. */
  updateAlpha(isInRoom = true) {
    const scene = isInRoom ? ManorFurnitureManager.ins(this.areaId).areaToScenePos(this) : this;
    const { x, y } = mapPlace(scene);
    this.setAlpha(MapFacade.it.isShileByMapPos(x, y) ? COVERED : 1);
  }

  setAlpha(alpha: number) {
    if (this._skeleton) this._skeleton.alpha = alpha;
  }

  getScaleX() {
    return this._skeleton?.scaleX ?? this.skMeScale;
  }

  setScaleX(value: number) {
    if (this._skeleton) this._skeleton.scaleX = value;
  }

  setFace({ faceHead }: { faceHead: string }) {
    this._bubble ??= Object.assign(this.addChild(new ManorActorBubbleUI()), BUBBLE);
    this._bubble.imgFace.skin = PathUtil.getFaceHeadPath(faceHead);
    timer.once(FACE, this, this.hideFace);
  }

  private hideFace() {
    this._bubble?.destroy();
    this._bubble = null;
  }
}
