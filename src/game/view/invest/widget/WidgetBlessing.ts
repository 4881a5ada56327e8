/** Pop-up about the blessing (赐福) in the guild war (商会争锋): at certain hours, all cities produce more. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { WidgetBlessingUI } from '../../../../gen/ui/ui/invest/widget/WidgetBlessingUI';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { countDownBlessing, isBlessed } from './blessedHours';

/**
 * Fills the pop-up in one pass of update(): the hours and the bonus come from the config, the
 * active mark and the color from the blessing state, and a shared countdown then drives the time
 * label.
 */
const [BLESSED, WAITING] = ['#2f7d3b', '#8a6a4a'];

export class WidgetBlessing extends WidgetBlessingUI {
  override $varName = 'WidgetBlessing';

  update() {
    const isActive = isBlessed();
    // Blessing times are minutes after midnight, so 720 to 840 reads as 12 to 14.
    const hours = InvestRefMgr.it.getBlessings().map(([from, to]) => StringUtil.format(Lang.m130, from / 60, to / 60));
    this.lblRegion.text = hours.join('、');
    this.lblEff.text = `+${InvestRefMgr.it.getConfig().blessingAddEffect * 0.01}%`;
    this.lblActive.text = isActive ? Lang.p286 : '';
    this.lblTime.color = isActive ? BLESSED : WAITING;
    countDownBlessing(this.lblTime);
  }
}
