/** Tab page with the investment of the lantern fair (走马灯会): the player pays once and gets a reward each day. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { CyclicityInvestmentViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityInvestmentViewUI';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { constantOf, invest, investmentProduct } from '../invest';
import { CyclicityActivityInvestmentItem } from '../item/CyclicityActivityInvestmentItem';
import { CyclicityPage } from './CyclicityPage';

/**
 * Shows the offer to invest above the list of daily rewards. `draw` updates both together, so a
 * purchase, a claimed reward, new product data or a change of the activity all go through the same
 * path. What the page shows comes from the proxy and from `investmentProduct`; the page keeps no
 * copy of its own.
 */
export class CyclicityInvestmentView extends CyclicityPage<CyclicityInvestmentViewUI> {
  static override readonly NAME = 'CyclicityInvestmentView';
  override readonly layout = CyclicityInvestmentViewUI;
  protected readonly place = 5;

  override onInitUI() {
    super.onInitUI();
    this.view.imgBuy.on(NodeEvent.Tap, this, () => invest());
  }

  protected draw() {
    this.showOffer();
    const { re } = CyclicityActivityProxy;
    const rows = re.getRef('cyclicityActivityInvestmentRef');
    GameUtil.setList(this.view.list, rows, CyclicityActivityInvestmentItem);
    const day = TimerUtils.distanceStartTime(this.activity?.startTime ?? 0);
    // A row's `refId` is the day from which its reward can be claimed. On day 3, with days 1 and 2
    // already taken, rows numbered from 1 give index 2. Before the purchase nothing can be
    // claimed, so the list starts at the top.
    return re.buyInvestment ? rows.findIndex(({ refId }) => refId <= day && !re.investmentReward.includes(refId)) : 0;
  }

  private showOffer() {
    const { imgBuy, lbPrice, labVipExp, lbDiamond } = this.view;
    const { buyInvestment } = CyclicityActivityProxy.re;
    // There may be no config. Then the price reads 0 and the VIP text stays empty until a later
    // `draw`, for example after `ProductInfo`.
    const config = investmentProduct()?.payConfig;
    imgBuy.visible = !!constantOf('InvestmentProductId');
    // After the purchase the picture stays visible but is grey and can't be tapped, and `lbPrice`
    // shows a fixed text instead of the price.
    imgBuy.disabled = imgBuy.gray = buyInvestment;
    lbPrice.text = buyInvestment ? Lang.y42 : Lang.local_money_signal + (config?.price ?? 0) + Lang.p625;
    labVipExp.text = config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    // Shows the amount of the first item in the reward only, or nothing if the reward has no
    // items.
    lbDiamond.text = String(ItemUtils.design2itemList(constantOf('InvestmentReward'))[0]?.count ?? '');
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.CyclicityActivityTakeInvestmentBuyBc,
      CmdCode.CyclicityActivityTakeInvestmentReward,
      CmdCode.ProductInfo,
      NotifyName.CYCLICITY_CHANGE,
    ],
    () => this.draw(),
  );
}
