/** List of the player's teams for the guild war (商会争锋). Players choose or disband a team here, and buy more attacks. */
import { EInvestSelectTeamType } from '../../../../core/defs/EInvestSelectTeamType';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { hearChoices } from '../../../../core/util/listBinding';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { TeamChooserUI } from '../../../../gen/ui/ui/invest/item/TeamChooserUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import type { WarTeam } from '../../../../model/invest/warRecords';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { showStack } from '../../common/component/showStack';
import { InvestTeamItem } from './InvestTeamItem';

declare global {
  interface NewsBodies {
    [NotifyName.InvestSelectTeam]: WarTeam;
  }
}

const { Formation, Please } = EInvestSelectTeamType;
/** Text colours for prices that the player can pay, and for those that they can't. */
export const [ENOUGH, TOO_FEW] = ['#2f7d3b', '#b23a22'];
const LAST = 999;

/** Notifications after which dialogs load the list of teams again (`teams`), or only update its entries (`attacks`). */
export const teamNews = {
  teams: [CmdCode.InvestBreakupTeam, CmdCode.InvestSaveTeam],
  attacks: [CmdCode.InvestBuyAtkCount, NotifyName.InvestAtkCountRecoveryFinish, CmdCode.ItemBc],
} as const;

export class TeamChooser extends TeamChooserUI {
  override $varName = 'TeamChooser';
  private type = Formation;
  /** ID of the location to which the team will go. */
  private enemyPoint = 0;
  private teams: (WarTeam | null)[] = [];
  private selectedId = 0;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.btnDissolution.on(NodeEvent.Tap, this, this.breakUp);
    this.btnSelect.on(NodeEvent.Tap, this, this.choose);
  }

  /** Fills the list. If `takesFirst` is true, the first team is selected. */
  begin(type: EInvestSelectTeamType, enemyPoint = 0, takesFirst = false) {
    this.type = type;
    this.enemyPoint = enemyPoint;
    this.btnDissolution.visible = type === Formation;
    this.btnSelect.visible = type !== Formation;
    this.lblDesc.text = type === Please ? Lang.m188 : Lang.m189;
    this.list.itemRender = InvestTeamItem;
    this.list.renderHandler = (row: InvestTeamItem, index: number) => {
      const team = this.teams[index];
      row.setData(team);
      row.setSelected(idOf(team) === this.selectedId);
    };
    hearChoices(this.list, (index) => this.select(this.teams[index]));
    this.reload();
    if (takesFirst) this.select(this.teams[0]);
  }

  reload() {
    const all = InvestProxy.re.getInvestInfoVO()?.getShowTeamList() ?? [];
    this.teams = this.type === Formation ? all : forPoint(all, this.enemyPoint);
    this.list.array = [...this.teams];
    this.showPrice();
  }

  refresh() {
    this.list.refresh();
    this.showPrice();
  }

  private select(team: WarTeam | null | undefined) {
    this.selectedId = team === undefined ? 0 : idOf(team);
    this.list.refresh();
  }

  /** The selected team: null for the entry of a new team, undefined if nothing is selected. */
  private get selected() {
    return this.teams.find((team) => idOf(team) === this.selectedId);
  }

  // ---- buying more attacks

  private get price() {
    const bought = InvestProxy.re.getInvestInfoVO()?.atkBuyCount ?? 0;
    return InvestRefMgr.it.getAtkBuyCountRef(bought + 1);
  }

  private showPrice() {
    const { price } = this;
    const [cost] = ItemUtils.design2itemList(price?.cost);
    this.boxCost.visible = !!price;
    this.btnBuy.gray = !price;
    const { recCount } = price ?? InvestRefMgr.it.getAtkBuyCountRef(1) ?? { recCount: 0 };
    this.btnBuy.label = StringUtil.format(Lang.m200, recCount);
    if (!cost) return;
    showStack(this.imgCost, this.lblCost, cost);
    this.lblCost.color = cost.getBagCount() >= cost.count ? ENOUGH : TOO_FEW;
  }

  private buy() {
    const { price } = this;
    if (!price) return UIHelper.showTips(Lang.m135);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(ItemUtils.design2itemList(price.cost))) return;
    UIHelper.showBuyPackConfirmView(Lang.p118 + StringUtil.format(Lang.m136, price.recCount), price.cost, () => {
      void InvestProxy.re.sendInvestBuyAtkCount();
    });
  }

  // ---- choosing and disbanding teams

  private breakUp() {
    const team = this.selected;
    if (team === undefined) return UIHelper.showTips(Lang.m133);
    if (!team?.talents.length) return;
    UIHelper.showGameTipsDialog({
      content: StringUtil.format(Lang.m134, StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(team.id))),
      hideClose: true,
      confirmCallback: () => {
        void InvestProxy.re.sendInvestBreakupTeam(team.id);
      },
    });
  }

  private choose() {
    const team = this.selected;
    if (team === undefined) return UIHelper.showTips(Lang.m133);
    if (!team) return UIHelper.showTips(Lang.m198);
    const { teamLimit } = InvestRefMgr.it.getConfig();
    if (team.talents.length < teamLimit) return UIHelper.showTips(StringUtil.format(Lang.m143, teamLimit));
    const info = InvestProxy.re.getInvestInfoVO();
    const isTired = team.talents.some(({ talentId }) => (info?.getTalentVO(talentId)?.atkCount ?? 0) <= 0);
    if (isTired) return UIHelper.showTips(Lang.m144);
    AppFacade.it.sendNotification(NotifyName.InvestSelectTeam, team);
  }
}

const idOf = (team: WarTeam | null) => team?.id ?? InvestProxy.re.getInvestInfoVO()?.getFirstTeamId() ?? 0;

const pointOf = (team: WarTeam | null) =>
  (team && InvestProxy.re.getInvestInfoVO()?.getTalentVO(team.talents[0]?.talentId)?.pointId) || 0;

/**
 * Returns the teams that can go to a location: free teams, then teams in the same city, then the entry of a new team.
 */
function forPoint(teams: readonly (WarTeam | null)[], enemyPoint: number) {
  const rankOf = (team: WarTeam | null) => (team ? (pointOf(team) ? 1 : 0) : 2);
  const numberOf = (team: WarTeam | null) => (team ? InvestUtils.getTeamIndex(team.id) : LAST);
  return teams
    .filter((team) => !pointOf(team) || InvestUtils.getPointIsCity(pointOf(team), enemyPoint))
    .sort((a, b) => rankOf(a) - rankOf(b) || numberOf(a) - numberOf(b));
}
