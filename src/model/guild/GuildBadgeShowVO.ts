/** Guild emblem (徽章) in the list from which leaders choose one for their guild. */
import { Lang } from '../../core/text/Lang';
import { badgeSkin } from './badgeSkin';
import type { GuildBadgeRef } from './config/GuildBadgeRefMgr';
import { GuildProxy } from './GuildProxy';

export class GuildBadgeShowVO {
  constructor(readonly row: GuildBadgeRef) {}

  getSkin() {
    return badgeSkin(this.row.refId);
  }

  /** Returns true if the guild's level is too low for this emblem. */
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
