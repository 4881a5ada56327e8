/** List entry with a reward of the night tour (夜游), and the score or the number of members that it requires. */
import { GuildNoctivagantRewardItemUI } from '../../../../gen/ui/ui/guild/item/GuildNoctivagantRewardItemUI';
import {
  eNightReward,
  GuildNoctivagantRefMgr,
  type GuildNoctivagantRewardRef,
} from '../../../../model/guild/config/GuildNoctivagantRefMgr';
import { listGoods } from '../../item/item/listGoods';

export class GuildNoctivagantRewardItem extends GuildNoctivagantRewardItemUI {
  override $varName = 'GuildNoctivagantRewardItem';

  setData({ type, id, param, reward }: GuildNoctivagantRewardRef) {
    const isGrade = type === eNightReward.Grade;
    this.imgGrade.skin = isGrade ? GuildNoctivagantRefMgr.it.gradeSkin(id) : 'ui/guild/sh_tb_02.png';
    this.lbNeed.text = isGrade ? `${param}分` : `${param}人同游`;
    listGoods(this.listItem, reward);
  }
}
