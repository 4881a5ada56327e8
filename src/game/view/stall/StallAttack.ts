/**
 * Part of the dialogs for stalls (摆摊) that other players hold: the player chooses six talents (staff members), and
 * attacks to take the stall. Used for the player's own server and for the cross-server market.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Image, type Label, type List, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { stallTeam } from '../../../model/stall/stallTeam';
import { teamPower } from '../../../model/talent/teams';
import { TeamSlots } from '../common/team/TeamSlots';

/** Controls of the layout "ui/stall/item/StallAttackBox". */
interface AttackBox {
  listMine: List;
  lbMyPower: Label;
  btnOneKey: Node;
  btnStart: Node;
  imgCost: Image;
  lbCost: Label;
}

interface Plan {
  /** Returns why the player can't attack this stall, or undefined if they can. */
  refusal?(): string | undefined;
  attack(talentRefIds: number[]): unknown;
}

export class StallAttack {
  private readonly slots: TeamSlots;

  constructor(
    view: AttackBox,
    private readonly plan: Plan,
  ) {
    const [cost] = ItemUtils.design2itemList(this.cost);
    view.imgCost.skin = cost?.getItemIcon() ?? '';
    view.lbCost.text = MathUtil.brief(cost?.count ?? 0);
    this.slots = new TeamSlots(view.listMine, stallTeam, 'StallDispatchDialog', (team) => {
      view.lbMyPower.text = `${Lang.p411}:${MathUtil.brief(teamPower(team))}`;
    });
    view.btnOneKey.on(NodeEvent.Tap, this, () => this.slots.fill());
    view.btnStart.on(NodeEvent.Tap, this, this.start);
  }

  private get cost() {
    return GameUtil.getConstantRefValue('stallPowerConsume');
  }

  private start(event: PointerEvent) {
    const refusal = this.slots.isFull ? this.plan.refusal?.() : Lang.p718;
    if (refusal) return UIHelper.showTips(refusal);
    if (ItemUtils.checkAndShowConsumeEnoughWithLog(this.cost, event)) this.plan.attack(this.slots.ids);
  }
}
