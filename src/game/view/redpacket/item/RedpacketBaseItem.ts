/** Base class of the list entries for red packets (红包), with which players give diamonds to each other. */
import { Lang } from '../../../../core/text/Lang';
import { RedpacketBaseItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketBaseItemUI';
import { PacketState } from '../../../../model/redpacket/RedPacketProxy';
import type { RedPacketRef } from '../../../../model/redpacket/RedpacketMgr';
import { RedpacketUtils } from '../../../../model/redpacket/RedpacketUtils';

export class RedpacketBaseItem extends RedpacketBaseItemUI {
  protected paint({ type, name, desc, diamondCount }: RedPacketRef) {
    this.imgBg.skin = RedpacketUtils.getImgBgSkin(type);
    this.imgCount.skin = RedpacketUtils.getImgCountBg(type);
    this.btn.skin = RedpacketUtils.getTagSkin1(type);
    this.lbName.color = this.lbBest.color = RedpacketUtils.getTxtColor(type);
    this.lbName.text = name;
    this.lbDesc.text = desc;
    this.lbCount.text = String(diamondCount);
  }

  /** Shows how many shares a red packet has. Used before it is given out, so all of them are left. */
  protected showWhole({ count }: RedPacketRef) {
    this.lbFact.text = `${Lang.m271}${count}/${count}`;
  }

  /** Shows a stamp if the player can't take diamonds from this red packet. The stamp says why. */
  protected stamp(state: PacketState) {
    const isOpen = state === PacketState.Open;
    this.boxState.visible = !isOpen;
    if (!isOpen) this.imgState.skin = `ui/redpacket/state_${state}.png`;
  }
}
