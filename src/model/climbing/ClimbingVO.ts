/** The tower's road in one round of the activity: its stages, and how far she has come. */
import { ActivityState } from '../activity/ActivityState';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { FightUtil } from '../talent/FightUtil';

export interface ClimbingRef {
  /** Along the road, from 1 without gaps. */
  refId: number;
  /** The group of enemies in the way; 0 where a treasure lies. */
  monsterRefId: number;
  /** Item strings. */
  reward: readonly string[];
}

declare global {
  interface ActivityTables {
    climbingRef: ClimbingRef;
  }
}

/** Cells of a row; the first one of all is where she starts. */
const CELLS = 4;

export class ClimbingVO extends ActivityState {
  /** The stages that she has passed. */
  refIds: readonly number[] = [];

  private get stages() {
    return this.rows('climbingRef');
  }

  /** The furthest one, 0 for none. */
  get curMaxRefId() {
    return Math.max(0, ...this.refIds);
  }

  pass(refId: number) {
    if (!this.isClimbing(refId)) this.refIds = [...this.refIds, refId];
  }

  getAddClimbingIndex() {
    return Math.ceil((this.stages.length + 1) / CELLS);
  }

  /** From the bottom row, which is 1. */
  getAddClimbingRefs(row: number) {
    const first = (row - 1) * CELLS - 1;
    return this.stages.slice(Math.max(0, first), first + CELLS);
  }

  getClimbingRef(refId: number) {
    return this.stages.find((row) => row.refId === refId);
  }

  isClimbing(refId: number) {
    return this.refIds.includes(refId);
  }

  private get next() {
    return this.getClimbingRef(this.curMaxRefId + 1);
  }

  /** She is stronger than whoever comes next. */
  isNextFightLevel() {
    const enemy = this.next?.monsterRefId;
    return !!enemy && FightUtil.getTotalTalentPower() >= FightUtil.getEnemyPower(enemy);
  }

  isTreasureReward() {
    return this.next?.monsterRefId === 0 && this.next.reward.length > 0;
  }

  getAllReward(): ItemVO[] {
    const items: ItemVO[] = [];
    for (const { reward } of this.stages) ItemUtils.addItem(items, ItemUtils.design2itemList(reward.join(',')));
    return items;
  }

  isClearance() {
    return this.stages.length > 0 && this.stages.every(({ refId }) => this.isClimbing(refId));
  }
}
