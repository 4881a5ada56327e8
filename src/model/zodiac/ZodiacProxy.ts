/**
 * State and requests of the zodiac (生肖守护). It works like a skill tree: players upgrade the nodes of the tree to
 * strengthen their talents (staff members).
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdZodiacInfoRspMsg } from '../../gen/proto/zodiac_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ZodiacMgr } from './ZodiacMgr';

/**
 * Keeps no levels of its own: replies are written into `ZodiacMgr`, from which each `ZodiacVO`
 * reads them when asked. So a level has to be stored before the notification goes out.
 */
export class ZodiacProxy extends BaseProxy {
  static override readonly NAME = 'ZodiacProxy';

  static get re() {
    return registered(this);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ZodiacInfo, fn: (reply: CmdZodiacInfoRspMsg) => this.postZodiacInfo(reply) };
  }

  /**
   * The levels outlive this proxy's requests in a shared `ZodiacMgr`. Without this, points that
   * the next list leaves out would keep their old levels.
   */
  override clear() {
    ZodiacMgr.it.clear();
  }

  async sendZodiacInfo() {
    this.postZodiacInfo(await SocketClient.it.send(CmdCode.ZodiacInfo));
  }

  /**
   * Overwrites only the points in the list. A point that was never stored counts as level 0 in
   * `getPointLevel`.
   */
  postZodiacInfo({ list }: CmdZodiacInfoRspMsg) {
    for (const { refId, points } of list) {
      for (const { pointRefId, level } of points) ZodiacMgr.it.updatePointLevel(refId, pointRefId, level);
    }
    this.sendNotification(CmdCode.ZodiacInfo);
  }

  async sendZodiacPointLevelUp(refId: number, pointRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.ZodiacPointLevelUp, { refId, pointRefId });
    // Takes the level from the reply instead of adding 1 to the stored one.
    ZodiacMgr.it.updatePointLevel(reply.refId, reply.pointRefId, reply.level);
    this.sendNotification(CmdCode.ZodiacPointLevelUp, reply);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }
}
