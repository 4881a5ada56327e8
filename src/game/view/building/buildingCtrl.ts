/** Badges (red dots) of the player's shops, for example when the player can extend a shop or hire workers. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { timer } from '../../../engine';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { BadgeExtra } from '../../../framework/RPMgr';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import type { BuildingRef } from '../../../model/building/config/BuildingRefMgr';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import {
  type FurnitureRef,
  type FurnitureSlotRef,
  IndustryRefMgr,
} from '../../../model/building/config/IndustryRefMgr';
import type { IndustryInfoVO } from '../../../model/building/IndustryInfoVO';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { FightUtil } from '../../../model/talent/FightUtil';
import { calculateTogether } from '../../../model/talent/strengthOf';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { type Follows, itemCount, itemKind } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdItemType } from '../../../runtime/net/protocol/enums';

/**
 * Switches the shop badges on and off under paths made of the main shop's function id, the shop's
 * id and a badge name. `follows` ties the check methods to events and item changes, and `throttle`
 * runs all five groups of checks in a row. The checks walk through the owned shops, compare costs
 * or talents with what the player has, and pass the result to `set`, which hands it to the one
 * `ShopFn`. The talent check is the only delayed one: it goes through a timer, so its badges
 * change later than the others.
 */
const DELAY = 16;
/**
 * Number of workers whose price the hiring badge looks at, so a player who can only pay for fewer
 * gets no badge.
 */
const WORKERS_AT_ONCE = 10;
const KINDS = [1, 2, 3];
const up = { skinType: eRpSkinType.upType };

/** Returns the shops that the player owns, or an empty list before the login. */
function shops() {
  if (!GlobalData.isPlayer) return [];
  return BuildingUtil.getBuildingRef().flatMap((row) => {
    const info = BuildingProxy.re.getIndustryInfoVO(row.refId);
    // The empty list makes `flatMap` drop the shop, both when it has no info and when it is still
    // locked.
    return info?.isUnlock ? { row, info } : [];
  });
}

class ShopFn extends RPBaseFn {
  /**
   * Adds no condition here, because the flag that reaches `toggle` already carries the result of
   * the check.
   */
  protected override onCheck() {
    return true;
  }
}

class BuildingCtrl extends RPFnCtrl {
  /**
   * The keys are names of methods in this class, so a renamed check must be renamed here too.
   */
  override readonly follows: Follows<BuildingCtrl> = {
    throttle: ['UnlockIndustry', 'BuildingLevelUp'],
    checkBuildDecorateBuild: ['BuildingFurnitureUnlock', 'BuildingFurnitureUnlockBc', 'BuildingFurnitureSlotUnlockBc'],
    checkBuildAppointment: ['IndustryTalentOpera', 'FIGHT_ATTR_CHANGE', itemKind(CmdItemType.talentReward)],
    checkBuildPeopleEnough: ['IndustryRecruitment', 'ITEM_FREQUENTLY_CHANGED', itemCount(eItem.DOLLAR)],
    checkLuckyCat: ['BuildingCatActiveBc', itemKind(CmdItemType.bell)],
    checkBuildExtensionRP: [itemCount(eItem.OLD_CITY_ITEM2)],
  };
  protected readonly fn = new ShopFn(this, eFnId.mainShop);

  /**
   * A new shop or level can change several badges at once: the level decides the next extension
   * price and also which furniture slots are open.
   */
  override throttle() {
    this.checkBuildExtensionRP();
    this.checkBuildPeopleEnough();
    this.checkBuildAppointment();
    this.checkBuildDecorateBuild();
    this.checkLuckyCat();
  }

  /**
   * Returns the flag unchanged, so that a check can switch its badge and report the result in one
   * step. The shop id and the name must be the same for on and off, or the old badge would stay
   * lit.
   */
  private set(isOn: boolean, buildingRefId: number, name: string, extra?: BadgeExtra) {
    this.fn.toggle(isOn, RPPathMgr.p3(RPPathMgr.fnId(eFnId.mainShop), buildingRefId, name), extra);
    return isOn;
  }

  private get isOpen() {
    return this.isUse(eFnId.mainShop);
  }

  // ---- badges for shop extensions and workers

  checkBuildExtensionRP() {
    for (const { row } of shops()) this.checkBuildExtensionRP1(row);
  }

  /**
   * Looks up the shop itself instead of using `shops`, so it also accepts a locked or unknown
   * shop, whose badge goes off.
   */
  checkBuildExtensionRP1({ refId }: Pick<BuildingRef, 'refId'>) {
    const info = BuildingProxy.re.getIndustryInfoVO(refId);
    const { it: levels } = IndustryLevelRefMgr;
    // The next level must have a row, but the price stands in the row of the current level: going
    // from level 4 to 5 costs what row 4 says. At the last level there is no next row, so the
    // badge goes off.
    const isGrowing = !!info?.isUnlock && !!levels.getIndustryLevelRefById(info.level + 1);
    const [cost] = ItemUtils.design2itemList((isGrowing && levels.getIndustryLevelRefById(info.level)?.cost) || '');
    const canPay = !!cost && ItemUtils.getResItemNum(cost.itemRefId) >= cost.count;
    return this.set(this.isOpen && this.isUse(eFnId.buildingKj) && canPay, refId, 'Extend', up);
  }

  checkBuildPeopleEnough() {
    for (const { row, info } of shops()) {
      // Without a row for the player's level the limit is 0, which keeps the badge off.
      const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
      const [cost] = BuildingUtil.getRecruitNumCost(info.industryRefId, info.workerNum, WORKERS_AT_ONCE);
      // Multiplies the price below: with a factor of 0.9, a price of 1,000 needs only 900 in
      // stock.
      const factor = GuildUtil.getAdditionOfBuildingId(info.industryRefId);
      const canPay = !!cost && ItemUtils.getResItemNum(cost.itemRefId) >= cost.count * factor;
      // 'Extension' is the badge for hiring workers, while 'Extend' above belongs to the shop's
      // level. Swapping them would light the wrong badge.
      this.set(this.isOpen && info.workerNum < most && canPay, row.refId, 'Extension', up);
    }
  }

  // ---- badges for assigning talents

  checkBuildAppointment() {
    // Only schedules the check, 16 frames ahead, so the badges still show the old state when this
    // method returns.
    timer.frameOnce(DELAY, this, this.checkSeats);
  }

  private checkSeats() {
    // `shops` has its own login check, but the talents are read before it is called.
    if (!GlobalData.isPlayer) return;
    TalentProxy.re.isBuilding();
    // A talent without a shop has an id of 0 or less. One answer serves all shops, because a free
    // talent isn't tied to any of them.
    const hasFree = TalentProxy.re.talentInfoVOs.some(({ buildingRefId }) => buildingRefId <= 0);
    calculateTogether(() => {
      for (const { row, info } of shops()) {
        this.set(this.isOpen && this.canSeatBetter(info, hasFree), row.refId, 'Settle');
      }
    });
  }

  /**
   * A taken seat counts if a talent with a higher profit is found for it. An empty seat counts
   * only if it is unlocked and some talent is free.
   */
  private canSeatBetter({ refId, talentInfo }: IndustryInfoVO, hasFree: boolean) {
    return talentInfo.some((seat) =>
      seat.refId > 0 ? FightUtil.getHigherProfitTalent(refId, seat.refId) : seat.unlock && hasFree,
    );
  }

  // ---- badges for furniture

  checkBuildDecorateBuild() {
    for (const { row } of shops()) {
      const isOn = IndustryRefMgr.it.getSlotRefs(row.refId).some((slot) => this.checkBuildDecorateSlot(slot.refId));
      this.set(this.isOpen && isOn, row.refId, 'Decorate', { isOptional: true });
    }
  }

  checkBuildDecorateSlot(slotId: number) {
    return KINDS.some((kind) => this.checkBuildDecorateSlotType(slotId, kind));
  }

  /**
   * Needs an existing slot that the shop's level has opened, and at least one piece of this kind
   * that the player can buy now.
   */
  checkBuildDecorateSlotType(slotId: number, kind: number) {
    const slot = IndustryRefMgr.it.getSlotRef(slotId);
    return !!slot && isSlotOpen(slot) && IndustryRefMgr.it.getFurnitureRefs(slotId, kind).some(canUnlock);
  }

  // ---- badges for lucky cats

  checkLuckyCat() {
    for (const { row } of shops()) {
      const cat = LuckyCatProxy.re.getLuckyCatVO(row.refId);
      const bells = ItemUtils.getResItemNum(cat?.getBuildingCatRef()?.levelItemId ?? 0);
      // A shop without a cat, or with one at level 0, gets no badge. Testing the level first also
      // keeps `getCatLevelRef` from being called on a missing cat.
      this.set(!!cat?.catLevel && bells >= cat.getCatLevelRef().costCount, row.refId, 'LuckyCat');
    }
  }
}

/**
 * The number after the first underscore is the shop level needed: `1_20` opens the slot at level
 * 20. A shop without info counts as level 0.
 */
function isSlotOpen({ condition, buildingRefId }: FurnitureSlotRef) {
  const level = BuildingProxy.re.getIndustryInfoVO(buildingRefId)?.level ?? 0;
  return level >= Number(condition.split('_')[1]);
}

/** Returns true if this furniture should cause a badge: the player can buy it, and it doesn't cost diamonds. */
function canUnlock({ refId, playerLevel, cost, preRefId }: FurnitureRef) {
  // Only the first entry of the cost is compared, and furniture without a price gives no badge. A
  // `preRefId` of 0 means that no other piece has to be bought first.
  const { re } = IndustryProxy;
  const [price] = ItemUtils.design2itemList(cost);
  return (
    !re.isFurnitureUnlock(refId) &&
    playerLevel <= GlobalData.player.level &&
    !!price &&
    price.itemRefId !== eItem.DIAMONDS &&
    ItemUtils.getResItemNum(price.itemRefId) >= price.count &&
    (!preRefId || re.isFurnitureUnlock(preRefId))
  );
}

export const buildingCtrl = new BuildingCtrl();
