/**
 * Dialog that shows how players have shared the diamonds of a red packet (红包): who took a share, and how large it was.
 */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Skeleton, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { RedpacketGrabInfoDialogUI } from '../../../gen/ui/ui/redpacket/RedpacketGrabInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlobalData } from '../../../model/player/GlobalData';
import { byLuck, RedPacketProxy, rowOf } from '../../../model/redpacket/RedPacketProxy';
import { RedpacketUtils } from '../../../model/redpacket/RedpacketUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { RedpacketGrabInfoItem } from './item/RedpacketGrabInfoItem';

declare global {
  interface ScreenArgs {
    /** Unless `opens` is false, the dialog begins with the animation of an opening packet. */
    RedpacketGrabInfoDialog: readonly [packet: CmdRedPacketInfo, opens?: boolean];
  }
}

/** Type of red packets for all players of the server. */
const WORLD = 1;
/** Length of the animation that opens the packet, in milliseconds. */
const OPENING = 2 * Second;

export class RedpacketGrabInfoDialog extends BaseMediator<RedpacketGrabInfoDialogUI> {
  static override readonly NAME = 'RedpacketGrabInfoDialog';
  static override readonly fnId = eFnId.Redpacket;
  override readonly layout = RedpacketGrabInfoDialogUI;

  /** Id of the red packet that is shown. */
  private uniqueId = 0;

  override onInitUI() {
    this.start();
  }

  /**
   * The city and the list of packets may both open this dialog for the same packet. The second time, the animation
   * doesn't start again.
   */
  override onReopen() {
    const [{ baseInfo }] = this.getArgs<'RedpacketGrabInfoDialog'>();
    if (baseInfo?.uniqueId !== this.uniqueId) this.start();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.RedPacketInfo]: () => this.show(RedPacketProxy.re.findRedpacketReceived(this.uniqueId)),
  };

  private start() {
    const [packet, opens = true] = this.getArgs<'RedpacketGrabInfoDialog'>();
    this.uniqueId = packet.baseInfo?.uniqueId ?? 0;
    this.show(packet);
    if (opens) this.playOpening(rowOf(packet)?.type === WORLD ? 1 : 2);
    RedPacketProxy.re.sendRedPacketInfo(this.uniqueId, packet.playerInfo?.playerId ?? 0);
  }

  private playOpening(look: number) {
    const { boxContent, boxEffect } = this.view;
    boxContent.visible = false;
    GameUtil.getSkeletonByPath(
      `effect/hongbao/hongbao_0${look}.sk`,
      (skeleton: Skeleton) => {
        if (this._isClose || boxContent.visible) return skeleton.destroy();
        boxEffect.addChild(skeleton);
        skeleton.play(0, false);
      },
      false,
    );
    timer.once(OPENING, this, () => {
      boxEffect.destroyChildren();
      boxContent.visible = true;
    });
  }

  private show(packet: CmdRedPacketInfo | null) {
    const row = packet && rowOf(packet);
    if (!row) return;
    const { view } = this;
    const { playerInfo, takeInfo } = packet;
    const takers = byLuck(packet);
    const own = takeInfo.find((take) => take.playerInfo?.playerId === GlobalData.player.playerId);
    const taken = takeInfo.reduce((sum, { rewardCount }) => sum + rewardCount, 0);
    view.imgBg.skin = RedpacketUtils.getBG1Skin(row.type);
    view.imgCount.skin = RedpacketUtils.getImgCountBg1(row.type);
    view.lbOwn.text = String(own?.rewardCount ?? 0);
    view.head.setPlayer(playerInfo);
    view.lbName.text = playerInfo?.playerName ?? '';
    view.lbDesc.text = row.desc;
    view.lbTaken.text = `${taken}/${row.diamondCount}`;
    view.lbShares.text = `${row.count - takeInfo.length}/${row.count}`;
    view.list.itemRender = RedpacketGrabInfoItem;
    view.list.renderHandler = (cell: RedpacketGrabInfoItem, index: number) => cell.setData(takers[index], !index);
    view.list.array = takers;
  }
}
