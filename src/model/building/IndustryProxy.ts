/**
 * State and requests of the furniture in the player's shops, and of the flower baskets that other players send there.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { escapeMarkup } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdBuildingFlowerInfo,
  CmdBuildingFlowerSendBC,
  CmdBuildingFurnitureSlotUnlockBC,
  CmdBuildingFurnitureUnlockBC,
  CmdFlowerRecordVO,
  CmdFurnitureInfo,
  CmdFurnitureSlotVO,
} from '../../gen/proto/building_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { BuildingProfit } from './BuildingProfit';
import { IndustryRefMgr } from './config/IndustryRefMgr';
import { FlowerInfoVO, flowerEnd } from './FlowerInfoVO';
import { tellIncome } from './incomeFrame';
import type { ShopBonus } from './shopIncome';

/**
 * Holds the furniture and flower baskets of the player's shops in memory and turns them into
 * income bonuses. The server's full data enters through `setInfo` and `setFlowerInfo`. After that,
 * replies to the player's own requests and pushes from the server change single entries. Each of
 * these later changes is stored first and then announced under its command code, so listeners that
 * read this class see the new state.
 */
declare global {
  interface NewsBodies {
    [CmdCode.BuildingFlowerSend]: CmdFlowerRecordVO | undefined;
  }
}

/**
 * The two fields that `setSlots` needs, so that full slots from the server and the pair built from
 * a reply can both be stored.
 */
type Slot = Pick<CmdFurnitureSlotVO, 'furnitureSlotId' | 'furnitureRefId'>;

export class IndustryProxy extends BaseProxy {
  static override readonly NAME = 'IndustryProxy';

  static get re() {
    return registered(this);
  }

  /** True if the information panel in the shops is open. Logging out resets it. */
  isOpenInfo = true;
  /** When the player got each piece of furniture, by its id. 0 if the player doesn't own it. */
  private readonly activeTimes = new Map<number, number>();
  /**
   * Slots by `furnitureSlotId`. Entries are added or replaced one by one, so a message may contain
   * just the slots that changed.
   */
  private readonly slots = new Map<number, Slot>();
  private readonly flowers = new FlowerInfoVO();
  private newGivers: number[] = [];

  override onRegister() {
    const { it: socket } = SocketClient;
    socket.on(CmdCode.BuildingFurnitureUnlockBc, this, this.onFurniture);
    socket.on(CmdCode.BuildingFurnitureSlotUnlockBc, this, this.onSlots);
    socket.on(CmdCode.BuildingFlowerSendBc, this, this.onFlower);
    // Flowers wither without a message from the server, so the timer's event is passed on as
    // `FIGHT_ATTR_CHANGE`, the same event that `onFlower` sends when a basket arrives.
    EventCenter.ED.on(NotifyName.IndustryFlowerEnd, this, () => EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE));
  }

  /**
   * Reuses the name of the flower push, although no basket arrived, so that its listeners also
   * refresh after this reset.
   */
  override async dealOClock() {
    this.flowers.zeroClear();
    this.sendNotification(CmdCode.BuildingFlowerSendBc);
  }

  override clear() {
    this.activeTimes.clear();
    this.slots.clear();
    this.flowers.clear();
    this.newGivers = [];
    this.isOpenInfo = true;
  }

  /**
   * The flowers give a `rate`, but the furniture gives a fixed number of `coins` per minute.
   */
  shopBonuses(buildingRefId: number): ShopBonus[] {
    return [
      { title: '鲜花加成', rate: this.getIndustryEffect(buildingRefId), isGift: true },
      { title: '店铺装修', coins: this.getDecorationValue(buildingRefId) },
    ];
  }

  // ---- furniture in the shops

  setInfo({ furnitures, slotInfo }: CmdFurnitureInfo) {
    // The time is stored even if it is 0, so a key in `activeTimes` doesn't prove that the player
    // owns the furniture. Use `isFurnitureUnlock` for that.
    for (const { refId, activeTime } of furnitures) this.activeTimes.set(refId, Number(activeTime));
    this.setSlots(slotInfo);
  }

  private setSlots(slots: readonly Slot[]) {
    for (const slot of slots) this.slots.set(slot.furnitureSlotId, slot);
  }

  isFurnitureUnlock(refId: number) {
    return (this.activeTimes.get(refId) ?? 0) > 0;
  }

  getSlotInfo(slotId: number) {
    return this.slots.get(slotId);
  }

  getSlotFurnitureId(slotId: number) {
    return this.getSlotInfo(slotId)?.furnitureRefId ?? 0;
  }

  /** Returns how much the shop's furniture adds to the income, in coins per minute. */
  getDecorationValue(buildingRefId: number) {
    // Counts all owned furniture whose slot belongs to the shop, even if another piece stands in
    // that slot now. Owned pieces with `attr` "30" and "20" give 50, and a third one with time 0
    // adds nothing. `Number` is needed because `attr` is text, and `+=` would join the strings.
    const { it: refs } = IndustryRefMgr;
    let sum = 0;
    for (const refId of this.activeTimes.keys()) {
      const row = this.isFurnitureUnlock(refId) ? refs.getFurnitureRef(refId) : null;
      if (row && refs.getSlotRef(row.slotId)?.buildingRefId === buildingRefId) sum += Number(row.attr);
    }
    return sum;
  }

  async sendBuildingFurnitureUnlock(refId: number) {
    // The total must be read before the new furniture is stored, because `tellIncome` needs the
    // old value. If the request fails, the `await` throws and nothing is changed or announced.
    const before = BuildingProfit.total();
    const reply = await SocketClient.it.send(CmdCode.BuildingFurnitureUnlock, { refId });
    this.activeTimes.set(reply.refId, TimerUtils.serverTime);
    this.sendNotification(CmdCode.BuildingFurnitureUnlock);
    tellIncome(before);
    return reply;
  }

  async sendBuildingFurnitureSet(slotRefId: number, furnitureRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BuildingFurnitureSet, { slotRefId, furnitureRefId });
    // Stores the ids from the reply, not those from the request. The income isn't compared here,
    // because `getDecorationValue` doesn't depend on which furniture is placed.
    this.setSlots([{ furnitureSlotId: reply.slotRefId, furnitureRefId: reply.furnitureRefId }]);
    this.sendNotification(CmdCode.BuildingFurnitureSet);
    return reply;
  }

  private onFurniture({ refIds }: CmdBuildingFurnitureUnlockBC) {
    // The push has ids but no times, so the current server time is used. Any value above 0 marks
    // the furniture as owned.
    for (const refId of refIds) this.activeTimes.set(refId, TimerUtils.serverTime);
    this.sendNotification(CmdCode.BuildingFurnitureUnlockBc);
  }

  private onSlots({ vos }: CmdBuildingFurnitureSlotUnlockBC) {
    this.setSlots(vos);
    this.sendNotification(CmdCode.BuildingFurnitureSlotUnlockBc);
  }

  // ---- flower baskets from other players

  setFlowerInfo(info: CmdBuildingFlowerInfo) {
    this.flowers.setData(info);
    // Baskets that were already in the shops need timers too, or their end would go unnoticed.
    for (const { effectRecord } of info.effectInfo) effectRecord.forEach(this.awaitEnd, this);
  }

  getFlowerInfoVO() {
    return this.flowers;
  }

  getCanGiveflowerIndustry(...args: Parameters<FlowerInfoVO['getCanGiveflowerIndustry']>) {
    return this.flowers.getCanGiveflowerIndustry(...args);
  }

  getIndustryEffect(...args: Parameters<FlowerInfoVO['getIndustryEffect']>) {
    return this.flowers.getIndustryEffect(...args);
  }

  /** Returns the ids of players who have sent flower baskets since the flower screen was last closed. */
  getNewGivePlayerId(): readonly number[] {
    return this.newGivers;
  }

  removeNewGivePlayerId() {
    // Assigns a new array instead of emptying the old one, so a list that a caller got earlier
    // keeps its ids.
    this.newGivers = [];
  }

  async sendBuildingFlowerSend(playerId: number, buildingId: number, flowerId: number, count = 1, serverId?: number) {
    const request = { playerId, buildingId, flowerId, count, serverId };
    const reply = await SocketClient.it.send(CmdCode.BuildingFlowerSend, request);
    // Without a record, the stored flowers stay the same, but the notification is still sent, with
    // an undefined body. No timer is started, because the basket is in another player's shop and
    // doesn't affect this player's income.
    if (reply.record) this.flowers.flowerSend(reply.record, reply.partner);
    this.sendNotification(CmdCode.BuildingFlowerSend, reply.record);
    return reply;
  }

  private onFlower({ record, partner, buildingId }: CmdBuildingFlowerSendBC) {
    if (!record) return;
    // A player who sends two baskets is listed twice.
    this.newGivers.push(record.playerId);
    this.flowers.flowerGet(buildingId, record, partner);
    this.awaitEnd(record);
    // The name is escaped so that markup characters in it appear as plain text in the tip.
    UIHelper.showTips(StringUtil.format(Lang.w67, escapeMarkup(record.playerName)));
    this.sendNotification(CmdCode.BuildingFlowerSendBc);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }

  /** Sends the event `IndustryFlowerEnd` when the flowers in a shop wither, because the shop's income falls then. */
  private awaitEnd(record: CmdFlowerRecordVO) {
    const end = flowerEnd(record);
    // Flowers that have already withered get no timer: with a server time of 1000, an end of 1000
    // is skipped and 1001 is added.
    if (end > TimerUtils.serverTime) ExpireTimerProxy.re.add(end, { name: NotifyName.IndustryFlowerEnd, body: record });
  }
}
