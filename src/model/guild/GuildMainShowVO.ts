/** The player's own guild as screens show it, and what the player's position in the guild allows them to do. */
import { eItem } from '../../core/defs/eItem';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdGuildInfo } from '../../gen/proto/guild_pb';
import { ItemProxy } from '../item/ItemProxy';
import { badgeSkin } from './badgeSkin';
import { GuildLevelRefMgr } from './config/GuildLevelRefMgr';
import type { GuildBehavior } from './GuildBehavior';
import { GuildProxy } from './GuildProxy';
import { GuildUtil } from './GuildUtil';

export class GuildMainShowVO {
  private info: CmdGuildInfo | undefined;
  behavior: GuildBehavior | undefined;

  /** Returns the player's current guild, and what they are allowed to do in it. */
  static current() {
    const vo = new GuildMainShowVO();
    const { guildInfoData, powerType } = GuildProxy.re;
    vo.setInfo(guildInfoData);
    vo.behavior = powerType && GuildUtil.createBehavior(powerType);
    return vo;
  }

  setInfo(info: CmdGuildInfo | undefined) {
    this.info = info;
  }

  clear() {
    this.info = undefined;
    this.behavior = undefined;
  }

  private get base() {
    return this.info?.baseInfo;
  }

  private get levelRef() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.getLevel());
  }

  getName() {
    return this.base?.name ?? '';
  }

  getLevel() {
    return this.base?.level ?? 0;
  }

  getID() {
    return this.base?.guildId ?? 0;
  }

  getDeclaration() {
    return this.base?.declaration ?? '';
  }

  getAnnouncement() {
    return this.info?.bulletin ?? '';
  }

  getCurExp() {
    return longToNumber(this.base?.guildExp);
  }

  /** Returns the total experience that the next level requires, or 0 at the highest level. */
  getExpLimit() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.getLevel() + 1)?.guildExp ?? 0;
  }

  getBadgeSkin() {
    return badgeSkin(this.base?.badgeRefId);
  }

  getMemberCount() {
    return this.base?.memberCount ?? 0;
  }

  getMemberLimitCount() {
    return this.levelRef?.memberLimit ?? 0;
  }

  isMemberFull() {
    return this.getMemberCount() >= this.getMemberLimitCount();
  }

  getRecruitCount() {
    return this.info?.recruitCount ?? 0;
  }

  getRecruitLimitCount() {
    return GameUtil.getConstantRefNumber('GUILD_RECRUIT_MAX_COUNT');
  }

  hasRecruitCount() {
    return this.getRecruitCount() < this.getRecruitLimitCount();
  }

  getPower() {
    return longToNumber(this.base?.power);
  }

  getGuildSupplies() {
    return longToNumber(this.info?.guildSupplies);
  }

  getContribution() {
    return ItemProxy.re.getCount(eItem.GUILD_CONTRIBUTION);
  }

  // ---- the player's post and rights

  getJob() {
    return this.behavior?.getJob() ?? '';
  }

  isGuidChairman() {
    return !!this.behavior?.isChairman();
  }

  /**
   * Returns true if the player is one of the guild's leaders. They can change its name and texts, and recruit members.
   */
  getOpenFunction() {
    return !!this.behavior?.isHaveSpecialBehavior();
  }

  isCanChangeBadge() {
    return this.getOpenFunction();
  }

  isCanChangeGuildName() {
    return this.getOpenFunction();
  }

  isCanChangeDeclaration() {
    return this.getOpenFunction();
  }

  isCanChangeAnnouncement() {
    return this.getOpenFunction();
  }

  isCanRecruitMember() {
    return this.getOpenFunction();
  }

  exitGuild() {
    this.behavior?.exitGuild();
  }
}
