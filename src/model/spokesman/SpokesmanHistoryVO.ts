/** Somebody who is or was the spokesman. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdSpokesmanHistoryInfo, CmdSpokesmanPlayer } from '../../gen/proto/spokesman_pb';

export class SpokesmanHistoryVO {
  playerInfo: CmdSpokesmanPlayer | undefined;
  /** When the half month ended whose rank she won. */
  time = 0;
  /** She holds the title now. */
  cur = false;

  setData({ playerInfo, time, cur }: CmdSpokesmanHistoryInfo) {
    this.playerInfo = playerInfo;
    this.time = longToNumber(time);
    this.cur = cur;
  }
}
