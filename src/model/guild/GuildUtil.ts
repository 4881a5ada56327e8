/** Small helpers of the guild: posts, checks of what is typed, and times. */
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdGuildPlayerInfo } from '../../gen/proto/guild_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GuildBehavior } from './GuildBehavior';
import { GuildConst } from './GuildConst';
import { GuildMember } from './GuildMember';
import { GuildProxy } from './GuildProxy';

/** A post to give, as the appointment dialog lists it. */
export interface Post {
  getJob(): string;
  getPowerLevel(): number;
  /** All its places are taken. */
  isMemberEnough(): boolean;
}

export class GuildUtil {
  static createBehavior(type: number) {
    return new GuildBehavior(type);
  }

  static createMember(type: number, baseInfo: CmdGuildPlayerInfo, guildContribution: number | bigint) {
    return new GuildMember(type, baseInfo, guildContribution);
  }

  /** Tells why where she can't have the post; her own one is none to give. */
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

  /** When somebody was last there; 0 for who is. */
  static timeToString(time: number) {
    return TimerUtils.timerToStringData3(time);
  }

  /** What is left of a shop's price for workers. */
  static getAdditionOfBuildingId(industryRefId: number): number {
    return GuildProxy.re.getAdditionOfBuildingId(industryRefId);
  }
}

/** Characters, as the players count them. */
function isWithin(text: string, min: number, max: number) {
  const { length } = [...text];
  return length >= min && length <= max;
}
