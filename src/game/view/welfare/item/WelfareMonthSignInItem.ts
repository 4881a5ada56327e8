/**
 * List entry for one day of the monthly sign-in (每日签到). A tap claims the day's reward. If there is nothing to claim,
 * the tap shows details of the reward.
 */
import { eActivityCopyPrice } from '../../../../core/defs/eActivityCopyPrice';
import { eMonthSignlnSendState } from '../../../../core/defs/eMonthSignlnSendState';
import { eMonthSignlnSignInAgain } from '../../../../core/defs/eMonthSignlnSignInAgain';
import { eMonthSignlnState } from '../../../../core/defs/eMonthSignlnState';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { CommonUtils } from '../../../../core/util/CommonUtils';
import { MathUtil } from '../../../../core/util/MathUtil';
import { meansToPay } from '../../../../core/util/meansToPay';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { WelfareMonthSignInItemUI } from '../../../../gen/ui/ui/welfare/item/WelfareMonthSignInItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { type MonthSignInRef, ROUND } from '../../../../model/welfare/MonthSignInRefMgr';
import { WelfareProxy } from '../../../../model/welfare/WelfareProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { SdkUtils } from '../../../../sdk/SdkUtils';

/**
 * Turns one row of the sign-in calendar into a picture and a tap action, both chosen by the same
 * state getter. setData stores the day's refId and reward and then paints the entry, while onClick
 * works the state out again from WelfareProxy at the moment of the tap. Free sign-in, make-up and
 * repeat claim all end in sign, which only sends a request. The entry keeps its old look until
 * setData runs again.
 */
const { NO_TO_RECEIVE, SIGNAED, CAN_RECEIVE, SIGNATURE, CONTINUE_RECEIVE } = eMonthSignlnState;
const PER_ROW = 5;
const BACKGROUNDS = ['ui/common/row.png', 'ui/common/panel.png'];

/** Text below the reward, by the state of the day. In all other states, the text is the number of the day. */
const looks: Partial<Record<eMonthSignlnState, { label: 'p201' | 'p821'; color: string }>> = {
  [SIGNAED]: { label: 'p201', color: '#b7946f' },
  [CONTINUE_RECEIVE]: { label: 'p201', color: '#b7946f' },
  [SIGNATURE]: { label: 'p821', color: '#b23a22' },
};

export class WelfareMonthSignInItem extends WelfareMonthSignInItemUI {
  override $varName = 'WelfareMonthSignInItem';
  private refId = 0;
  private reward: ItemVO | null = null;

  constructor() {
    super();
    // Registered once here and not in setData, so filling the same entry again with another day
    // doesn't add a second tap handler.
    this.on(NodeEvent.Tap, this, this.onClick);
  }

  setData({ refId, sort, reward }: MonthSignInRef) {
    this.refId = refId;
    // Only the first item of the reward is kept. The lines below read its order, icon and count,
    // so a row has to define at least one item.
    [this.reward] = ItemUtils.design2itemList(reward);
    const { imgBg, imgQuality, imgItem, lbCount, lbDay, imgMask, imgTaken, imgMore, imgLight } = this;
    // Alternates the background for every five days: sort 1 to 5 gives 0 and row.png, 6 to 10
    // gives 1 and panel.png, and 11 gives 2 % 2 = 0, so row.png again.
    imgBg.skin = BACKGROUNDS[Math.floor((sort - 1) / PER_ROW) % BACKGROUNDS.length];
    imgQuality.skin = PathUtil.getItemQualityBg(this.reward.order);
    imgItem.skin = this.reward.getItemIcon();
    lbCount.text = `x${MathUtil.brief(this.reward.count)}`;
    // The getter compares this.refId with the player's progress, so refId must be assigned before
    // this line.
    const { state } = this;
    const look = looks[state];
    // Day numbers restart after each ROUND days. A refId of ROUND + 1 shows 1, and an exact
    // multiple leaves 0, which is replaced by ROUND itself.
    lbDay.text = look ? Lang[look.label] : StringUtil.format(Lang.w7, refId % ROUND || ROUND);
    lbDay.color = look?.color ?? '#9b7530';
    imgMask.visible = imgTaken.visible = state === SIGNAED;
    imgMore.visible = state === CONTINUE_RECEIVE;
    imgLight.visible = state === CAN_RECEIVE || state === SIGNATURE;
  }

  /**
   * The order of the checks matters. Once today is signed, currRefId can already equal today's
   * refId, so the repeat claim has to be tested before SIGNED or it would never show. Until the
   * month's data is there, the day counts as not claimable, and a tap shows the reward's details.
   */
  private get state() {
    const month = WelfareProxy.re.monthSignInInfoVO;
    if (!month) return NO_TO_RECEIVE;
    const { signIn, todayRefId, currRefId, progressRefId, signInAgain } = month;
    const isToday = this.refId === todayRefId;
    const isPaid = signInAgain === eMonthSignlnSignInAgain.IS_CHECK_IN;
    // With recharging hidden, the repeat claim is offered only to a player whose signInAgain is
    // already IS_CHECK_IN.
    const isForSale = signInAgain !== eMonthSignlnSignInAgain.YI_CHECK_IN && !SdkUtils.hideRecharge;
    if (isToday && signIn && (isPaid || isForSale)) return CONTINUE_RECEIVE;
    if (currRefId >= this.refId) return SIGNAED;
    if (isToday && !signIn) return CAN_RECEIVE;
    // Missed days open one at a time, in order, and only after today's sign-in. With currRefId 3
    // and progressRefId 6, day 4 can be made up, but day 5 has to wait until currRefId is 4.
    return signIn && this.refId === currRefId + 1 && currRefId < progressRefId ? SIGNATURE : NO_TO_RECEIVE;
  }

  // ---- claiming the day's reward

  private onClick(click: PointerEvent) {
    const { state } = this;
    if (state === CAN_RECEIVE) this.sign(eMonthSignlnSendState.FREE_CHECK_IN);
    else if (state === SIGNATURE) this.askToMakeUp(click);
    else if (state === CONTINUE_RECEIVE) this.signAgain();
    else if (this.reward) UIHelper.showItemGetWay(this.reward);
  }

  private sign(type: eMonthSignlnSendState) {
    WelfareProxy.re.sendMonthSignIn(type);
  }

  private askToMakeUp(click: PointerEvent) {
    // The price depends on how many days have been made up so far, with 0 assumed while the
    // month's data is absent.
    const { cost } = CommonUtils.getActivityCopyPrice(
      eActivityCopyPrice.signIn,
      WelfareProxy.re.monthSignInInfoVO?.madeUp ?? 0,
    );
    const [price] = ItemUtils.design2itemList(cost);
    UIHelper.showConfirmView(
      `${Lang.p222}${price.count}${price.itemName}${Lang.p822}`,
      () => {
        // The balance is checked when the player confirms, not when the dialog opens, and the
        // request is sent only if the check succeeds.
        if (ItemUtils.checkAndShowConsumeEnoughWithLog([price], click))
          this.sign(eMonthSignlnSendState.SUPPLEMENTARY_SIGNATURE);
      },
      null,
      NotifyName.DIAMOND_BUY,
      [Lang.p224, price.getItemIcon(), `${price.count}${Lang.p822}`],
    );
  }

  /** Claims today's reward once more if the player has made a payment today. Otherwise suggests a payment. */
  private signAgain() {
    // CONTINUE_RECEIVE covers both a player who has paid and one who could still pay, so the two
    // cases are told apart here.
    const isPaid = WelfareProxy.re.monthSignInInfoVO?.signInAgain === eMonthSignlnSignInAgain.IS_CHECK_IN;
    if (isPaid) this.sign(eMonthSignlnSendState.ONCE_AGAIN);
    else if (meansToPay('money')) UIHelper.showConfirmView(Lang.m281, () => UIHelper.showRechargeDiamondView());
  }
}
