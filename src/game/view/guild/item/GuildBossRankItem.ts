/** List entry with one of the three best ranks in the guild trial (试炼塔), even if nobody has this rank yet. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { GuildBossRankItemUI } from '../../../../gen/ui/ui/guild/item/GuildBossRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';

const LAST = 3;
/** Height of the label with the name, depending on whether there is damage to show below it. */
const HEIGHTS = { above: 28, alone: 52 };

export class GuildBossRankItem extends GuildBossRankItemUI {
  override $varName = 'GuildBossRankItem';

  setData(place: CommonRankVO) {
    const damage = place.getValue();
    this.imgRank.skin = `ui/guild/sh_1_${place.rank}.png`;
    this.lbName.text = damage ? place.getNickname() : Lang.w21;
    this.lbName.height = damage ? HEIGHTS.above : HEIGHTS.alone;
    this.lbDamage.text = damage ? MathUtil.brief(damage) + Lang.c35 : '';
    this.imgLine.visible = place.rank < LAST;
  }
}
