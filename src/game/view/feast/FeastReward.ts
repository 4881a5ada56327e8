/** Dialog with rewards for bargaining often with suppliers of ingredients. Helping guild members counts, too. */
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { FeastRewardUI } from '../../../gen/ui/ui/feast/FeastRewardUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountRewardItem } from './item/CountRewardItem';

/**
 * Turns each row of the reward table into an entry that knows the goal, the progress and how to
 * claim. The dialog draws from data already in the proxy when it opens, and again after each reply
 * to a claim.
 */
const HINT = '寻找食材时遇见供应商，或向商会的伙伴伸出援手，都算谈判';

export class FeastReward extends BaseMediator<FeastRewardUI> {
  static override readonly NAME = 'FeastReward';
  override readonly layout = FeastRewardUI;

  override onInitUI() {
    this.draw();
  }

  private draw() {
    const { re } = FeastProxy;
    // Each entry carries the same total, to be compared with its own goal: with 7 talks held, the
    // entry for 10 gets a goal of 10 and `reached` 7.
    const rewards = re.getNegotiaveCountRefs().map((row) => ({
      row,
      title: `谈判${row.count}次`,
      reached: re.getTotalNegotiaveCount(),
      isTaken: re.getNegotiaveRewards().includes(row.refId),
      hint: HINT,
      // Only sends the request. The entry changes to taken when the reply redraws the list and its
      // id is among the claimed ones.
      claim: (refId: number) => re.sendReceptionNegotiaveCountReward(refId),
    }));
    GameUtil.setList(this.view.list, rewards, CountRewardItem);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.ReceptionNegotiaveCountReward], () =>
    this.draw(),
  );
}
