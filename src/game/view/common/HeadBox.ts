/** A player's head with her VIP level, her name, or nothing below it. */
import { HeadBoxUI } from '../../../gen/ui/ui/common/HeadBoxUI';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Personality } from '../../../model/player/PlayerData';

export class HeadBox extends HeadBoxUI {
  override $varName = 'HeadBox';

  get head() {
    return this.viewHead;
  }

  /** Some players hide their level. */
  setData(personality: readonly Personality[], vipLevel = 0, playerId = GlobalData.player.playerId) {
    this.showHead(personality);
    this.labVip.text = `VIP.${vipLevel}`;
    this.boxVip.visible = !CommonProxy.re.getVipCustomerHeadPlayerId(playerId);
  }

  showName(personality: readonly Personality[], name = '') {
    this.showHead(personality);
    this.labName.text = name;
  }

  showHead(personality: readonly Personality[]) {
    this.viewHead.setData(personality);
    this.boxVip.visible = false;
    this.labName.text = '';
  }
}
