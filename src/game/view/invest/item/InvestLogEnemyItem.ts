/** List entry for a player who has attacked the player's teams in the guild war (商会争锋). */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestLogEnemyItemUI } from '../../../../gen/ui/ui/invest/item/InvestLogEnemyItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import type { Enemy } from '../../../../model/invest/InvestInfoVO';
import { openPlayer, serverOf, showHead } from './logRow';

/**
 * The tap handlers are attached once and read `enemy` only when tapped, so they follow whatever
 * `setData` stored last. It must therefore have run before the first tap.
 */
export class InvestLogEnemyItem extends InvestLogEnemyItemUI {
  override $varName = 'InvestLogEnemyItem';
  private enemy!: Enemy;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, (event: PointerEvent) => openPlayer(this.enemy, event));
    // Passes the tapped node along with the IDs of the player and the server.
    this.imgSee.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetail(this.enemy.playerId, this.enemy.serverId, target),
    );
  }

  setData(enemy: Enemy) {
    this.enemy = enemy;
    showHead(this, enemy);
    this.lblName.text = enemy.playerName;
    this.lblGuild.text = enemy.guildName;
    this.lblServer.text = serverOf(enemy);
    this.lblNum.text = String(enemy.atkCount);
    // Details can be opened only for enemies on the server that the player is logged in to. If no
    // login server is known, the comparison is with undefined and the icon stays hidden.
    this.imgSee.visible = enemy.serverId === AccountManager.ins().getLoginServer()?.id;
  }
}
