/** Reward chest that players can open when they have enough task points. Otherwise, a tap shows what is in it. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DailyTaskRewardItemUI } from '../../../../gen/ui/ui/task/item/DailyTaskRewardItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ActiveRewardRef } from '../../../../model/task/ActiveRewardRefMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';

/**
 * Works out once, when a row is set, whether the chest can be opened, and keeps that result with
 * the row for later taps. A tap reads the stored result and either sends the claim or opens a
 * preview of the contents. A claim changes nothing here, so the chest keeps its look until
 * `setData` runs again. `setData` also has to run before the first tap, because the tap handler
 * reads the row.
 */
export class DailyTaskRewardItem extends DailyTaskRewardItemUI {
  private row!: ActiveRewardRef;
  private canOpen = false;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onClick);
  }

  setData(row: ActiveRewardRef) {
    this.row = row;
    // Only the first entry of the price counts. The list must not be empty, because `need` is used
    // without a check.
    const [need] = ItemUtils.design2itemList(row.needActive);
    const isTaken = TaskProxy.re.isTakePhaseReward(row.type, row.activeRewardRefId);
    this.canOpen = need.isEnough && !isTaken;
    this.lbNeed.text = String(need.count);
    this.imgTaken.visible = isTaken;
    this.imgChest.gray = isTaken;
    this.boxEffect.visible = this.canOpen;
    RPMgr.setIcon(this.canOpen, this.imgChest);
    // A chest that can't be opened needs no effects, since their box has just been hidden.
    if (!this.canOpen) return;
    EffectHelper.putAtlasEffect('task/add', this.boxEffect, -41, -64);
    EffectHelper.putAtlasEffect('task/normal', this.boxEffect, -48, -56);
  }

  private onClick() {
    const { type, activeRewardRefId } = this.row;
    if (!this.canOpen) return this.showContents();
    TaskProxy.re.taskActiveReward(type, activeRewardRefId);
  }

  private showContents() {
    // A chest that was already taken also ends up here, so its contents can still be looked at.
    const [need] = ItemUtils.design2itemList(this.row.needActive);
    const price = HtmlTextUtil.color(need.count, ColorConsts.GREEN1);
    const caption = StringUtil.format(Lang.Lang.lb76, price) + need.itemName;
    UIHelper.showRewardPreView(ItemUtils.design2itemList(this.row.reward), caption);
  }
}
