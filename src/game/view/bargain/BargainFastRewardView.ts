/**
 * Dialog with the rewards for repeating a bargaining stage without playing it (扫荡). New list entries slide in on top.
 */
import { Lang } from '../../../core/text/Lang';
import { Shape, Tween } from '../../../engine';
import type { CmdBargainFastFinishRspMsg } from '../../../gen/proto/bargain_pb';
import { BargainFastRewardViewUI } from '../../../gen/ui/ui/bargain/BargainFastRewardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BargainRewardItem } from './item/BargainRewardItem';

declare global {
  interface ScreenArgs {
    BargainFastRewardView: readonly [reply: CmdBargainFastFinishRspMsg];
  }
}

const SLIDE = 400;
const SINK = 300;
const GAP = 10;

export class BargainFastRewardView extends BaseMediator<BargainFastRewardViewUI> {
  static override readonly NAME = 'BargainFastRewardView';
  override readonly layout = BargainFastRewardViewUI;
  override readonly linesUp = true;

  /** List entries that are already visible, the newest first. */
  private readonly rows: BargainRewardItem[] = [];

  override onInitUI() {
    this.view.lbTitle.text = Lang.p260;
    const { panel } = this.view;
    const { x, y, width, height } = panel;
    // Hides list entries outside the panel, because they slide in from the left.
    panel.mask = this.view.addChild(new Shape().drawRect(x, y, width, height, { fill: 0xffffff }));
    panel.mouseEnabled = false;
    this.showNext();
  }

  override onClose() {
    for (const row of this.rows) Tween.clearAll(row);
    super.onClose();
  }

  private showNext() {
    const [{ reward: runs }] = this.getArgs<'BargainFastRewardView'>();
    const { panel } = this.view;
    const number = this.rows.length + 1;
    if (number > runs.length) {
      panel.mouseEnabled = true;
      return;
    }
    const row = panel.addChild(new BargainRewardItem());
    row.setData(runs[number - 1], number);
    let top = row.height + GAP;
    for (const older of this.rows) {
      Tween.to(older, { y: top }, SINK, { ease: 'quadOut' });
      top += older.height + GAP;
    }
    this.rows.unshift(row);
    row.x = -row.width;
    Tween.to(row, { x: 0 }, SLIDE, { ease: 'quadOut', complete: () => this.showNext() });
  }
}
