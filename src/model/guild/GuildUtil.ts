/**
 * Helper functions for guilds: members' positions (such as vice-president), checks of typed texts, and when members
 * were last online.
 */
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdGuildPlayerInfo } from '../../gen/proto/guild_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GuildBehavior } from './GuildBehavior';
import { GuildConst } from './GuildConst';
import { GuildMember } from './GuildMember';
import { GuildProxy } from './GuildProxy';

/** Position in the guild, such as vice-president, that a leader can give to a member. */
export interface Post {
  getJob(): string;
  getPowerLevel(): number;
  /** Returns true if no more members can have this post. */
  isMemberEnough(): boolean;
}

export class GuildUtil {
  static createBehavior(type: number) {
    return new GuildBehavior(type);
  }

  static createMember(type: number, baseInfo: CmdGuildPlayerInfo, guildContribution: number | bigint) {
    return new GuildMember(type, baseInfo, guildContribution);
  }

  /**
   * Returns true if the member can get this position, such as vice-president. Shows a message if too many members have
   * the position already.
   */
  static isCanAppoint(post: Post, member: GuildMember) {
    if (post.getPowerLevel() === member.getPowerLevel()) return false;
    if (!post.isMemberEnough()) return true;
    UIHelper.showTips(StringUtil.format(GuildConst.MEMBER_ENOUGH_TIP, post.getJob()));
    return false;
  }

  static checkNameIsValid(text: string, min: number, max: number) {
    const isValid = !StringUtil.isSpecialChar(text.trim()) && isWithin(text.trim(), min, max);
    if (!isValid) UIHelper.showTips(GuildConst.GUILD_NAME_TIP);
    return isValid;
  }

  static checkTextIsValid(text: string, min: number, max: number) {
    const isValid = isWithin(text.trim(), min, max);
    if (!isValid) UIHelper.showTips(GuildConst.GUILD_DECLARATION_TIP);
    return isValid;
  }

  /** Returns a text that says when a member was last online. `time` is 0 for members who are online. */
  static timeToString(time: number) {
    return TimerUtils.timerToStringData3(time);
  }

  /** Returns the price factor for workers in a shop, such as 0.9 if a guild skill makes them 10 % cheaper. */
  static getAdditionOfBuildingId(industryRefId: number): number {
    return GuildProxy.re.getAdditionOfBuildingId(industryRefId);
  }
}

/** Returns true if the text has from `min` to `max` characters. An emoji counts as one character. */
function isWithin(text: string, min: number, max: number) {
  const { length } = [...text];
  return length >= min && length <= max;
}
