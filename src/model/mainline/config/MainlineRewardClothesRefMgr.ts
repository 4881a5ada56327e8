/** The clothes that the story gives, suit by suit, and how many of them she has. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { ItemProxy } from '../../item/ItemProxy';
import { MainlineProxy } from '../MainlineProxy';
import { StageRefMgr } from './StageRefMgr';

export interface MainlineRewardClothesRef {
  stageRefId: number;
  clothingSuitRefId: number;
  /** One piece of the suit. */
  clothingRefId: number;
  /** 1 comes with the level's box, 0 counts as soon as she has one. */
  getType: number;
  /** Where it comes from, for whom it lies ahead. */
  desc: string;
}

export enum PartState {
  Locked = 0,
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

  /** The suits in the order of the story. */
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

  /** The suit that she is collecting, and which of its pieces she has; none before the first level is passed. */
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

  /** Whether the last suit is whole with so many pieces. */
  getIsAll(suitId: number, count: number) {
    return suitId === this.suits.at(-1) && count === this.getAllPartsBySuitid(suitId).length;
  }

  private rowsOf(suitId: number) {
    return this.rows.filter((row) => row.clothingSuitRefId === suitId);
  }

  /** The level before the present one; when all is done, the last. */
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
