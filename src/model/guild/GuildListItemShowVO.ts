/** Guild in a list: one that the player can join, or one on the leaderboard. */
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdGuildBaseInfo } from '../../gen/proto/guild_pb';
import { badgeSkin } from './badgeSkin';
import { GuildLevelRefMgr } from './config/GuildLevelRefMgr';

export class GuildListItemShowVO {
  /** 1 if the player has applied to this guild. */
  applyState: 0 | 1 = 0;
  /** Position in the list, from 1. */
  rank = 0;

  constructor(private readonly info: CmdGuildBaseInfo) {}

  /** Returns the guild's experience, not its money. Guilds of the same level are sorted by their experience. */
  getGuildMoney() {
    return longToNumber(this.info.guildExp);
  }

  getBadgeSkin() {
    return badgeSkin(this.info.badgeRefId);
  }

  getName() {
    return this.info.name;
  }

  getLevel() {
    return this.info.level;
  }

  getID() {
    return this.info.guildId;
  }

  getServerId() {
    return this.info.serverId;
  }

  getMemberCount() {
    return this.info.memberCount;
  }

  getMemberLimitCount() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.info.level)?.memberLimit ?? 0;
  }

  getDeclaration() {
    return this.info.declaration;
  }

  getPower() {
    return longToNumber(this.info.power);
  }

  /** Returns true if the guild accepts everybody who applies. */
  isNotNeedCheck() {
    return this.info.autoApply;
  }

  getCheckTip() {
    return this.info.autoApply ? '' : `(${Lang.p54})`;
  }

  getBtnLabel() {
    return this.applyState ? Lang.p55 : Lang.p56;
  }

  isCanApply() {
    return this.getMemberCount() < this.getMemberLimitCount();
  }

  /** Returns true if the player can't apply yet, because they have just left a guild. */
  isApplyGuildCD() {
    return this.getNextCanApplyTime() > 0;
  }

  getNextCanApplyTime() {
    return Math.max(0, longToNumber(this.info.nextCanApplyTime) - TimerUtils.serverTime);
  }
}
