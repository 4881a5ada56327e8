/** City on the guild war's map (商会争锋), with its weather, the number of teams, and a mark for the player's own teams. */
import { InvestCityItemUI } from '../../../../gen/ui/ui/invest/item/InvestCityItemUI';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';

export class InvestCityItem extends InvestCityItemUI {
  override $varName = 'InvestCityItem';

  setData(cityId: number) {
    const { it } = InvestRefMgr;
    const city = InvestProxy.re.getCityInfoVO(cityId);
    const [own, , all] = city?.getPointsArr() ?? [[], [], []];
    this.imgCity.skin = InvestUtils.getCityIcon(cityId);
    this.lblName.text = it.getCityRef(cityId)?.name ?? '';
    this.imgWeather.skin = city?.isWeather() ? InvestUtils.getWeatherIcon(city.weatherId) : '';
    this.imgOwn.visible = own.length > 0;
    this.lblHeld.text = `${all.length}/${it.getPointRefByCityId(cityId).length}`;
  }
}
