/**
 * List entry for a team that the player has sent to a location in the guild war (商会争锋).
 * Its buttons show the team's city on the map, or call the team back.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { InvestMyInvestItemUI } from '../../../../gen/ui/ui/invest/item/InvestMyInvestItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { InvestPointInfoVO } from '../../../../model/invest/InvestPointInfoVO';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { countDown } from '../../common/countDown';
import { costText } from './perMinute';
import { showGain } from './showProduct';
import { showStation } from './showStation';

/**
 * Shows a team's location, cost, gains and the weather in its city, and counts down to the end of
 * its output. `setData` stores the record and the weather, which the button handlers read later.
 * When the countdown ends, both buttons disappear, since the team can no longer be called back.
 */
export class InvestMyInvestItem extends InvestMyInvestItemUI {
  override $varName = 'InvestMyInvestItem';
  private record!: InvestPointInfoVO;
  /**
   * Weather in the team's city when the entry was last filled, or 0 for none. `leave` uses it to
   * decide whether the team may go.
   */
  private weatherId = 0;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, () =>
      AppFacade.it.sendNotification(NotifyName.InvestCityLocation, this.record.getCityId()),
    );
    this.btnEnd.on(NodeEvent.Tap, this, this.leave);
  }

  setData(record: InvestPointInfoVO) {
    this.record = record;
    const point = record.getPointRef();
    // The steps below need the location's table row, so nothing is drawn without it.
    if (!point) return;
    const { refId } = point;
    showStation(this, record, point);
    this.lblName.text = record.getCityPointName();
    this.lblTeam.text = StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(record.teamInfo?.id ?? 0));
    this.lblCost.text = costText(refId);
    showGain(this, refId, InvestProxy.re.getInvestInfoVO()?.getOutputInfo(refId)?.totalReward);
    const city = record.getInvestCityInfoVO();
    this.weatherId = city?.isWeather() ? city.weatherId : 0;
    this.imgWeather.skin = InvestUtils.getWeatherIcon(this.weatherId);
    // Shows the buttons again, because the countdown of an earlier record may have hidden them.
    // This has to come before `countDown`, whose callback hides them.
    this.btnSee.visible = this.btnEnd.visible = true;
    countDown(this.lblTime, record.outputEndTime(), () => {
      this.lblTime.text = Lang.p181;
      this.btnSee.visible = this.btnEnd.visible = false;
    });
  }

  private leave() {
    const weather = InvestRefMgr.it.getWeatherRef(this.weatherId);
    // Only a weather row with `cancel` equal to 0 keeps the team in place. If no row is found, the
    // value is undefined and the strict comparison lets the player go on.
    if (weather?.cancel === 0) return UIHelper.showTips(StringUtil.format(Lang.m147, weather.name));
    // Taken before the dialog opens, so that confirming calls back the team that was tapped, even
    // if the entry has been given another record in the meantime.
    const { refId } = this.record;
    UIHelper.showGameTipsDialog({
      content: StringUtil.format(Lang.m196, this.record.getCityPointName()),
      hideClose: true,
      confirmCallback: () => {
        // The reply isn't awaited, and the entry doesn't change itself here.
        void InvestProxy.re.sendInvestEvacuation(refId);
      },
    });
  }
}
