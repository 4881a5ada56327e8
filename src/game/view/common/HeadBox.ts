/** Portrait of a player. The VIP level, the name or nothing is shown below it. */
import { HeadBoxUI } from '../../../gen/ui/ui/common/HeadBoxUI';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Personality } from '../../../model/player/PlayerData';

export class HeadBox extends HeadBoxUI {
  override $varName = 'HeadBox';

  get head() {
    return this.viewHead;
  }

  /** Shows the VIP level below the portrait, unless the player hides it. */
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
