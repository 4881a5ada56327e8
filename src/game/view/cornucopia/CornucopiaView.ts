/**
 * Screen of the treasure pot (聚宝盆), a timed activity: the pot fills with diamonds while the player spends diamonds or
 * real money. After one payment, the player can take the diamonds out.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { CornucopiaViewUI } from '../../../gen/ui/ui/cornucopia/CornucopiaViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CornucopiaProxy } from '../../../model/cornucopia/CornucopiaProxy';
import type { CornucopiaVO } from '../../../model/cornucopia/CornucopiaVO';
import { PotType } from '../../../model/cornucopia/treasurePotTables';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';

/**
 * Draws one pot from the proxy's state and turns the player's taps into requests. `onInitUI` finds
 * the state by the activity ID in the arguments and closes the screen if it has no config row.
 * Otherwise it draws at once from what is known, and `reactions` draws again when news of the pot,
 * a payment or the product list arrives. The buy and claim buttons take each other's place,
 * depending on `isBuy`. The getters and tap handlers share `state`, which is null before the
 * lookup and after closing, so they have to cope with null.
 */
declare global {
  interface ScreenArgs {
    ComucopiaView: readonly [activityId: string | undefined];
  }
}

/** Diamonds for one yuan in a normal top-up. The treasure pot (this activity) gives several times as many. */
const DIAMONDS_PER_PRICE = 10;

export class CornucopiaView extends BaseActivityMediator<CornucopiaViewUI> {
  /** This name is misspelt, but has to stay, because the operator's statistics about taps use it. */
  static override readonly NAME = 'ComucopiaView';
  static override readonly fnId = eFnId.Cornucopia;
  override readonly layout = CornucopiaViewUI;

  /**
   * Looked up once, in `onInitUI`. Later refreshes read this same object and don't ask the proxy
   * for it again.
   */
  private state: CornucopiaVO | null = null;

  override getActivityType() {
    return CmdEnumActivityType.treasure_Pot;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    const [activityId = ''] = this.getArgs<'ComucopiaView'>();
    this.state = CornucopiaProxy.re.getDyCornucopiaVO(activityId);
    // A missing row covers two cases: no state for this ID, and a state without config rows.
    // Returning here also keeps the requests below from being sent for such an activity.
    if (!this.row) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    const { btnBuy, btnGet, btnRecord, lbTitle } = this.view;
    lbTitle.text = this.state?.info?.activityName ?? '';
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    btnGet.on(NodeEvent.Tap, this, this.claim);
    btnRecord.on(NodeEvent.Tap, this, this.openRecords);
    this.refresh();
    RechargeProxy.re.requestRechargeProducts();
    // Notes that the screen was opened today, which ends the daily badge of an empty pot.
    CommonProxy.re.dayFirstUpdate(CommonName.Cornucopia);
    CornucopiaProxy.re.sendTreasurePotInfo(activityId);
  }

  override onClose() {
    super.onClose();
    this.state = null;
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.TreasurePotInfo, CmdCode.TreasurePotGain, CmdCode.TreasurePotBuyBc, CmdCode.ProductInfo],
    () => this.refresh(),
  );

  private get row() {
    return this.state?.refs[0];
  }

  /**
   * Missing until the product list has arrived, so callers have to check it. Without a row,
   * product 0 is looked up.
   */
  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.row?.productId ?? 0);
  }

  private refresh() {
    const { state, row, view } = this;
    if (!state || !row) return;
    const { isBuy, diamond, isGoing } = state;
    view.btnBuy.visible = view.lbExp.visible = !isBuy;
    view.btnGet.visible = isBuy;
    view.lbHasSave.text = String(diamond);
    view.lbLimitDiamond.text = isBuy ? '' : `/${row.notActiveLimit}`;
    view.rp.visible = diamond > 0;
    view.boxRecharge.visible = row.type === PotType.Recharge;
    view.boxConsume.visible = row.type === PotType.Spend;
    view.lbConsume.text = String(row.ratio);
    view.lbSave.text = '1';
    view.lbHint.text = isBuy ? '已激活，盆中的钻石随时可领' : '激活后，盆中的钻石随时可领，也不再有上限';
    view.btnBuy.gray = !isGoing;
    // After the end, the claim button stays active as long as diamonds are left. During the
    // activity it is active even for an empty pot, and a tap then shows a tip.
    view.btnGet.gray = !isGoing && !diamond;
    this.showPrice(state);
    // Uses the local `state` and not the field, so the countdown can still read the end time after
    // `onClose` has cleared the field.
    const end = () => state.info?.endTime ?? 0;
    countDown(view.lbActTime, end, Lang.x121, (left) => TimerUtils.leftTime(left, Lang.x1));
  }

  private showPrice({ isBuy, diamond }: CornucopiaVO) {
    const { btnBuy, lbExp, boxRate, lbRate, lbHasDiamond } = this.view;
    const config = this.product?.payConfig;
    btnBuy.label = config ? `${Lang.local_money_signal}${config.price}${diamond ? Lang.p200 : Lang.p625}` : Lang.p625;
    lbExp.text = config ? StringUtil.format(Lang.p970, config.vipExp ?? 0) : '';
    // Compares the pot with a normal top-up at the same price. At a price of 6, that is 60
    // diamonds: a pot of 600 gives 10, and a pot of 29 gives 0, which hides the box. Without a
    // product the rate is 0, too.
    const rate = config ? Math.round(diamond / (DIAMONDS_PER_PRICE * config.price)) : 0;
    boxRate.visible = !isBuy && rate >= 1;
    lbRate.text = `${rate}${Lang.p82}`;
    lbHasDiamond.text = String(diamond);
  }

  /**
   * The end of the activity is checked first, so a player who is too late gets that message even
   * if the product is missing as well.
   */
  private buy() {
    if (!this.state?.isGoing) return UIHelper.showTips(Lang.p510);
    if (!this.product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(this.product, CmdPayType.treasurePot);
  }

  /**
   * Checks the diamonds and not whether the activity is still going, because a paid pot can be
   * emptied after the end. Only the tip for an empty pot depends on the activity.
   */
  private claim() {
    const { state } = this;
    if (!state) return;
    if (!state.diamond) return UIHelper.showTips(state.isGoing ? Lang.zz32 : Lang.p510);
    CornucopiaProxy.re.sendTreasurePotGain(state.activityId);
  }

  /**
   * Hands over the numbers of this moment. The dialog subtracts the second from the third to get
   * the amount taken out.
   */
  private openRecords() {
    const { state } = this;
    if (state) ViewMgr.it.pushByName('CornucopiaRecordView', [state.activityId, state.diamond, state.totalCount]);
  }
}
