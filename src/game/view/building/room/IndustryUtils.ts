/** Creates the rooms of shops, and decides what customers do next. */
import { INS } from '../../../../core/defs/classes';
import { EActorState } from '../../../../core/defs/EActorState';
import { EActorType } from '../../../../core/defs/EActorType';
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { IndustryRefMgr } from '../../../../model/building/config/IndustryRefMgr';
import { MapFacade } from '../../../../model/map/MapFacade';
import type { Actor } from './Actor';
import { ActorFactory } from './ActorFactory';
import type { BaseBehavior } from './BaseBehavior';
import { CheckOutBehavior } from './CheckOutBehavior';
import { DialogueBehavior } from './DialogueBehavior';
import type { IndustryPosVO } from './IndustryPosVO';
import type { IndustryScene } from './IndustryScene';
import { IndustrySceneScript } from './IndustrySceneScript';
import { MoveBehavior, type Place } from './MoveBehavior';

type Points = Map<number, IndustryPosVO[]>;

/** Value of `sort` that marks the shop's counter (desk) among the furniture slots. */
const COUNTER = 3;
/**
 * Distance from a piece of furniture to the customer who looks at it, and from the counter to the customer who pays.
 */
const BEFORE = { look: [115, 58], pay: [175, 88] } as const;
/** Number of customers who can pay at the counter side by side. */
const QUEUE = 3;
const HOST = 'IndustryMain';

const pointOf = (place: string): Place => {
  const [x, y] = place.split(',').map(Number);
  return { x, y };
};

const before = ({ x, y }: Place, [right, down]: readonly [number, number]) => ({ x: x + right, y: y + down });

/** Steps of a customer's visit: look at furniture, say something, go to the counter, pay, and leave. */
const visit: readonly ((actor: Actor, scene: IndustryScene) => BaseBehavior)[] = [
  (actor, scene) => walk(actor, lookingPlace(actor, scene)),
  (actor) => new DialogueBehavior(actor.getRandomDialogue()),
  (actor, scene) => walk(actor, payingPlace(actor, scene)),
  () => new CheckOutBehavior(),
  (actor) => walk(actor, pointOf(IndustryRefMgr.it.getCustomerEventRef(actor.vo.refId ?? 0)?.point ?? '')),
];

function walk(actor: Actor, to: Place & { taker?: Actor | null }) {
  const way: Place[] = MapFacade.it.findWay(actor, to);
  // `findWay` may only lead to a free tile near `to`. If the customer has reserved `to`, adds the last step to that
  // point.
  if (to.taker === actor) way.push(to);
  return new MoveBehavior(way.length ? way : [{ x: actor.x, y: actor.y }]);
}

function lookingPlace(actor: Actor, scene: IndustryScene): Place {
  const slotId = IndustryRefMgr.it.getCustomerEventRef(actor.vo.refId ?? 0)?.furniture ?? 0;
  const free = scene.getPos(slotId)?.find(({ taker }) => !taker || taker.destroyed);
  if (free) {
    free.taker = actor;
    return free;
  }
  return before(pointOf(IndustryRefMgr.it.getSlotRef(slotId)?.place ?? ''), BEFORE.look);
}

function payingPlace(actor: Actor, scene: IndustryScene) {
  const counter = IndustryRefMgr.it.getSlotRefs(scene.buildingRefId).find(({ sort }) => sort === COUNTER);
  const { x, y } = before(pointOf(counter?.place ?? ''), BEFORE.pay);
  const place = (actor.vo.uniqueId ?? 0) % QUEUE;
  return { x: x - place * 56, y: y + place * 28 };
}

export class IndustryUtils {
  /** Creates a shop's room. For another player's shop (`isVisit`), the caller adds the script that fills the room. */
  static getScene(buildingRefId: number, isVisit = false, isAlive = true): IndustryScene | null {
    const scene = INS<IndustryScene>(`IndustryScene${buildingRefId}`) ?? null;
    if (!scene) return null;
    scene.dataSource = buildingRefId;
    if (isAlive && !isVisit) ViewTipsHelper.regScriptFlush(scene, IndustrySceneScript);
    return scene;
  }

  static getRole(refId: number, loadedCallback: (actor: Actor) => void): Actor {
    return ActorFactory.createActor({
      refId,
      type: EActorType.Industry,
      mediatorName: HOST,
      loadedCallback,
      data: null,
    });
  }

  /** Returns the customer's next step, or undefined if the visit is over. */
  static getBehavior(actor: Actor): BaseBehavior | undefined {
    return visit[actor.vo.data ?? 0]?.(actor, actor.parent as IndustryScene);
  }

  static initPos(
    points: Points,
    slotId: number,
    direction: boolean,
    index: number,
    x: number,
    y: number,
    action = 0,
    title = '',
    pose = '',
    sits = false,
  ) {
    const point = { x, y, direction, index, action, title, pose, sits, taker: null };
    points.set(slotId, [...(points.get(slotId) ?? []), point]);
  }

  /**
   * Sets the drawing order of a customer. While they look at a piece of furniture, they are drawn between its pictures.
   * When they walk away, they are drawn in front of everything.
   */
  static behaviorHandle(scene: IndustryScene, points: Points, actor: Actor) {
    const slotId = IndustryRefMgr.it.getCustomerEventRef(actor.vo.refId ?? 0)?.furniture ?? 0;
    const point = points.get(slotId)?.find(({ taker }) => taker === actor);
    const first = scene.getChildByName(`${slotId}_1`);
    const isMoving = actor.behaviorMgr.curType === EBehaviorType.Move;
    if (!point || !first || (isMoving && !actor.vo.data)) return;
    if (isMoving) {
      point.taker = null;
      scene.addChild(actor);
      return;
    }
    actor.zOrder = 0;
    actor.setAlpha(1);
    actor.actorScaleX = Math.abs(actor.actorScaleX) * (point.direction ? 1 : -1);
    actor.changeState(EActorState.Idle);
    scene.setChildIndex(
      actor,
      Math.min(scene.children.length - 1, Math.max(1, scene.getChildIndex(first) + point.index)),
    );
  }
}
