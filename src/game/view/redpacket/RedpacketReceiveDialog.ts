/** Dialog for a red packet (红包) that somebody has given out. Its button takes a share of the packet's diamonds. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { RedpacketReceiveDialogUI } from '../../../gen/ui/ui/redpacket/RedpacketReceiveDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { rowOf } from '../../../model/redpacket/RedPacketProxy';
import { RedpacketUtils } from '../../../model/redpacket/RedpacketUtils';
import { countDown } from '../common/countDown';
import { takeShare } from './shares';

/**
 * Shows one packet, which arrives as the screen's argument, with its giver, its amount and the
 * time left. `packet` reads the argument anew on each use, so `onReopen` just has to call `show`
 * to switch to another packet. The button asks for a share through `takeShare` and closes the
 * dialog, so the outcome isn't shown here.
 */
declare global {
  interface ScreenArgs {
    RedpacketReceiveDialog: CmdRedPacketInfo;
  }
}

export class RedpacketReceiveDialog extends BaseMediator<RedpacketReceiveDialogUI> {
  static override readonly NAME = 'RedpacketReceiveDialog';
  static override readonly fnId = eFnId.Redpacket;
  override readonly layout = RedpacketReceiveDialogUI;

  override onInitUI() {
    // Registered here and not in `show`, which runs again on each reopening. The packet is read at
    // the moment of the tap, so the share comes from the one on display.
    this.view.btnTag.on(NodeEvent.Tap, this, () => {
      takeShare(this.packet);
      this.destroy();
    });
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private get packet() {
    return this.getArgs<'RedpacketReceiveDialog'>();
  }

  private show() {
    const { view, packet } = this;
    const { playerInfo } = packet;
    const row = rowOf(packet);
    view.head.setPlayer(playerInfo);
    view.lbName.text = StringUtil.format(Lang.kk41, playerInfo?.playerName ?? '');
    // If no row is found for the packet, the pictures, amount and text stay as they were, while
    // the giver and the countdown are still set.
    if (row) {
      const { type, desc, diamondCount } = row;
      view.imgBg.skin = RedpacketUtils.getBG1Skin(type);
      view.btnTag.skin = RedpacketUtils.getTagSkin(type);
      view.imgCount.skin = RedpacketUtils.getImgCountBg1(type);
      view.lbCount.text = String(diamondCount);
      view.lbDesc.text = desc;
    }
    // `expireTime` is in seconds and the countdown works in milliseconds: 90 becomes 90,000.
    const end = packet.expireTime * Second;
    countDown(view.lbTime, end, Lang.Lang.l5, (left) => Lang.kk107 + TimerUtils.leftTime(left));
  }
}
