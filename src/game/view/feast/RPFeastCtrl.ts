/** Badges (red dots) of the welcome feast (接风宴). `init` also requests the player's data for the feast. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { CmdReceptionFeastRankRspMsg, CmdReceptionNegotiave } from '../../../gen/proto/reception_pb';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { FeastProxy, windowOf } from '../../../model/feast/FeastProxy';
import { isStaying, leavingTime } from '../../../model/feast/isStaying';
import { ReceptionShop } from '../../../model/feast/receptionTables';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/** Returns the path of one of the feast's badges. */
export const feastPath = (...parts: (string | number)[]) =>
  [RPPathMgr.prePath(eFnId.Feast), ...parts].join(RPPathMgr.SPLIT);

/** Type of log entries about robberies, in which one player takes score from another. */
export const ROBBERY = 2;

/** Returns the latest robbery that the player has suffered and can still avenge. */
export const revengeOf = () =>
  FeastProxy.re.getBossLogs().find(({ type, defId, score, revenge, srcUuid }) => {
    return type === ROBBERY && defId === GlobalData.player.playerId && score > 0 && !revenge && !srcUuid;
  });

class FeastFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = FeastProxy;
    // Only members of a guild can take part in the feast.
    const isRunning = re.getTime() > 0 && GlobalData.player.guildId > 0;
    const badges: readonly (readonly [isOn: boolean, ...path: string[]])[] = [
      [isRunning && re.getCount() >= (re.getConfigRef()?.searchCountMax ?? 0), 'event', 'event'],
      [isRunning && hasGoodsForCoins(), 'event', 'shop', '1'],
      [isRunning && hasFreePack(), 'event', 'shop', '2'],
      [isRunning && re.getSelf().some(isNews), 'event', 'info', 'self'],
      [isRunning && re.getGuilds().some(isNew), 'event', 'info', 'guild'],
      [
        hasReached(re.getNegotiaveCountRefs(), re.getTotalNegotiaveCount(), re.getNegotiaveRewards()),
        'event',
        'infoReward',
      ],
      [hasPlaceReward(re.getSelfRanks()), 'event', 'rankReward', 'self'],
      [hasPlaceReward(re.getGuildRanks()), 'event', 'rankReward', 'guild'],
      [isRunning && !!revengeOf() && isMerchantThere(), 'boss', 'revenge'],
      [isRunning && canTalk(), 'boss', 'battle'],
      [isRunning && re.getItemRefs().some(({ itemRefId }) => ItemProxy.re.getCount(itemRefId) > 0), 'item'],
      [hasReached(re.getFeastRefs(), re.getLv(), re.getFeastRewards()), 'item', 'feastReward'],
    ];
    // Also hides badges whose condition isn't met any more, for example after the feast has ended.
    for (const [isOn, ...path] of badges) this.owner.toggle(isOn, feastPath(...path));
    if (isRunning) setAlarms();
    return !!re.info;
  }
}

/** Returns true if the merchant is there and players can still bargain with him. */
function isMerchantThere() {
  const { re } = FeastProxy;
  const [boss, row] = [re.getBoss(), re.getCurBossRefByTime()];
  if (!boss || !row || boss.refId !== row.refId || boss.hp <= 0) return false;
  const [start, end] = windowOf(row);
  return start <= TimerUtils.serverTime && TimerUtils.serverTime <= end;
}

/** Returns the server time from which the player can bargain with the merchant again. */
function restOfMerchant() {
  const { re } = FeastProxy;
  return Number(re.getBoss()?.lastAtkTime ?? 0) + (re.getCurBossRefByTime()?.atkCD ?? 0) * Second;
}

const canTalk = () => isMerchantThere() && restOfMerchant() <= TimerUtils.serverTime;

/** Returns true if the player hasn't bargained with the supplier yet, and still can. */
const isNew = (supplier: CmdReceptionNegotiave) => !supplier.joinCount && isStaying(supplier);
/** Returns true for a new supplier, and for one whose reward can be claimed. */
const isNews = (supplier: CmdReceptionNegotiave) => isNew(supplier) || (supplier.lastAttacker && !supplier.reward);

/**
 * Schedules the next updates of the badges: when the merchant comes or leaves, when the player can bargain with him
 * again, and when a supplier leaves.
 */
function setAlarms() {
  const { re } = FeastProxy;
  for (const row of re.getBossRefs()) {
    const [start, end] = windowOf(row);
    checkAgainAt(start, 'RPFeastCtrl.init');
    checkAgainAt(end, 'RPFeastCtrl.throttle');
  }
  checkAgainAt(restOfMerchant(), 'RPFeastCtrl.throttle');
  for (const supplier of [...re.getSelf(), ...re.getGuilds()])
    if (isNew(supplier)) checkAgainAt(leavingTime(supplier), 'RPFeastCtrl.throttle');
}

const hasReached = (
  rows: readonly { refId: number; count: number }[],
  reached: number,
  taken: readonly number[],
): boolean => rows.some(({ refId, count }) => count <= reached && !taken.includes(refId));

const hasPlaceReward = (place: CmdReceptionFeastRankRspMsg | undefined) =>
  FeastProxy.re.getRewardTime() > 0 && !!place && !place.reward && place.rank !== -1;

/** Returns true if the price is in coins and the player has enough of them. */
export function isForCoins(cost: string) {
  const [price] = ItemUtils.design2itemList(cost);
  return price?.itemRefId === eItem.DOLLAR && ItemUtils.getResItemNum(price.itemRefId) >= price.count;
}

const hasGoodsForCoins = () =>
  FeastProxy.re
    .getShopRefs(ReceptionShop.Goods)
    .some(({ refId, cost, count }) => isForCoins(cost) && FeastProxy.re.getShopInfoCount(refId) < count);

const hasFreePack = () =>
  FeastProxy.re
    .getShopRefs(ReceptionShop.Packs)
    .some(({ refId, productId, count }) => !productId && FeastProxy.re.getShopInfoCount(refId) < count);

class FeastCtrl extends RPFnCtrl {
  override readonly follows: Follows<FeastCtrl> = {
    // `GuildMemberTypeBc` is in this list because the server also sends it when a guild accepts the player.
    init: ['GuildApply', 'GuildCreate', 'GuildMemberTypeBc', 'GuildExitBc', 'GuildExit', 'FeastAdd', 'FeastRemove'],
    throttle: [
      ...(['ReceptionEventSearch', 'ReceptionBuySearchCount', 'ReceptionShopBuy', 'ReceptionShopChargeBc'] as const),
      ...(['ReceptionNegotiaveBattle', 'ReceptionNegotiaveList', 'ReceptionNegotiaveShareBc'] as const),
      ...(['ReceptionNegotiaveCountReward', 'ReceptionFeastDonate', 'ReceptionFeastBc'] as const),
      ...(['ReceptionBossInfoBc', 'ReceptionBossLootOthers', 'ReceptionBossBattle'] as const),
      ...(['ReceptionBossRefreshAtkCd', 'ReceptionFeastCountReward', 'ReceptionRankReward'] as const),
      ...(['ReceptionGuildRankReward', 'FeastReward', 'FeastRemove'] as const),
    ],
  };
  protected readonly fn = new FeastFn(this, eFnId.Feast);

  override async init() {
    const isOpen = DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.reception);
    if (!this.isUse(eFnId.Feast) || !isOpen) return;
    const { re } = FeastProxy;
    try {
      await re.sendReceptionInfo();
      await re.sendReceptionBossInfo(re.getCurBossRefByTime()?.refId ?? 0);
      await re.sendReceptionFeastGuildRank();
      await re.sendReceptionFeastRank();
      await re.sendReceptionNegotiaveList();
    } catch {
      // If a request fails, the badges stay as they are until the next notification.
      return;
    }
    this.throttle();
  }
}

export const RPFeastCtrl = new FeastCtrl();
