/** Who has a place: a player's head, or the badge of a guild. */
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

  /** The frame stays empty for a badge that no table knows; `where` tells the log who asked. */
  setGuild(badgeRefId: number, where: number) {
    const badge = GuildBadgeRefMgr.it.getGuildBadgeRefById(badgeRefId);
    this.head.visible = false;
    this.boxGuild.visible = true;
    this.imgBadge.skin = badge ? PathUtil.getGuildBadge(badge.resources) : '';
    if (!badge) bbLog.error(`GuildBadgeRef找不到配置${where}：badgeRefId=${badgeRefId}`);
    return !!badge;
  }
}
