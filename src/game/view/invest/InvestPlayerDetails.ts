/** Dialog about another player in the guild war (商会争锋), with the locations that they hold. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { InvestPlayerDetailsUI } from '../../../gen/ui/ui/invest/InvestPlayerDetailsUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestPlayerDetailsItem } from './item/InvestPlayerDetailsItem';
import { type Shown, showHead } from './item/logRow';

/**
 * Shows the player given as the screen's argument. Their head, name, guild, server and record as
 * an enemy are filled in once, on opening. The list of their locations comes from information the
 * client already holds, and it alone is redrawn when a team is repelled or a location changes. The
 * dialog sends no request itself.
 */
declare global {
  interface ScreenArgs {
    InvestPlayerDetails: Shown;
  }
}

export class InvestPlayerDetails extends BaseMediator<InvestPlayerDetailsUI> {
  static override readonly NAME = 'InvestPlayerDetails';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestPlayerDetailsUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const { view } = this;
    const player = this.getArgs<'InvestPlayerDetails'>();
    showHead(view, player);
    view.lblName.text = player.playerName;
    view.lblGuild.text = player.guildName;
    // A server that is not in the account's list gets a fallback text.
    view.lblServer.text = AccountManager.ins().getServerById(player.serverId)?.name ?? Lang.x32;
    // There is an entry only if this player is among the enemies. Otherwise the box is hidden and
    // its label holds 0.
    const enemy = InvestProxy.re.getInvestInfoVO()?.getHostility(player.playerId);
    view.boxEnemy.visible = !!enemy;
    view.lblEnemy.text = String(enemy?.atkCount ?? 0);
    this.draw();
  }

  private draw() {
    const { list } = this.view;
    const { playerId } = this.getArgs<'InvestPlayerDetails'>();
    // The same lookup as for the player's own teams in InvestMyInvest, but with the other player's
    // ID.
    const points = InvestProxy.re.getPointInfoVOByPlayerId(playerId);
    GameUtil.setList(list, points, InvestPlayerDetailsItem);
    // Checked on each drawing, so the hint goes away when the player gains a location and appears
    // when they lose the last one.
    EmptyTip.checkTip(!points.length, Lang.m166, list);
  }

  protected override readonly reactions = drawsAt([CmdCode.InvestRepel, CmdCode.InvestPointBc], () => this.draw());
}
