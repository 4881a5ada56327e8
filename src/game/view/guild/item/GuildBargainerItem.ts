/** List entry with a guild member who has bargained for a pack, and the amount that they took off the price. */
import { GuildBargainerItemUI } from '../../../../gen/ui/ui/guild/item/GuildBargainerItemUI';

export class GuildBargainerItem extends GuildBargainerItemUI {
  override $varName = 'GuildBargainerItem';

  setData({ name, count }: { name: string; count: number }) {
    this.lbName.text = name;
    this.lbCount.text = `-${count}`;
  }
}
