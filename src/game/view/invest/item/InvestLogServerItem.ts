/** List entry for a battle in the log that all players of the guild war (商会争锋) see. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestLogServerItemUI } from '../../../../gen/ui/ui/invest/item/InvestLogServerItemUI';
import type { BattleLog } from '../../../../model/invest/warRecords';
import { GlobalData } from '../../../../model/player/GlobalData';
import { openPlayer, serverOf, showHead, tell } from './logRow';

/**
 * Tells the battle from the attacker's side: the head and the name are the attacker's, while the
 * text names the defender and the location. `setData` keeps the battle so that the button's
 * handler, attached once, opens the attacker of the entry's current battle.
 */
export class InvestLogServerItem extends InvestLogServerItemUI {
  override $varName = 'InvestLogServerItem';
  private battle!: BattleLog;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, (event: PointerEvent) => openPlayer(this.battle.atkInfo, event));
  }

  setData(battle: BattleLog) {
    this.battle = battle;
    const { atkInfo, defInfo, pointId, time } = battle;
    showHead(this, atkInfo);
    // The server is appended to the name directly, and the label is cleared if the battle has no
    // attacker data.
    this.lblName.text = atkInfo ? atkInfo.playerName + serverOf(atkInfo) : '';
    // Uses one text for every battle, as `win` isn't read here.
    this.lblText.html = tell(Lang.m171, defInfo, pointId);
    this.lblTime.text = TimerUtils.format(Number(time));
    // Hides the button on battles in which the player was the attacker.
    this.btnSee.visible = atkInfo?.playerId !== GlobalData.player.playerId;
  }
}
