/**
 * Monthly card with its bonus for the story. The button buys the card. If the player owns the card, the button claims
 * the silver that the bonus has earned.
 */
import { MonthlyCardRefMgr } from '../../../../core/config/MonthlyCardRefMgr';
import type { eMonthCardType } from '../../../../core/defs/eMonthCardType';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { MainlineMonthCardItemUI } from '../../../../gen/ui/ui/mainline/item/MainlineMonthCardItemUI';
import { ActivityProxy } from '../../../../model/activity/ActivityProxy';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';

export class MainlineMonthCardItem extends MainlineMonthCardItemUI {
  override $varName = 'MainlineMonthCardItem';
  private kind!: eMonthCardType;

  constructor() {
    super();
    this.btnAct.on(NodeEvent.Tap, this, this.act);
  }

  private get hasReward() {
    return this.isHeld && !!ActivityProxy.re.getMonthCard(this.kind)?.canTakeCulReward;
  }

  private get isHeld() {
    return ActivityProxy.re.isMonthCardEnable(this.kind);
  }

  setData(kind: eMonthCardType) {
    this.kind = kind;
    const card = MonthlyCardRefMgr.it.getMonthlyCardRefById(kind);
    this.imgRole.skin = `ui/monthCard/role${kind}.png`;
    this.lbName.text = card?.name ?? '';
    // Only the first line of the card's description is about the story.
    this.lbDesc.html = card?.desc1?.split('<br>')[0] ?? '';
    this.lbState.text = this.isHeld ? Lang.p286 : Lang.p287;
    this.btnAct.visible = !this.isHeld || this.hasReward;
    this.btnAct.label = this.isHeld ? Lang.p200 : Lang.p118;
    RPMgr.setIcon(this.hasReward, this.btnAct);
  }

  private act() {
    if (!this.isHeld) return RechargeProxy.re.openMonthCardDialog([this.kind]);
    ActivityProxy.re.sendMonthlyCardMainlineCulReward(this.kind);
  }
}
