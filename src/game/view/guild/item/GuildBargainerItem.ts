/** List entry with a guild member who has lowered the price of a seller's pack, and by how much. */
import { GuildBargainerItemUI } from '../../../../gen/ui/ui/guild/item/GuildBargainerItemUI';

export class GuildBargainerItem extends GuildBargainerItemUI {
  override $varName = 'GuildBargainerItem';

  setData({ name, count }: { name: string; count: number }) {
    this.lbName.text = name;
    this.lbCount.text = `-${count}`;
  }
}
