/**
 * State and requests of VIP (贵客特权): the packs that players have bought, and purchases of items that refill by
 * themselves, such as stamina. The VIP level itself is in `GlobalData.player`.
 */
import { FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { type VipLevelRef, VipLevelRefMgr } from '../../core/config/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '../../core/config/VipModuleChallengeCountRefMgr';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdVipChargeGiftBC,
  CmdVipInfoRspMsg,
  CmdVipModuleChallengeCountBC,
  CmdVipModuleChallengeCountListRspMsg,
  CmdVipModuleCountInfo,
} from '../../gen/proto/vip_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkUtils } from '../../sdk/SdkUtils';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';

/** After this many refusals in a row, the client no longer asks for refill times by itself. */
const MOST_REFUSALS = 3;

export class VipProxy extends BaseProxy {
  static override readonly NAME = 'VipProxy';

  static get re() {
    return registered(this);
  }

  /** Data rows of the VIP levels. The index is the level. */
  private vipRefs: VipLevelRef[] = [];
  /** VIP levels whose packs the player has bought with diamonds. */
  private vipPackageBuyIds: number[] = [];
  /** VIP levels whose packs the player has bought with real money. */
  private _vipChargeGiftRewards: number[] = [];
  /** For each item that refills by itself, such as stamina: today's purchases, and the time of the next refill. */
  private itemBuyCountInfo: CmdVipModuleCountInfo[] = [];
  /** How many times in a row the server has refused to send the refill times. */
  private refusals = 0;

  override onRegister() {
    SocketClient.it.on(CmdCode.VipModuleChallengeCountBc, this, this.onCount);
    SocketClient.it.on(CmdCode.VipChargeGiftBc, this, this.onChargeGift);
    EventCenter.ED.on(NotifyName.VipCountRefresh, this, this.askAgain);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.VipInfo, fn: (reply: CmdVipInfoRspMsg) => this.onInfo(reply) },
      {
        cmdCode: CmdCode.VipModuleChallengeCountList,
        fn: (reply: CmdVipModuleChallengeCountListRspMsg) => this.onCounts(reply),
      },
    ];
  }

  override dealOClock() {
    return this.send2403();
  }

  override clear() {
    this.vipRefs = [];
    this.vipPackageBuyIds = [];
    this._vipChargeGiftRewards = [];
    this.itemBuyCountInfo = [];
    this.refusals = 0;
  }

  // ---- VIP levels

  /** Returns the data row of a VIP level. Without an argument, returns the row of the player's own level. */
  getVipRef(level = -1): VipLevelRef | undefined {
    return this.rows()[level < 0 ? GlobalData.player.vipLevel : level];
  }

  getAllShowVipRefs() {
    return this.rows().filter(({ refId }) => refId <= this.getMaxShowLevelId());
  }

  /** Returns the data rows of the player's VIP level and all lower ones. */
  getReachedVipRefs() {
    return this.rows().filter(({ refId }) => refId <= GlobalData.player.vipLevel);
  }

  getMaxLevelId() {
    return this.rows().at(-1)?.refId ?? 0;
  }

  getMaxShowLevelId() {
    return this.getVipRef()?.maxShowLevel ?? this.getMaxLevelId();
  }

  isMaxVipLevel() {
    return GlobalData.player.vipLevel >= this.getMaxLevelId();
  }

  private rows() {
    if (!this.vipRefs.length) this.vipRefs = VipLevelRefMgr.it.getAllRefs().sort((a, b) => a.refId - b.refId);
    return this.vipRefs;
  }

  // ---- packs for VIP levels

  isBuyVipPackage(level: number) {
    return this.vipPackageBuyIds.includes(level);
  }

  /** Returns true if the player can buy the pack of this VIP level now. */
  showRpVipPackage({ refId, price }: VipLevelRef) {
    return (
      GlobalData.isPlayer &&
      refId <= GlobalData.player.vipLevel &&
      !this.isBuyVipPackage(refId) &&
      ItemUtils.isCostEnough(price)
    );
  }

  isBuyChargeGift(level: number) {
    return this._vipChargeGiftRewards.includes(level);
  }

  /** Returns true until the player has bought all VIP packs that are sold for real money. */
  isOpenVipChargeGift() {
    return this._vipChargeGiftRewards.length < VipLevelRefMgr.it.getVipLimitGiftSize();
  }

  // ---- items that refill, such as stamina

  /** Returns how many of an item the player can still buy today, and the price of the next one. */
  getModuleLeftBuyCount(itemRefId: number): { count: number; cost: ItemVO[] } {
    const info = this.countOf(itemRefId);
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(
      GlobalData.player.vipLevel,
      itemRefId,
    );
    if (!info || !row) return { count: 0, cost: [] };
    const price = CommonUtils.getActivityCopyPrice(row.priceType, info.dailyBuyCount);
    return { count: row.canBuyLimit - info.dailyBuyCount, cost: ItemUtils.design2itemList(price?.cost) };
  }

  /** Returns the time at which the player gets one more of this item for free, 0 if they have the maximum. */
  getModuleLeftRestoreTime(itemRefId: number) {
    return Number(this.countOf(itemRefId)?.nextRestoreTime ?? 0);
  }

  private countOf(itemRefId: number) {
    return this.itemBuyCountInfo.find((info) => info.itemRefId === itemRefId);
  }

  // ---- opening VIP screens

  openVipDetailView(_args: unknown = null) {
    ViewMgr.it.pushByName('VipDetailView');
  }

  /** Opens a dialog that says which VIP level unlocks a feature early. Does nothing if no VIP level does. */
  openVipDialog(fnId: number, click?: PointerEvent | null) {
    if (SdkUtils.hideRecharge) return;
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
    if (!row || !(row.vipOpen > 0) || !VipLevelRefMgr.it.getVipLevelRefById(row.vipOpen)) return;
    ViewMgr.it.pushFrom(click?.target, 'VipDialog', [row.desc, row.vipOpen]);
  }

  // ---- requests

  async requestVipInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.VipInfo));
  }

  async requestVipBuyGift(vipRefId: number, freeGift: boolean) {
    const reply = await SocketClient.it.send(CmdCode.VipBuyGift, { vipRefId, freeGift });
    if (!reply.freeGift) this.vipPackageBuyIds.push(reply.vipRefId);
    showGains(reply.reward);
    this.sendNotification(CmdCode.VipBuyGift);
  }

  /** Buys items that refill by themselves, such as stamina. */
  async send2402(itemRefId: number, count = 1) {
    const { countInfo, reward } = await SocketClient.it.send(CmdCode.VipBuyModuleChallengeCount, { itemRefId, count });
    this.replace(countInfo);
    this.sendNotification(CmdCode.VipBuyModuleChallengeCount, reward);
    if (reward.length) UIHelper.showTips(Lang.p305);
  }

  /** Loads today's purchases and the next refill times of items that refill by themselves, such as stamina. */
  async send2403() {
    this.onCounts(await SocketClient.it.send(CmdCode.VipModuleChallengeCountList));
  }

  // ---- messages from the server

  private onInfo({ vipGiftRewards, vipChargeGiftRewards }: CmdVipInfoRspMsg) {
    this.vipPackageBuyIds = [...vipGiftRewards];
    this._vipChargeGiftRewards = [...vipChargeGiftRewards];
    this.sendNotification(CmdCode.VipInfo);
  }

  private onCounts({ countInfos }: CmdVipModuleChallengeCountListRspMsg) {
    this.itemBuyCountInfo = [...countInfos];
    this.refusals = 0;
    for (const info of countInfos) this.awaitRefill(info);
    EventCenter.eventAll(CmdCode.VipModuleChallengeCountList);
  }

  private onCount({ countInfo }: CmdVipModuleChallengeCountBC) {
    this.replace(countInfo);
    EventCenter.eventAll(CmdCode.VipModuleChallengeCountBc);
  }

  private onChargeGift({ vipLevel, reward }: CmdVipChargeGiftBC) {
    if (!this.isBuyChargeGift(vipLevel)) this._vipChargeGiftRewards.push(vipLevel);
    showGains(reward);
    this.sendNotification(CmdCode.VipChargeGiftBc);
    if (!this.isOpenVipChargeGift()) EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private replace(info?: CmdVipModuleCountInfo) {
    const index = this.itemBuyCountInfo.findIndex(({ itemRefId }) => itemRefId === info?.itemRefId);
    if (!info || index < 0) return;
    this.itemBuyCountInfo[index] = info;
    this.awaitRefill(info);
  }

  private awaitRefill({ nextRestoreTime }: CmdVipModuleCountInfo) {
    if (nextRestoreTime > TimerUtils.serverTime)
      ExpireTimerProxy.re.add(nextRestoreTime, { name: NotifyName.VipCountRefresh });
  }

  private async askAgain() {
    if (this.refusals >= MOST_REFUSALS) return;
    try {
      await this.send2403();
    } catch (error) {
      this.refusals++;
      // If the server has refused the request, the client has shown a message, and `ErrorCatch` ignores the error code.
      // `itemBuyCountInfo` then keeps its old values until the next purchase.
      throw error;
    }
  }
}
