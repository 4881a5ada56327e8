/**
 * Stages of the climbing tower (凌云塔) in one activity round, each with guards or a treasure, and how far the player has
 * come.
 */
import { ActivityState } from '../activity/ActivityState';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { FightUtil } from '../talent/FightUtil';

export interface ClimbingRef {
  /** Number of the stage, from 1 without gaps. */
  refId: number;
  /** ID of the guards that the player has to beat, or 0 if the stage has a treasure instead. */
  monsterRefId: number;
  /** Reward as a list of item strings, such as "1_100002_50" for 50 diamonds. */
  reward: readonly string[];
}

declare global {
  interface ActivityTables {
    climbingRef: ClimbingRef;
  }
}

/** Number of places in each row of the tower. The first place of the lowest row is the start, all others are stages. */
const CELLS = 4;

export class ClimbingVO extends ActivityState {
  /** Stages that the player has passed. */
  refIds: readonly number[] = [];

  private get stages() {
    return this.rows('climbingRef');
  }

  /** Returns the highest stage that the player has passed, or 0 if there is none. */
  get curMaxRefId() {
    return Math.max(0, ...this.refIds);
  }

  pass(refId: number) {
    if (!this.isClimbing(refId)) this.refIds = [...this.refIds, refId];
  }

  /** Returns the number of rows in the tower. */
  getAddClimbingIndex() {
    return Math.ceil((this.stages.length + 1) / CELLS);
  }

  /** Returns the stages of one row in the tower. The lowest row is 1. */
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

  /** Returns true if the player's talents (staff members) are strong enough for the next guards. */
  isNextFightLevel() {
    const enemy = this.next?.monsterRefId;
    return !!enemy && FightUtil.getTotalTalentPower() >= FightUtil.getEnemyPower(enemy);
  }

  /** Returns true if the next stage has a treasure. */
  isTreasureReward() {
    return this.next?.monsterRefId === 0 && this.next.reward.length > 0;
  }

  getAllReward(): ItemVO[] {
    const items: ItemVO[] = [];
    for (const { reward } of this.stages) ItemUtils.addItem(items, ItemUtils.design2itemList(reward.join(',')));
    return items;
  }

  /** Returns true if the player has passed all stages. */
  isClearance() {
    return this.stages.length > 0 && this.stages.every(({ refId }) => this.isClimbing(refId));
  }
}
