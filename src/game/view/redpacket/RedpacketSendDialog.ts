/**
 * Dialog for a red packet (红包) that the player has just got. Its button gives out the packet, so that other players can
 * take shares of the diamonds.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdRedPacketBaseInfo } from '../../../gen/proto/redPacket_pb';
import { RedpacketSendDialogUI } from '../../../gen/ui/ui/redpacket/RedpacketSendDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { RedpacketMgr } from '../../../model/redpacket/RedpacketMgr';
import { RedpacketUtils } from '../../../model/redpacket/RedpacketUtils';
import { handOut } from './shares';

declare global {
  interface ScreenArgs {
    /** Only the first packet is shown. */
    RedpacketSendDialog: readonly CmdRedPacketBaseInfo[];
  }
}

/**
 * The dialog keeps no copy of the packet: painting and the button both read the first packet from
 * the arguments when they need it.
 */
export class RedpacketSendDialog extends BaseMediator<RedpacketSendDialogUI> {
  static override readonly NAME = 'RedpacketSendDialog';
  static override readonly fnId = eFnId.Redpacket;
  override readonly layout = RedpacketSendDialogUI;

  override onInitUI() {
    // Reads the arguments at the tap, not when the handler is registered, so that after a reopen
    // the button gives out the packet that is then on screen.
    this.view.btnTag.on(NodeEvent.Tap, this, () => {
      const [packet] = this.getArgs<'RedpacketSendDialog'>();
      // handOut() returns false if it refuses a guild packet to a player without a guild. The
      // dialog then stays open, and the packet is kept.
      if (handOut(packet, Lang.p176)) this.destroy();
    });
    this.show();
  }

  override onReopen() {
    this.show();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, RedpacketSendDialog.NAME);
  }

  /**
   * Needs at least one packet in the arguments, because refId is taken straight from the first. If
   * the packet has no table row, the view stays as it was.
   */
  private show() {
    const [{ refId }] = this.getArgs<'RedpacketSendDialog'>();
    const row = RedpacketMgr.it.getRedPacketRefById(refId);
    if (!row) return;
    const { type, desc, diamondCount, count } = row;
    const { view } = this;
    view.imgBg.skin = RedpacketUtils.getBG1Skin(type);
    view.imgTitle.skin = RedpacketUtils.getTitleSkin(type);
    view.btnTag.skin = RedpacketUtils.getTagSkin(type);
    view.imgCount.skin = RedpacketUtils.getImgCountBg1(type);
    view.lbCount.text = String(diamondCount);
    view.lbDesc.text = desc;
    // Nobody has taken a share yet, so the number left equals the total: a count of 6 gives "6/6".
    view.lbFact.text = `${Lang.m271}${count}/${count}`;
  }
}
