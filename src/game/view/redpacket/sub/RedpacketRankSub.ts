/** Tab page with the players who gave out the most diamonds in red packets (红包). */
import type { Reactions } from '../../../../framework/Mediator';
import { RedpacketRankSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketRankSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { GlobalData } from '../../../../model/player/GlobalData';
import { RankProxy } from '../../../../model/rank/RankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../../runtime/net/protocol/enums';
import { placeText } from '../../common/showRank';
import { RedpacketRankItem } from '../item/RedpacketRankItem';
import { fill } from './fill';

const { redPacketRank } = CmdRankType;

export class RedpacketRankSub extends BaseSubMediator<RedpacketRankSubUI> {
  static override readonly NAME = 'RedpacketRankSub';
  override readonly layout = RedpacketRankSubUI;

  override onInitUI() {
    this.view.lbName.text = GlobalData.player.nickname;
  }

  /** Loads the ranks each time the tab opens, because the player may have given out another red packet. */
  override byTabChanged() {
    RankProxy.re.send2203(redPacketRank);
  }

  protected override readonly reactions: Reactions = { [CmdCode.RankInfo]: () => this.show() };

  private show() {
    const own = RankProxy.re.myRankVO(redPacketRank);
    this.view.lbRank.text = placeText(own?.getRank());
    this.view.lbScore.text = String(own?.getValue() ?? 0);
    fill(this.view.list, RedpacketRankItem, RankProxy.re.getRanks(redPacketRank) ?? [], '还没有人发过红包');
  }
}
