/** What the rows of all packets have in common. */
import { Lang } from '../../../../core/text/Lang';
import { RedpacketBaseItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketBaseItemUI';
import { PacketState } from '../../../../model/redpacket/RedPacketProxy';
import type { RedPacketRef } from '../../../../model/redpacket/RedpacketMgr';
import { RedpacketUtils } from '../../../../model/redpacket/RedpacketUtils';

const states: Partial<Record<PacketState, string>> = {
  [PacketState.Taken]: '已抢到',
  [PacketState.Empty]: '已抢完',
  [PacketState.Over]: Lang.Lang.l5,
};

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

  /** With all its shares. */
  protected showWhole({ count }: RedPacketRef) {
    this.lbFact.text = `${Lang.m271}${count}/${count}`;
  }

  /** Dimmed, and stamped with why there is nothing left to take. */
  protected stamp(state: PacketState) {
    this.boxState.visible = state !== PacketState.Open;
    this.lbState.text = states[state] ?? '';
  }
}
