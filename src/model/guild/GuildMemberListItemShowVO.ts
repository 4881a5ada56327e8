/**
 * Guild member in a list. The buttons of the list entry depend on the logged-in player's own post, such as president.
 */
import { PlayerIdentityRefMgr } from '../../core/config/PlayerIdentityRefMgr';
import { IDENTITY_TAG } from '../../core/defs/Images';
import { longToNumber } from '../../core/util/longToNumber';
import type { GuildBehavior } from './GuildBehavior';
import type { GuildMember } from './GuildMember';
import { GuildUtil } from './GuildUtil';

export class GuildMemberListItemShowVO {
  private mine!: GuildBehavior;
  member!: GuildMember;

  static create(mine: GuildBehavior, member: GuildMember) {
    const row = new GuildMemberListItemShowVO();
    row.setMine(mine);
    row.member = member;
    return row;
  }

  /** Sets the logged-in player's post in the guild, such as president. */
  setMine(mine: GuildBehavior) {
    this.mine = mine;
  }

  getMine() {
    return this.mine;
  }

  getMember() {
    return this.member;
  }

  getPlayerId() {
    return this.member.getPlayerId();
  }

  getVip() {
    return this.member.getInfo().vipLevel;
  }

  getTitle() {
    return PlayerIdentityRefMgr.it.getPlayerIdentityRefById(this.member.getInfo().identityRefId)?.name ?? '';
  }

  /** Returns the label of the member's merchant rank. */
  getInfo() {
    return identityTag(this.member.getInfo().identityRefId);
  }

  getName() {
    return this.member.getInfo().nickname;
  }

  getPower() {
    return this.member.getFightPower();
  }

  getContribution() {
    return String(this.member.getContribution());
  }

  getJob() {
    return this.member.getJob();
  }

  powerLevel() {
    return this.member.getPowerLevel();
  }

  getOnLineTime() {
    return GuildUtil.timeToString(this.isOnLine() ? 0 : longToNumber(this.member.getInfo().offlineTime));
  }

  isOnLine() {
    return this.member.getInfo().online;
  }

  /** Returns true if the player can change this member's post. Leaders can do that for members with lower posts. */
  isCanApposition() {
    return this.mine.isHaveSpecialBehavior() && this.powerLevel() < this.mine.getPowerLevel();
  }
}

/** Returns the label of a merchant rank. Several ranks share one label. */
export function identityTag(identityRefId: number) {
  return IDENTITY_TAG[[6, 11, 16].find((last) => identityRefId <= last) ?? 21];
}
