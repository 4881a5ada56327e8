/**
 * Icon for red packets (红包) on the city screen. It appears while the player can give out a packet, or take a share of
 * the diamonds in one.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny } from '../../../framework/Mediator';
import { WidgetRedpacketUI } from '../../../gen/ui/ui/redpacket/WidgetRedpacketUI';
import { Ear } from '../../../mg/view/common/Ear';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PacketTab } from './PacketTab';

/**
 * Each trigger leads to show(), which works out the whole icon anew from RedPacketProxy, so it
 * doesn't matter in which order messages arrive.
 */
export class WidgetRedpacket extends WidgetRedpacketUI {
  override $varName = 'WidgetRedpacket';
  private readonly ear = new Ear(
    this,
    onAny(
      [
        CmdCode.RedPacketList,
        CmdCode.RedPacketTakeReward,
        CmdCode.RedPacketSendBc,
        // This notification is also sent at midnight, when players can take new shares of red packets.
        CmdCode.RedPacketPlayerInfo,
        CmdCode.RedPacketPersonalList,
        CmdCode.RedPacketSend,
        CmdCode.RedPacketNewBc,
      ],
      () => this.show(),
    ),
  );

  constructor() {
    super();
    this.ear.open();
  }

  /**
   * Closes what the constructor opened. onRemove() doesn't do this, so the ear keeps reacting
   * until the widget is disposed of or destroyed.
   */
  dispose() {
    this.ear.close();
  }

  protected override onDestroy() {
    this.dispose();
    super.onDestroy();
  }

  /**
   * Hides the icon until show() finds a reason for it. The reply to the request at the end reaches
   * show() through the ear.
   */
  onRegister() {
    this.visible = false;
    this.on(NodeEvent.Tap, this, this.open);
    // show() does nothing while red packets are locked for the player, so it has to run again when
    // a feature opens.
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.show);
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  onRemove() {
    EventCenter.ED.offAllCaller(this);
  }

  private show() {
    if (!OpenMgr.checkOpenId(eFnId.Redpacket)) return;
    const count = RedPacketProxy.re.getMinCount();
    const hasOwn = RedPacketProxy.re.getRedpacketSendArr().length > 0;
    this.boxCount.visible = count > 0;
    this.lbCount.text = String(count);
    this.imgSend.visible = hasOwn;
    // Either reason is enough. With no share to take but one own packet, the count is hidden,
    // imgSend is shown, and the icon is visible.
    this.visible = count > 0 || hasOwn;
  }

  private open({ target }: PointerEvent) {
    BeMgr.it.bindView('RedpacketInfoDialog', BeTransVO.create(target));
    // Follows what the icon shows: if the count is visible, the tab for taking shares opens, even
    // if the player also has a packet to give out.
    const tabIndex = this.boxCount.visible ? PacketTab.Take : PacketTab.HandOut;
    ViewMgr.it.pushByName('RedpacketInfoDialog', { tabIndex });
  }
}
