/** Dialog that lists a talent's (staff member's) bonds (羁绊): bonuses for having certain talents together. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { TalentFettersDialogUI } from '../../../gen/ui/ui/talent/TalentFettersDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentGooutItem } from './item/TalentGooutItem';

declare global {
  interface ScreenArgs {
    TalentFettersDialog: readonly [talent: TalentInfoVO];
  }
}

/**
 * Sizes in layout units: height of one bond, space below it, and space for the rest of the dialog.
 * MOST is the number of rows up to which the dialog grows.
 */
const [ROW, GAP, AROUND, MOST] = [310, 10, 110, 3];

export class TalentFettersDialog extends BaseMediator<TalentFettersDialogUI> {
  static override readonly NAME = 'TalentFettersDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentFettersDialogUI;

  override onInitUI() {
    const { view } = this;
    const [{ ref }] = this.getArgs<'TalentFettersDialog'>();
    // Without the test, an empty text would be split into one part and become a bond with id 0,
    // and the empty tip wouldn't appear.
    const ids = ref.fettersList ? ref.fettersList.split(',').map(Number) : [];
    const rows = Math.min(MOST, Math.max(1, ids.length));
    // No bonds and one bond both give 110 + 1 * 320 = 430, which leaves room for the empty tip.
    // Three or more give 110 + 3 * 320 = 1070.
    view.height = AROUND + rows * (ROW + GAP);
    GameUtil.setList(view.listFetters, ids, TalentGooutItem);
    EmptyTip.checkTip(!ids.length, Lang.p623, view.listFetters);
  }

  /**
   * The ids and the height come from the talent's table row, so redrawing the cells is enough.
   */
  protected override readonly reactions: Reactions = { [CmdCode.MonthlyCardBc]: () => this.view.listFetters.refresh() };
}
