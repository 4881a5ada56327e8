/** Player who is or was spokesman (代言人), a title for the wealthiest player. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdSpokesmanHistoryInfo, CmdSpokesmanPlayer } from '../../gen/proto/spokesman_pb';

export class SpokesmanHistoryVO {
  playerInfo: CmdSpokesmanPlayer | undefined;
  /** Server time at which this player won the title, in milliseconds. */
  time = 0;
  /** True if this player is spokesman now. */
  cur = false;

  setData({ playerInfo, time, cur }: CmdSpokesmanHistoryInfo) {
    this.playerInfo = playerInfo;
    this.time = longToNumber(time);
    this.cur = cur;
  }
}
