/** A badge to choose from. */
import { Lang } from '../../core/text/Lang';
import { badgeSkin } from './badgeSkin';
import type { GuildBadgeRef } from './config/GuildBadgeRefMgr';
import { GuildProxy } from './GuildProxy';

export class GuildBadgeShowVO {
  constructor(readonly row: GuildBadgeRef) {}

  getSkin() {
    return badgeSkin(this.row.refId);
  }

  /** The guild isn't far enough. */
  isGray() {
    return this.row.guildLevel > (GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0);
  }

  isWorn() {
    return GuildProxy.re.guildInfoData?.baseInfo?.badgeRefId === this.row.refId;
  }

  getTip() {
    return `${Lang.p48}${this.row.guildLevel}${Lang.p49}`;
  }
}
