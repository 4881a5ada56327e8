/**
 * List entry for a guild member who has bargained with the seller of a pack, and by how much this has lowered the
 * price.
 */
import { GuildBargainerItemUI } from '../../../../gen/ui/ui/guild/item/GuildBargainerItemUI';

export class GuildBargainerItem extends GuildBargainerItemUI {
  override $varName = 'GuildBargainerItem';

  setData({ name, count }: { name: string; count: number }) {
    this.lbName.text = name;
    this.lbCount.text = `-${count}`;
  }
}
