/** A rank of wealth, as far as it has come: it is asked for page by page. */
import type { CmdSpokesmanRankRow } from '../../gen/proto/spokesman_pb';

interface Page {
  playerInfo: CmdSpokesmanRankRow[];
  myInfo?: CmdSpokesmanRankRow;
}

const PAGE = 20;

export class SpokesmanRankVO {
  /** In the order of their places. */
  playerInfo: CmdSpokesmanRankRow[] = [];
  /** The player's own. */
  myInfo: CmdSpokesmanRankRow | undefined;
  /** 0 once there is no more. */
  private next = 1;
  private isAsking = false;

  constructor(private readonly ask: (page: { index: number; pageSize: number }) => Promise<Page>) {}

  /** One page at a time; answers whether something came. */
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

  /** Who moved down between two pages comes twice. */
  private addPlayerInfo(rows: readonly CmdSpokesmanRankRow[]) {
    const known = new Set(this.playerInfo.map(({ playerInfo }) => playerInfo?.playerId));
    this.playerInfo.push(...rows.filter(({ playerInfo }) => !known.has(playerInfo?.playerId)));
  }
}
