/** What the player has of a treasure activity's packs. */
import type { CmdTreasureActivityInfo } from '../../gen/proto/treasureActivity_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';

export interface TreasureBuyRef {
  refId: number;
  name: string;
  reward: string;
  productId: number;
}

export interface TreasureBuyConfigRef {
  refId: number;
  /** The function whose icon and jump lead to it. */
  fnRefId: number;
  /** Buys all packs at once. */
  productId: number;
  reminder: string;
  reminder1: string;
}

declare global {
  interface ActivityTables {
    treasureBuyRef: TreasureBuyRef;
    treasureBuyConfigRef: TreasureBuyConfigRef;
  }
}

export class TreasureInfoState extends ActivityState {
  private record: CmdTreasureActivityInfo | null = null;

  take(record: CmdTreasureActivityInfo) {
    this.record = record;
  }

  getChaseRefs() {
    return this.rows('treasureBuyRef');
  }

  getTreasureBuyConfigRef() {
    return this.rows('treasureBuyConfigRef').find(({ refId }) => refId === 1);
  }

  /** One that the server doesn't name is locked. */
  stateOf(refId: number): TaskState {
    const pack = this.record?.treasureactivityInfos.find((pack) => pack.refId === refId);
    return pack?.state ?? TaskState.UnAccepted;
  }

  /** One of them was bought. */
  isPur() {
    return !!this.record?.treasureactivityInfos.some(({ state }) => state >= TaskState.Achieved);
  }

  isFinishedAllReward() {
    const packs = this.record?.treasureactivityInfos ?? [];
    return packs.length > 0 && packs.every(({ state }) => state === TaskState.Finished);
  }

  override get fnId() {
    return Number(this.getTreasureBuyConfigRef()?.fnRefId ?? 0);
  }

  override get isDone() {
    return this.isFinishedAllReward();
  }
}
