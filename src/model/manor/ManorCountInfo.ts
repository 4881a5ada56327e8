/** How many times the player has liked, cleaned and pranked other players' manors today. */
import type { CmdHomeCountVO } from '../../gen/proto/home_pb';

export class ManorCountInfo {
  likeCount: number;
  helpCount: number;
  prankCount: number;

  constructor({ likeCount = 0, helpCount = 0, prankCount = 0 }: Partial<CmdHomeCountVO> = {}) {
    [this.likeCount, this.helpCount, this.prankCount] = [likeCount, helpCount, prankCount];
  }
}
