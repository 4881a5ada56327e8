/** Functions for links to features that are always in the game, such as the main city, shops, talents and the guild. */
import { eCHAT_TAB } from '../../core/defs/eCHAT_TAB';
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { eShopId } from '../../core/defs/eShopId';
import { MainCityTab } from '../../core/defs/MainCityTab';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { AppFacade } from '../../framework/AppFacade';
import { EventCenter } from '../../framework/EventCenter';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { SdkUtils } from '../../sdk/SdkUtils';
import { BuildingProxy } from '../building/BuildingProxy';
import { DressUtil } from '../dress/DressUtil';
import { FriendUtil } from '../friend/FriendUtil';
import { GuildHelper } from '../guild/GuildHelper';
import { InvestProxy } from '../invest/InvestProxy';
import { ItemUtils } from '../item/ItemUtils';
import { SpokesmanProxy } from '../spokesman/SpokesmanProxy';
import { TempleRefMgr } from '../temple/TempleRefMgr';
import { VehicleUtil } from '../vehicle/VehicleUtil';
import { VipProxy } from '../vip/VipProxy';
import {
  openBargain,
  openHoneyClub,
  openInvestments,
  openManorWorkshop,
  showRenown,
  soulMateAndGiftJump,
} from './steps';
import {
  cityTab,
  gated,
  inGuild,
  open,
  push,
  recorded,
  run,
  same,
  shop,
  through,
  type Ways,
  when,
  withExtra,
} from './ways';

/**
 * Compared with `jump.source` to recognize links that start in the main city. It works only
 * because callers pass a screen's name as the source, so it has to stay equal to the name they
 * use.
 */
const MAIN_CITY = 'MainCityView';
/** Tabs of the recruiting screen, where the player pays with tickets or with points. */
const [TICKETS, POINTS] = [0, 1];

/** Returns true if a player holds the title of spokesman (代言人). Returns false while the server chooses the next one. */
const hasSpokesman = () => !!SpokesmanProxy.re.curVO && !SpokesmanProxy.re.isSettlementTime;

/**
 * Conditions and logging are nested, and the order matters: in `gated(…, recorded(…))`, a tap on a
 * locked feature isn't logged, because the inner function never runs. `recorded` opens nothing
 * itself, so its list of names has to be kept in step with what the function inside it opens.
 * Ranges compute an index from the link's ID and need consecutive IDs: `BUILDING_1` gives shop 1
 * and the next ID shop 2, while `Temple1` gives index 0 of the temple list. Entries built with
 * `run` return true whatever their step does, so a failure inside the step isn't visible to the
 * caller.
 */
export const featureWays: Ways = {
  // ---- payments, gift codes and customer service
  [eGetWay.RECHARGE_DIAMOND]: recorded(
    ['RechargeDiamondView'],
    // Without `fnId`, the tab for soul jade would open instead of the tab for diamonds.
    run(({ fnId }) => UIHelper.showRechargeDiamondView(fnId)),
  ),
  [eGetWay.SoulJadeRecharge]: recorded(
    ['RechargeDiamondView'],
    run(() => UIHelper.showRechargeDiamondView(eFnId.SoulJadeRecharge)),
  ),
  [eGetWay.LifelongPrivilege]: open('RechargeCardView', () => TabArgs.create({ data: eFnId.LifelongPrivilege })),
  [eGetWay.ADGodBless]: open('ADGodBlessMain'),
  [eGetWay.JIHUOMA]: open('UserCDKeyDialog'),
  [eGetWay.TeShanVq]: open('PtvqMainDialog'),
  [eGetWay.TeShanKw]: open('KwDialog'),
  [eGetWay.ZsService]: open('ZsServiceMainDialog'),
  [eGetWay.vipCustomer]: open('VipCustomerView'),

  // ---- player, items and shops
  ...same([eGetWay.PLAYER_INFO_VIEW, eGetWay.Identity_Reward], open('IdentityInfoView')),
  [eGetWay.IDENTITY_UPGRADE]: open('IdentityPreView'),
  ...same(
    [eGetWay.VIP, eGetWay.Vip],
    recorded(
      ['VipDetailView'],
      run(({ source }) => VipProxy.re.openVipDetailView(source)),
    ),
  ),
  [eGetWay.VipChargeGift]: open('VipChargeGift', withExtra),
  [eGetWay.MoneyCard]: run(() => ItemUtils.moneyNotEnough()),
  [eGetWay.RENOWN_PATH]: recorded(['ItemInfoDialog'], run(showRenown)),
  [eGetWay.Mount_Shop]: shop(eShopId.VehicleShop, ({ source }) => source),
  [eGetWay.Fu_Zhuan_Dian]: shop(eShopId.ClothesShop, ({ source }) => source),
  [eGetWay.SoulmateShop]: shop(eShopId.soulmateShop, ({ source }) => source),
  [eGetWay.PET_LOTTERY_SHOP]: shop(eShopId.PetShop),
  [eGetWay.InvestShop]: shop(eShopId.InvestShop),
  [eGetWay.Diamond_Shop]: shop(eShopId.HundredGoodsShop),
  [eGetWay.Arena_Shop]: shop(eShopId.ArenaShop),
  // Written as a function of its own because the shop depends on the jump, while `shop` needs its
  // ID when the link is built. The choice is therefore made again on each tap.
  [eGetWay.Diamonds_Shop]: (jump) => {
    // Both conditions must hold. With recharging hidden, a link from the main city leads to the
    // other shop, but the same link from a different screen, or without a source, still leads to
    // `HundredGoodsShop`. The comparison is strict, so a source that is an array or a number never
    // matches.
    const isHidden = jump.source === MAIN_CITY && SdkUtils.hideRecharge;
    // No source function is passed, so the shop receives an empty string as its source, unlike
    // `Mount_Shop`, which hands on `jump.source`. A numeric `jump.extra` still reaches the shop as
    // the item to show; zero or text that isn't a number becomes undefined.
    return shop(isHidden ? eShopId.TalentFixShop : eShopId.HundredGoodsShop)(jump);
  },
  [eGetWay.Guild_Shop]: inGuild(shop(eShopId.GuildShop), () => Lang.p5),
  [eGetWay.FENG_YA_GE]: shop(eShopId.TalentFixShop),
  [eGetWay.FARM_SHOP]: gated(eFnId.farm, shop(eShopId.FarmShop)),
  [eGetWay.FASHION_SHOW_SHOP]: shop(eShopId.FashionShowShop),
  [eGetWay.STALL_SHOP]: shop(eShopId.StallShop),
  [eGetWay.MANOR_SHOP]: gated(eFnId.manor, shop(eShopId.ManorShop)),
  [eGetWay.SilkRoadShop]: shop(eShopId.SilkRoadShop),

  // ---- main city and the player's shops
  [eGetWay.MAINLINE]: recorded(['MainlineChapterView'], (jump) => {
    // `cityTab` closes open screens too, but only those whose `isDialog()` returns true. Removing
    // this screen by its name doesn't depend on that check. It happens before the tab changes, so
    // the detail screen isn't left open by this link.
    ViewMgr.it.popByName('DressDetailView');
    // Closes the remaining dialogs except the main task dialog, then sends the event that changes
    // the tab, with `jump.source` as its second value. The result is always true.
    // `MainlineChapterView` is only the name noted in the log; nothing here opens it directly.
    return cityTab(MainCityTab.Mainline)(jump);
  }),
  [eGetWay.TALENT]: recorded(['TalentInfoView'], cityTab(MainCityTab.Talent)),
  [eGetWay.BUILDING]: cityTab(MainCityTab.Building),
  [eGetWay.mainShop]: cityTab(MainCityTab.mainShop),
  [eGetWay.HOME]: recorded(
    ['HomeView'],
    run(() => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.Home, 'MainHallView')),
  ),
  ...same(
    through(eGetWay.BUILDING_1, eGetWay.BUILDING_8),
    run(({ id }) => BuildingProxy.re.enterShop(id - eGetWay.BUILDING_1 + 1)),
  ),
  // Does two things in turn: it switches the main city to the shop tab, then opens the activity
  // dialog. Only the second step decides the result and appears in the log of taps, since the tab
  // change goes through neither `open` nor `recorded`.
  [eGetWay.MARKETING_VIEW]: (jump) => {
    // Sends the event directly instead of using `cityTab`. So dialogs that are already open aren't
    // closed, and listeners get no source. Replacing it with `cityTab` would change both.
    EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.mainShop);
    // Returns what opening the dialog returns, so this link can report a failure, although the tab
    // change has been sent by then and isn't undone. Links made with `cityTab` can't report one.
    return open('ActivityDialog')(jump);
  },
  [eGetWay.Building_Detail_By_Less_Worker]: run(() => BuildingProxy.re.openBuildingDetailByLessWorker()),
  [eGetWay.BUILDING_EXTENSION]: run(() => BuildingProxy.re.openBuildingExtension()),
  [eGetWay.BUILDING_SEND]: run(() => BuildingProxy.re.openBuildingSend()),
  [eGetWay.BUILDING_RECRUIT]: run(() => BuildingProxy.re.openBuildingRecruit()),
  [eGetWay.EARNINGS]: open('BuildingMakeMoneyDialog'),
  [eGetWay.LeafEvent]: open('LeafEventView'),

  // ---- talents (staff members)
  [eGetWay.TALENT_SHOP]: open('TalentRecruitView'),
  [eGetWay.TalentRecruit]: open('TalentRecruitView', () => TICKETS),
  [eGetWay.TalentRecruitPoint]: open('TalentRecruitView', () => POINTS),
  [eGetWay.Global_Talent]: open('GlobalTalentView'),
  // Reports success even if the zodiac is locked and doesn't open. Links to other locked features report a failure.
  [eGetWay.Zodiac]: (jump) => gated(eFnId.Zodiac, open('ZodiacMainMediator'))(jump) ?? true,

  // ---- clothes
  [eGetWay.Dress_Decompose]: recorded(
    ['DressDecomposeView'],
    run(() => DressUtil.openDressDecomposeView()),
  ),
  [eGetWay.Dress_Suit]: open('DressSuitListView'),
  [eGetWay.Wardrobe]: recorded(
    ['DressWardrobeView'],
    run(() => DressUtil.openDressWardrobeView()),
  ),
  [eGetWay.DressUp]: recorded(
    ['DressMainView'],
    run(({ source }) => DressUtil.openDressMainView(source)),
  ),
  [eGetWay.FASHION_SHOW]: push('ClothingSuitShowView'),
  [eGetWay.CLOTHES_TARGET]: open('ClothesTargetView'),
  [eGetWay.YunXiangGe]: push('ColouredGlazeView', () => [eShopId.buildingStarShop]),
  [eGetWay.SuitUpgrade]: push('DressSuitUpgradeListView'),
  [eGetWay.DesignWorkshop]: open('DesignWorkshopView'),
  [eGetWay.clothingReturn]: open('ClothingReturnMainView', withExtra),
  [eGetWay.FashionCompetition]: open('FashionCompetitionView'),

  // ---- story and battles
  [eGetWay.Bargain]: recorded(['BargainMainView'], run(openBargain)),
  [eGetWay.arena]: open('ArenaMainDialog'),
  [eGetWay.mainlineClothes]: open('MainlineClothesView', withExtra),

  // ---- soulmates
  ...same(
    [eGetWay.mihui_MY, eGetWay.mihui_SGMY, eGetWay.mihui_LY, eGetWay.mihui_STH],
    gated(eFnId.mihui, recorded(['SoulmateHoneyClubDialog'], run(openHoneyClub))),
  ),
  ...same(
    through(eGetWay.SOUL_MATE_GIFT1, eGetWay.SOUL_MATE_GIFT4),
    run(({ id, source, click }) => soulMateAndGiftJump(id - eGetWay.SOUL_MATE_GIFT1 + 1, source, click)),
  ),
  [eGetWay.Yuan_You_Tian_Ding]: gated(eFnId.soulmate, open('SoulmateDialog')),
  [eGetWay.Song_Li]: open('SoulmateDialog'),
  [eGetWay.SoulmateMeetCard]: open('SoulmateMeetCardDialog'),

  // ---- vehicles, pets, manor and farm
  [eGetWay.VEHICLE_GARAGE]: run(({ source, click }) => VehicleUtil.showVehicleGarageView(source, click ?? undefined)),
  [eGetWay.PET_LOTTERY]: open('PetLotteryView'),
  [eGetWay.PetBag]: open('PetBag'),
  [eGetWay.home]: open('ManorMain'),
  [eGetWay.homeBook]: recorded(
    ['ManorMain', 'ManorBookMain'],
    push('ManorMain', () => [null, false, () => ViewMgr.it.pushByName('ManorBookMain')]),
  ),
  [eGetWay.ManorMake]: recorded(['ManorMain', 'ManorBookMain'], run(openManorWorkshop)),
  [eGetWay.FARM]: gated(eFnId.farm, open('FarmView')),

  // ---- guild
  ...same(
    [eGetWay.SHANG_HUI, eGetWay.Guild_Juanxian],
    run(({ source, click }) => GuildHelper.joinGuildModel(source, null, click)),
  ),
  [eGetWay.GuildFeastUserItem]: inGuild(
    run(() => AppFacade.it.sendNotification(NotifyName.Open_GuildFeastMain)),
    () => Lang.p496,
  ),

  // ---- other players and messages
  [eGetWay.rank]: open('RankMain'),
  [eGetWay.Friends]: recorded(
    ['FriendView'],
    run(() => FriendUtil.openFriendView()),
  ),
  [eGetWay.Chat]: open('ChatDialogView', () => [eCHAT_TAB.WORLD]),
  [eGetWay.Email]: open('EmailView'),
  [eGetWay.Change]: open('ChangeDialog'),

  // ---- business and trade
  [eGetWay.investor]: openInvestments,
  [eGetWay.Invest]: when(() => InvestProxy.re.getInvestInfoVO()?.isActOpen(), open('InvestMain')),
  [eGetWay.InvestFund]: open('InvestFundDialog'),
  [eGetWay.SUPER_FACTORY_Production]: open('SuperFactoryNewView'),
  [eGetWay.SUPER_FACTORY_Compete]: open('SuperFactoryNewView'),
  [eGetWay.STALL]: open('StallArenaView'),
  [eGetWay.kfStall]: open('KFStallStreetView'),
  [eGetWay.SilkRoad]: push('SilkRoadMainView'),

  // ---- temple and titles
  [eGetWay.Temple]: open('TempleBuilding'),
  ...same(
    through(eGetWay.Temple1, eGetWay.Temple5),
    open('TempleMain', ({ id }) => TempleRefMgr.it.getRefs()[id - eGetWay.Temple1]),
  ),
  // Without a spokesman, or during settlement, `!hasSpokesman()` is true and `||` stops there:
  // nothing opens, no message appears, and the link still counts as successful. For example, an
  // empty `curVO` makes `hasSpokesman()` false and the result true. Otherwise the result is that
  // of opening the screen. `when` would behave differently: it would show a message and return
  // false. The check runs on each tap, so the link follows the change from settlement to a new
  // spokesman.
  [eGetWay.spokesman]: (jump) => !hasSpokesman() || open('SpokesmanCountView')(jump),
  [eGetWay.CustomRumor]: open('CustomRumorMain'),
};
