/** Guild member: player data, post (such as vice-president) and guild contribution. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdGuildPlayerInfo } from '../../gen/proto/guild_pb';
import { GuildBehavior } from './GuildBehavior';

export class GuildMember extends GuildBehavior {
  constructor(
    type: number,
    private readonly info: CmdGuildPlayerInfo,
    private readonly contribution: number | bigint,
  ) {
    // The base class receives the member's post, so `getJob` and `getPowerLevel` describe this
    // member. The logged-in player's own post is a separate `GuildBehavior`, with which list
    // entries compare it.
    super(type);
  }

  getInfo() {
    return this.info;
  }

  getPlayerId() {
    return this.info.playerId;
  }

  getContribution() {
    return longToNumber(this.contribution);
  }

  getFightPower() {
    return longToNumber(this.info.power);
  }
}
