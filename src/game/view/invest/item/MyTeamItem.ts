/** List entry beside the map of the guild war (商会争锋): one of the player's teams, or a button that forms a new one. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { MyTeamItemUI } from '../../../../gen/ui/ui/invest/item/MyTeamItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import type { WarTeam } from '../../../../model/invest/warRecords';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown, stopCountDown } from '../../common/countDown';

/**
 * Shows a team by its first member, or a plus sign if there is no member. Taps on the entry itself
 * open the team selection for an empty team, or send a notification with the city of a team that
 * is at a location. The close button asks for confirmation and then requests that the team be
 * disbanded. Both handlers use the team stored by setData and look up its location anew.
 */
export class MyTeamItem extends MyTeamItemUI {
  override $varName = 'MyTeamItem';
  private team: WarTeam | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.open);
    this.btnClose.on(NodeEvent.Tap, this, this.breakUp);
  }

  private get point() {
    return this.team ? InvestProxy.re.getPointInfoVOById(this.team.id) : null;
  }

  setData(team: WarTeam | null) {
    this.team = team;
    // Gives undefined both for a null team and for a team without members, so the two cases look
    // the same below.
    const [first] = team?.talents ?? [];
    const { point } = this;
    // Has to come before the early return and the branches: a countdown from an earlier team would
    // otherwise go on writing to this label.
    stopCountDown(this.lblTime);
    this.boxHead.visible = this.lblName.visible = this.lblTime.visible = !!first;
    this.imgAdd.visible = this.lblAdd.visible = !first;
    // A team can be disbanded here if it has members and isn't at a location.
    this.btnClose.visible = !!first && !point;
    if (!team || !first) return;
    this.imgHead.skin = PathUtil.getPaintingHeadBg(TalentRefMgr.it.getTalentRefById(first.talentId));
    this.lblName.text = point?.getCityPointName() ?? StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(team.id));
    // At a location, the label counts down to the end of production there.
    if (point) countDown(this.lblTime, point.outputEndTime(), Lang.p181);
    else this.lblTime.text = Lang.m131;
  }

  /** Gives every second entry a darker background. */
  setBg(index: number) {
    // Index 0 has no extra background, index 1 has one, index 2 has none again.
    this.bg.visible = index % 2 > 0;
  }

  /**
   * For a team that has members but no location, a tap does nothing.
   */
  private open(event: PointerEvent) {
    const { team, point } = this;
    if (!team?.talents.length) return ViewMgr.it.pushFrom(event.target, 'InvestSelectTalent', team);
    if (point) AppFacade.it.sendNotification(NotifyName.InvestCityLocation, point.getCityId());
  }

  private breakUp(event: PointerEvent) {
    // The entry listens for taps too, so without this open would run as well.
    event.stopPropagation();
    const { team } = this;
    if (!team) return;
    // Keeps the team from the moment of the tap, so the confirmation applies to it even if setData
    // gives the entry another team while the dialog is open.
    const confirmCallback = () => void InvestProxy.re.sendInvestBreakupTeam(team.id);
    UIHelper.showGameTipsDialog({ content: Lang.zz119, confirmCallback });
  }
}
