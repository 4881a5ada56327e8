/** Decides who is offered personal customer service (专属客服): players who have paid a sum that the platform sets. */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { GlobalData } from '../player/GlobalData';

export class ZsServiceProxy extends BaseProxy {
  static override readonly NAME = 'ZsServiceProxy';

  static get re() {
    return registered(this);
  }

  isOpen() {
    const least = Number(GameConfig.gameConfig().channelJsonConfigs?.customerPay || 0);
    return least === 0 || GlobalData.player.accCharge >= least;
  }
}
