/** List entry for one of the three players who earned the most with stalls in the cross-server market last week. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdKFStallWeekTipsPlayer } from '../../../../gen/proto/kfStall_pb';
import { KFStallWeekItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallWeekItemUI';
import { serverTag } from '../../../../model/stall/marketNames';

const LAST = 3;

export class KFStallWeekItem extends KFStallWeekItemUI {
  setData({ rank, score, serverId, playerName, guildName }: CmdKFStallWeekTipsPlayer) {
    this.imgRank.skin = `ui/rank/phb_pm_0${rank}.png`;
    this.lbScore.text = MathUtil.brief(longToNumber(score));
    this.lbName.text = playerName ? serverTag(serverId) + playerName : guildName;
    this.imgLine.visible = rank !== LAST;
  }
}
