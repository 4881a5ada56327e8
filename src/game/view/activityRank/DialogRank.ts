/** Dialog that ranks players by their points on the token contest's prize wheel. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { DialogRankUI } from '../../../gen/ui/ui/activityRank/DialogRankUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeText } from '../common/showRank';
import { ChallengeRankItem } from '../rankActivity/item/ChallengeRankItem';

/**
 * Entry that can also stand for a rank nobody holds, which it recognises by the missing player id.
 */
class DrawRankItem extends ChallengeRankItem {
  override $varName = 'DrawRankItem';

  constructor() {
    super();
    this.width = 650;
  }

  override setData(place: CommonRankVO) {
    super.setData(place, Lang.p19);
    // Visibility is set in both directions, so an entry that showed a free rank gets its face and
    // score back when it is filled with a player.
    this.face.visible = this.lbScore.visible = !!place.getPlayerId();
    if (!place.getPlayerId()) this.lbName.text = '虚位以待';
  }
}

export class DialogRank extends BaseMediator<DialogRankUI> {
  static override readonly NAME = 'DialogRank';
  override readonly layout = DialogRankUI;

  override onInitUI() {
    // The result isn't awaited here. The reply reaches `showRanks` through `reactions`, and the
    // list is filled then.
    void ActivityRankProxy.re.sendForwardRankLotteryRank();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ForwardRankLotteryRank]: (reply) => this.showRanks(reply),
  };

  /** Shows a fixed number of ranks. Ranks that no player holds yet are shown as free. */
  private showRanks([ranks, own]: [CommonRankVO[], { myRank: number; myScore: number }]) {
    const { list, lblRank, lblScore } = this.view;
    // Ranks count from 1 but indexes from 0. If three places are shown and the reply has ranks 1
    // and 3, index 1 finds no rank 2 and gets an empty `CommonRankVO`, so rank 3 keeps its
    // position.
    const places = Array.from(
      { length: ActivityRankProxy.re.getLotteryRankCount() },
      (_, index) => ranks.find(({ rank }) => rank === index + 1) ?? new CommonRankVO({}, 0, index),
    );
    GameUtil.setList(list, places, DrawRankItem);
    lblRank.text = placeText(own.myRank);
    lblScore.text = String(own.myScore);
  }
}
