/**
 * Reveals the gift codes (礼券) that some items in the player's bag contain. Players enter such a code to get rewards.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from './ItemProxy';
import type { CdkInfo, ItemVO } from './ItemVO';

export class CdkProxy extends BaseProxy {
  static override readonly NAME = 'CdkProxy';

  static get re() {
    return registered(this);
  }

  openCdkView(item: ItemVO) {
    ViewMgr.it.pushByName('CdkDialog', item);
  }

  /** Returns the current data of a gift code in the bag, or null if it isn't there any more. */
  getGiftInfo(uuid: string): CdkInfo | null {
    return this.giftOf(uuid)?.cdkInfo ?? null;
  }

  async requestCDKeyGiftOpen(uuid: string) {
    const { cdkey } = await SocketClient.it.send(CmdCode.CdKeyGiftOpen, { uuid });
    const gift = this.giftOf(uuid);
    if (gift?.cdkInfo) gift.cdkInfo = { ...gift.cdkInfo, cdkey };
    this.sendNotification(CmdCode.CdKeyGiftOpen);
  }

  private giftOf(uuid: string) {
    return ItemProxy.re.getCdkGifts().find(({ cdkInfo }) => cdkInfo?.uuid === uuid);
  }
}
