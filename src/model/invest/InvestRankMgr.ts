/** Leaderboards of the guild war (商会争锋): players and guilds, this week and last week. */
import { EInvestRankType } from '../../core/defs/EInvestRankType';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import type {
  CmdInvestGuildRankInfoRspMsg,
  CmdInvestGuildRankVO,
  CmdInvestRankInfoRspMsg,
  CmdInvestRankVO,
} from '../../gen/proto/invest_pb';
import { GlobalData } from '../player/GlobalData';
import { InvestRankVO } from './InvestRankVO';

/**
 * Turns leaderboard messages into `InvestRankVO` entries and keeps them in one dictionary per
 * leaderboard type, keyed by rank. Both parse methods choose the type from `isLast` and hand
 * `take` a callback that fills in what differs between players and guilds. The getters read the
 * same dictionaries, so they find nothing until a matching message has been parsed.
 */
const { InvestGuild, InvestPersonal, InvestLastGuild, InvestLastPersonal } = EInvestRankType;
/** Key under which each leaderboard stores the entry of the player or of the player's guild. */
const OWN = 0;

export class InvestRankMgr {
  static get it() {
    return single(this);
  }

  private readonly boards = new Map<EInvestRankType, Dictionary<InvestRankVO>>();

  /**
   * The live dictionary, or undefined before the first message. Besides the ranked rows it can
   * hold the own entry under key 0, so code that walks through it may meet the same player or
   * guild twice.
   */
  getRankDic(type: EInvestRankType) {
    return this.boards.get(type);
  }

  getRankVO(type: EInvestRankType, rank: number) {
    return this.boards.get(type)?.get(rank) ?? null;
  }

  get myInfo() {
    return this.getRankVO(InvestPersonal, OWN);
  }

  get guildInfo() {
    return this.getRankVO(InvestGuild, OWN);
  }

  get myLastInfo() {
    return this.getRankVO(InvestLastPersonal, OWN);
  }

  get guildLastInfo() {
    return this.getRankVO(InvestLastGuild, OWN);
  }

  /** Removes the leaderboards of guilds, because they contain the rank of the guild that the player has left. */
  leaveGuild() {
    for (const board of [InvestGuild, InvestLastGuild]) this.boards.delete(board);
  }

  clear() {
    this.boards.clear();
  }

  parseInvestPersonalRank(
    { playerInfo, myInfo }: Pick<CmdInvestRankInfoRspMsg, 'playerInfo' | 'myInfo'>,
    isLast = false,
  ) {
    this.take(isLast ? InvestLastPersonal : InvestPersonal, playerInfo, myInfo, (entry, row: CmdInvestRankVO) => {
      entry.rankInfo = row;
      entry.isSelf = row.playerInfo?.playerId === GlobalData.player.playerId;
    });
  }

  parseInvestGuildRank(
    { guildInfo, myInfo }: Pick<CmdInvestGuildRankInfoRspMsg, 'guildInfo' | 'myInfo'>,
    isLast = false,
  ) {
    this.take(isLast ? InvestLastGuild : InvestGuild, guildInfo, myInfo, (entry, row: CmdInvestGuildRankVO) => {
      entry.guildRankInfo = row;
      // If a row has no guild info, its ID becomes NaN, which equals nothing, so `isSelf` is
      // false.
      entry.isSelf = Number(row.guildInfo?.guildId) === Number(GlobalData.player.guildId);
    });
  }

  private take<Row extends { rank: number; score: bigint }>(
    type: EInvestRankType,
    rows: readonly Row[],
    own: Row | undefined,
    fill: (entry: InvestRankVO, row: Row) => unknown,
  ) {
    // An existing board is reused: new rows replace entries of equal rank, and the others stay.
    const board = this.boards.get(type) ?? new Dictionary<InvestRankVO>();
    this.boards.set(type, board);
    const entryOf = (row: Row) => {
      const entry = new InvestRankVO(type);
      entry.rank = row.rank;
      fill(entry, row);
      return entry;
    };
    for (const row of rows) if (row.score > 0n) board.set(row.rank, entryOf(row));
    // Stored whatever its score, and `rank` keeps the real value: an own row with rank 37 sits
    // under key 0 with `rank` 37.
    if (own) board.set(OWN, entryOf(own));
  }
}
