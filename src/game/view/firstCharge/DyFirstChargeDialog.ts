/** Dialog for the first-payment packs (首充豪礼). The player can buy each pack once, and claims rewards on three days. */
import { eFirstStatu } from '../../../core/defs/eFirstStatu';
import { eFirstType } from '../../../core/defs/eFirstType';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DyFirstChargeDialogUI } from '../../../gen/ui/ui/firstCharge/DyFirstChargeDialogUI';
import { DisplayUtils } from '../../../mg/effect/DisplayUtils';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DyFirstChargeProxy } from '../../../model/firstCharge/DyFirstChargeProxy';
import { CHARGE_DAYS, type DyFirstChargeVO } from '../../../model/firstCharge/DyFirstChargeVO';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { bbLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { listGoods } from '../item/item/listGoods';
import { dyFirstChargeCtrl } from './dyFirstChargeCtrl';

/**
 * Shows one pack and one of its days at a time, and lets the player buy the pack or claim that
 * day's reward. Opening the dialog requests the packs' state, and the content stays hidden until
 * `update` runs. `update` draws the selected pack, picks a day and passes it to `selectDay`, which
 * fills the reward list and sets the button. A tap on the button sends a purchase or a claim, and
 * the server's messages lead back to `update`. `state`, `tier` and `day` are shared by all these
 * steps.
 */
declare global {
  interface ScreenArgs {
    /** `source` says from where the dialog was opened, `tier` is the pack to show. */
    DyFirstChargeDialog: readonly [source?: unknown, tier?: eFirstType] | undefined;
  }
}

const { notReceive, canReceive, isReceive } = eFirstStatu;
const { type6, type30, type198, type648, type998 } = eFirstType;

/** Pictures of what each pack contains. */
const figures: Record<eFirstType, string> = {
  [type6]: 'sc_13',
  [type30]: 'sc_12',
  [type198]: 'sc_15',
  [type648]: 'sc_14',
  [type998]: 'sc_16',
};

/** Pictures that name the most important reward of each pack. */
const tips: Record<eFirstType, string> = {
  [type6]: 'SC-4_1',
  [type30]: 'SC-4-2',
  [type198]: 'SC-4-3',
  [type648]: 'SC-4-4',
  [type998]: 'SC-4-5',
};

/** Passed to the screen that shows a reward's details, to say from where it was opened. */
const SOURCE = 'btnFristtype30';
const EFFECT = ['ani/firstCharge/firstChargeEffect.ani', 'res/atlas/effect/firstCharge/charge.atlas'] as const;

export class DyFirstChargeDialog extends BaseActivityMediator<DyFirstChargeDialogUI> {
  static override readonly NAME = 'DyFirstChargeDialog';
  static override readonly fnId = eFnId.dyFirstCharge;
  override readonly layout = DyFirstChargeDialogUI;
  override readonly opensAnew = true;

  /**
   * Null until the dialog has found an open activity. Methods that can run without one return
   * early or fall back to a default.
   */
  private state: DyFirstChargeVO | null = null;
  private tier = type6;
  /**
   * Days count from 1 and tabs from 0, so day 2 belongs to the tab with index 1.
   */
  private day = 1;

  override getActivityType() {
    return CmdEnumActivityType.FirstCharge;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    const { boxContent, tab, btnAction, imgFigure, boxEffect } = this.view;
    this.state = DyFirstChargeProxy.re.findFirstOpenActivity();
    this.tier = this.getArgs<'DyFirstChargeDialog'>()?.[1] ?? type6;
    // Without an open activity, the dialog closes before any handler is attached or any request is
    // sent.
    if (!this.state) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    for (const day of CHARGE_DAYS) RPMgr.setNode(tab.items[day - 1], dyFirstChargeCtrl.getTabRpPath(day));
    tab.selectHandler = (index: number) => this.selectDay(index + 1);
    btnAction.on(NodeEvent.Tap, this, this.act);
    imgFigure.on(NodeEvent.Tap, this, this.showMain);
    // The same effect is played twice in the same box. The second copy is blended by addition,
    // which brightens the first.
    const glow = [0, 1].map(() => DisplayUtils.playAni(...EFFECT, boxEffect, true));
    glow[1].blendMode = 'add';
    // Hidden until `update` shows it, so the player doesn't see an unfilled layout while the
    // request is under way.
    boxContent.visible = false;
    DyFirstChargeProxy.re.sendFirstChargeInfoList(this.state.activityId);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, DyFirstChargeDialog.NAME);
  }

  private get ref() {
    // Looked up on each access, so the items and the product derived from it follow a change of
    // `tier` without further steps.
    return this.state?.getFirstChargeRef(this.tier) ?? null;
  }

  private get mainItems() {
    return ItemUtils.design2itemList(this.ref?.mainReward, SOURCE);
  }

  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.ref?.productId ?? 0);
  }

  // ---- packs

  private update() {
    const { state, tier } = this;
    if (!state) return;
    const { boxContent, imgFigure, imgTip } = this.view;
    boxContent.visible = true;
    imgFigure.skin = `ui/firstCharge/${figures[tier]}.png`;
    imgTip.skin = `ui/firstCharge/${tips[tier]}.png`;
    for (const picture of [imgFigure, imgTip]) picture.hideOld();
    this.showTiers(state);
    // The three day tabs are shared by the packs, so their badges have to be set again whenever
    // another pack is selected.
    dyFirstChargeCtrl.checkTab(state.activityId, tier);
    this.showPet();
    // True only once the reward of day 1 is claimed. While that reward is still waiting, the
    // dialog stays on day 1.
    const isBought = state.getFirstChargeInfo(tier)?.status === isReceive;
    // Finds the first later day that isn't claimed, even if it can't be claimed yet. With day 2
    // claimed it gives 3, and with both claimed it falls back to 3.
    const nextDay = [2, 3].find((day) => state.statusOf(tier, day) !== isReceive) ?? 3;
    const day = isBought ? nextDay : 1;
    this.view.tab.selectedIndex = day - 1;
    // Called directly as well, so that the list and the button are refreshed even if the selected
    // tab stays the same.
    this.selectDay(day);
  }

  /** Shows the pet that is in the 30-yuan pack. */
  private showPet() {
    const { itemPet } = this.view;
    const pet = this.mainItems.find(({ type }) => type === eITEM_TYPE.pet);
    itemPet.visible = this.tier === type30 && !!pet;
    if (itemPet.visible) itemPet.setData(pet);
  }

  private showTiers(state: DyFirstChargeVO) {
    const { listTier } = this.view;
    // Packs without a config row are left out, so a position in the list has to be translated
    // through `tiers`. If the 30 pack were missing, index 1 would mean the 198 pack.
    const tiers = [type6, type30, type198, type648, type998].filter((tier) => state.getFirstChargeRef(tier));
    listTier.itemRender = CommonTagBtn2;
    listTier.renderHandler = (button: CommonTagBtn2, index: number) => {
      const ref = state.getFirstChargeRef(tiers[index]);
      button.setData(ref?.name ?? '', tiers[index] === this.tier, state.isHaveFirstChargeReward(tiers[index]));
      button.gray = this.isEarly(ref?.openDays);
    };
    hearTaps(listTier, (index) => {
      // A tap on a pack that isn't on sale yet only shows the tip. The selection changes after
      // this check, so the dialog keeps showing the previous pack.
      if (tiers[index] === this.tier || !this.checkTipsOpen(tiers[index])) return;
      this.tier = tiers[index];
      this.update();
    });
    listTier.array = tiers;
  }

  private isEarly(openDays = 0) {
    // With `openDays` at 2, a distance of 1 is too early and a distance of 2 is not. A pack
    // without a value counts as 0 and needs no wait.
    return TimerUtils.distanceOpenServiceDay() < openDays;
  }

  /** Returns true if the pack is on sale. Otherwise tells the player when its sale begins. */
  private checkTipsOpen(tier: eFirstType) {
    const openDays = this.state?.getFirstChargeRef(tier)?.openDays;
    if (!this.isEarly(openDays)) return true;
    UIHelper.showTips(`开服${openDays}天后开启`);
    return false;
  }

  /** Shows the details of the pack's most important reward: a suit or a talent (staff member). */
  private showMain() {
    const items = this.mainItems;
    if (this.tier === type6) {
      if (items[0]) DressUtil.openDressSuitDetailViewByItemId(items[0].itemRefId, DyFirstChargeDialog.NAME);
      return;
    }
    const talent = items.find(({ type }) => type === eITEM_TYPE.talent);
    if (talent) ItemUtils.showCustomItemDetailFrom(talent, SOURCE);
  }

  // ---- daily rewards, and buying the pack

  private selectDay(day: number) {
    const { state, tier } = this;
    if (!state) return;
    // Stored because a tap on the button acts on this day, and because the day is drawn again when
    // prices arrive.
    this.day = day;
    // The reward of day 1 is part of the pack's own config row. Later days have a row each.
    const reward = day === 1 ? this.ref?.reward : state.getDailyRewardRef(tier, day)?.reward;
    listGoods(this.view.list, reward);
    this.showAction(state.statusOf(tier, day), state.getFirstChargeInfo(tier)?.status ?? notReceive);
  }

  private showAction(status: eFirstStatu, bought: eFirstStatu) {
    const { btnAction, boxEffect } = this.view;
    // True if the pack is bought but this day's reward isn't due yet. The button then has the same
    // label as for a claim, but is gray. If the pack isn't bought either, this is false, and the
    // button shows the price and stays active.
    const waits = status === notReceive && bought !== notReceive;
    btnAction.gray = waits || status === isReceive;
    btnAction.label = status === isReceive ? Lang.p201 : status === canReceive || waits ? Lang.p200 : this.priceText();
    boxEffect.visible = !btnAction.gray;
    RPMgr.setIcon(status === canReceive, btnAction);
  }

  private priceText() {
    // The product can be missing, for instance before the prices have loaded. A general label
    // stands in until `ProductInfo` arrives and the day is drawn again.
    const config = this.product?.payConfig;
    return config ? `${Lang.local_money_signal}${config.price}${Lang.p118}` : Lang.p202;
  }

  private act() {
    const { state, tier, day } = this;
    if (!state || !this.checkTipsOpen(tier)) return;
    const { re } = DyFirstChargeProxy;
    const status = state.statusOf(tier, day);
    if (status === isReceive) return UIHelper.showTips(Lang.p201);
    // The reward of day 1 and those of later days are claimed with different requests. If the pack
    // is bought but the day isn't due, neither branch applies and the tap does nothing.
    if (status === canReceive) {
      if (day === 1) re.sendFirstChargeReward(state.activityId, tier);
      else re.sendFirstChargeDailyReward(state.activityId, tier, day);
    } else if ((state.getFirstChargeInfo(tier)?.status ?? notReceive) === notReceive) {
      this.buy();
    }
  }

  private buy() {
    const { product } = this;
    // Orders the product directly if there is one. Otherwise the player is sent to the recharge
    // screen, provided that feature is open, and failing that gets a warning in the log and a tip.
    if (product) return RechargeProxy.re.requestGetGameOrderId(product);
    if (OpenMgr.checkOpenId(eFnId.dyOneYuanBuy)) return UIHelper.showRechargeDiamondView(eFnId.SoulJadeRecharge);
    bbLog.warn(`未配置功能开启,id:${eFnId.dyOneYuanBuy}`);
    UIHelper.showTips(Lang.p4);
  }

  /** Selects the next day after a purchase or a claimed reward, but keeps the selected day when prices load. */
  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.DynamicFirstChargeInfoList, CmdCode.DynamicFirstChargeReward, CmdCode.DynamicFirstChargeActiveBc],
      () => this.update(),
    ),
    [CmdCode.ProductInfo]: () => this.selectDay(this.day),
  };
}
