/** List entry for another player's product. A button sells it together with the player's own product. */
import { NodeEvent } from '../../../../engine';
import { CombineItemUI } from '../../../../gen/ui/ui/investment/item/CombineItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import type { InvestmentWorldInfoVO } from '../../../../model/investment/InvestmentWorldInfoVO';
import { listGoods } from '../../item/item/listGoods';
import { showPartner } from './showPartner';

export class CombineItem extends CombineItemUI {
  override $varName = 'CombineItem';
  private ownId = 0;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(this.offer.playerId));
    this.btnInvitation.on(NodeEvent.Tap, this, () => {
      const { playerId, baseInfo } = this.offer;
      void InvestmentProxy.re.send1659(this.ownId, playerId, baseInfo.uniqueId, true);
    });
  }

  private get offer(): InvestmentWorldInfoVO {
    return this.dataSource;
  }

  /** `ownId` is the id of the player's product that is sold together with the one in this entry. */
  update(ownId: number) {
    this.ownId = ownId;
    const { baseInfo } = this.offer;
    this.viewCard.setData(baseInfo);
    listGoods(this.uiReward, InvestmentUtils.rewardsOf(baseInfo));
    showPartner(this, this.offer);
  }
}
