/** List entry in the guild discount: shows a guild member, and by how much they have lowered the price. */
import { GuildBargainerItemUI } from '../../../../gen/ui/ui/guild/item/GuildBargainerItemUI';

export class GuildBargainerItem extends GuildBargainerItemUI {
  override $varName = 'GuildBargainerItem';

  setData({ name, count }: { name: string; count: number }) {
    this.lbName.text = name;
    this.lbCount.text = `-${count}`;
  }
}
