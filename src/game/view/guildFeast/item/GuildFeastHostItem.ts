/** Portrait of the guild feast's host, with a button that opens their manor; a silhouette until there is a host. */
import { GuildFeastHostItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastHostItemUI';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { leadToCard } from '../../guild/item/personRow';
import { leadToManor } from '../seeManor';

/**
 * Shows the feast's current host, or a placeholder while there is none. Taps look up the host at
 * that moment, but the portrait and the name change only when `showHost` is called.
 */
const host = () => GuildFeastProxy.re.getGuildFeastVO()?.host;

export class GuildFeastHostItem extends GuildFeastHostItemUI {
  override $varName = 'GuildFeastHostItem';

  constructor() {
    super();
    leadToCard(this.head, () => host()?.playerId ?? 0);
    leadToManor(this.btnSee, () => host()?.playerId ?? 0);
  }

  showHost() {
    // A missing host falls back to id 0, which hides the head, disables the button and shows 虚位以待
    // as the name.
    const { nickname = '虚位以待', playerPersonality = [], vipLevel = 0, playerId = 0 } = host() ?? {};
    this.head.visible = playerId > 0;
    this.imgNone.visible = !playerId;
    this.btnSee.disabled = this.btnSee.gray = !playerId;
    this.lbName.text = nickname;
    if (!playerId) return;
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
  }
}
