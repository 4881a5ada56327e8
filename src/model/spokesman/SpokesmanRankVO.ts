/** Leaderboard of the players with the most wealth, a score from contests. It is loaded page by page. */
import type { CmdSpokesmanRankRow } from '../../gen/proto/spokesman_pb';

interface Page {
  playerInfo: CmdSpokesmanRankRow[];
  myInfo?: CmdSpokesmanRankRow;
}

const PAGE = 20;

export class SpokesmanRankVO {
  /** The players that are loaded so far, the best first. */
  playerInfo: CmdSpokesmanRankRow[] = [];
  /** The player's own rank and wealth. */
  myInfo: CmdSpokesmanRankRow | undefined;
  /** Number of the next page to load; 0 after the last one. */
  private next = 1;
  private isAsking = false;

  constructor(private readonly ask: (page: { index: number; pageSize: number }) => Promise<Page>) {}

  /** Loads the next page. Returns false if there is none, or if the last request is still running. */
  async more() {
    if (this.isAsking || !this.next) return false;
    this.isAsking = true;
    try {
      const { playerInfo, myInfo } = await this.ask({ index: this.next, pageSize: PAGE });
      this.myInfo = myInfo;
      this.addPlayerInfo(playerInfo);
      this.next = playerInfo.length ? this.next + 1 : 0;
      return true;
    } finally {
      this.isAsking = false;
    }
  }

  /**
   * Adds the players of a loaded page. Skips players that are already listed, because a player whose rank has dropped
   * can appear on two pages.
   */
  private addPlayerInfo(rows: readonly CmdSpokesmanRankRow[]) {
    const known = new Set(this.playerInfo.map(({ playerInfo }) => playerInfo?.playerId));
    this.playerInfo.push(...rows.filter(({ playerInfo }) => !known.has(playerInfo?.playerId)));
  }
}
