/** Path of the picture for a guild emblem. Empty if the guild has no emblem. */
import { PathUtil } from '../../runtime/assets/PathUtil';
import { GuildBadgeRefMgr } from './config/GuildBadgeRefMgr';

export function badgeSkin(badgeRefId: number | undefined) {
  const badge = badgeRefId ? GuildBadgeRefMgr.it.getGuildBadgeRefById(badgeRefId) : undefined;
  return badge ? PathUtil.getGuildBadge(badge.resources) : '';
}
