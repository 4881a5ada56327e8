/**
 * Screen that sells packs of items during the guild war (商会争锋): one is free, the others cost diamonds or real money.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { onAny } from '../../../framework/Mediator';
import { InvestShopViewUI } from '../../../gen/ui/ui/invest/InvestShopViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { investCtrlFn } from './investCtrlFn';
import { InvestShopItem } from './item/InvestShopItem';

/**
 * Lists the packs from the config and redraws them when a purchase, the war's info or state, or
 * the product data changes. Opening the screen also requests the recharge products and saves the
 * time of the visit. Neither request holds up the list, which is shown at once and refreshed when
 * `ProductInfo` arrives.
 */
export class InvestShopView extends BaseMediator<InvestShopViewUI> {
  static override readonly NAME = 'InvestShopView';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestShopViewUI;

  override onInitUI() {
    const { list, viewRes } = this.view;
    const packs = InvestRefMgr.it.getShopRefs();
    viewRes.dataSource = eItem.DIAMONDS;
    list.itemRender = InvestShopItem;
    // Rows look up their pack by index, so `list.array` must keep the same order and length as
    // `packs`.
    list.renderHandler = (row: InvestShopItem, index: number) => {
      row.setData(packs[index]);
      row.showAnimation(index);
    };
    list.array = [...packs];
    void RechargeProxy.re.requestRechargeProducts();
    void this.noteVisit();
  }

  /** Saves that the player has seen the packs today. This hides the badge until tomorrow. */
  private async noteVisit() {
    // The badge is checked again only after the save has completed, because an earlier check could
    // still see the time of the previous visit.
    await PlayerProxy.re.sendPlayerSaveTempData(TEMP_DATA_KEY.INVEST_GIFT, String(TimerUtils.serverTime));
    investCtrlFn.checkGift();
  }

  protected override readonly reactions = onAny(
    [CmdCode.InvestShopBuy, CmdCode.InvestShopChargeBc, CmdCode.InvestInfo, CmdCode.InvestStateBc, CmdCode.ProductInfo],
    () => this.view.list.refresh(),
  );
}
