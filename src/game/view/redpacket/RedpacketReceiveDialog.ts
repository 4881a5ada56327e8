/** Somebody's packet, to be opened before its time is up. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { RedpacketReceiveDialogUI } from '../../../gen/ui/ui/redpacket/RedpacketReceiveDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { rowOf } from '../../../model/redpacket/RedPacketProxy';
import { RedpacketUtils } from '../../../model/redpacket/RedpacketUtils';
import { takeShare, timeLeft } from './shares';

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
    this.view.btnTag.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      takeShare(this.packet, target);
      this.destroy();
    });
    this.show();
  }

  override onReopen() {
    this.show();
  }

  override onClose() {
    timer.clear(this, this.showTime);
    super.onClose();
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
    if (row) {
      const { type, desc, diamondCount } = row;
      view.imgBg.skin = RedpacketUtils.getBG1Skin(type);
      view.btnTag.skin = RedpacketUtils.getTagSkin(type);
      view.imgCount.skin = RedpacketUtils.getImgCountBg1(type);
      view.lbCount.text = String(diamondCount);
      view.lbDesc.text = desc;
    }
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  private showTime() {
    const left = timeLeft(this.packet);
    this.view.lbTime.text = left ? Lang.kk107 + left : Lang.Lang.l5;
    if (!left) timer.clear(this, this.showTime);
  }
}
