/** Tab for one of the refunded packs (零元购), whose price players get back after some days. */
import { RPMgr } from '../../../../framework/RPMgr';
import { ZeroMoneyTabUI } from '../../../../gen/ui/ui/rechargeActivity/zeroMoneyShopping/ZeroMoneyTabUI';
import type { ZeroBuyRef } from '../../../../model/zeroBuy/ZeroBuyRefMgr';
import { zeroBuyBadge } from '../zeroBuyCtrl';

export class ZeroMoneyTab extends ZeroMoneyTabUI {
  override $varName = 'ZeroMoneyTab';

  setData({ refId, name }: ZeroBuyRef) {
    this.lbName.text = name;
    RPMgr.rebind(this, zeroBuyBadge(refId));
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/rechargeActivity/zeroMoneyShopping/czxg_02${selected ? '' : '_1'}.png`;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
