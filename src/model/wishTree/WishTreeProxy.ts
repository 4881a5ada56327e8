/** The wish tree's pools. The login brings the state of all pools at once: each goes to the feature that draws from it. */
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
    /** Talents and pets are drawn by the same command, with more to tell. */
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

  /** The day's caps begin anew. */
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

  // ---- what she has

  getWishTreeVO(poolRefId: number) {
    return this.pools.get(poolRefId);
  }

  getFreeTime(poolRefId: number) {
    return this.getWishTreeVO(poolRefId)?.freeTime ?? 0;
  }

  /** The pool that she looks at, or drew from last. */
  get poolInfoRefId() {
    return this.current;
  }

  /** How the last wish was paid. */
  get lastCostType() {
    return this.costType;
  }

  /** What it brought beside garments. */
  get reward1() {
    return this.things;
  }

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

  /** Garments are shown one by one, and then all that the wish brought. */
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

  /** With the last wish's rewards; also once she has skipped its garments. */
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
