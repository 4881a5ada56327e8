/** List entry for a robbery, in which one player took score from another. Its button lets the victim take revenge. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import type { CmdReceptionBossLog } from '../../../../gen/proto/reception_pb';
import { RevengeItemUI } from '../../../../gen/ui/ui/feast/item/RevengeItemUI';
import { GlobalData } from '../../../../model/player/GlobalData';
import { avenge } from '../PlunderDialog';

/** Heights of the list entry: without and with the button for revenge. */
const [HEIGHT, WITH_BUTTON] = [104, 140];

/**
 * Shows a robbery in one of two boxes: one for the player as victim, the other for the remaining
 * cases. update() stores the record for the revenge button and fills only the labels of the box
 * that is visible.
 */
export class RevengeItem extends RevengeItemUI {
  override $varName = 'RevengeItem';
  private robbery: CmdReceptionBossLog | undefined;

  constructor() {
    super();
    this.btnRevenge.on(NodeEvent.Tap, this, () => avenge(this.robbery));
  }

  update(robbery: CmdReceptionBossLog) {
    this.robbery = robbery;
    const { defId, atkName, defName, srcUuid, revenge, score, logTime } = robbery;
    const isMine = defId === GlobalData.player.playerId;
    // Being the robbed player isn't enough: a record with srcUuid set goes to the other box, even
    // if the player is its target.
    const isVictim = isMine && !srcUuid;
    const canAvenge = isVictim && !revenge;
    this.lbTime.text = TimerUtils.timeFormat(Number(logTime), 'yyyy-MM-dd hh:mm:ss');
    this.btnRevenge.visible = this.lbHint.visible = canAvenge;
    this.boxVictim.visible = isVictim;
    this.boxOther.visible = !isVictim;
    // The height follows the button, so an entry whose revenge has been taken shrinks from 140 to
    // 104.
    this.height = canAvenge ? WITH_BUTTON : HEIGHT;
    if (isVictim) {
      this.lbRobber.text = atkName;
      this.lbLost.text = String(score);
      return;
    }
    // The player's own records come first, so srcUuid only picks the wording when somebody else
    // was robbed.
    this.lbLead.text = isMine ? Lang.w148 : srcUuid ? Lang.w147 : Lang.w146;
    this.lbName.text = isMine ? atkName : defName;
    // A robbery with a score of 0 gets its own text, and both the number and the points label
    // disappear.
    this.lbResult.text = score > 0 ? (isMine ? Lang.w151 : Lang.w150) : Lang.w149;
    this.lbScore.text = score ? String(score) : '';
    this.lbPoints.visible = score > 0;
  }
}
