/**
 * List entry with the reward for a range of ranks in a ranking contest, and the player or guild that has the rank now.
 */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RankTierItemUI } from '../../../../gen/ui/ui/rankActivity/item/RankTierItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { RankActivityTitleRefMgr } from '../../../../model/banquet/RankActivityTitleRefMgr';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { RankRewardRef } from '../../../../model/rankActivity/rankActivityTables';
import { SpokesmanRankRefMgr } from '../../../../model/spokesman/SpokesmanRankRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { hasMedal } from '../../common/showRank';
import { listGoods } from '../../item/item/listGoods';

export interface Tier {
  row: RankRewardRef;
  /** Type of the contest. Used to look up `wealth` if that is missing. */
  type: number;
  /** Wealth that players earn with these ranks. The wealthiest player gets the title of spokesman (代言人). */
  wealth?: number;
  /** Text for the range of ranks. If missing, it is made from `row`, such as 第4~10名 (ranks 4 to 10). */
  place?: string;
  /** Player or guild that has the rank now. */
  holder?: CommonRankVO;
  /** True if guilds compete. Then presidents get one reward, and the other members another one. */
  isGuild?: boolean;
  /** Id of the title that the winner has at the winners' banquet (名流宴), or 0 if there is none. */
  banquetTitle?: number;
}

/** Identifies this list entry in the log message that appears if a guild's emblem is missing. */
const HOLDER = 2;
const COLUMNS = 5;
const CELL = 118;
const GAP = 6;
const PART = 12;
const CAPTION = 44;
const EDGES = 28;

const wealthOf = (type: number, { rank1, rank2 }: RankRewardRef) =>
  SpokesmanRankRefMgr.it.getRefByNewType(type, rank1, rank2)?.sc;

export class RankTierItem extends RankTierItemUI {
  override $varName = 'RankTierItem';

  setData({ row, type, place, wealth = wealthOf(type, row), holder, isGuild = false, banquetTitle = 0 }: Tier) {
    const { rank1, rank2 } = row;
    const isMedal = rank1 === rank2 && hasMedal(rank1);
    this.imgBg.skin = isMedal ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgMedal.visible = isMedal;
    this.imgMedal.skin = isMedal ? `ui/rank/phb_pm_0${rank1}.png` : '';
    this.lbPlace.x = isMedal ? 78 : 24;
    this.lbPlace.text = place ?? Lang.p194 + (rank1 === rank2 ? rank1 : `${rank1}~${rank2}`) + Lang.p195;
    this.lbWealth.text = wealth ? `${Lang.zz83}${Lang.z2}${wealth}` : '';
    this.showHolder(holder, isGuild);
    const title = RankActivityTitleRefMgr.it.getRankActivityTitleRefById(banquetTitle);
    this.lbBanquet.visible = !!title;
    this.lbBanquet.text = title?.name ?? '';
    this.showPart(1, isGuild ? Lang.p52 : '', row.reward, row.designation);
    this.boxPart2.visible = isGuild;
    if (isGuild) this.showPart(2, '成员', row.reward1, row.designation1);
    this.height = this.box.displayHeight + EDGES;
  }

  protected showHolder(holder: CommonRankVO | undefined, isGuild: boolean) {
    this.boxHolder.visible = !!holder;
    if (!holder) return;
    const { badgeRefId = 0, presidentName = '' } = holder.data;
    if (isGuild) this.face.setGuild(badgeRefId, HOLDER);
    else this.face.setPlayer(holder);
    this.face.head.imgVip.visible = false;
    this.lbName.text = holder.getNickname();
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(holder.getIdentityRefId());
    this.lbIdentity.text = isGuild ? `${Lang.p52}:${presidentName}` : (identity?.name ?? '');
    if (isGuild) {
      this.lbVip.text = holder.getServerName();
      return;
    }
    const isHidden = CommonProxy.re.getVipCustomerHeadPlayerId(holder.getPlayerId());
    this.lbVip.text = isHidden ? '' : `VIP${holder.getVipLevel()}`;
  }

  /** Shows a caption, a player title and the items of a reward. Fits the height of the box to them. */
  private showPart(part: 1 | 2, caption: string, reward = '', designation = '') {
    const { list, label, picture, box } = {
      1: { list: this.list1, label: this.lbPart1, picture: this.imgTitle1, box: this.boxPart1 },
      2: { list: this.list2, label: this.lbPart2, picture: this.imgTitle2, box: this.boxPart2 },
    }[part];
    const items = ItemUtils.design2itemList(reward);
    const [title] = ItemUtils.design2itemList(designation);
    const rows = Math.ceil(items.length / COLUMNS);
    label.text = caption || (title ? '专属称号' : '');
    picture.visible = !!title;
    picture.offAllCaller(this);
    if (title) {
      picture.skin = PathUtil.getTitleUrl(title.itemRefId);
      picture.on(NodeEvent.Tap, this, (event: PointerEvent) => UIHelper.showPlayerTitle(title.itemRefId, event));
    }
    list.y = caption || title ? CAPTION + GAP : GAP;
    list.height = rows * CELL + Math.max(0, rows - 1) * GAP;
    box.height = list.y + list.height + PART;
    listGoods(list, items);
  }
}
