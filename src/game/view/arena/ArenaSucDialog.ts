/** Dialog after a won arena battle: shows how many ranks the player has gained, and the rewards. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { GameLogic } from '../../../core/util/GameLogic';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ArenaSucDialogUI } from '../../../gen/ui/ui/arena/ArenaSucDialogUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { FightProxy } from '../../../model/fight/FightProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BattleResult } from '../fight/BattleResult';
import { showArenaResult, showRow } from './showArenaResult';

/**
 * Fills the view from the battle result that `ArenaProxy` holds, and makes it taller if the new
 * rank also brings promotion rewards. Closing removes the battle screen and the stored reward
 * first, and only then announces the win and requests new opponents.
 */
const [HEIGHT, PROMOTED] = [800, 960];

export class ArenaSucDialog extends BattleResult<ArenaSucDialogUI> {
  static override readonly NAME = 'ArenaSucDialog';
  override readonly layout = ArenaSucDialogUI;

  override onInitUI() {
    const { view } = this;
    const { rank, rsp } = ArenaProxy.re;
    MusicManager.ins().playSound('zhandoushengli');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    showArenaResult(view);
    // A smaller number is a better rank, so the old rank minus the new one is the gain: from 120
    // to 95 makes 25. Without rank data the label shows 0.
    view.lbRise.text = String((rank?.oldRank ?? 0) - (rank?.newRank ?? 0));
    // A missing reward list and an empty one both count as no promotion, which hides the box and
    // keeps the height at 800.
    const isPromoted = !!rsp?.rank?.reward.length;
    view.boxPromotion.visible = isPromoted;
    view.height = isPromoted ? PROMOTED : HEIGHT;
    if (isPromoted) showRow(view.listPromotion, rsp?.rank?.reward);
  }

  override finalClose() {
    ViewMgr.it.popByName('FightView');
    FightProxy.re.fightReward = undefined;
    GameLogic.ins().postFightOver(ResultType.win);
    // The event makes the arena screen show the player's new rank. The request loads new opponents.
    EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.win);
    ArenaProxy.re.send2105(ArenaProxy.re.curRefId, true);
  }
}
