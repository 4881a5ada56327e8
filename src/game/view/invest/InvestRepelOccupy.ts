/** Dialog after a won battle in the guild war (商会争锋). The player chooses which team occupies the location. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { InvestRepelOccupyUI } from '../../../gen/ui/ui/invest/InvestRepelOccupyUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../model/invest/InvestUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showMembers } from './item/InvestTeamItemCell';
import { leaveIfTaken } from './leaveIfTaken';

/**
 * Opens with a location, the loser's name and the winning team, and lets the player either station
 * that team there with extra coins or pick another team in `InvestOccupy`. Coins that the team
 * already has at its current location count towards the limits of the slider. Both when it opens
 * and whenever a broadcast mentions this location, the dialog calls `leaveIfTaken`.
 */
declare global {
  interface ScreenArgs {
    /** The location, the name of the defeated player, and the player's team that has won. */
    InvestRepelOccupy: readonly [pointRefId: number, playerName: string, teamId: number];
  }
}

export class InvestRepelOccupy extends BaseMediator<InvestRepelOccupyUI> {
  static override readonly NAME = 'InvestRepelOccupy';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestRepelOccupyUI;

  override onInitUI() {
    const { view } = this;
    const [pointRefId, playerName, teamId] = this.getArgs<'InvestRepelOccupy'>();
    const { re } = InvestProxy;
    const info = re.getInvestInfoVO();
    const post = re.getPointInfoVOById(teamId);
    const talents = info?.getTeamInfo(teamId)?.talents ?? [];
    const ids = talents.map(({ talentId }) => talentId);
    // A team that isn't at a location carries nothing yet, so the full limits apply to it.
    const carried = post?.coin ?? 0;
    const most = InvestUtils.teamMaxCarryNum(ids) - carried;
    // The slider sets only the coins to add. With a maximum of 5000, a minimum of 3000 and 2000
    // already carried, it runs from 1000 to 3000. With a minimum of 1500 the difference is -500,
    // which becomes 0 because the team already has enough.
    const least = Math.max(0, InvestUtils.teamMinCarryNum(pointRefId) - carried);
    view.lblDesc.text = StringUtil.format(Lang.m150, playerName);
    view.lblCityName.text = InvestUtils.getCityPointName(pointRefId);
    view.lblName.text = post?.getCityPointName() ?? Lang.p623;
    showMembers(view.list, talents);
    view.lblOperate.text = MathUtil.brief(info?.getOperateByIds(ids) ?? 0);
    view.lblNum.text = MathUtil.brief(Math.max(0, most));
    // Without members there is no meaningful limit, so the slider keeps its initial state.
    if (ids.length) view.coins.setRange(least, most, InvestRefMgr.it.getPointRef(pointRefId)?.cityId ?? 0);
    view.btnOccupy.on(NodeEvent.Tap, this, this.occupy);
    view.btnNew.on(NodeEvent.Tap, this, this.sendAnother);
    // Another player may have occupied the location during the replay of the battle.
    leaveIfTaken(this, pointRefId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestPointBc]: (changed) => {
      const [pointRefId] = this.getArgs<'InvestRepelOccupy'>();
      // The broadcast can list several locations; changes to others don't matter here.
      if (changed.some(({ refId }) => refId === pointRefId)) leaveIfTaken(this, pointRefId);
    },
  };

  private async occupy() {
    const [pointRefId, , teamId] = this.getArgs<'InvestRepelOccupy'>();
    // The dialog closes only after the request has completed. If it is rejected, `destroy` isn't
    // reached and the dialog stays open.
    await InvestProxy.re.sendInvestOccupy(pointRefId, teamId, this.view.coins.coins);
    this.destroy();
  }

  private sendAnother(event: PointerEvent) {
    const [pointRefId] = this.getArgs<'InvestRepelOccupy'>();
    // The arguments and the location are read before the dialog is destroyed. If the location has
    // no config entry, the dialog just closes.
    const point = InvestRefMgr.it.getPointRef(pointRefId);
    this.destroy();
    if (point) ViewMgr.it.pushFrom(event.target, 'InvestOccupy', point);
  }
}
