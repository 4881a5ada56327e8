/** List entry with the reward for donating a certain number of dishes to the guild feast. */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildFeastDonateRewardItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastDonateRewardItemUI';
import type { GuildFeastDonateRef } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';

/**
 * Shows one donation tier with its goods and the player's progress, and lets the player claim it.
 * `setData` stores the tier that `isReady` and `take` read, so it must run before either of them
 * is used.
 */
export class GuildFeastDonateRewardItem extends GuildFeastDonateRewardItemUI {
  override $varName = 'GuildFeastDonateRewardItem';
  private tier!: GuildFeastDonateRef;

  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, this.take);
  }

  private get isReady() {
    return (GuildFeastProxy.re.getPlayerInfo()?.donateCount ?? 0) >= this.tier.count;
  }

  setData(tier: GuildFeastDonateRef) {
    this.tier = tier;
    const { donateCount = 0, rewardDonate = [] } = GuildFeastProxy.re.getPlayerInfo() ?? {};
    this.lbName.text = `捐献${tier.count}道`;
    // Progress stops at the tier's goal: after 7 donated dishes, a tier of 5 shows 5/5.
    this.lbProgress.text = `${Math.min(donateCount, tier.count)}/${tier.count}`;
    this.imgGot.visible = rewardDonate.includes(tier.refId);
    // The button and the mark exclude each other, so a claimed tier has no button to tap.
    this.btnGet.visible = !this.imgGot.visible;
    // A tier not yet reached keeps its button in the `off` style, and `take` ignores taps on it.
    dressButton(this.btnGet, this.isReady ? 'main' : 'off');
    listGoods(this.listItem, tier.reward);
    // The path ends with the tier's `refId`, so the red point must be bound again when the entry
    // gets another tier.
    RPMgr.rebind(this.btnGet, RPPathMgr.p3(GuildConst.GuildFeastRPPath, 'btnDonateReward', tier.refId));
  }

  private take() {
    if (!this.isReady) return;
    GuildFeastProxy.re.sendGuildFeastDonateCountReq(this.tier.refId);
  }
}
