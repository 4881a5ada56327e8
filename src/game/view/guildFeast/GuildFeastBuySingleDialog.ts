/**
 * Dialog where the player donates dishes to the guild feast. The host and guild leaders can also ask others to donate.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eShopId } from '../../../core/defs/eShopId';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildFeastBuySingleDialogUI } from '../../../gen/ui/ui/guildFeast/GuildFeastBuySingleDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { GuildFeastTaskRef } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { GuildMainShowVO } from '../../../model/guild/GuildMainShowVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountField } from '../common/component/CountField';

/**
 * Lets the player choose how many of one dish to give, and sends that number. The dish is the
 * dialog's only argument, and the number owned is looked up on each use, so no copy of it can go
 * stale. show() draws the number owned, the call button and the count field, first on opening,
 * then after item messages and after a call to others. It uses the field, so onInitUI must create
 * that first.
 */
declare global {
  interface ScreenArgs {
    GuildFeastBuySingleDialog: readonly [dish: GuildFeastTaskRef];
  }
}

export class GuildFeastBuySingleDialog extends BaseMediator<GuildFeastBuySingleDialogUI> {
  static override readonly NAME = 'GuildFeastBuySingleDialog';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastBuySingleDialogUI;

  private field!: CountField;

  private get dish() {
    return this.getArgs<'GuildFeastBuySingleDialog'>()[0];
  }

  private get owned() {
    return ItemUtils.getResItemNum(this.dish.itemId);
  }

  override onInitUI() {
    const { view, dish } = this;
    view.viewItem.setData(new ItemVO(dish.itemId, 0));
    view.lbName.text = dish.name;
    view.lbDesc.text = dish.desc;
    // The range is a function because the number owned can change while the dialog is open. With
    // none owned it is 1 to 0. A count below 1 only greys the button and leaves its tap handler in
    // place, so donate() has to deal with that count itself.
    this.field = new CountField(
      view,
      () => ({ least: 1, most: this.owned }),
      (count) => (view.btnDonate.gray = count < 1),
    );
    view.btnDonate.on(NodeEvent.Tap, this, this.donate);
    view.btnShop.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ShopProxy.re.openShopViewById(eShopId.GuildShop, GuildFeastBuySingleDialog.NAME, null, event, dish.itemId),
    );
    view.btnTips.on(NodeEvent.Tap, this, this.callOthers);
    // Hides the button that asks others to donate, and the space for it, if the player may not use it.
    view.btnTips.visible = this.mayCall;
    if (!this.mayCall) view.height -= 70;
    this.show();
  }

  /**
   * Others can be called only for a dish that isn't unlocked yet, and only by the host or by a
   * member with getOpenFunction(). Without a feast there is no host id, so the first test fails.
   * onInitUI reads this just on opening, so the layout stays as it is if the dish gets unlocked
   * meanwhile.
   */
  private get mayCall() {
    const { re } = GuildFeastProxy;
    const isHost = re.getGuildFeastVO()?.host?.playerId === GlobalData.player.playerId;
    return !re.isUnlockEnjoy(this.dish.refId) && (isHost || GuildMainShowVO.current().getOpenFunction());
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildExit]: () => this.destroy(),
    [CmdCode.ItemBc]: () => this.show(),
  };

  private show() {
    const { lbOwned, btnTips } = this.view;
    lbOwned.text = String(this.owned);
    btnTips.gray = this.calls >= GuildConst.GUILD_TIPS_COUNT;
    // Asks for at least 1, so that a field left at 0 recovers once the player gets the dish. After
    // buying 3 with the count at 0, it asks for 1; a count of 2 stays 2.
    this.field.show(Math.max(1, this.field.count));
  }

  private async donate() {
    const { count } = this.field;
    // With nothing to give, has ItemUtils check for a single dish instead of sending a count of 0.
    if (count < 1) return void ItemUtils.checkAndShowConsumeEnough([new ItemVO(this.dish.itemId, 1)]);
    await GuildFeastProxy.re.sendGuildFeastDonateReq(this.dish.itemId, count);
    // Reached only when the request succeeds; after a failure the dialog stays open.
    this.destroy();
  }

  private get calls() {
    return GuildFeastProxy.re.getGuildFeastVO()?.getTipsCount(this.dish.refId) ?? 0;
  }

  private async callOthers() {
    // Tests the limit again, since show() merely greys the button at the limit and taps still
    // arrive here.
    if (this.calls >= GuildConst.GUILD_TIPS_COUNT) return UIHelper.showTips('今日已经召集过两次了');
    await GuildFeastProxy.re.sendGuildFeastTaskTips(this.dish.refId);
    UIHelper.showTips('已在商会频道召集会友');
    // The dialog may have been closed during the request, and show() needs its view.
    if (!this._isClose) this.show();
  }
}
