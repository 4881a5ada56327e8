/**
 * Base class for the rewards that players get for their payments (充值有礼). Contains what the list entry of a reward
 * shows: the title, the progress, and whether the player can claim the reward.
 */
import type { Sortable } from '../../core/util/CommonSortUtil';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import type { DyRechargeActivityVO, RechargeTier } from './DyRechargeActivityVO';

export enum TierState {
  Claimable = 0,
  Open = 1,
  Claimed = 2,
}

export abstract class DyRechargeActivityCommonItemVO implements Sortable {
  protected activity!: DyRechargeActivityVO;
  protected tier!: RechargeTier;
  protected progress = 0;
  private isClaimed = false;
  protected abstract claim(): Promise<unknown>;
  abstract getType(): CmdEnumActivityType;
  /** Returns the parts of the title, which are shown as one text. */
  abstract getTitle(): string[];
  abstract getProgressLeftDesc(): string;

  setData(activity: DyRechargeActivityVO, tier: RechargeTier, progress: number, claimed: readonly number[]) {
    this.activity = activity;
    this.tier = tier;
    this.progress = progress;
    this.isClaimed = claimed.includes(tier.refId);
    return this;
  }

  getState(): TierState {
    if (this.isClaimed) return TierState.Claimed;
    return this.progress >= this.tier.target ? TierState.Claimable : TierState.Open;
  }

  getItems() {
    return ItemUtils.design2itemList(this.tier.reward);
  }

  getProgressBarProgressStr() {
    return `${this.progress}/${this.tier.target}`;
  }

  takeRewardHandler() {
    return this.claim();
  }

  getSortKey() {
    return this.getState();
  }

  getSortKey1() {
    return this.tier.target;
  }

  getSortKey2() {
    return this.tier.refId;
  }
}
