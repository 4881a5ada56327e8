/**
 * Dialog where the player chooses five talents (staff members) to rob a rival's factory. Talents who have used up their
 * attempts can rob again if the player pays.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { SuperFactoryPlunderDispatchDialogUI } from '../../../../gen/ui/ui/superFactory/SuperFactoryPlunderDispatchDialogUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SuperFactoryProxy } from '../../../../model/superFactory/SuperFactoryProxy';
import { plunderTeam, SuperFactoryUtil } from '../../../../model/superFactory/SuperFactoryUtil';
import { FightUtil } from '../../../../model/talent/FightUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { type TeamPickerArgs, TeamPickerDialog } from '../../common/team/TeamPickerDialog';
import { SuperFactoryPlunderItem } from './item/SuperFactoryPlunderItem';

/**
 * Supplies the shared team picker with what is special about robbing: the candidates and their
 * order, the look of a row, and the reason for refusing a talent. The order and the refusal rest
 * on how many robberies a talent has left, and `this.team` tells a row who is chosen already.
 * Buying more attempts takes a separate path: a tap on the reward image checks the price, a
 * confirmation sends the request, and the reaction to the answer draws the dialog again.
 */
declare global {
  interface ScreenArgs {
    SuperFactoryPlunderDispatchDialog: TeamPickerArgs;
  }
}

export class SuperFactoryPlunderDispatchDialog extends TeamPickerDialog<
  SuperFactoryPlunderDispatchDialogUI,
  SuperFactoryPlunderItem
> {
  static override readonly NAME = 'SuperFactoryPlunderDispatchDialog';
  static override readonly fnId = eFnId.supper;
  override readonly layout = SuperFactoryPlunderDispatchDialogUI;
  protected readonly rules = plunderTeam;
  protected readonly row = SuperFactoryPlunderItem;

  override onInitUI() {
    super.onInitUI();
    this.view.imgReward.on(NodeEvent.Tap, this, this.askToReset);
  }

  protected override readonly reactions: Reactions = {
    // Drawing waits for the answer to the purchase, so the order and the rows use the counts from
    // after it.
    [CmdCode.SuperFactoryPlunderBuyCount]: () => {
      this.draw();
      UIHelper.showTips(Lang.m92);
    },
  };

  /**
   * Sorts the talents by the robberies that they have left, then by power. If both are equal, talents who haven't
   * robbed anybody today come first.
   */
  protected candidates() {
    // The values are looked up once per talent before the sort, because the comparison runs many
    // times.
    const places = SuperFactoryUtil.grownTalents().map((talent) => {
      const { talentRefId } = talent;
      // Becomes 1 or 0, so that the sort can subtract it.
      const hasGone = Number(!!SuperFactoryProxy.re.getTalentPlunderInfo(talentRefId));
      const left = SuperFactoryUtil.plundersLeft(talentRefId);
      return { talent, left, power: FightUtil.getTalentPower(talentRefId), hasGone };
    });
    // A later key counts only if the earlier difference is 0. A talent with 1 robbery left and
    // power 500 comes before one with 0 left and power 900.
    return places
      .sort((a, b) => b.left - a.left || b.power - a.power || a.hasGone - b.hasGone)
      .map(({ talent }) => talent);
  }

  protected drawRow(row: SuperFactoryPlunderItem, { talentRefId }: TalentInfoVO) {
    row.setData(talentRefId, this.team);
  }

  /**
   * Gives a text for a talent without robberies left, and `undefined` for one who can still go.
   */
  protected refusal(talentRefId: number) {
    return SuperFactoryUtil.plundersLeft(talentRefId) > 0 ? undefined : Lang.w266;
  }

  private askToReset(event: PointerEvent) {
    const cost = GameUtil.getConstantRefValue('plunderBuyCost');
    // If the check fails, the player doesn't get to the confirmation.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event)) return;
    const [price] = ItemUtils.design2itemList(cost);
    const reset = () => void SuperFactoryProxy.re.sendSuperFactoryPlunderBuyCount();
    UIHelper.showConfirmView('', reset, null, NotifyName.DIAMOND_BUY, [
      Lang.p117,
      price.getItemIcon(),
      `${price.count}${Lang.m91}`,
    ]);
  }
}
