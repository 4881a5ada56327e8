/**
 * List entry for one of the three members who have dealt the most damage to the bosses of the guild trial (试炼塔). Shows
 * a placeholder until a member has this rank.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { GuildBossRankItemUI } from '../../../../gen/ui/ui/guild/item/GuildBossRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';

const LAST = 3;
/** Height of the name label, in layout pixels. `above` leaves space for the member's damage under the name. */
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
