/** Dialog with rewards for players who have held the title of spokesman (代言人) once or several times. */
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { SpokesmanRewardViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanRewardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanCountRefMgr } from '../../../model/spokesman/SpokesmanCountRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SpokesmanRewardItem } from './item/SpokesmanRewardItem';

/**
 * Lists all entries of SpokesmanCountRefMgr, once on opening and again whenever a SpokesmanReward
 * message arrives. It keeps no state of its own.
 */
export class SpokesmanRewardView extends BaseMediator<SpokesmanRewardViewUI> {
  static override readonly NAME = 'SpokesmanRewardView';
  override readonly layout = SpokesmanRewardViewUI;

  override onInitUI() {
    this.draw();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.SpokesmanReward], () => this.draw());

  private draw() {
    // Each row works out from the proxy's infoVO whether its reward is reached or claimed, so
    // filling the list again is enough to update a row after a claim.
    GameUtil.setList(this.view.list, SpokesmanCountRefMgr.it.getAllRefs(), SpokesmanRewardItem);
  }
}
