/** Dialog with what happened to the player's stalls (摆摊) since the last visit, such as attacks. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdKFStallTip } from '../../../gen/proto/kfStall_pb';
import { StallTipsViewUI } from '../../../gen/ui/ui/stall/StallTipsViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { StallTipsItem } from './item/StallTipsItem';

declare global {
  interface ScreenArgs {
    StallTipsView: readonly [tips: readonly CmdKFStallTip[]];
  }
}

/** Height of the dialog for one message, for two, and for three or more. */
const heights = [340, 530, 740];

export class StallTipsView extends BaseMediator<StallTipsViewUI> {
  static override readonly NAME = 'StallTipsView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallTipsViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    const [tips] = this.getArgs<'StallTipsView'>();
    this.view.height = heights[Math.min(tips.length, heights.length) - 1] ?? heights[0];
    GameUtil.setList(this.view.list, tips, StallTipsItem);
  }
}
