/** Data tables of the treasure packs (聚宝礼包), and which packs the player has bought and claimed. */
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
  /** Feature (`eFnId`) whose button and links open this activity. */
  fnRefId: number;
  /** Product that contains all packs. */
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

  /** Returns the state of a pack. Packs that the server doesn't list are locked. */
  stateOf(refId: number): TaskState {
    const pack = this.record?.treasureactivityInfos.find((pack) => pack.refId === refId);
    return pack?.state ?? TaskState.UnAccepted;
  }

  /** Returns true if the player has bought any pack. After that, the packs can't be bought all at once. */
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
