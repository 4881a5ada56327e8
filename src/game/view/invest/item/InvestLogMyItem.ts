/** List entry for a battle of the player's own teams in the guild war (商会争锋). */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestLogMyItemUI } from '../../../../gen/ui/ui/invest/item/InvestLogMyItemUI';
import type { BattleLog } from '../../../../model/invest/warRecords';
import { GlobalData } from '../../../../model/player/GlobalData';
import { openPlayer, showHead, tell } from './logRow';

/**
 * Retells a battle from the player's point of view, whether the player attacked or defended.
 * `setData` first settles the player's side and then derives the wording, the result and the order
 * of the two numbers from it. It also keeps the battle for the button's handler.
 */
export class InvestLogMyItem extends InvestLogMyItemUI {
  override $varName = 'InvestLogMyItem';
  private battle!: BattleLog;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, (event: PointerEvent) => openPlayer(this.battle.atkInfo, event));
  }

  setData(battle: BattleLog) {
    this.battle = battle;
    const { atkInfo, defInfo, pointId, time, win } = battle;
    const isAttacker = atkInfo?.playerId === GlobalData.player.playerId;
    // `win` is the attacker's result, so the player has won if both flags agree: as attacker with
    // `win` true, or as defender with `win` false.
    const hasWon = isAttacker === win;
    // Coins left after the battle: 500 brought and 120 lost give 380.
    const attack = MathUtil.brief(Number(battle.atkCoin - battle.atkLossCoin));
    const defence = MathUtil.brief(Number(battle.defCoin - battle.defLossCoin));
    const [won, lost] = isAttacker ? [Lang.m172, Lang.m173] : [Lang.m174, Lang.m175];
    showHead(this, atkInfo);
    // The text is picked by the attacker's result within the pair for the player's side. A
    // defender who held out thus gets the second text of the second pair. The player named is the
    // opponent in either case.
    this.lblText.html = tell(win ? won : lost, isAttacker ? defInfo : atkInfo, pointId);
    this.lblTime.text = TimerUtils.format(Number(time));
    this.imgResult.skin = `ui/common/gg_88_${hasWon ? 2 : 1}.png`;
    this.lblResult.text = hasWon ? '胜' : '败';
    // The player's own coins come first and the opponent's second, whoever attacked.
    this.lblNum1.text = isAttacker ? attack : defence;
    this.lblNum2.text = isAttacker ? defence : attack;
    // Shows the button for the attacker's details only if the attacker has driven out the player's team.
    this.btnSee.visible = !isAttacker && win;
  }
}
