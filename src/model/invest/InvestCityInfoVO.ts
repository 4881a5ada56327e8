/** How a city of the war is right now. */
import type { CmdInvestCityVO } from '../../gen/proto/invest_pb';
import { GlobalData } from '../player/GlobalData';
import type { InvestPointInfoVO } from './InvestPointInfoVO';
import { InvestProxy } from './InvestProxy';
import type { Front } from './warFormulas';

export class InvestCityInfoVO {
  cityId = 0;
  weatherId = 0;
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

  /** What is held there: by the player, by her guild, by anybody. */
  getPointsArr(): [own: InvestPointInfoVO[], guild: InvestPointInfoVO[], all: InvestPointInfoVO[]] {
    const { playerId, guildId } = GlobalData.player;
    const all = InvestProxy.re
      .getPointInfoVOs()
      .filter((point) => point.playerInfo && point.getCityId() === this.cityId);
    const own = all.filter(({ playerInfo }) => playerInfo?.playerId === playerId);
    const guild = guildId ? all.filter(({ playerInfo }) => playerInfo?.guildId === Number(guildId)) : [];
    return [own, guild, all];
  }

  get front(): Front {
    const [, guild, all] = this.getPointsArr();
    return { held: all.length, ofGuild: guild.length, weatherId: this.weatherId, isBlessed: this.blessing };
  }
}
