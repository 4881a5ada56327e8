/**
 * List entry with a guild member's rank, and the damage that they have dealt to the bosses of the guild trial (试炼塔)
 * this week.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { presence } from '../../../../core/util/presence';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildTrialDamageRankItemUI } from '../../../../gen/ui/ui/guild/item/GuildTrialDamageRankItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { hasMedal, showRank } from '../../common/showRank';

/** Data that the server sends with each rank on the leaderboard of the guild trial. */
export interface TrialDetails {
  online: boolean;
  /** When the member was last online, in milliseconds. */
  offline: number;
  /** How many times the member has been reminded today to fight the bosses. */
  guildBossTips: number;
}

export class GuildTrialDamageRankItem extends GuildTrialDamageRankItemUI {
  override $varName = 'GuildTrialDamageRankItem';
  private place!: CommonRankVO;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetail(this.place.getPlayerId(), this.place.getServerId(), target),
    );
    this.btnTip.on(NodeEvent.Tap, this, this.remind);
  }

  private get reminders() {
    return this.place.getExtraInfo<TrialDetails>()?.guildBossTips ?? 0;
  }

  setData(place: CommonRankVO) {
    this.place = place;
    const damage = place.getValue();
    // Members who haven't damaged a boss get no reward, so no rank is shown for them.
    const rank = damage > 0 ? place.rank : 0;
    showRank(this.imgRank, this.lbRank, rank, { guildMedals: true });
    this.imgMedallion.skin = hasMedal(rank) ? `ui/guild/sh_8_${rank}.png` : '';
    this.head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
    this.lbName.text = place.getNickname();
    this.lbDamage.text = MathUtil.brief(damage) + Lang.c35;
    this.lbDamage.color = damage > 0 ? '#00a11a' : '#eb2f2f';
    const { online = false, offline = 0 } = place.getExtraInfo<TrialDetails>() ?? {};
    Object.assign(this.lbOnline, presence(online, offline));
    const isOther = place.getPlayerId() !== GlobalData.player.playerId;
    this.btnTip.visible = damage <= 0 && isOther && GuildMainShowVO.current().getOpenFunction();
    this.btnTip.gray = this.reminders >= GuildConst.GUILD_TIPS_COUNT;
  }

  private async remind() {
    if (this.reminders >= GuildConst.GUILD_TIPS_COUNT) return UIHelper.showTips(Lang.y120);
    const guildId = GuildProxy.re.guildInfoData?.baseInfo?.guildId ?? 0;
    await GuildProxy.re.sendGuildBossTips(this.place.getPlayerId(), guildId);
    UIHelper.showTips(Lang.y149);
  }
}
