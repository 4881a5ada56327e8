/** List entry for one of the player's products. A button sells it together with another player's product. */
import { NodeEvent } from '../../../../engine';
import { SelectCombineItemUI } from '../../../../gen/ui/ui/investment/item/SelectCombineItemUI';
import type { InvestmentInfoVO } from '../../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import type { InvestmentWorldInfoVO } from '../../../../model/investment/InvestmentWorldInfoVO';
import { listGoods } from '../../item/item/listGoods';

/**
 * A joint sale needs two products. The player's own one comes from `dataSource`, and the other
 * player's is handed to `setData` and kept in `partner` until the button is tapped.
 */
export class SelectCombineItem extends SelectCombineItemUI {
  override $varName = 'SelectCombineItem';
  private partner: InvestmentWorldInfoVO | null = null;

  constructor() {
    super();
    this.btnJoin.on(NodeEvent.Tap, this, () => {
      // `partner` is null until the first call of `setData`, and a tap before that does nothing.
      if (!this.partner) return;
      const { playerId, baseInfo } = this.partner;
      // The player's own product comes first, then the other player and that player's product. The
      // final true agrees to the sale, whereas `ApplyItem` sends false to decline.
      void InvestmentProxy.re.send1659(this.product.uniqueId, playerId, baseInfo.uniqueId, true);
    });
  }

  private get product() {
    return (this.dataSource as InvestmentInfoVO).baseInfo;
  }

  setData(partner: InvestmentWorldInfoVO) {
    // Only stored for the button. The card and the rewards below show the player's own product,
    // not the partner's.
    this.partner = partner;
    this.viewCard.setData(this.product);
    listGoods(this.uiReward, InvestmentUtils.rewardsOf(this.product));
  }
}
