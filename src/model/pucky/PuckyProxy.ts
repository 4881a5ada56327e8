/** Boxes to open, round after round: one free each day, others for payments. */
import { BaseProxy } from '../../framework/BaseProxy';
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
  /** An item string; its first entry lies in the box. */
  reward: string;
  weight: number;
  /** 1: everybody hears who finds it. */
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
  free = false;
  count = 0;
  /** What lay in the boxes that were opened last, by their places. */
  newBox = new Map<number, number>();
  /** All that are open in this round. */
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

  /** She looks on: the free box of the new day is there. */
  override async dealOClock() {
    if (this.activityId) await this.sendCmdPuckyInfoReqMsg(this.activityId);
  }

  getRef(): readonly PuckyRewardRef[] {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Pucky)?.rows('puckyRewardRef') ?? [];
  }

  /** The last round is through: nothing is left that could be opened. */
  get isDone() {
    const boxes = this.getRef().filter(({ round }) => round === this.round);
    return boxes.length > 0 && this.opened.size >= boxes.length;
  }

  async sendCmdPuckyInfoReqMsg(activityId: string) {
    this.activityId = activityId;
    const reply = await SocketClient.it.send(CmdCode.PuckyInfo, { activityId });
    // It names all that are open: those of an earlier event are closed again.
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
    // The last box of a round has opened the next one, in which all are closed.
    this.take(reply.round === this.round ? reply : { ...reply, boxes: [] });
    this.sendNotification(CmdCode.PuckySummon, reply);
  }

  sendCmdPuckyExitReqMsg() {
    this.activityId = '';
    return SocketClient.it.send(CmdCode.PuckyExit);
  }
}
