/** Character in a shop or on the shopping street. The position of this node is the position of the character's feet. */
import { ActorDirection } from '../../../../core/defs/ActorDirection';
import { EActorState } from '../../../../core/defs/EActorState';
import type { EActorType } from '../../../../core/defs/EActorType';
import { Node, Skeleton, Tween, timer } from '../../../../engine';
import { IndustryRefMgr } from '../../../../model/building/config/IndustryRefMgr';
import { BehaviorManager } from './BehaviorManager';

/** Data of a character, such as the step that a customer has reached in their visit. */
export interface ActorVO {
  /** Id of the data row that describes a customer, worker or passer-by. Missing for the shop's owner. */
  refId?: number;
  type: EActorType;
  mediatorName: string;
  loadedCallback?: ((actor: Actor) => void) | null;
  /** Index of the customer's current step, such as paying; null before the first step. */
  data: number | null;
  uniqueId?: number;
}

let count = 0;

export class Actor extends Node {
  /** Height of the speech bubble above the feet, in layout pixels. */
  readonly tall: number = 180;
  /** Walking speed, in layout pixels per second. */
  speed = 140;
  readonly timer = timer;
  readonly behaviorMgr = new BehaviorManager();
  protected readonly figure = new Skeleton();

  constructor(public vo: ActorVO) {
    super();
    vo.uniqueId = ++count;
    this.mouseEnabled = false;
    this.behaviorMgr.owner = this;
    this.addChild(this.figure);
  }

  get isReady() {
    return this.figure.isPlaying;
  }

  async load(path: string) {
    if (await this.figure.load(path)) this.vo.loadedCallback?.(this);
  }

  // ---- scale and direction: they change only `figure`, otherwise the text in a speech bubble would be mirrored

  set actorScale(value: number) {
    this.figure.scale.set(value);
  }

  get actorScaleX() {
    return this.figure.scaleX;
  }

  set actorScaleX(value: number) {
    this.figure.scaleX = value;
  }

  get actorScaleY() {
    return this.figure.scaleY;
  }

  set actorScaleY(value: number) {
    this.figure.scaleY = value;
  }

  direction = ActorDirection.Right;

  changeDirection(direction: ActorDirection) {
    this.direction = direction;
    this.setDirection();
  }

  setDirection() {
    this.actorScaleX = Math.abs(this.actorScaleX) * (this.direction === ActorDirection.Left ? -1 : 1);
  }

  setAlpha(alpha: number) {
    this.alpha = alpha;
  }

  changeState(state: EActorState) {
    this.playState(state);
  }

  playState(action: string) {
    if (this.figure.playing !== action) this.figure.play(action || EActorState.Idle);
  }

  getRandomDialogue() {
    const lines = IndustryRefMgr.it.getCustomerEventRef(this.vo.refId ?? 0)?.dialogue.split('#') ?? [''];
    return lines[Math.floor(Math.random() * lines.length)];
  }

  protected override onDestroy() {
    this.behaviorMgr.clear();
    Tween.clearAll(this);
  }
}
