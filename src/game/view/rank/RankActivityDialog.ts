/** Screen with the leaderboard of a timed activity, and the time that is left. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Reactions } from '../../../framework/Mediator';
import { RankActivityDialogUI } from '../../../gen/ui/ui/rank/RankActivityDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { DressProxy } from '../../../model/dress/DressProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { ChosenPlace } from './ChosenPlace';

/**
 * Shows one leaderboard, chosen by the opening arguments, with a countdown to the given end time.
 * Opening it requests the ranks, and the RankInfo notification then fills the list and the
 * player's own row. Filling the list also selects a player, which sets the title and requests the
 * clothes, and their reply dresses the figure.
 */
declare global {
  interface ScreenArgs {
    RankActivityDialog: readonly [board: number, endTime: number];
  }
}

export class RankActivityDialog extends BaseMediator<RankActivityDialogUI> {
  static override readonly NAME = 'RankActivityDialog';
  static override readonly fnId = eFnId.rank;
  override readonly layout = RankActivityDialogUI;

  private places!: ChosenPlace;

  override onInitUI() {
    this.view.viewRes.dataSource = eItem.DIAMONDS;
    // The method is bound because ChosenPlace calls it as its own member, where `this` would
    // otherwise be the ChosenPlace.
    this.places = new ChosenPlace(this.view.listRank, () => Lang.p19, this.onChosen.bind(this));
    const [, end] = this.getArgs<'RankActivityDialog'>();
    const caption = `${Lang.p361}:`;
    const textOf = (left: number) => caption + TimerUtils.leftTimer(left, `dd${Lang.p71} hh:mm:ss`);
    countDown(this.view.lbTime, end, caption + Lang.p362, textOf);
    // Hidden until the ranks arrive and show whether the player has a place.
    this.view.own.visible = false;
    RankProxy.re.send2203(this.board);
  }

  private get board() {
    return this.getArgs<'RankActivityDialog'>()[0];
  }

  protected override readonly reactions: Reactions = {
    // Doesn't check which leaderboard the reply is about: both methods read the ranks of this
    // screen's own board from the proxy.
    [CmdCode.RankInfo]: () => {
      this.showBoard();
      this.showOwn();
    },
    [CmdCode.RankDailyReward]: () => this.showOwn(),
    [CmdCode.GetPlayerClothing]: ({ clothingInfo }) => this.view.stand.setLook(clothingInfo?.look?.clothingRefId ?? []),
  };

  private showBoard() {
    const ranks = RankProxy.re.getRanks(this.board) ?? [];
    EmptyTip.checkTip(!ranks.length, '榜上还空着，等您来占个座', this.view.listRank);
    // No index is passed, so a redraw keeps the selected position. If position 4 is selected and
    // only 3 rows remain, the first is selected.
    this.places.show(ranks);
  }

  private showOwn() {
    const mine = RankProxy.re.myRankVO(this.board);
    this.view.own.visible = !!mine;
    if (mine) this.view.own.setData(mine, Lang.p19);
  }

  private onChosen(place: CommonRankVO | undefined) {
    this.view.title.setTitle(place?.getDesignation() ?? 0, place?.getPlayerId() ?? 0);
    if (place) DressProxy.re.send1916(place.getPlayerId());
    else this.view.stand.clear();
  }
}
