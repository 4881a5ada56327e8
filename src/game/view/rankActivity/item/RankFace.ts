/** Portrait of a player, or emblem of a guild, on a leaderboard. */
import { RankFaceUI } from '../../../../gen/ui/ui/rankActivity/item/RankFaceUI';
import type { CommonMyRankVO } from '../../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { GuildBadgeRefMgr } from '../../../../model/guild/config/GuildBadgeRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { bbLog } from '../../../../runtime/log/loggers';

export class RankFace extends RankFaceUI {
  override $varName = 'RankFace';

  setPlayer(place: CommonRankVO | CommonMyRankVO) {
    this.head.visible = true;
    this.boxGuild.visible = false;
    this.head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
    this.head.setVip(place.getVipLevel(), place.getPlayerId());
  }

  /**
   * Shows a guild's emblem. Returns false if the data table has no emblem with this id.
   * `where` is a number that tells in the log message which part of the game asked for the emblem.
   */
  setGuild(badgeRefId: number, where: number) {
    const badge = GuildBadgeRefMgr.it.getGuildBadgeRefById(badgeRefId);
    this.head.visible = false;
    this.boxGuild.visible = true;
    this.imgBadge.skin = badge ? PathUtil.getGuildBadge(badge.resources) : '';
    if (!badge) bbLog.error(`GuildBadgeRef找不到配置${where}：badgeRefId=${badgeRefId}`);
    return !!badge;
  }
}
