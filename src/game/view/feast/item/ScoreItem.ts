/** List entry for a rival at the welcome feast: shows their score, and a button to steal some of it. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdReceptionBossScore } from '../../../../gen/proto/reception_pb';
import { ScoreItemUI } from '../../../../gen/ui/ui/feast/item/ScoreItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { nameOf } from '../rankFace';

/**
 * Shows one rival's rank, name and score and starts a robbery on a tap. setData() stores the
 * rival, and loot() hands that record on to the dialog, which opens only while the merchant still
 * has health.
 */
export class ScoreItem extends ScoreItemUI {
  override $varName = 'ScoreItem';
  private rival!: CmdReceptionBossScore;

  constructor() {
    super();
    this.btnLoot.on(NodeEvent.Tap, this, this.loot);
  }

  setData(rival: CmdReceptionBossScore) {
    this.rival = rival;
    const { rank, serverId, playerName, score, playerId } = rival;
    this.lblRank.text = String(rank);
    this.lblName.text = nameOf(serverId, playerName);
    this.lblScore.text = String(score);
    // The player's own entry has no button, so nobody can pick themselves as the target.
    this.btnLoot.visible = playerId !== GlobalData.player.playerId;
  }

  private loot({ target }: PointerEvent) {
    // Missing merchant data and health of 0 are treated alike: the player sees a tip and no dialog
    // opens. This is checked at the tap, since the health may have changed since the entry was
    // drawn.
    if (!FeastProxy.re.getBoss()?.hp) return UIHelper.showTips(Lang.w164);
    ViewMgr.it.pushFrom(target, 'PlunderDialog', [this.rival, '']);
  }
}
