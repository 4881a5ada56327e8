/**
 * Pop-up for a city in the guild war (商会争锋). Lists what changes the city's costs and production, such as the weather.
 */
import type { EOutputEffectTpisType } from '../../../../core/defs/EOutputEffectTpisType';
import { WidgetTeamEffectUI } from '../../../../gen/ui/ui/invest/widget/WidgetTeamEffectUI';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';

/** Formats an effect as a percentage. Data tables contain effects in ten-thousandths. */
const percent = (effect = 0) => `${effect < 0 ? '' : '+'}${effect / 100}%`;

export class WidgetTeamEffect extends WidgetTeamEffectUI {
  override $varName = 'WidgetTeamEffect';

  update(_type: EOutputEffectTpisType, cityId: number) {
    const { it } = InvestRefMgr;
    const {
      held = 0,
      ofGuild = 0,
      weatherId = 0,
      isBlessed = false,
    } = InvestProxy.re.getCityInfoVO(cityId)?.front ?? {};
    const weather = it.getWeatherRef(weatherId);
    const lines = [
      `城中${held}队：开销${percent(held ? it.getSameTeamSubRef(held)?.effect : 0)}`,
      `同会${ofGuild}队：产量${percent(ofGuild ? it.getSameTeamAddRef(ofGuild)?.effect : 0)}`,
      weather && `${weather.name}：开销${percent(weather.costEffect)}，产量${percent(weather.addEffect)}`,
      isBlessed && `赐福：产量${percent(it.getConfig().blessingAddEffect)}`,
    ];
    this.lblText.text = lines.filter(Boolean).join('\n');
  }
}
