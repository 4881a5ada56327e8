/**
 * List entry for one of the player's teams, which earn items at stalls (摆摊). Shows whether the team is at a stall, free
 * or still locked.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { StallTeamItemUI } from '../../../../gen/ui/ui/stall/item/StallTeamItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../../model/player/GlobalData';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import type { StallBattleInfoVO } from '../../../../model/stall/StallBattleInfoVO';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { StallRefMgr } from '../../../../model/stall/StallRefMgr';
import type { StallTeamRef } from '../../../../model/stall/StallTeamRefMgr';
import { canSendTeam } from '../../../../model/stall/stallTeam';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown, stopCountDown } from '../../common/countDown';

const [ADD, LOCK] = ['ui/common/plus.png', 'ui/common/lock.png'];
const STREET = 'StallStreetView';
const HOME = 1;
const ANYWHERE = 0;

export class StallTeamItem extends StallTeamItemUI {
  private row: StallTeamRef | undefined;
  /** The team's data while it is at a stall, otherwise undefined. */
  private team: StallBattleInfoVO | undefined;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.follow);
  }

  setData(row: StallTeamRef) {
    this.row = row;
    const record = StallProxy.re.teamOf(row);
    this.team = record?.isOut ? record : undefined;
    const { team } = this;
    stopCountDown(this.lbTime);
    this.imgTalent.visible = this.boxDesc.visible = !!team;
    this.imgAdd.visible = this.lbState.visible = !team;
    this.lbName.text = this.lbLevel.text = '';
    const isFree = !team && StallProxy.re.canTeam(row);
    RPMgr.setIcon(isFree && canSendTeam(), this);
    if (team) return this.showRun(team);
    this.imgAdd.skin = isFree ? ADD : LOCK;
    this.lbState.text = isFree ? Lang.y130 : Lang.xf21;
  }

  private showRun(team: StallBattleInfoVO) {
    const stall = StallRefMgr.it.getStallRefById(team.stallRefId);
    this.lbName.text = stall?.stallPageName ?? KFStallMgr.it.getKFStallRef(team.stallRefId)?.name ?? '';
    this.lbLevel.text = stall ? StringUtil.format(Lang.p37, stall.stallLevel) : '';
    const talent = TalentRefMgr.it.getTalentRefById(team.talentRefId[0] ?? 0);
    this.imgTalent.skin = talent ? PathUtil.getPaintingHeadBg(talent) : '';
    const rate = StallProxy.re.getARPM(team);
    // The privilege card raises the income only on the player's own server.
    const bonus = stall ? StallProxy.re.bonusOf(rate) : 0;
    this.lbIncome.text = `${MathUtil.brief(rate)}+(${MathUtil.brief(bonus)})/${Lang.p150}`;
    countDown(this.lbTime, team.endTime, '');
  }

  // ---- a tap opens the team's stall, or searches for a free stall

  private async follow() {
    const { row, team } = this;
    if (!row) return;
    if (team) return StallRefMgr.it.getStallRefById(team.stallRefId) ? this.visitStreet(team) : this.visitMarket(team);
    if (!StallProxy.re.canTeam(row)) return UIHelper.showTips(this.getUnlockDesc(row));
    await KFStallProxy.re.sendKFStallSearch(ANYWHERE);
  }

  private visitStreet(team: StallBattleInfoVO) {
    const show = () => KFStallProxy.re.dealStall(team);
    if (ViewMgr.it.getMediator(STREET)) show();
    else ViewMgr.it.pushByName(STREET, [HOME, undefined, show]);
  }

  private async visitMarket({ stallRefId }: StallBattleInfoVO) {
    const stallVo = await KFStallProxy.re.findStall(stallRefId);
    if (stallVo) KFStallProxy.re.openInStreet({ view: 'KFStallMyInfoView', args: { stallVo } });
  }

  /**
   * Returns what the player needs to unlock a team, or undefined if nothing is missing. Players without the privilege
   * card are always told to buy it.
   */
  getUnlockDesc({ level, vip, unlockAmount }: StallTeamRef): string | undefined {
    if (!StallProxy.re.hasTeamPrivilege) return Lang.w280 + Lang.p39;
    const { player } = GlobalData;
    const missing = [
      level > player.level && Lang.p368 + level,
      vip > player.vipLevel && `VIP${vip}`,
      unlockAmount > player.accCharge && Lang.xf100 + unlockAmount,
    ].filter(Boolean);
    return missing.length ? missing.join(Lang.p133) + Lang.p39 : undefined;
  }
}
