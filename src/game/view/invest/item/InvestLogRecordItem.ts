/** List entry for an event of one of the player's teams in the guild war (商会争锋). */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdInvestLogVO } from '../../../../gen/proto/invest_pb';
import { InvestLogRecordItemUI } from '../../../../gen/ui/ui/invest/item/InvestLogRecordItemUI';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { tellPlace } from './logRow';
import { showGain } from './showProduct';

const SENT = 1;
/** Texts by type of event: the team was sent out, was driven out, has finished, or was called back. */
const texts: Record<number, string> = { 1: Lang.m176, 2: Lang.m177, 3: Lang.m178, 4: Lang.m179 };

export class InvestLogRecordItem extends InvestLogRecordItemUI {
  override $varName = 'InvestLogRecordItem';

  setData({ type, pointId, cityId, time, coin, totalTime, output, otherPlayer }: CmdInvestLogVO) {
    this.imgCity.skin = InvestUtils.getCityIcon(cityId);
    this.lblCity.text = InvestRefMgr.it.getCityRef(cityId)?.name ?? '';
    this.lblTime.text = TimerUtils.format(Number(time));
    this.lblText.html = tellPlace(texts[type] ?? '', pointId, otherPlayer);
    this.boxCoin.visible = type === SENT;
    this.boxReward.visible = this.boxTime.visible = type !== SENT;
    this.lblCoin.text = MathUtil.brief(Number(coin));
    this.lblDuration.text = TimerUtils.leftTime(Number(totalTime), Lang.m180);
    showGain(this, pointId, output);
  }
}
