/** Buildings on the main street of the city, and the features that they open. */
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eShopId } from '../../../core/defs/eShopId';
import type { PointerEvent } from '../../../engine';
import { opener } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BlessLotteryMgr } from '../../../model/blessLottery/BlessLotteryMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildHelper } from '../../../model/guild/GuildHelper';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { SdkUtils } from '../../../sdk/SdkUtils';

type Enter = (event: PointerEvent) => unknown;

export interface Door {
  picture: string;
  fnId: eFnId;
  /** True if the building has a name plate. The name plate is grey while the feature is locked. */
  hasPlate: boolean;
  enter: Enter;
}

const STREET = 'MainShopView';
const DIAMOND_WISHES = 1;

const jump =
  (way: eGetWay): Enter =>
  (event) =>
    GetWayMgr.it.pushMediatorOfId(way, STREET, event);

const jumpPlain =
  (way: eGetWay): Enter =>
  (event) =>
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);

const openBlessing = () =>
  ViewMgr.it.pushByName(BlessLotteryMgr.it.isShowRp ? 'BlessLotteryMainView' : 'BlessLotteryResultView');

/** Building that opens a feature. If the feature is still locked, a tap shows how to unlock it. */
const door = (picture: string, fnId: eFnId, enter: Enter): Door => ({
  picture: `maincity_building_${picture}`,
  fnId,
  hasPlate: true,
  enter: (event) => OpenMgr.checkTipsOpen(fnId, event) && enter(event),
});

const clothesShop = door('jst', eFnId.dressShop, (event) =>
  ShopProxy.re.openShopViewById(eShopId.ClothesShop, STREET, null, event),
);

/** All buildings, by the name of their box in the layout. */
export const cityDoors = {
  boxArena: door('jsh', eFnId.arena, jump(eGetWay.arena)),
  boxInvestment: door('bt', eFnId.investor, jump(eGetWay.investor)),
  boxGuild: door('aa', eFnId.guild, (event) => GuildHelper.joinGuildModel(STREET, null, event)),
  boxSilkWay: door('aa', eFnId.SilkRoad, jump(eGetWay.SilkRoad)),
  boxBargain: door('kz', eFnId.Bargain, jump(eGetWay.Bargain)),
  boxVehicle: door('bb', eFnId.vehicle, (event) => VehicleUtil.showVehicleGarageView(STREET, event)),
  boxGlobalTalent: door('lc', eFnId.globalTalent, opener('GlobalTalentView')),
  boxStall: door('sczl', eFnId.stall, opener('StallArenaView')),
  boxTalentShop: door('rcsc', eFnId.talentRecruit, jumpPlain(eGetWay.TalentRecruit)),
  boxWishTree: door(
    'xys',
    eFnId.wishTree,
    opener('WishTreeView', () => [DIAMOND_WISHES, STREET]),
  ),
  // Ignores taps while an app store reviews the game.
  boxClothesShop: { ...clothesShop, enter: (event) => !SdkUtils.hideRecharge && clothesShop.enter(event) },
  boxPetCall: door('zhp', eFnId.petLottery, jump(eGetWay.PET_LOTTERY)),
  boxClothesShow: door('kz', eFnId.fashionShow, opener('ClothingSuitShowView')),
  boxTalkHall: door('jst', eFnId.LeafEvent, jumpPlain(eGetWay.LeafEvent)),
  boxBuy: door('zhp', eFnId.supper, opener('SuperFactoryNewView')),
  boxBanquet: door('rcsc', eFnId.BuildingStar, () => ViewMgr.it.pushByName('BuildingNewStarMainView')),
  boxBlessLottery: door('smt', eFnId.blessLottery, openBlessing),
  boxTemple: door('wlcs', eFnId.Temple, jump(eGetWay.Temple)),
  boxFamous: door('jjc', eFnId.bigFour2, jump(eGetWay.BigFour2)),
  // Building in the background. While the pets are locked, a tap shows how to unlock them. Later, a tap does nothing.
  boxPetHome: { ...door('jsh', eFnId.pet, () => {}), hasPlate: false },
} satisfies Record<string, Door>;

export type DoorName = keyof typeof cityDoors;
