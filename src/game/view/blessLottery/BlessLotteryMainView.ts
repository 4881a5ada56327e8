/** Screen of the fortune teller (祈福运势): the player chooses whether to ask about wealth, work or relationships. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { BlessLotteryMainViewUI } from '../../../gen/ui/ui/blessLottery/BlessLotteryMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { BlessLotteryView } from './BlessLotteryView';

/**
 * Sets the greeting, sizes the box around it and connects the buttons, all in `onInitUI`. The
 * screen keeps no choice of its own: the tapped button's number goes to `BlessLotteryView` as its
 * `type` argument.
 */
const MARGIN = { width: 52, height: 58 };

export class BlessLotteryMainView extends BaseMediator<BlessLotteryMainViewUI> {
  static override readonly NAME = 'BlessLotteryMainView';
  static override readonly fnId = eFnId.blessLottery;
  override readonly layout = BlessLotteryMainViewUI;

  override onInitUI() {
    const { view } = this;
    const { boxTalk, lblTalk, btn1, btn2, btn3 } = view;
    lblTalk.text = Lang.c74;
    // The text must be set first, because the box is sized from the label: a label of 200 by 60
    // gives a box of 252 by 118.
    boxTalk.size(lblTalk.width + MARGIN.width, lblTalk.height + MARGIN.height);
    for (const [index, button] of [btn1, btn2, btn3].entries()) {
      button.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
        BeMgr.it.bindView(BlessLotteryView.NAME, BeTransVO.create(target));
        // Indexes count from 0 and types from 1, so `btn1` opens type 1 and `btn3` type 3.
        ViewMgr.it.push(BlessLotteryView, { type: index + 1 });
      });
    }
    view.imgPaper.on(NodeEvent.Tap, this, () => UIHelper.showTips(Lang.c69));
  }
}
