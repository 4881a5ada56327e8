/** List entry with a prank (恶作剧) or flowers from another player, and a button to send the same back. */
import { InteractionOptionRefMgr } from '../../../../core/config/InteractionOptionRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdPrankHistory } from '../../../../gen/proto/friend_pb';
import { IdentityInteractInfoItemUI } from '../../../../gen/ui/ui/identity/item/IdentityInteractInfoItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/**
 * Draws one prank or gift of flowers and lets the player answer in kind. `setData` stores the
 * record and fills the labels, and a tap on the button later reads the stored record to choose a
 * dialog. In both methods a `refId` of zero means flowers and any other value means a prank, so
 * the tests must stay in step.
 */
export class IdentityInteractInfoItem extends IdentityInteractInfoItemUI {
  override $varName = 'IdentityInteractInfoItem';
  private deed: CmdPrankHistory | null = null;

  constructor() {
    super();
    this.btnAnswer.on(NodeEvent.Tap, this, this.answer);
  }

  setData(deed: CmdPrankHistory) {
    this.deed = deed;
    const { baseInfo, refId, guildName, time } = deed;
    const nickname = baseInfo?.nickname ?? '';
    this.viewHead.setData(baseInfo?.playerPersonality ?? []);
    this.lblName.text = nickname;
    this.lblGuild.text = guildName || Lang.p57;
    this.lblTime.text = TimerUtils.timerToStringData3(longToNumber(time));
    // A prank that has no entry in the config adds no text, so the line then shows the nickname
    // alone.
    const trick = refId ? (InteractionOptionRefMgr.it.getInteractionRef(refId)?.text ?? '') : Lang.kk16;
    this.lblDesc.text = nickname + trick;
    this.lblDesc.color = refId ? '#ff625f' : '#57a74f';
    this.btnAnswer.label = refId ? Lang.kk6 : Lang.kk5;
  }

  private answer({ target }: PointerEvent) {
    const { baseInfo, refId } = this.deed ?? {};
    // Ends a tap that comes before `setData`, or on a record without `baseInfo`, as there is no
    // player to answer.
    if (!baseInfo) return;
    const { playerId, nickname } = baseInfo;
    const screen = refId ? 'ChatInteractDialog' : 'ItemFlowerUseDialog';
    BeMgr.it.bindView(screen, BeTransVO.create(target));
    // The dialogs take different arguments: an object for the prank, an array with the ID first
    // for the flowers.
    if (refId) ViewMgr.it.pushByName('ChatInteractDialog', { playerId, name: nickname });
    else ViewMgr.it.pushByName('ItemFlowerUseDialog', [playerId, nickname]);
  }
}
