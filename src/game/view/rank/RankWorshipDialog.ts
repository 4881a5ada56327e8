/** Dialog where the best player of a leaderboard thanks the player for a greeting. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../engine';
import type { CmdRankShowVO } from '../../../gen/proto/rank_pb';
import { RankWorshipDialogUI } from '../../../gen/ui/ui/rank/RankWorshipDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import { RankRefMgr } from '../../../model/rank/RankRefMgr';

declare global {
  interface ScreenArgs {
    RankWorshipDialog: readonly [board: number, show: CmdRankShowVO];
  }
}

const SMALLEST = { width: 152, height: 88 };
const WIDEST = 246;
/** Space around the text in the speech bubble, in layout pixels. `y` includes the tail of the bubble. */
const MARGIN = { x: 48, y: 56 };

export class RankWorshipDialog extends BaseMediator<RankWorshipDialogUI> {
  static override readonly NAME = 'RankWorshipDialog';
  override readonly layout = RankWorshipDialogUI;

  override onInitUI() {
    const [board, { playerName, look }] = this.getArgs<'RankWorshipDialog'>();
    const { view } = this;
    view.lbName.text = playerName;
    DressHelper.putModelWithClothes(view.boxModel, look?.clothingRefId ?? []);
    this.say(RankRefMgr.it.getCountRef(board)?.count ?? '');
    view.mouseEnabled = true;
    view.on(NodeEvent.Tap, this, this.destroy);
  }

  private say(words: string) {
    const { boxBubble, lbWords } = this.view;
    boxBubble.visible = !!words;
    ToolHtmlText.setHtml(lbWords, words);
    boxBubble.width = Math.max(SMALLEST.width, Math.min(WIDEST, lbWords.textWidth)) + MARGIN.x;
    boxBubble.height = Math.max(SMALLEST.height, lbWords.height) + MARGIN.y;
  }
}
