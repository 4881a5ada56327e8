/**
 * State and requests of mystery boxes (奇趣盲盒): players open one box a day for free, and more after payments. Once all
 * boxes are open, the next round begins with new boxes.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import { copyMessage } from '../../framework/copyMessage';
import { registered } from '../../framework/registered';
import type {
  CmdPuckyBoxVO,
  CmdPuckyCountChangeBC,
  CmdPuckyHistoryVO,
  CmdPuckyInfoRspMsg,
  CmdPuckyPushBC,
  CmdPuckySummonRspMsg,
} from '../../gen/proto/pucky_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

declare global {
  interface NewsBodies {
    [CmdCode.PuckySummon]: CmdPuckySummonRspMsg;
  }
}

export interface PuckyRewardRef {
  refId: number;
  round: number;
  /** Items in the box, such as "1_100002_50" for 50 diamonds. The open box shows only the first one. */
  reward: string;
  weight: number;
  /** 1 if everybody who has the screen open is told who got this reward. */
  rare: number;
}

declare global {
  interface ActivityTables {
    puckyRewardRef: PuckyRewardRef;
  }
}

export class PuckyProxy extends BaseProxy {
  static override readonly NAME = 'PuckyProxy';

  static get re() {
    return registered(this);
  }

  round = 1;
  /** True if the player can open today's free box. */
  free = false;
  /** How many more boxes the player can open, besides the free one. */
  count = 0;
  /** Reward ids of the boxes that the last request has opened, by the position of the box. */
  newBox = new Map<number, number>();
  /** Reward ids of all boxes that are open in this round, by the position of the box. */
  readonly opened = new Map<number, number>();
  history: CmdPuckyHistoryVO[] = [];
  private activityId = '';

  override onRegister() {
    SocketClient.it.on(CmdCode.PuckyPushBc, this, ({ history }: CmdPuckyPushBC) => {
      this.history = history;
      this.sendNotification(CmdCode.PuckyPushBc);
    });
    SocketClient.it.on(CmdCode.PuckyCountChangeBc, this, ({ count, free }: CmdPuckyCountChangeBC) => {
      this.count = count;
      this.free = free;
      this.sendNotification(CmdCode.PuckyCountChangeBc);
    });
  }

  override clear() {
    this.round = 1;
    this.free = false;
    this.count = 0;
    this.history = [];
    this.activityId = '';
    this.newBox.clear();
    this.opened.clear();
  }

  /** Loads the boxes again at midnight if the screen is open, because the player has a new free box. */
  override async dealOClock() {
    if (this.activityId) await this.sendCmdPuckyInfoReqMsg(this.activityId);
  }

  getRef(): readonly PuckyRewardRef[] {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Pucky)?.rows('puckyRewardRef') ?? [];
  }

  /**
   * True if the player has opened all boxes of the final round. When an earlier round is complete, `round` changes to
   * the next round at once, so `isDone` stays false.
   */
  get isDone() {
    const boxes = this.getRef().filter(({ round }) => round === this.round);
    return boxes.length > 0 && this.opened.size >= boxes.length;
  }

  async sendCmdPuckyInfoReqMsg(activityId: string) {
    this.activityId = activityId;
    const reply = await SocketClient.it.send(CmdCode.PuckyInfo, { activityId });
    // The reply lists all open boxes. Older boxes, such as those of an earlier activity, must be removed.
    this.opened.clear();
    this.take(reply);
    this.history = reply.history;
    this.sendNotification(CmdCode.PuckyInfo);
  }

  private take({ round, free, count, boxes }: Pick<CmdPuckyInfoRspMsg, 'round' | 'free' | 'count' | 'boxes'>) {
    if (round !== this.round) this.opened.clear();
    this.round = round;
    this.free = free;
    this.count = count;
    for (const { index, refId } of boxes) this.opened.set(index, refId);
  }

  async sendCmdPuckySummonReqMsg() {
    const reply = await SocketClient.it.send(CmdCode.PuckySummon, { activityId: this.activityId });
    this.newBox = new Map(reply.boxes.map(({ index, refId }: CmdPuckyBoxVO) => [index, refId]));
    // If the reply has a new round number, its `boxes` still belong to the finished round. They are left out, because
    // all boxes of the new round are closed.
    this.take(reply.round === this.round ? reply : { ...copyMessage(reply), boxes: [] });
    this.sendNotification(CmdCode.PuckySummon, reply);
  }

  sendCmdPuckyExitReqMsg() {
    this.activityId = '';
    return SocketClient.it.send(CmdCode.PuckyExit);
  }
}
