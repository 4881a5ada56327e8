/** Dialog where the player sends a team to attack another player's location in the guild war (商会争锋). */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { InvestRepelUI } from '../../../gen/ui/ui/invest/InvestRepelUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { InvestPointInfoVO } from '../../../model/invest/InvestPointInfoVO';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import type { InvestPointRef } from '../../../model/invest/InvestTables';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showMembers } from './item/InvestTeamItemCell';
import { SendTeamDialog } from './SendTeamDialog';

declare global {
  interface ScreenArgs {
    /** The location to attack. */
    InvestRepel: InvestPointInfoVO | null;
  }
}

export class InvestRepel extends SendTeamDialog<InvestRepelUI> {
  static override readonly NAME = 'InvestRepel';
  override readonly layout = InvestRepelUI;
  override readonly opensAnew = true;
  protected readonly heights = [1060, 870] as const;

  /** Name of the attacked player. It is stored before the battle, because after a victory the location has no owner. */
  private enemyName = '';
  private point: InvestPointRef | null = null;

  private get record() {
    return this.getArgs<'InvestRepel'>();
  }

  override onInitUI() {
    const { view, record } = this;
    this.point = record?.getPointRef() ?? null;
    if (!record?.playerInfo || !this.point) return this.leave();
    this.showEnemy();
    view.btnRepel.on(NodeEvent.Tap, this, this.repel);
    this.begin(this.point);
  }

  /** Shows the player who holds the location now. This can change while the dialog is open. */
  private showEnemy() {
    const { view, record } = this;
    if (!record?.playerInfo) return;
    view.lblEnemy.text = record.playerInfo.playerName;
    view.lblGuild.text = record.playerInfo.guildName;
    view.lblEnemyOperate.text = MathUtil.brief(record.getOperate());
    view.lblEnemyCoin.text = MathUtil.brief(record.coin);
    showMembers(view.listEnemy, record.teamInfo?.talents);
  }

  private leave() {
    UIHelper.showTips(Lang.m212);
    this.destroy();
  }

  private async repel() {
    const { record } = this;
    if (!record?.playerInfo) return this.leave();
    const { guildId } = GlobalData.player;
    if (guildId && record.playerInfo.guildId === Number(guildId)) return UIHelper.showTips(Lang.m184);
    const team = this.wholeTeam();
    if (!team) return;
    this.enemyName = record.playerInfo.playerName;
    await InvestProxy.re.sendInvestRepel(record.refId, team.id, this.view.coins.coins);
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.InvestSelectTeam]: (team) => {
      if (!this.point) return;
      this.take(team, this.point);
      this.showPost();
    },
    [CmdCode.InvestPointBc]: () => this.showEnemy(),
    [NotifyName.InvestFightEnd]: (hasWon) => {
      const { point, team, enemyName } = this;
      if (!point) return;
      this.destroy();
      if (hasWon && team) ViewMgr.it.pushByName('InvestRepelOccupy', [point.refId, enemyName, team.id]);
    },
  };

  /** Hides the slider for coins if the chosen team occupies a location: it attacks with the coins that it has there. */
  private showPost() {
    const { coins, lblNote } = this.view;
    const post = this.team && InvestProxy.re.getPointInfoVOById(this.team.id);
    coins.visible = !post;
    lblNote.visible = !!post;
    lblNote.text = post ? StringUtil.format(Lang.m146, post.getCityPointName()) : '';
  }
}
