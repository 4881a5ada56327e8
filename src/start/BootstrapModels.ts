/** Registers the proxies in a fixed order. Startup requests, daily updates and the logout run in this order, too. */
import { AppFacade } from '../framework/AppFacade';
import type { BaseProxy } from '../framework/BaseProxy';

/**
 * Keeps the facade's map of proxies complete and sorted. The order lives in the map itself: a
 * JavaScript `Map` is walked in the order of insertion, so code that loops over `proxyMap`, such
 * as the refresh in `GameCmd`, follows it without sorting. `registerProxies` may run again with
 * more classes, because it skips proxies that exist and then puts old and new ones into one common
 * order.
 */
export type ProxyClass = (new () => BaseProxy) & { readonly NAME: string };

/** Names of the proxies in the order in which they are registered. Proxies that are missing in this list come last. */
const proxyOrder = `
LoginProxy LoginGameProxy FnProxy

ItemProxy BagProxy EmailProxy EasyPassProxy FriendProxy GlobalTalentProxy DynamicActivityProxy FarmProxy TalentProxy
VehicleProxy BuildingProxy ChatProxy VipProxy QuestionnaireProxy TaskProxy FuncOpenProxy SoulmateProxy ActivityProxy
WelfareProxy DyLimitTimeActivityProxy SevenDaySignProxy DressProxy InvestmentProxy PlayerProxy ZeroBuyProxy
RechargeProxy GuideNewProxy GuildProxy BanquetProxy LimitGiftProxy LimitTimeConsumeProxy ChatPrivateProxy ArenaProxy
WishTreeProxy ShopProxy RankProxy SuperFactoryProxy FightProxy MainlineProxy ManorProxy StallProxy IdentityProxy
ExpireTimerProxy RPProxy NoticeProxy ErrorCodeProxy BattleProxy BargainProxy KFChallengeRankProxy
KFChallengeGuildRankProxy PuckyProxy CyclicityActivityProxy PetProxy ADProxy GlazedPagodaProxy FlopProxy
TalentRecruitProxy ZodiacProxy KfLimitRankProxy GuildMassProxy DyRechargeEggProxy FashionCompetitionProxy
SelectShopNewProxy DyCumulativeChargeProxy GuildNoctivagantProxy RedPacketProxy GuildBargainProxy DiamondConsumeProxy
CommonProxy LimitLotteryProxy LimitBeneProxy ActivityRankProxy DyRankActivityProxy DyOneYuanBuyProxy
DyFirstChargeProxy DyRechargeActivityProxy DynamicTaskProxy IndustryProxy GrowFundProxy DynamicTreasureProxy
DyLimitBuyGiftProxy ClothingSuitShowProxy SevenDayActivityDyProxy DirectBuyProxy GuildFeastProxy GuildPublicityProxy
WxShareProxy ADGodBlessProxy LuckyCatProxy ChangeProxy SilkRoadProxy StochasticRechargeProxy BuildingStarNewProxy
ObservatoryProxy FeastProxy RewardRecoveryProxy CornucopiaProxy WxFunctionProxy BlessLotteryProxy InvestProxy
NormalClothingProxy DressSaleProxy FuncForeshowProxy TempleProxy NewHandGiftProxy ClimbingProxy PayPuzzleProxy
SuitProxy DynamicActivityItemProxy GuildNameProxy MainCityRollingProxy CustomerProxy RankStageRewardProxy KFStallProxy
SpokesmanProxy CdkProxy RemoteProxy DesignWorkshopProxy CollectWordProxy FurnitureLotteryProxy ClothingReturnProxy
OnlinerewardsProxy SendWanChongProxy StartScratchRechargeProxy BigGiftProxy LuckyTurnProxy EggMachineProxy
DestinyProxy EnterGameProxy CustomRumorProxy HouseEliteProxy PrivilegeProxy InvestFundProxy DisBlessingsProxy
HouseTurntableProxy ExpertPurchaseProxy TeshanProxy OneYuanProxy OneYuanNobleProxy OneYuanDisappearProxy
TreasureInfoProxy ZhouTianProxy ZsServiceProxy LuckyDrawProxy ShzfProxy SkyGiftProxy`
  .trim()
  .split(/\s+/);

/** Registers the proxies that are new, then sorts all registered proxies. */
export function registerProxies(classes: ReadonlyMap<string, ProxyClass>) {
  const { it: facade } = AppFacade;
  const { proxyMap } = facade.model;
  // The set drops repeated names and keeps their first position, so listed names come first and
  // the remaining keys of `classes` follow in their own order.
  for (const name of new Set([...proxyOrder, ...classes.keys()])) {
    const type = classes.get(name);
    // A listed name without a class in this call is skipped. A proxy that is already registered
    // keeps its instance, and with it the data it holds.
    if (type && !facade.hasProxy(name)) facade.registerProxy(new type());
  }
  // The set copies the keys before the loop starts. Walking the live map instead would meet each
  // entry again after it is moved to the end, and the loop would not finish.
  for (const name of new Set([...proxyOrder, ...proxyMap.keys()])) {
    const proxy = proxyMap.get(name);
    if (!proxy) continue;
    // Setting an existing key leaves it at its old position, so it has to be deleted first. For
    // example, BagProxy, LoginProxy becomes LoginProxy, BagProxy after both have been moved.
    proxyMap.delete(name);
    proxyMap.set(name, proxy);
  }
}
