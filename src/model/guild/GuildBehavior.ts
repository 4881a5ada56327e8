/** Position of a guild member, such as vice-president, and what this position allows the member to do. */
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { callByName } from '../../framework/callByName';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdMemberType } from '../../runtime/net/protocol/enums';
import { GuildConst } from './GuildConst';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = CmdMemberType;
/** Seconds before the player can confirm that they leave or dissolve the guild. */
const THINKS = 3;

const posts: Partial<Record<number, readonly [powerLevel: number, job: string]>> = {
  [PRESIDENT]: [GuildConst.MEMBER_POWER_CHAIRMAN_LEVEL, Lang.p52],
  [VICE_PRESIDENT]: [GuildConst.MEMBER_POWER_VICE_CHAIRMAN_LEVEL, Lang.p62],
  [ELITE]: [GuildConst.MEMBER_POWER_ELITE_LEVEL, Lang.p53],
};
const member = [GuildConst.MEMBER_POWER_MEMBER_LEVEL, Lang.p59] as const;

export class GuildBehavior {
  constructor(private readonly type: number) {}

  private get post() {
    return posts[this.type] ?? member;
  }

  /** Returns the level of the post: 4 for the president, 1 for simple members. */
  getPowerLevel() {
    return this.post[0];
  }

  getJob() {
    return this.post[1];
  }

  isChairman() {
    return this.type === PRESIDENT;
  }

  /** Returns true if the member leads the guild, as president or vice-president. */
  isHaveSpecialBehavior() {
    return this.getPowerLevel() >= GuildConst.MEMBER_POWER_VICE_CHAIRMAN_LEVEL;
  }

  /** Asks the player to confirm, then leaves the guild. If the player is the president, this dissolves the guild. */
  exitGuild() {
    const text = this.isChairman() ? GuildConst.CHAIRMAN_EXIT_GUILD_TIP : GuildConst.OTHER_EXIT_GUILD_TIP;
    const leave = () => {
      // Another member may have made the player president while the question was open.
      const current = new GuildBehavior(callByName('GuildProxy', 'powerType') ?? this.type);
      if (current.isChairman() !== this.isChairman()) current.exitGuild();
      else callByName('GuildProxy', 'sendGuildExitReqMsg');
    };
    const question = StringUtil.format(text, `${GuildConst.GUILD_EXIT_LOSS}%`);
    UIHelper.showCommonConfirmViewWithTimer(question, leave, THINKS);
  }
}
