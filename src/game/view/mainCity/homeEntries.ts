/** Buildings on the Home tab (家园) of the main city, and the features that they open. */
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import type { PointerEvent } from '../../../engine';
import type { ScreenName } from '../../../gen/screens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { FarmProxy } from '../../../model/farm/FarmProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { SoulmateUtil } from '../../../model/soulmate/SoulmateUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { dressCtrl } from '../dress/dressCtrl';

export interface HomeEntry {
  box: string;
  image: string;
  /** Feature that must be unlocked before the building can be used. Undefined if the building is always unlocked. */
  fnId?: eFnId;
  /** Name of the screen that `enter` opens. Only used to log the player's taps. */
  screen: ScreenName;
  badge(): string | undefined;
  enter(event: PointerEvent): unknown;
}

const HOME = 'HomeView';

/** Returns the player's favourite soulmate, who is shown at home. */
export const favourite = () => SoulmateProxy.re.getFavorite();

function openHoneyClub() {
  const companion = favourite();
  if (companion) ViewMgr.it.pushByName('SoulmateHoneyClubDialog', companion.soulmateRefId);
}

function honeyBadge() {
  const companion = OpenMgr.checkOpenId(eFnId.mihui) ? favourite() : null;
  return companion ? RPSoulmatePath.soulmateMainMHBasePath2(companion.soulmateRefId) : undefined;
}

const all: readonly HomeEntry[] = [
  {
    box: 'boxDress',
    image: 'imgDress',
    screen: 'DressMainView',
    badge: () => dressCtrl.getBasePath(),
    enter: () => DressUtil.openDressMainView(HOME),
  },
  {
    box: 'boxSoulmate',
    image: 'imgSoulmate',
    fnId: eFnId.soulmate,
    screen: 'SoulmateDialog',
    badge: () => RPPathMgr.fnId2(eFnId.leaf, eFnId.soulmate),
    enter: () => SoulmateUtil.openSoulmateMainView(HOME),
  },
  {
    box: 'boxDesignWorkshop',
    image: 'imgDesignWorkshop',
    fnId: eFnId.DesignWorkshop,
    screen: 'DesignWorkshopView',
    badge: () => RPPathMgr.prePath(eFnId.DesignWorkshop),
    enter: () => ViewMgr.it.pushByName('DesignWorkshopView'),
  },
  {
    box: 'boxHoney',
    image: 'imgHoney',
    fnId: eFnId.mihui,
    screen: 'SoulmateHoneyClubDialog',
    badge: honeyBadge,
    enter: openHoneyClub,
  },
  {
    box: 'boxFarm',
    image: 'imgFarm',
    fnId: eFnId.farm,
    screen: 'FarmView',
    badge: () => FarmProxy.re.getRPPath(),
    enter: () => ViewMgr.it.pushByName('FarmView'),
  },
  {
    box: 'boxManor',
    image: 'imgManor',
    fnId: eFnId.manor,
    screen: 'ManorMain',
    badge: () => ManorProxy.re.getRPManorPath(),
    enter: () => ViewMgr.it.pushByName('ManorMain'),
  },
  {
    box: 'boxClothes',
    image: 'imgClohtes',
    screen: 'DressSuitUpgradeListView',
    badge: () => dressCtrl.getUpgradePath(),
    enter: (event) => GetWayMgr.it.pushMediatorOfId(eGetWay.SuitUpgrade, HOME, event),
  },
];

/** Buildings on the Home tab of the main city. If a building's feature is locked, a tap shows how to unlock it. */
export const homeEntries = all.map((entry) => ({
  ...entry,
  enter(event: PointerEvent) {
    if (entry.fnId && !OpenMgr.checkTipsOpen(entry.fnId, event)) return;
    BeMgr.it.bindView(entry.screen, BeTransVO.create(event.target));
    entry.enter(event);
  },
}));
