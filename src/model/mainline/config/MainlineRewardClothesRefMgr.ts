/**
 * Data table of the suits that players get in the story, garment by garment. Also calculates which garments the player
 * has.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { ItemProxy } from '../../item/ItemProxy';
import { MainlineProxy } from '../MainlineProxy';
import { StageRefMgr } from './StageRefMgr';

export interface MainlineRewardClothesRef {
  stageRefId: number;
  clothingSuitRefId: number;
  /** Garment that belongs to the suit. */
  clothingRefId: number;
  /** 1 if the garment is in the stage's reward box, 0 if players get it elsewhere. */
  getType: number;
  /** Text that tells players where they can get the garment. */
  desc: string;
}

export enum PartState {
  Locked = 0,
  /** The player has passed the stage, but doesn't have the garment yet. */
  Reached = 1,
  Collected = 2,
}

export class MainlineRewardClothesRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<MainlineRewardClothesRef>('MainlineRewardClothesRef') ?? [];
  private readonly suits = [...new Set(this.rows.map((row) => row.clothingSuitRefId))];

  getRefByStage(stageRefId: number) {
    return this.rows.find((row) => row.stageRefId === stageRefId);
  }

  getRefByPartId(clothingRefId: number) {
    return this.rows.find((row) => row.clothingRefId === clothingRefId);
  }

  /** Returns the ids of all suits, in the order in which the story gives them. */
  getAllClothes() {
    return this.suits;
  }

  getAllPartsBySuitid(suitId: number) {
    return this.rowsOf(suitId).map((row) => row.clothingRefId);
  }

  getChapterIdBySuitId(suitId: number) {
    const [first] = this.rowsOf(suitId);
    return (first && StageRefMgr.it.getStageRefById(first.stageRefId)?.chapterRefId) ?? 0;
  }

  /**
   * Returns the id of the suit that the player is collecting, then the ids of its collected garments. Null before the
   * first stage is passed.
   */
  getCurclothesInfo(): number[] | null {
    if (!this.lastPassed) return null;
    const collected = (suitId: number) => [
      ...new Set(
        this.rowsOf(suitId)
          .filter((row) => this.stateOf(row) === PartState.Collected)
          .map((row) => row.clothingRefId),
      ),
    ];
    const current = this.suits.find((suitId) => collected(suitId).length < this.getAllPartsBySuitid(suitId).length);
    const suitId = current ?? this.suits.at(-1);
    return suitId === undefined ? null : [suitId, ...collected(suitId)];
  }

  getPartIdsStatusBySuitId(suitId: number): [clothingRefId: number, state: PartState][] | null {
    if (!this.lastPassed) return null;
    return this.rowsOf(suitId).map((row) => [row.clothingRefId, this.stateOf(row)]);
  }

  getIsLockBySuitid(suitId: number) {
    return this.getPartIdsStatusBySuitId(suitId)?.every(([, state]) => state === PartState.Locked) ?? true;
  }

  /**
   * Returns true if this is the last suit and all its garments are collected. `count` is the number of collected
   * garments.
   */
  getIsAll(suitId: number, count: number) {
    return suitId === this.suits.at(-1) && count === this.getAllPartsBySuitid(suitId).length;
  }

  private rowsOf(suitId: number) {
    return this.rows.filter((row) => row.clothingSuitRefId === suitId);
  }

  /** Id of the last stage that the player has passed, 0 if there is none. */
  private get lastPassed() {
    const current = MainlineProxy.re.getCurrentRefId();
    if (MainlineProxy.re.isAllFinished()) return current;
    return StageRefMgr.it.getStageRefByNextId(current)?.stageRefId ?? 0;
  }

  private stateOf({ stageRefId, clothingRefId, getType }: MainlineRewardClothesRef): PartState {
    if (stageRefId > this.lastPassed) return PartState.Locked;
    const waiting = MainlineProxy.re.getUnTakeLevelRewardIds();
    const isCollected = getType ? !waiting.includes(stageRefId) : ItemProxy.re.getCount(clothingRefId) > 0;
    return isCollected ? PartState.Collected : PartState.Reached;
  }
}
