/** List entry for a dish of the guild feast. The dish is grey until members have donated enough of it. */
import { GuildFeastDishItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastDishItemUI';
import type { GuildFeastTaskRef } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { ItemVO } from '../../../../model/item/ItemVO';

export class GuildFeastDishItem extends GuildFeastDishItemUI {
  override $varName = 'GuildFeastDishItem';

  setData({ refId, name, itemId }: GuildFeastTaskRef) {
    const isReady = GuildFeastProxy.re.isUnlockEnjoy(refId);
    this.viewItem.setData(new ItemVO(itemId, 0));
    this.viewItem.gray = !isReady;
    this.lbName.text = isReady ? name : `${name}·未备齐`;
  }
}
