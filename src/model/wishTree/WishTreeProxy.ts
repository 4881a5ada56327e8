/**
 * State and requests of the wish tree (许愿树), where players win clothes in prize draws. The server's list of prize pools
 * also contains those for recruiting and for pets. This class passes them on to `TalentRecruitProxy` and `PetProxy`.
 */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { WishType } from '../../core/defs/WishType';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdWishTreeInfo, CmdWishTreeInfoRspMsg, CmdWishTreeRspMsg } from '../../gen/proto/wishTree_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { CmdCode } from '../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DressViewType } from '../dress/DressViewType';
import { presentDrawn } from '../dress/presentDrawn';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { PetProxy } from '../pet/PetProxy';
import type { DrawResult } from '../talent/TalentRecruitProxy';
import { TalentRecruitProxy } from '../talent/TalentRecruitProxy';
import { WishTreeVO } from './WishTreeVO';

declare global {
  interface NewsBodies {
    /**
     * Sent after a prize draw. The data is a `DrawResult` for recruiting, the new pets for the pet feature, and
     * `undefined` for the wish tree.
     */
    [CmdCode.WishTree]: DrawResult | readonly [costType: WishTreeCostType, pets: ItemVO[]] | undefined;
  }
}

export class WishTreeProxy extends BaseProxy {
  static override readonly NAME = 'WishTreeProxy';

  static get re() {
    return registered(this);
  }

  private readonly pools = new Map<number, WishTreeVO>();
  private current = 0;
  private costType = 0;
  private things: ItemVO[] = [];
  private garments: ItemVO[] = [];

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.WishTreeInfo, fn: (reply: CmdWishTreeInfoRspMsg) => this.handOver(reply) }];
  }

  /** Reloads the prize pools at midnight, because the daily limits for wishes start again. */
  override async dealOClock() {
    this.handOver(await SocketClient.it.send(CmdCode.WishTreeInfo, {}, true));
  }

  override clear() {
    this.pools.clear();
    this.current = this.costType = 0;
    this.things = [];
    this.garments = [];
  }

  private handOver({ infos }: CmdWishTreeInfoRspMsg) {
    const own: CmdWishTreeInfo[] = [];
    for (const info of infos) {
      if (info.refId === WishType.TALENT1 || info.refId === WishType.TALENT2)
        TalentRecruitProxy.re.postLotteryInfo(info);
      if (info.refId === WishType.PET) PetProxy.re.postPetLotteryInfo(info);
      if (info.refId <= WishType.CARD) own.push(info);
    }
    this.postWishTreeInfoRsp(own);
  }

  // ---- prize pools and the latest wish

  getWishTreeVO(poolRefId: number) {
    return this.pools.get(poolRefId);
  }

  getFreeTime(poolRefId: number) {
    return this.getWishTreeVO(poolRefId)?.freeTime ?? 0;
  }

  /** Id of the prize pool that the player has opened or used last. */
  get poolInfoRefId() {
    return this.current;
  }

  /** How the player paid for the latest wish at the wish tree. */
  get lastCostType() {
    return this.costType;
  }

  /** Rewards from the latest wish, except clothes. */
  get reward1() {
    return this.things;
  }

  /** Clothes from the latest wish. */
  get reward2() {
    return this.garments;
  }

  // ---- requests

  async sendWishTreeInfoReq(poolRefId: number) {
    this.current = poolRefId;
    const { infos } = await SocketClient.it.send(CmdCode.WishTreeInfo, { refId: poolRefId });
    this.postWishTreeInfoRsp(infos);
  }

  async sendWishTreeReq(poolRefId: number, costType: WishTreeCostType, isPlain = false) {
    this.postWishTreeRsp(await SocketClient.it.send(CmdCode.WishTree, { refId: poolRefId, costType }), isPlain);
  }

  postWishTreeInfoRsp(infos: readonly CmdWishTreeInfo[]) {
    for (const info of infos) this.pools.set(info.refId, new WishTreeVO(info));
    if (infos.length) this.sendNotification(CmdCode.WishTreeInfo);
  }

  /** Shows one by one which clothes the player has won, and then a dialog with all rewards. */
  postWishTreeRsp(reply: CmdWishTreeRspMsg, isPlain = false) {
    this.costType = reply.costType;
    this.current = reply.refId;
    this.getWishTreeVO(reply.refId)?.take(reply);
    const items = ItemUtils.server2itemList(reply.reward);
    const isGarment = ({ itemRefId }: ItemVO) => ItemRefMgr.it.getItemRef(itemRefId)?.type === eITEM_TYPE.clothes;
    this.things = items.filter((item) => !isGarment(item));
    this.garments = items.filter(isGarment);
    presentDrawn(this.garments, DressViewType.WishTree, this.costType === WishTreeCostType.TenSummon);
    this.queueResult(isPlain);
    this.sendNotification(CmdCode.WishTree);
  }

  /** Queues the dialog with all rewards from the latest wish. `isPlain` leaves out the button for another wish. */
  queueResult(isPlain = false) {
    const args: [ItemVO[], null, any, boolean] = [
      [...this.things, ...this.garments],
      null,
      isPlain ? null : this.current,
      this.garments.length > 1,
    ];
    const screen = isPlain ? 'ItemRewardDialog' : 'WishTreeDressDetailDialog';
    DialogViewManager.ins().pushWithPriority(DialogViewManager.PriorityWishTreeDressDetail, screen, args);
  }
}
