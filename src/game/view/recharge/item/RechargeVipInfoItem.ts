/** Panel with the player's VIP level, and the VIP experience that is missing for the next one. */
import { VipLevelRefMgr } from '../../../../core/config/VipLevelRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { RechargeVipInfoItemUI } from '../../../../gen/ui/ui/recharge/item/RechargeVipInfoItemUI';
import { Localization } from '../../../../login/localization/Localization';
import { opens } from '../../../../mg/view/common/opens';
import { GlobalData } from '../../../../model/player/GlobalData';

/** Names of VIP levels begin with this text. The panel shows only the number after it. */
const PREFIX = 'VIP';

export class RechargeVipInfoItem extends RechargeVipInfoItemUI {
  override $varName = 'RechargeVipInfoItem';

  constructor() {
    super();
    this.lbMax.text = Lang.y110;
    opens(this.btnPrivilege, 'VipDetailView');
  }

  update() {
    const { vipExp, vipLevel } = GlobalData.player;
    const next = VipLevelRefMgr.it.getVipLevelRefById(vipLevel + 1);
    this.lbVip.text = (VipLevelRefMgr.it.getVipLevelRefById(vipLevel)?.name ?? '').slice(PREFIX.length);
    this.boxTips.visible = !!next;
    this.lbMax.visible = !next;
    this.lbExp.text = next ? `${vipExp}/${next.vipScore}` : String(vipExp);
    this.barExp.value = next ? vipExp / next.vipScore : 1;
    if (!next) return;
    this.lbMore.text = ` ${Localization.getLocalRechargeVipExp(next.vipScore - vipExp)} `;
    this.lbNext.text = ` ${next.name} `;
  }
}
