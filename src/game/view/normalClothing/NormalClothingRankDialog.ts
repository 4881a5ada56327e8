/**
 * Dialog with the rewards for ranks in a clothing activity (节气华裳), where players win a suit and compete for fame. The
 * rewards can be claimed after the activity has ended.
 */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { onAny } from '../../../framework/Mediator';
import { NormalClothingRankDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { placeName } from '../common/showRank';
import { NormalClothingRankItem } from './item/NormalClothingRankItem';
import { NormalClothingRankTopItem } from './item/NormalClothingRankTopItem';

/**
 * Stacks one entry for each range of ranks in a scrolling panel and shows the player's own score
 * and rank. Opening the dialog just requests the board through `RankProxy`; `showOwn` draws the
 * rows when rank data arrives or a reward is claimed. The player's rank has to be known first,
 * since it decides which row counts as theirs and where the panel scrolls to.
 */
declare global {
  interface ScreenArgs {
    NormalClothingRankDialog: NormalClothingActivityVO;
  }
}

const BOARD = CmdRankType.normalClothingActivity;
const GAP = 10;

export class NormalClothingRankDialog extends BaseMediator<NormalClothingRankDialogUI> {
  static override readonly NAME = 'NormalClothingRankDialog';
  override readonly layout = NormalClothingRankDialogUI;

  private get state() {
    return this.getArgs<'NormalClothingRankDialog'>();
  }

  override onInitUI() {
    const { imgRank, lbTime } = this.view;
    const { startTime = 0, endTime = 0 } = this.state.info ?? {};
    opens(imgRank, 'RankActivityDialog', () => [BOARD, endTime]);
    lbTime.text = TimerUtils.leftTimer(endTime - startTime, `dd${Lang.p71}hh${Lang.p149}`);
    void RankProxy.re.send2203(BOARD);
  }

  /**
   * A claim rebuilds the rows too, because each entry decides in `setData` whether its claim
   * button shows.
   */
  protected override readonly reactions = onAny([CmdCode.NormalClothingTakeRankReward, CmdCode.RankInfo], () =>
    this.showOwn(),
  );

  private showOwn() {
    const own = RankProxy.re.myRankVO(BOARD);
    if (!own) return;
    const place = own.getRank();
    this.showTiers(place);
    this.view.lbScore.text = String(own.myScore());
    this.view.lbRank.text = placeName(place);
  }

  private showTiers(place: number) {
    const { panel } = this.view;
    // Rows are made anew on each call, so the old ones have to go or they would pile up at the
    // same positions.
    panel.destroyChildren();
    let y = 0;
    let hers = 0;
    for (const row of this.state.rankRefList) {
      const cell = row.rank1 <= 1 ? new NormalClothingRankTopItem() : new NormalClothingRankItem();
      // Has to run before `cell.height` is read below, as it sets the height from the number of
      // rewards. With up to 5 rewards the first entry is 206 high, so the second starts at 206 +
      // 10 = 216.
      cell.setData(row, this.state, place);
      panel.addChild(cell).pos(0, y);
      if (row.rank1 <= place && place <= row.rank2) hers = y;
      y += cell.height + GAP;
    }
    // `hers` is still 0 if the player is in the first row or in none, and the panel then isn't
    // moved.
    if (hers > 0) panel.vScrollBar.value = hers;
  }
}
