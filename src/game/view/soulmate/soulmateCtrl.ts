/**
 * Badges (red dots) for what the player can do with soulmates (知己): presents, skills, clothes, life stories, chapters,
 * cards and shops.
 */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { EnumRp } from '../../../core/defs/EnumRp';
import { ESoulmateId } from '../../../core/defs/ESoulmateId';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eStars } from '../../../core/defs/eStars';
import { Global } from '../../../core/defs/Global';
import { timer } from '../../../engine';
import { eRpSkinType } from '../../../framework/RPFactory';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { SoulmateChapterRefMgr } from '../../../model/soulmate/config/SoulmateChapterRefMgr';
import { SoulmateGiftRefMgr } from '../../../model/soulmate/config/SoulmateGiftRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateSkillLevelRefMgr } from '../../../model/soulmate/config/SoulmateSkillLevelRefMgr';
import { RPSoulmatePath as Path } from '../../../model/soulmate/RPSoulmatePath';
import type { SoulmateCardVO } from '../../../model/soulmate/SoulmateCardVO';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { SoulmateUtil } from '../../../model/soulmate/SoulmateUtil';
import { type Follows, itemCount, itemKind, savedKey, shopNews } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';
import { CmdItemType, TaskState } from '../../../runtime/net/protocol/enums';
import { seenClothes } from './seenClothes';

/**
 * Turns badges on and off by comparing what the player owns with what soulmates' presents, skills,
 * clothes, stories, cards and shops ask for. One shared controller holds the checks: `init` runs
 * some of them, `SoulmateFn.onCheck` runs others, and `follows` names the changes that concern a
 * check. A check reads the proxies and config tables afresh, keeps no result of its own, and
 * writes the outcome to a path from `Path`, where views such as the skill icon pick it up. The
 * checks for skills and shops run some frames after they are asked for, so their badges aren't up
 * to date right after the call.
 */
const { upType, newType, defalut } = eRpSkinType;
/** Frames to wait before a check, so that several changes cause only one check. */
const DELAY = 16;

/**
 * The shop whose goods decide the card shop badge of a soulmate. Keep it in step with the
 * `shopNews` entries of `soulmateMeetShop` in `follows`, or a change in a new shop won't be listed
 * for that check.
 */
const cardShops: Record<number, eShopId> = {
  [ESoulmateId.MY]: eShopId.SoulmateMeetShop1,
  [ESoulmateId.SGMY]: eShopId.SoulmateMeetShop2,
  [ESoulmateId.STH]: eShopId.SoulmateMeetShop3,
  [ESoulmateId.LY]: eShopId.SoulmateMeetShop4,
};

class SoulmateFn extends RPBaseFn<SoulmateCtrl> {
  /**
   * Presents, skills, clothes, cards and the EDGE badges aren't part of `init`, so this is where
   * their first check comes from.
   */
  protected override onCheck() {
    const { owner } = this;
    owner.soulmateGift();
    owner.soulmateSkill();
    owner.soulmateYyDd();
    owner.soulmateSamsungTreasure();
    owner.soulmateClothing();
    owner.soulmateMeetRedPoint();
    return true;
  }
}

class SoulmateCtrl extends RPFnCtrl {
  /**
   * Keys are the names of check methods in this class, so rename both together. A list should
   * cover the data that its check reads: `soulmateMHShop` has `itemKind(CmdItemType.clothing)`
   * because goods that the player already owns don't count there.
   */
  override readonly follows: Follows<SoulmateCtrl> = {
    soulmateSamsungChallenge: [
      'SoulmateChapterList',
      'SoulmateChapterUnlockBc',
      'SoulmateChapterReward',
      'SoulmateStageBattle',
      savedKey(CommonName.SoulmateMH),
      itemCount(eItem.PHYSICAL),
    ],
    soulmateSamsungTreasure: [
      'SoulmateChapterList',
      'SoulmateChapterUnlockBc',
      'SoulmateChapterReward',
      'SoulmateStageBattle',
    ],
    soulmateStageReward: [
      'SoulmateChapterList',
      'SoulmateChapterUnlockBc',
      'SoulmateChapterReward',
      'SoulmateStageBattle',
      'SoulmateStageReward',
    ],
    soulmateMeetRedPoint: [
      'SoulmateChapterList',
      'SoulmateChapterUnlockBc',
      'SoulmateChapterReward',
      'SoulmateStageBattle',
      'SoulmateCardLevelUnlock',
      'SoulmateCardLevelUp',
      'SoulmateCardLevelReward',
      itemCount(eItem.THE_KEY_OF_MIND),
      itemCount(eItem.MemoryHourglass),
      itemKind(CmdItemType.soulmateCard),
    ],
    soulmateSkill: ['SoulmateIntimacyInfoBc', 'SoulmateSkillLevelUp'],
    soulmateClothing: ['SoulmareClothing', itemKind(CmdItemType.soulmateClothing)],
    soulmateMeetShop: [
      shopNews(eShopId.SoulmateMeetShop1),
      shopNews(eShopId.SoulmateMeetShop2),
      shopNews(eShopId.SoulmateMeetShop3),
      shopNews(eShopId.SoulmateMeetShop4),
      itemCount(eItem.MemoryHourglass),
    ],
    soulmateMHShop: [shopNews(eShopId.soulmateShop), itemKind(CmdItemType.clothing)],
    soulmateYyDd: [itemCount(eItem.EDGE)],
  };
  protected readonly fn = new SoulmateFn(this, eFnId.soulmate);

  override init() {
    this.throttle();
    this.soulmateSamsungChallenge();
    this.soulmateSamsungTreasure();
    this.soulmateStageReward();
    this.soulmateBiographyRedPoint();
    this.soulmateMeetShop();
    this.soulmateMHShop();
  }

  // ---- badges for presents, chance meetings, clothes, skills, life stories

  soulmateGift() {
    // While the function is closed, a check returns before it touches a badge, so badges keep the
    // state they had.
    if (!this.isOpen(eFnId.soulmate)) return;
    for (const { soulmateRefId: id } of SoulmateProxy.re.getSoulmateInfos()) {
      // A present can suit several soulmates, so a single owned item can light a badge for more
      // than one of them. The badge is also set when the count is 0, which turns it off after the
      // last present is used.
      for (const { refId, soulmateIds } of SoulmateGiftRefMgr.it.getAllRefs())
        if (soulmateIds.includes(id)) this.set(ownedOf(refId) > 0, Path.soulmateGiftPath(id, refId), upType);
    }
  }

  soulmateYyDd() {
    if (!this.isOpen(eFnId.soulmate, eFnId.chooseByGod)) return;
    const energy = ownedOf(eItem.EDGE);
    // Two badges with different thresholds: this one needs just 1 EDGE, while the next one depends
    // on the limit that `RpRefMgr` applies for `EnumRp.Yytd`.
    this.set(energy > 0, Path.soulmateYyDdRpPathSingle());
    this.set(RpRefMgr.it.greaterEqual(energy, EnumRp.Yytd), Path.soulmateYyDdRpPath());
  }

  soulmateClothing() {
    if (!this.isOpen(eFnId.soulmate)) return;
    const seen = seenClothes();
    for (const { refId: id, clothingRefId } of SoulmateRefMgr.it.getAllRefs()) {
      for (const { refId } of SoulmateUtil.getSoulmateClothingRef(id)) {
        // Clothes count as new while the player owns them and hasn't tapped them yet. The clothes
        // named in the soulmate's own config row are left out, so they don't get a badge.
        const isNew = ItemProxy.re.hasItem(refId) && !seen.includes(refId) && refId !== clothingRefId;
        const path = RPPathMgr.p2(Path.soulmateClothingBasePath(id), refId);
        // Calls `toggle` directly, because `set` can't pass `isOptional`. The `isOpen` test above
        // already covers the global switch that `set` would check.
        this.toggle(isNew, path, { skinType: newType, isOptional: true });
      }
    }
  }

  soulmateSkill() {
    timer.frameOnce(DELAY, this, this.checkSkills);
  }

  private checkSkills() {
    if (!this.isOpen(eFnId.soulmate)) return;
    // Without a config row for the player's level the cap is 0, so `level < cap` fails and the
    // skill badges go off.
    const cap = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.soulmateSkillLevelLimit ?? 0;
    for (const { soulmateRefId, soulmateSkillInfoVO } of SoulmateProxy.re.getSoulmateInfos()) {
      for (const { locked, level, skillRef, soulmateRef, soulmateSkillLevelRef } of soulmateSkillInfoVO) {
        const [cost] = ItemUtils.design2itemList(soulmateRef?.skillBaseCost);
        const next = SoulmateSkillLevelRefMgr.it.getSoulmateSkillLevelRefById(skillRef.effectRefId, level + 1);
        // There is room for an upgrade if the skill is unlocked, has a config row for the next
        // level and is below the cap. With a cap of 10, a skill at level 9 passes and one at level
        // 10 doesn't.
        const hasRoom = !locked && !!next && level < cap;
        // The price is the base cost times the multiple of the current level, not of the next one.
        // A base cost of 20 and a multiple of 3 need 60 items in the bag. `SoulmateSkillInfoItem`
        // calculates the price in the same way, so change both together.
        const isOn = hasRoom && cost.getBagCount() >= cost.count * (soulmateSkillLevelRef?.costMultiple ?? 1);
        this.set(isOn, Path.soulmateSkillPath(soulmateRefId, skillRef.refId), upType);
      }
    }
  }

  soulmateBiographyRedPoint() {
    // Has no `isOpen` test, so only the global switch inside `set` can hold these badges back. One
    // life story in the state `Achieved` is enough to light the badge of the soulmate.
    for (const soulmate of SoulmateProxy.re.getSoulmateInfos()) {
      const isOn = soulmate.getBiographyVOs().some(({ state }) => state === TaskState.Achieved);
      this.set(isOn, Path.soulmateBiographyBasePath(soulmate.soulmateRefId));
    }
  }

  // ---- badges for soulmate chapters

  /** Badges for chapters where the player has earned all stars and can claim the reward for them. */
  soulmateSamsungTreasure() {
    if (!this.isOpen(eFnId.soulmate, eFnId.mihui)) return;
    for (const { refId, soulmateRefId: id } of SoulmateChapterRefMgr.it.getAllRefs()) {
      const chapter = SoulmateProxy.re.getSoulmateChapterInfo(id, refId);
      // Full marks are `eStars.three` for each entry in the list of stages, so a chapter with 5
      // entries needs 5 times that value. A chapter without info from the proxy turns both badges
      // off.
      const full = eStars.three * SoulmateUtil.getChapterStageTotalStars(refId).length;
      const isOn = !!chapter?.chapterReward && chapter.starCount === full;
      // The same state goes to two paths, here and in the other chapter checks. Set both, or the
      // two places will disagree.
      this.set(isOn, Path.soulmateSamsungTreasureImgTakePath(id, refId));
      this.set(isOn, Path.soulmateSamsungTreasureImgTakePath2(id, refId));
    }
  }

  /**
   * Badges for the current story chapter of each soulmate. Shown while the player has stamina and hasn't played a
   * chapter of this soulmate today.
   */
  soulmateSamsungChallenge() {
    if (!this.isOpen(eFnId.soulmate, eFnId.mihui)) return;
    const hasStamina = ownedOf(eItem.PHYSICAL) > 0;
    for (const { refId: id } of SoulmateRefMgr.it.getAllRefs()) {
      const isKnown = SoulmateProxy.re.isHasSoulmate(id);
      const canPlay = isKnown && hasStamina;
      // The badge for stamina is visible for most of the day, because stamina keeps coming back. `isOptional` hides it
      // on the buttons that lead to the screen with the chapters.
      for (const path of [Path.soulmateSamsungTreasureBasePath(id), Path.soulmateSamsungTreasureBasePath2(id)])
        this.toggle(canPlay, RPPathMgr.p2(path, 'PHYSICAL'), { isOptional: true });
      // The key contains the id of the soulmate, so playing with one soulmate leaves the badges of
      // the others on.
      const isFirst = CommonProxy.re.getIsDayFirst(`${CommonName.SoulmateMH}#${id}`);
      const chapters = SoulmateProxy.re.getSoulmateChapterInfos(id)?.filter((chapter) => chapter.getData()) ?? [];
      // The current chapter is the first one that isn't passed, or the last one if all are passed.
      // With chapters 1 and 2 passed and 3 open, it is 3. Without chapters it is undefined, and
      // the loop below has nothing to do.
      const current = chapters.find((chapter) => !chapter.getData()?.pass) ?? chapters.at(-1);
      for (const chapter of isKnown ? chapters : []) {
        // Chapters before the current one get false here, which clears the badge that a chapter
        // had before the player passed it.
        const isOn = canPlay && isFirst && chapter === current;
        this.set(isOn, RPPathMgr.p2(Path.soulmateSamsungTreasurePath(id, chapter.chapterRefId), 'Challenge'));
        this.set(isOn, RPPathMgr.p2(Path.soulmateSamsungTreasurePath2(id, chapter.chapterRefId), 'Challenge'));
        // Later chapters are left untouched, since the badge only moves forward to them once the
        // current chapter is passed.
        if (chapter === current) break;
      }
    }
  }

  soulmateStageReward() {
    if (!this.isOpen(eFnId.soulmate, eFnId.mihui)) return;
    for (const { soulmateRefId: id } of SoulmateProxy.re.getSoulmateInfos()) {
      for (const chapter of SoulmateProxy.re.getSoulmateChapterInfos(id) ?? []) {
        // Chapters without data are skipped, so their badges stay as they are.
        if (!chapter.getData()) continue;
        const isOn = chapter.stageRewardIds.length > 0;
        this.set(isOn, Path.soulmateSamsungTreasureStagePath(id, chapter.chapterRefId));
        this.set(isOn, Path.soulmateSamsungTreasureStagePath2(id, chapter.chapterRefId));
      }
    }
  }

  // ---- badges for soulmate cards

  soulmateMeetRedPoint() {
    // As with life stories, there is no `isOpen` test here, and `set` checks the global switch.
    for (const { soulmateRefId: id, cardVO } of SoulmateProxy.re.getSoulmateInfos()) {
      for (const card of cardVO) {
        const canUnlock = hasLevelToUnlock(card);
        this.set(canUnlock, Path.soulmateMeetLevelUnlockPath(id, card.cardRefId));
        // The badge of the card sums up three reasons: a level to unlock, a reward to claim, or a
        // locked card that the player can buy. The unlock reason also has its own path above.
        // `canBuy` can only be true for a locked card, the other two only for an unlocked one.
        const isOn = canUnlock || hasReward(card) || canBuy(card);
        this.set(isOn, Path.soulmateMeetPath(id, String(card.cardRefId)));
      }
    }
  }

  // ---- badges for soulmate shops

  soulmateMeetShop() {
    timer.frameOnce(DELAY, this, this.checkCardShops);
  }

  private checkCardShops() {
    if (!this.isOpen(eFnId.soulmateCard)) return;
    let isAnyOn = false;
    for (const { refId: id } of SoulmateRefMgr.it.getAllRefs()) {
      const shop = ShopProxy.re.getShopExchangeVO(cardShops[id]);
      const goods = shop?.getItems() ?? [];
      // Without goods there is nothing to judge, so the badge of this shop keeps its state and the
      // shop doesn't count for the shared badge.
      if (!goods.length) continue;
      const canPay = goods.some(
        ({ shopItemRefId }) => shop.getSurplusCount(shopItemRefId) > 0 && isPaid(shopItemRefId),
      );
      // Goods alone aren't enough: the player must also have the soulmate whose shop this is.
      const isOn = canPay && SoulmateProxy.re.isHasSoulmate(id);
      this.set(isOn, Path.soulmateMeetShopPath(id));
      isAnyOn ||= isOn;
    }
    // The shared badge is on if at least one shop above is on. It is set after the loop, because a
    // single shop can't tell whether it has to go off.
    this.set(isAnyOn, Path.soulmateMeetShopPath2());
  }

  soulmateMHShop() {
    timer.frameOnce(DELAY, this, this.checkClubShop);
  }

  private checkClubShop() {
    if (!this.isOpen(eFnId.soulmate)) return;
    const shop = ShopProxy.re.getShopExchangeVO(eShopId.soulmateShop);
    const goods = shop?.getItems() ?? [];
    // Returns before any badge is set, so an empty shop leaves the badges as they were.
    if (!goods.length) return;
    const canBuyAny = goods.some(({ shopItemRefId: id }) => {
      const [item] = ItemUtils.design2itemList(ShopItemRefMgr.it.getShopItemRefById(id)?.item);
      // Goods must be unlocked, in stock and affordable, and the player must not own enough of the
      // item yet. Without the last condition, the badge would stay on for clothes that the player
      // already has.
      return shop.isItemUnlock(id) && shop.getSurplusCount(id) > 0 && isPaid(id) && !item?.isEnough;
    });
    for (const { refId: id } of SoulmateRefMgr.it.getAllRefs()) {
      const isOn = canBuyAny && SoulmateProxy.re.isHasSoulmate(id);
      this.set(isOn, Path.soulmateMHShopPath(id), upType);
      this.set(isOn, Path.soulmateMHShopPath1(id), upType);
    }
  }

  // ---- helpers

  private isOpen(...fnIds: readonly eFnId[]) {
    return Global.rpMediatorEnable && fnIds.every((id) => this.isUse(id));
  }

  /**
   * Tests the global switch again, because the checks for life stories and cards call this without
   * `isOpen`.
   */
  private set(isOn: boolean, path: string, skinType = defalut) {
    if (Global.rpMediatorEnable) this.toggle(isOn, path, { skinType });
  }
}

const ownedOf = (refId: number) => ItemUtils.getResItemNum(refId);

/** Returns true if the player has enough to pay for this shop entry. */
function isPaid(shopItemId: number) {
  const [price] = ItemUtils.design2itemList(ShopItemRefMgr.it.getShopItemRefById(shopItemId)?.price);
  return !!price?.isEnough;
}

function hasLevelToUnlock(card: SoulmateCardVO) {
  const { level, unlockedLevel } = card.data;
  const next = unlockedLevel + 1;
  // The next level can be unlocked once the player has reached the last unlocked one. With
  // `unlockedLevel` 2, `next` is 3: at level 2 the test 3 < 3 is false and the price decides,
  // while at level 1 the test 2 < 3 is true and the result is false.
  if (card.isLock || next > card.maxNormalLevel || level + 1 < next) return false;
  const [cost] = ItemUtils.design2itemList(card.levelRef(next)?.cost);
  // A level without a price gives false, so it never lights the badge.
  return !!cost && cost.getBagCount() >= cost.count;
}

/** Returns true if the player has read the story scene of a level, but hasn't claimed the reward for it. */
function hasReward({ isLock, maxNormalLevel, data: { level, rewardedLevel } }: SoulmateCardVO) {
  // Lists the levels from 1 up to the reached one, but not above the normal maximum. Level 5 with
  // a maximum of 3 gives 1, 2, 3, and if `rewardedLevel` holds 1 and 2, level 3 still has a
  // reward. Level 0 gives an empty list and so false.
  const reached = Array.from({ length: Math.min(level, maxNormalLevel) }, (_, index) => index + 1);
  return !isLock && reached.some((one) => !rewardedLevel.includes(one));
}

function canBuy({ isLock, cardRefId }: SoulmateCardVO) {
  // An unlocked card gets no shop entry and thus no price, which makes the result false.
  const goods = isLock ? ShopItemRefMgr.it.getItemByItemId(cardRefId) : null;
  const [price] = ItemUtils.design2itemList(goods?.price);
  return !!price && price.getBagCount() >= price.count;
}

/**
 * Stays at the end of the module, because `ownedOf` and the other constants can't be read before
 * their own lines have run.
 */
export const soulmateCtrl = new SoulmateCtrl();
