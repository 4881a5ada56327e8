/** List entry for one of the player's teams for the guild war (商会争锋), or for a new team. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestTeamItemUI } from '../../../../gen/ui/ui/invest/item/InvestTeamItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import type { WarTeam } from '../../../../model/invest/warRecords';
import { showMembers } from './InvestTeamItemCell';

/** Text colours for a team at a location, a free team, and a new team. */
const [TAKEN, FREE, ASIDE] = ['#b23a22', '#2f7d3b', '#8a6a4a'];

/**
 * Shows a team in one of three states: at a location, free with members, or without members, where
 * null stands for a new team. The location isn't stored but looked up by team ID, and its presence
 * decides most texts as well as whether the team can be adjusted. While the team is at a location,
 * its figures come from there; otherwise they are calculated from the members.
 */
export class InvestTeamItem extends InvestTeamItemUI {
  override $varName = 'InvestTeamItem';
  private team: WarTeam | null = null;

  constructor() {
    super();
    this.btnAdjust.on(NodeEvent.Tap, this, this.adjust);
  }

  /**
   * Looked up on each access, so adjust sees where the team is at the moment of the tap, even if
   * the entry was drawn earlier.
   */
  private get point() {
    return this.team ? InvestProxy.re.getPointInfoVOById(this.team.id) : null;
  }

  setData(team: WarTeam | null) {
    this.team = team;
    const { point } = this;
    const info = InvestProxy.re.getInvestInfoVO();
    const ids = team?.talents.map(({ talentId }) => talentId) ?? [];
    // A new team has no ID yet, so it takes its number from getFirstTeamId, or from 0 if there is
    // no war data.
    this.lblName.text = StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(team?.id ?? info?.getFirstTeamId() ?? 0));
    this.lblState.text = point ? Lang.m284 : Lang.m283;
    // The place name wins, then the text for a team with members, then the one for an empty team.
    // The colour below follows the same order.
    this.lblPlace.text = point?.getCityPointName() ?? (ids.length ? Lang.m131 : Lang.p623);
    this.lblPlace.color = point ? TAKEN : ids.length ? FREE : ASIDE;
    this.boxInfo.visible = ids.length > 0;
    this.boxEmpty.visible = !ids.length;
    this.lblCarry.text = point ? Lang.m194 : Lang.m193;
    // Because of ??, a team at a location that carries 0 coins shows 0, and not the maximum that
    // its members could carry.
    this.lblNum.text = MathUtil.brief(point?.coin ?? InvestUtils.teamMaxCarryNum(ids));
    this.lblOperate.text = MathUtil.brief(point?.getOperate() ?? InvestUtils.getOperate(team?.talents));
    showMembers(this.list, team?.talents);
  }

  setSelected(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  private adjust(event: PointerEvent) {
    // The button lies inside the entry, so without this the tap would also reach the entry and the
    // list around it.
    event.stopPropagation();
    if (this.point) return UIHelper.showTips(Lang.m197);
    // Passes null for a new team, so the dialog has to accept that.
    ViewMgr.it.pushFrom(event.target, 'InvestSelectTalent', this.team);
  }
}
