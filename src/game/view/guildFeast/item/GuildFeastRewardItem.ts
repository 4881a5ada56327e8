/** Something that the feast brings. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { GuildFeastRewardItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from '../../item/item/ItemBox';

export type FeastReward = readonly [name: string, desc: string, reward: string];

export class GuildFeastRewardItem extends GuildFeastRewardItemUI {
  override $varName = 'GuildFeastRewardItem';

  setData([name, desc, reward]: FeastReward) {
    this.lbName.text = name;
    this.lbDesc.text = desc;
    GameUtil.setList(this.listItem, ItemUtils.design2itemList(reward), ItemBox);
  }
}
