/**
 * Visitors who give rewards to the player. Some wait in front of the shops until the player taps them. Others come to
 * the council hall (议事堂) for help, one at a time.
 */
import { INS } from '../../core/defs/classes';
import { eBUILDING_RANDOM_EVENT_TYP } from '../../core/defs/eBUILDING_RANDOM_EVENT_TYP';
import { NotifyName } from '../../core/defs/NotifyName';
import type { Node } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import type {
  CmdBuildingRandomEvent,
  CmdBuildingRandomEventCompleteRspMsg,
  CmdBuildingRandomEventInfoRspMsg,
} from '../../gen/proto/building_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { type BuildingRandomEventRef, BuildingRandomEventRefMgr } from './config/BuildingRandomEventRefMgr';

declare global {
  interface NewsBodies {
    [NotifyName.REMOVE_RANDOM_EVENT]: [buildingRefId: number, eventRefId: number];
  }
}

/** Visitor in the council hall, where the player helps visitors and gets rewards. */
export interface QueuedEvent {
  readonly eventRef: BuildingRandomEventRef;
  openEvent(): void;
  openReward(reward: CmdItemVO[], success: boolean, chooseRefId: number): void;
}

/** Visitor in front of one of the player's shops, with a marker that players tap for a reward. */
export interface StreetEvent {
  buildingRefId: number;
  eventRefId: number;
  expiredTime: number;
  readonly ref: BuildingRandomEventRef | null | undefined;
  setBuildingRandomEventInfoVO(info: CmdBuildingRandomEvent): unknown;
  /** Returns the position of the visitor's feet, for `addPeopleAni`. */
  getPos(): readonly [x: number, y: number];
  addBuildingRandomEvent(layer: Node, x: number, y: number): void;
  addPeopleAni(spot: Node, x: number, y: number): void;
  show(visible: boolean): void;
  removeBuildingRandomEvent(): void;
  open(success: boolean, chooseRefId: number, reward: CmdItemVO[]): void;
}

const NEVER = -1;
const { choice, talent, thank } = eBUILDING_RANDOM_EVENT_TYP;
/** Names of the classes for visitors in the council hall, by the visitor's type. */
const visitors: Partial<Record<number, string>> = {
  [choice]: 'ChooseEvent',
  [talent]: 'SendEvent',
  [thank]: 'ThankEvent',
};

export class RandomEvents {
  /** True if one tap claims the rewards of all visitors in the council hall, without showing what they say. */
  isOneKey = false;
  private current: QueuedEvent | null = null;
  private waiting = 0;
  private readonly streetEvents = new Map<number, StreetEvent[]>();

  get event() {
    return this.current;
  }

  get count() {
    return this.waiting;
  }

  setCount(count: number) {
    this.waiting = count;
    AppFacade.it.sendNotification(NotifyName.RPLeafEvent);
  }

  /**
   * Replaces the visitors in front of the shops. The one in the council hall stays unless the server sends another one.
   */
  take({ oneKey, info, count }: CmdBuildingRandomEventInfoRspMsg) {
    this.isOneKey = oneKey;
    this.clearStreet();
    for (const entry of info) {
      if (entry.buildingRefId) this.addToStreet(entry);
      else this.create(entry);
    }
    this.setCount(count);
  }

  complete(reply: CmdBuildingRandomEventCompleteRspMsg) {
    const { buildingRefId, eventRefId, success, chooseRefId, reward, count, nextEvent } = reply;
    if (buildingRefId) {
      this.inStreet(buildingRefId, eventRefId)?.open(success, chooseRefId, reward);
      this.remove(buildingRefId, eventRefId);
    } else if (this.current?.eventRef.id === eventRefId) {
      this.current.openReward(reward, success, chooseRefId);
      this.setCount(count);
      this.create(nextEvent);
    }
  }

  /** Lets the next visitor into the council hall. Without `info`, the hall is empty. */
  create(info: CmdBuildingRandomEvent | null | undefined) {
    const row = info && BuildingRandomEventRefMgr.it.getBuildingRandomEventRefById(info.eventRefId);
    const event = row && INS<QueuedEvent & { init(row: BuildingRandomEventRef): void }>(visitors[row.type] ?? '');
    event?.init(row as BuildingRandomEventRef);
    this.current = event ?? null;
  }

  clear() {
    this.clearStreet();
    this.current = null;
    this.waiting = 0;
    this.isOneKey = false;
  }

  // ---- visitors in front of the shops

  ofBuilding(buildingRefId: number) {
    return this.streetEvents.get(buildingRefId);
  }

  inStreet(buildingRefId: number, eventRefId: number) {
    return this.ofBuilding(buildingRefId)?.find((event) => event.eventRefId === eventRefId);
  }

  remove(buildingRefId: number, eventRefId: number) {
    const event = this.inStreet(buildingRefId, eventRefId);
    if (!event) return;
    this.dropDeadline(event);
    event.removeBuildingRandomEvent();
    const others = this.ofBuilding(buildingRefId)?.filter((other) => other !== event) ?? [];
    this.streetEvents.set(buildingRefId, others);
  }

  private addToStreet(info: CmdBuildingRandomEvent) {
    const event = INS<StreetEvent>('BuildingRandomEventInfoVO');
    event?.setBuildingRandomEventInfoVO(info);
    if (!event?.ref) return;
    this.streetEvents.set(info.buildingRefId, [...(this.ofBuilding(info.buildingRefId) ?? []), event]);
    if (event.expiredTime !== NEVER) ExpireTimerProxy.re.add(event.expiredTime, deadline(event));
  }

  private clearStreet() {
    for (const event of [...this.streetEvents.values()].flat()) {
      this.dropDeadline(event);
      event.removeBuildingRandomEvent();
    }
    this.streetEvents.clear();
  }

  /** Removes the timer of this visitor, but not those of other visitors who leave at the same time. */
  private dropDeadline(event: StreetEvent) {
    if (event.expiredTime !== NEVER) ExpireTimerProxy.re.remove(event.expiredTime, deadline(event));
  }
}

const deadline = ({ buildingRefId, eventRefId }: StreetEvent) => ({
  name: NotifyName.REMOVE_RANDOM_EVENT,
  body: [buildingRefId, eventRefId],
});
