/**
 * Base class for dialogs that send a team to a location in the guild war (商会争锋). The player chooses a team, and the
 * coins that it takes along to pay for its stay and to use as health in battles.
 */
import { EInvestSelectTeamType } from '../../../core/defs/EInvestSelectTeamType';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Label, type List, type Node, NodeEvent } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import type { InvestPointRef } from '../../../model/invest/InvestTables';
import { InvestUtils } from '../../../model/invest/InvestUtils';
import type { WarTeam } from '../../../model/invest/warRecords';
import { InvestMyTeamList1 } from './InvestMyTeamList1';
import type { CoinChoice } from './item/CoinChoice';
import { showMembers } from './item/InvestTeamItemCell';
import type { PointHead } from './item/PointHead';

interface SendTeamView extends Node {
  head: PointHead;
  boxPicker: Node;
  boxTeam: Node;
  boxSend: Node;
  listTeam: List;
  lblTeam: Label;
  lblOperate: Label;
  lblCarry: Label;
  coins: CoinChoice;
}

export abstract class SendTeamDialog<View extends SendTeamView> extends BaseMediator<View> {
  static override readonly fnId = eFnId.Invest;

  protected team: WarTeam | null = null;
  /** Height of the dialog in layout pixels: while the player chooses a team, and once a team is chosen. */
  protected abstract readonly heights: readonly [picking: number, sending: number];

  protected begin(point: InvestPointRef) {
    const { head, boxPicker, boxTeam, listTeam } = this.view;
    head.setData(point);
    const picker = boxPicker.addComponent(InvestMyTeamList1);
    Object.assign(picker, { type: EInvestSelectTeamType.dispatch, enemyPoint: point.refId });
    picker.flush();
    listTeam.mouseEnabled = false;
    boxTeam.on(NodeEvent.Tap, this, () => this.pick(true));
    this.pick(true);
  }

  /** Shows the list of teams if `isPicking` is true, otherwise the chosen team. */
  private pick(isPicking: boolean) {
    const { boxPicker, boxTeam, boxSend } = this.view;
    this.view.height = this.heights[isPicking ? 0 : 1];
    boxPicker.visible = isPicking;
    boxTeam.visible = boxSend.visible = !isPicking;
  }

  protected take(team: WarTeam, { refId, cityId }: InvestPointRef) {
    const { listTeam, lblTeam, lblOperate, lblCarry, coins } = this.view;
    const ids = team.talents.map(({ talentId }) => talentId);
    const most = InvestUtils.teamMaxCarryNum(ids);
    this.team = team;
    this.pick(false);
    showMembers(listTeam, team.talents);
    lblTeam.text = StringUtil.format(Lang.m132, InvestUtils.getTeamIndex(team.id));
    lblOperate.text = MathUtil.brief(InvestProxy.re.getInvestInfoVO()?.getOperateByIds(ids) ?? 0);
    lblCarry.text = MathUtil.brief(most);
    coins.setRange(InvestUtils.teamMinCarryNum(refId), most, cityId);
  }

  /** Returns the chosen team if it is complete. Otherwise shows a message and returns null. */
  protected wholeTeam() {
    const { team } = this;
    const { teamLimit } = InvestRefMgr.it.getConfig();
    if (team && team.talents.length >= teamLimit) return team;
    UIHelper.showTips(StringUtil.format(Lang.m143, teamLimit));
    return null;
  }
}
