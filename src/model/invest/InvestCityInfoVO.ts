/**
 * State of a city to which players send teams in the guild war (商会争锋): its weather, the teams there, and whether these
 * earn more at the moment.
 */
import type { CmdInvestCityVO } from '../../gen/proto/invest_pb';
import { GlobalData } from '../player/GlobalData';
import type { InvestPointInfoVO } from './InvestPointInfoVO';
import { InvestProxy } from './InvestProxy';
import type { Front } from './warFormulas';

export class InvestCityInfoVO {
  cityId = 0;
  /** ID of the weather; 0 for none. */
  weatherId = 0;
  /** True during the daily hours in which teams earn more. */
  blessing = false;

  setData({ cityId, weatherId, blessing }: CmdInvestCityVO): this {
    this.cityId = cityId;
    this.weatherId = weatherId;
    this.blessing = blessing;
    return this;
  }

  isWeather() {
    return this.weatherId > 0;
  }

  /** Returns three lists of locations in this city: those held by the player, by the player's guild, and by anybody. */
  getPointsArr(): [own: InvestPointInfoVO[], guild: InvestPointInfoVO[], all: InvestPointInfoVO[]] {
    const { playerId, guildId } = GlobalData.player;
    const all = InvestProxy.re
      .getPointInfoVOs()
      .filter((point) => point.playerInfo && point.getCityId() === this.cityId);
    const own = all.filter(({ playerInfo }) => playerInfo?.playerId === playerId);
    const guild = guildId ? all.filter(({ playerInfo }) => playerInfo?.guildId === Number(guildId)) : [];
    return [own, guild, all];
  }

  /** Conditions in the city that change what the player's teams pay and earn. */
  get front(): Front {
    const [, guild, all] = this.getPointsArr();
    return { held: all.length, ofGuild: guild.length, weatherId: this.weatherId, isBlessed: this.blessing };
  }
}
