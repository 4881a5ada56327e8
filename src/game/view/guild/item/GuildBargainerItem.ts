/** Who has talked down the price, and by how much. */
import { GuildBargainerItemUI } from '../../../../gen/ui/ui/guild/item/GuildBargainerItemUI';

export class GuildBargainerItem extends GuildBargainerItemUI {
  override $varName = 'GuildBargainerItem';

  setData({ name, count }: { name: string; count: number }) {
    this.lbName.text = name;
    this.lbCount.text = `-${count}`;
  }
}
