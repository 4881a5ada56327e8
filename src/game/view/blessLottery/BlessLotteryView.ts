/** Screen where the player shakes a tube of fortune sticks to draw today's fortune. */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent, Tween } from '../../../engine';
import { BlessLotteryViewUI } from '../../../gen/ui/ui/blessLottery/BlessLotteryViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BlessLotteryProxy } from '../../../model/blessLottery/BlessLotteryProxy';

declare global {
  interface ScreenArgs {
    /** What the fortune teller predicts: 1 for wealth, 2 for work, 3 for relationships. */
    BlessLotteryView: { readonly type: number };
  }
}

const names = ['财 运', '事 业', '人 缘'];
const TILT = 14;
const SHAKE = 90;

export class BlessLotteryView extends BaseMediator<BlessLotteryViewUI> {
  static override readonly NAME = 'BlessLotteryView';
  static override readonly fnId = eFnId.blessLottery;
  override readonly layout = BlessLotteryViewUI;

  private isAsking = false;

  private get type() {
    return this.getArgs<'BlessLotteryView'>().type;
  }

  override onInitUI() {
    this.view.lbKind.text = names[this.type - 1] ?? '';
    this.view.btnDraw.on(NodeEvent.Tap, this, this.draw);
  }

  private async draw() {
    if (this.isAsking) return;
    this.isAsking = true;
    this.shake(TILT);
    try {
      await BlessLotteryProxy.re.sendBlessLottery(this.type);
    } catch {
      // The player has seen an error message, and can try again.
      this.isAsking = false;
    }
  }

  private shake(rotation: number) {
    const { boxLots } = this.view;
    if (!boxLots || boxLots.destroyed) return;
    const complete = () => this.shake(this.isAsking ? -rotation : 0);
    if (rotation || boxLots.rotation) Tween.to(boxLots, { rotation }, SHAKE, { complete });
  }

  override onClose() {
    Tween.clearAll(this.view.boxLots);
    super.onClose();
  }
}
