/** The incidents that wait for the player: those in the street by building, and the visitors of the council hall one after another. */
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

/** A visitor of the council hall. */
export interface QueuedEvent {
  readonly eventRef: BuildingRandomEventRef;
  openEvent(): void;
  openReward(reward: CmdItemVO[], success: boolean, chooseRefId: number): void;
}

/** An incident in the street, with its marker and figure. */
export interface StreetEvent {
  buildingRefId: number;
  eventRefId: number;
  expiredTime: number;
  readonly ref: BuildingRandomEventRef | null | undefined;
  setBuildingRandomEventInfoVO(info: CmdBuildingRandomEvent): unknown;
  /** Where its figure stands, seen from the shop's place for it. */
  getPos(): readonly [x: number, y: number];
  addBuildingRandomEvent(layer: Node, x: number, y: number): void;
  addPeopleAni(spot: Node, x: number, y: number): void;
  show(visible: boolean): void;
  removeBuildingRandomEvent(): void;
  open(success: boolean, chooseRefId: number, reward: CmdItemVO[]): void;
}

const NEVER = -1;
const { choice, talent, thank } = eBUILDING_RANDOM_EVENT_TYP;
/** By the row's type. */
const visitors: Partial<Record<number, string>> = {
  [choice]: 'ChooseEvent',
  [talent]: 'SendEvent',
  [thank]: 'ThankEvent',
};

export class RandomEvents {
  /** Handled all at once, without looking at them. */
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

  /** Replaces what stands in the street; the visitor stays unless there is a new one. */
  take({ oneKey, info, count }: CmdBuildingRandomEventInfoRspMsg) {
    this.isOneKey = oneKey;
    this.clearStreet();
    for (const entry of info) {
      if (entry.buildingRefId) this.addToStreet(entry);
      else this.create(entry);
    }
    this.setCount(count);
  }

  complete({ buildingRefId, eventRefId, ...reply }: CmdBuildingRandomEventCompleteRspMsg) {
    const { success, chooseRefId, reward, count, nextEvent } = reply;
    if (buildingRefId) {
      this.inStreet(buildingRefId, eventRefId)?.open(success, chooseRefId, reward);
      this.remove(buildingRefId, eventRefId);
    } else if (this.current?.eventRef.id === eventRefId) {
      this.current.openReward(reward, success, chooseRefId);
      this.setCount(count);
      this.create(nextEvent);
    }
  }

  /** Who comes next; nobody without an event. */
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

  // ---- the street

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

  /** Only its own: others may end at the same moment. */
  private dropDeadline(event: StreetEvent) {
    if (event.expiredTime !== NEVER) ExpireTimerProxy.re.remove(event.expiredTime, deadline(event));
  }
}

const deadline = ({ buildingRefId, eventRefId }: StreetEvent) => ({
  name: NotifyName.REMOVE_RANDOM_EVENT,
  body: [buildingRefId, eventRefId],
});
