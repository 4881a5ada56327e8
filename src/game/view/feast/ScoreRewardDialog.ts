/** Dialog where each guild member claims rewards for the tables that the guild has laid at the welcome feast. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { ScoreRewardDialogUI } from '../../../gen/ui/ui/feast/ScoreRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountRewardItem } from './item/CountRewardItem';

/**
 * Draws the reward rows from what `FeastProxy` holds when the dialog opens, without requesting
 * anything first. A claim sends a request, and its reply triggers `draw` again, which rebuilds
 * every row with its current claimed state.
 */
export class ScoreRewardDialog extends BaseMediator<ScoreRewardDialogUI> {
  static override readonly NAME = 'ScoreRewardDialog';
  override readonly layout = ScoreRewardDialogUI;

  override onInitUI() {
    this.draw();
  }

  private draw() {
    const { re } = FeastProxy;
    // `count` is the number a row requires and `reached` is the guild's current level, which is
    // the same for all rows. `isTaken` compares row ids, not positions.
    const rewards = re.getFeastRefs().map((row) => ({
      row,
      title: StringUtil.format(Lang.w132, row.count),
      reached: re.getLv(),
      isTaken: re.getFeastRewards().includes(row.refId),
      hint: Lang.w158,
      claim: (refId: number) => re.sendReceptionFeastCountReward(refId),
    }));
    GameUtil.setList(this.view.list, rewards, CountRewardItem);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.ReceptionFeastCountReward], () => this.draw());
}
