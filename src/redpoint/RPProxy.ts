/**
 * Requests for the badges (red dots) that the server turns on and off. Passes the server's replies on to the badge
 * controllers.
 */
import { BaseProxy } from '../framework/BaseProxy';
import { registered } from '../framework/registered';
import type { CmdRedPointChangeBC, CmdRedPointClickRspMsg, CmdRedPointListRspMsg } from '../gen/proto/redPoint_pb';
import { CmdCode } from '../runtime/net/CmdCode';
import type { CmdRedPointType } from '../runtime/net/protocol/enums';
import { SocketClient } from '../runtime/net/SocketClient';

export class RPProxy extends BaseProxy {
  static override readonly NAME = 'RPProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.RedPointChangeBc, this, this.postRedPointBC);
  }

  async sendRedPointList() {
    this.postRedPointList(await SocketClient.it.send(CmdCode.RedPointList, {}));
  }

  /**
   * Tells the server that the player has seen a badge. If there are several badges of this type, `id` says which one.
   */
  async sendRedPointClickReqMsg(type: CmdRedPointType, id?: string) {
    this.postRedPointClickRsqMsg(await SocketClient.it.send(CmdCode.RedPointClick, id ? { type, id } : { type }));
  }

  postRedPointBC(message: CmdRedPointChangeBC) {
    this.sendNotification(CmdCode.RedPointChangeBc, message);
  }

  postRedPointList(reply: CmdRedPointListRspMsg) {
    this.sendNotification(CmdCode.RedPointList, reply);
  }

  postRedPointClickRsqMsg(reply: CmdRedPointClickRspMsg) {
    this.sendNotification(CmdCode.RedPointClick, reply);
  }
}
