/** List entry with a reward of the guild feast, and a text that says how players get it. */
import { GuildFeastRewardItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastRewardItemUI';
import { listGoods } from '../../item/item/listGoods';

export type FeastReward = readonly [name: string, desc: string, reward: string];

export class GuildFeastRewardItem extends GuildFeastRewardItemUI {
  override $varName = 'GuildFeastRewardItem';

  setData([name, desc, reward]: FeastReward) {
    this.lbName.text = name;
    this.lbDesc.text = desc;
    listGoods(this.listItem, reward);
  }
}
