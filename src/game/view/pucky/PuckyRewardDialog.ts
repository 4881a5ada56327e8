/** Dialog that lists the rewards in the mystery boxes (奇趣盲盒), round by round. */
import { GameUtil } from '../../../core/util/GameUtil';
import { PuckyRewardDialogUI } from '../../../gen/ui/ui/pucky/PuckyRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PuckyProxy } from '../../../model/pucky/PuckyProxy';
import { PuckyRewardItem } from './item/PuckyRewardItem';

/**
 * Gives the list one entry per round; each `PuckyRewardItem` then looks up the rewards of its
 * round itself.
 */
export class PuckyRewardDialog extends BaseMediator<PuckyRewardDialogUI> {
  static override readonly NAME = 'PuckyRewardDialog';
  override readonly layout = PuckyRewardDialogUI;

  override onInitUI() {
    // Several rewards share a round. The set keeps each round once, in the order of its first row:
    // 1, 1, 2, 2 becomes 1, 2.
    const rounds = new Set(PuckyProxy.re.getRef().map(({ round }) => round));
    GameUtil.setList(this.view.list, [...rounds], PuckyRewardItem);
  }
}
