/** Foldable list of the player's teams, shown at the edge of the map in the guild war (商会争锋). */
import { EInvestSelectTeamType } from '../../../../core/defs/EInvestSelectTeamType';
import { NodeEvent, Tween } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { WidgetMyTeamUI } from '../../../../gen/ui/ui/invest/widget/WidgetMyTeamUI';
import { opens } from '../../../../mg/view/common/opens';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { MyTeamItem } from '../item/MyTeamItem';
import { RPInvestPath } from '../RPInvestPath';

/** Horizontal position of the folded list in layout pixels, and how many milliseconds folding takes. */
const [FOLDED, SLIDE] = [-230, 300];

/**
 * Keeps the list in strip, a child of the view. Folding moves the view, while flush() only refills
 * the list, so new data doesn't unfold it.
 */
export class WidgetMyTeam extends SMediator {
  static override readonly NAME = 'WidgetMyTeam';

  private readonly strip = new WidgetMyTeamUI();
  private isFolded = false;

  override onRegister() {
    const { strip, view } = this;
    view.addChild(strip);
    strip.btnArrow.on(NodeEvent.Tap, this, this.fold);
    opens(strip.btnAdjust, 'InvestMyTeamList', () => [EInvestSelectTeamType.Formation, null]);
    RPMgr.setNode(strip.btnAdjust, RPInvestPath.teamPath());
  }

  /**
   * Folding animates two nodes, so both need their tweens cleared.
   */
  override onRemove() {
    Tween.clearAll(this.view);
    Tween.clearAll(this.strip.btnArrow);
  }

  override flush() {
    const { list } = this.strip;
    // Without data about the player's teams, the list is shown empty instead of failing.
    const teams = InvestProxy.re.getInvestInfoVO()?.getShowTeamList() ?? [];
    list.itemRender = MyTeamItem;
    // Rows are read by index from the teams of this call, so the handler is replaced together with
    // the array on each flush().
    list.renderHandler = (row: MyTeamItem, index: number) => {
      row.setData(teams[index]);
      row.setBg(index);
    };
    list.array = [...teams];
  }

  /**
   * Flips the state first, then slides to the place that matches it: folded is x = -230 with the
   * arrow turned by -180, unfolded is 0 for both.
   */
  private fold() {
    this.isFolded = !this.isFolded;
    Tween.to(this.view, { x: this.isFolded ? FOLDED : 0 }, SLIDE);
    Tween.to(this.strip.btnArrow, { rotation: this.isFolded ? -180 : 0 }, SLIDE);
  }

  /**
   * These messages redraw the list through flush(), which takes the teams from the proxy again
   * rather than from the message.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.InvestSaveTeam,
      CmdCode.InvestBreakupTeam,
      CmdCode.InvestPointBc,
      CmdCode.InvestOccupy,
      CmdCode.InvestRepel,
      CmdCode.InvestEvacuation,
    ],
    () => this.flush(),
  );
}
