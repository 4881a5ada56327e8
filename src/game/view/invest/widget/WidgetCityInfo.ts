/**
 * Pop-up beside a city on the map of the guild war (商会争锋), with its product, its costs and the number of teams there.
 */
import { Lang } from '../../../../core/text/Lang';
import { WidgetCityInfoUI } from '../../../../gen/ui/ui/invest/widget/WidgetCityInfoUI';
import { opens } from '../../../../mg/view/common/opens';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { costText, productOf } from '../item/perMinute';

/** Type of the locations that produce the most, and cost the most. */
const RICH = 3;

export class WidgetCityInfo extends WidgetCityInfoUI {
  override $varName = 'WidgetCityInfo';
  private cityId = 0;

  constructor() {
    super();
    opens(this.btnEnter, 'InvestCityDetails', () => this.cityId);
  }

  setData(cityId: number) {
    this.cityId = cityId;
    this.update();
  }

  update() {
    const { cityId } = this;
    const { it } = InvestRefMgr;
    const [point] = it.getPointRefByCityId(cityId);
    const [rich] = it.getPointRefByType(cityId, RICH);
    const [own, guild, all] = InvestProxy.re.getCityInfoVO(cityId)?.getPointsArr() ?? [[], [], []];
    this.lblName.text = it.getCityRef(cityId)?.name ?? '';
    this.imgIcon1.skin = point ? productOf(point).getItemIcon() : '';
    this.lblMyNum.text = String(own.length);
    this.lblGuildNum.text = String(guild.length);
    this.lblAllNum.text = String(all.length);
    this.lblCost.text = rich ? costText(rich.refId) : `0${Lang.hx58}`;
  }
}
