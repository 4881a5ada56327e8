/** Screen that sells the packs of a ranking contest (有奖冲榜): for free, for items, or for real money. */
import { Day, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { DyRankActivityShopViewUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityShopViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { DyRankActivityGiftItem } from './item/DyRankActivityGiftItem';

declare global {
  interface ScreenArgs {
    DyRankActivityShopView: DyRankActivityVO;
  }
}

/**
 * Vertical space between two packs, in layout pixels.
 */
const GAP = 12;

/**
 * The cells are created once, when the screen opens. Later purchases and the end of the contest
 * only give them new data through `showGifts`.
 */
export class DyRankActivityShopView extends BaseActivityMediator<DyRankActivityShopViewUI> {
  static override readonly NAME = 'DyRankActivityShopView';
  static override readonly fnId = eFnId.dyRankActivity;
  override readonly layout = DyRankActivityShopViewUI;
  override readonly opensAnew = true;

  /**
   * The cell at an index shows the pack at the same index of `getGifts()`.
   */
  private readonly cells: DyRankActivityGiftItem[] = [];
  /**
   * Whether the contest was running at the last check. `showTime` compares against it to notice a
   * change.
   */
  private isGoing = true;

  private get state() {
    return this.getArgs<'DyRankActivityShopView'>();
  }

  override getActivityType() {
    return CmdEnumActivityType.RankActivity;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    const { panel, viewRes } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    // The loop only counts the packs; `showGifts` fills the cells. With a cell height of 100, they
    // are placed at 0, 112 and 224.
    for (const _ of this.state.getGifts()) {
      const cell = new DyRankActivityGiftItem();
      panel.addChild(cell).pos(0, this.cells.length * (cell.height + GAP));
      this.cells.push(cell);
    }
    timer.loop(Second, this, this.showTime);
    // Runs before `showGifts` so that `isGoing` is right for the first drawing, and the time
    // doesn't stay blank until the first tick.
    this.showTime();
    this.showGifts();
  }

  private showGifts() {
    for (const [index, gift] of this.state.getGifts().entries()) {
      // A pack beyond the number of cells created at opening is skipped.
      this.cells[index]?.setData(gift, index, this.isGoing);
    }
  }

  private showTime() {
    // Missing data and a time that has passed both count as 0, which means the contest is over.
    const left = Math.max(0, this.state.info?.getSurplusTime ?? 0);
    const pattern = left > Day ? `d${Lang.p71} hh:mm:ss` : 'hh:mm:ss';
    this.view.lbTime.text = left ? Lang.y173 + TimerUtils.leftTime(left, pattern) : Lang.p510;
    // Runs every second, so the packs are redrawn only when the contest ends, or when it starts
    // running again after a new end time.
    if (this.isGoing === left > 0) return;
    this.isGoing = left > 0;
    this.showGifts();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.DynamicRankActivityBuyInfo, CmdCode.DynamicRankActivityBuyBc], (activityId) => {
      // Purchases in other contests arrive here too and don't affect these packs.
      if (activityId === this.state.activityId) this.showGifts();
    }),
    [CmdCode.ProductInfo]: () => this.showGifts(),
  };
}
