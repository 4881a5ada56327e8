/** List entry with a guild emblem. Locked emblems show the guild level that they need. */
import { GuildBadgeItemUI } from '../../../../gen/ui/ui/guild/item/GuildBadgeItemUI';
import type { GuildBadgeShowVO } from '../../../../model/guild/GuildBadgeShowVO';

export class GuildBadgeItem extends GuildBadgeItemUI {
  override $varName = 'GuildBadgeItem';

  setData(badge: GuildBadgeShowVO) {
    this.imgBadge.skin = badge.getSkin();
    this.imgBadge.gray = badge.isGray();
    this.lbTip.text = badge.isGray() ? badge.getTip() : '';
    this.imgSelect.visible = badge.isWorn();
  }
}
