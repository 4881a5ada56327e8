/** Returns the paths of pictures and data files, by the names that data tables and screens use for them. */
import { AvatarFrameRefMgr } from '../../core/config/AvatarFrameRefMgr';
import { AvatarRefMgr } from '../../core/config/AvatarRefMgr';
import { ChatBubbleMgr } from '../../core/config/ChatBubbleMgr';
import { ClothingBackgroundRefMgr } from '../../core/config/ClothingBackgroundRefMgr';
import { callNamed } from '../../framework/callByName';

/**
 * Table rows and callers give either form, and both end up as text in a path, so 3 and "3" lead to
 * the same file.
 */
type Name = string | number;

/** Person whose portrait is shown: their own picture, or a default picture for their sex. */
interface Portrayed {
  /**
   * Takes precedence over `sex`. An empty text counts as no picture of their own.
   */
  imgTalentBg?: string;
  sex?: Name;
}

/**
 * Builds a function that puts a name between two fixed parts. The name goes in as it is, without
 * padding: with `before` = "ui/globalTalent/head/jsh_tx_0" and `after` = "_1", the name 3 gives
 * "ui/globalTalent/head/jsh_tx_03_1.png". A 0 at the end of a prefix is therefore part of the
 * text, and the name 10 would give "010".
 */
const png =
  (before: string, after = '') =>
  (name: Name) =>
    `${before}${name}${after}.png`;

const POTENTIAL_NAME_BG: Record<number, string> = { 1: 'gg_7_1', 2: 'gg_7_2', 3: 'gg_7_3' };
const MONTH_CARD_BG: Record<number, string> = { 1: 'zscz_13', 2: 'zscz_14', 3: 'zscz_15' };
/** Portrait of players whose own portrait is unknown. */
const DEFAULT_HEAD = 'me3';

/**
 * Most members are functions that `png` makes while the class is being set up, so `png` must stay
 * above the class. `PathUtil` inside arrow functions and methods is read only when they are
 * called, so those may refer to members declared further down.
 */
export class PathUtil {
  static readonly aniDir = 'ani/';
  static readonly aniAtlasDir = 'res/atlas/effect/';

  static readonly redPointIcon = 'ui/common/com_img_redpoint.png';
  static readonly redPointNewIcon = 'ui/common/fontui_com_img_new.png';
  static readonly redPointUpIcon = 'ui/common/gg_214.png';
  static readonly redPointFinishIcon = 'ui/common/gg_101.png';

  // ---- shared pictures

  static readonly getPreLoadIcon = png('ui/preLoad/');
  static readonly getServerIcon = png('ui/server/');
  static readonly getCommonIcon = png('ui/common/');
  static readonly getMainIcon = png('ui/mainItem/');
  static readonly getSystemIcon = png('ui/system/icon/');
  static readonly getBuildingIcon = png('ui/bg/');
  static readonly getBg = png('ui/bg/');
  static readonly getBgJpg = (name: Name) => `ui/bg/${name}.jpg`;
  static readonly getNoCompressScale9 = png('ui/noCompress/scale9/');
  static readonly getMapPath = (name: Name) => `res/map/${name}.json`;

  /**
   * Uses `||`, so an `icon2` that is missing, empty or 0 gives way to `icon`.
   */
  static getMainIcon2({ icon2, icon }: { icon2?: Name; icon: Name }) {
    return PathUtil.getMainIcon(icon2 || icon);
  }

  // ---- items, clothes, furniture, pets and vehicles

  static readonly getItem = png('ui/item/');
  static readonly getItemQualityBg = png('ui/common/pj/wupin/djk_');
  static readonly getSkill = png('ui/skill/');
  static readonly getDressClothesPath = png('dress/clothes/');
  static readonly getDressClothesIconPath = png('ui/dress/clothesIcon/');
  /**
   * Takes a whole data row, while `getDressSuitIconPathById` takes the name itself. Both lead to
   * the folder "ui/item/".
   */
  static readonly getDressSuitIconPathByRef = ({ icon }: { icon: Name }) => PathUtil.getItem(icon);
  static readonly getDressSuitIconPathById = png('ui/item/');
  static readonly getSuitIcon = png('icon/suitIcon/');
  static readonly getFurniture = png('icon/industryDecorate/');
  static readonly getFurnitureIcon = png('icon/furnitureIcon/');
  static readonly qualityLabelImg = png('icon/quality/chm_img_0');
  static readonly petSkillIcon = png('icon/petSkill/');

  static getVehiclePath(vehicleId: number) {
    return png('ui/vehicle/vehicle/')(iconOf('VehicleRefMgr', 'getVehicleRefById', vehicleId));
  }

  static getPetPath(petId: number) {
    return png('icon/pet/')(iconOf('PetRefMgr', 'getPetRefById', petId));
  }

  static getDressBackgroundPath(backgroundId: number) {
    return PathUtil.getBgJpg(ClothingBackgroundRefMgr.it.getClothingBackgroundRefById(backgroundId)?.path ?? '');
  }

  // ---- talents and soulmates

  static readonly getTalentDetailItemBg = png('ui/talent/xhb_0');
  static readonly getCharacterQualityBg = png('single/talent/partner_window_08_0');
  static readonly getCharacterBottomQualityBg = png('single/talent/partner_img_00_');
  static readonly getCharacterBottomQualityBg2 = png('single/talent/partner_img01_');
  static readonly getAttributeBall = png('ui/talent/hb_X');
  static readonly getTalentPotentialStarMapBg = png('ui/talent/potential/');
  /**
   * Small and big stars share one numbered series: 3 and 4 are the small star unlit and lit, 1 and
   * 2 the big one.
   */
  static readonly getTalentPotentialStar = (lit: boolean) => `ui/talent/potential/rcqn_xing_0${lit ? 4 : 3}.png`;
  static readonly getTalentPotentialBigStar = (lit: boolean) => `ui/talent/potential/rcqn_xing_0${lit ? 2 : 1}.png`;
  /**
   * Numbers without an entry fall back to the plain picture: 2 gives "gg_7_2", while 0 or 4 gives
   * "gg_7".
   */
  static readonly getPotentialStarMapNameBg = (n: number) => `ui/common/${POTENTIAL_NAME_BG[n] ?? 'gg_7'}.png`;
  static readonly getGlobalTalentFrameFg = png('ui/globalTalent/head/jsh_tx_0', '_1');
  static readonly getGlobalTalentFrameBg = png('ui/globalTalent/head/jsh_tx_0');
  static readonly getGlobalTalentBg = png('ui/globalTalent/junshan_img_0');
  static readonly getFollowIcon = (followed: boolean) => `ui/globalTalent/jsh_11${followed ? '_1' : ''}.png`;
  static readonly getZodiacIcon = png('ui/zodiac/');
  static readonly getSoulmatePath = png('ui/soulmate/');
  static readonly getSoulmateGamePath = png('ui/soulmate/ly_qmd_ts0');
  static readonly getSoulmateHoneyPath = png('ui/soulmate/img_zjmh_0');

  // ---- portraits, frames, speech bubbles and titles

  static getPaintingBgOfCfg({ imgTalentBg, sex }: Portrayed) {
    // A sex of 0 still works here, because `||` returns its last operand whatever it is: without a
    // picture of their own, the result is "0.png".
    return `ui/personnel/setPainting/${imgTalentBg || sex}.png`;
  }

  /**
   * `small` changes only the folder. The file name ends in "big" in both folders.
   */
  static getPaintingLargeBase(name: Name, small = true) {
    return `ui/personnel/${small ? 'setPaintingSmall' : 'setPaintingLarge'}/${name}big.png`;
  }

  /**
   * `small` counts only for people with their own picture. The default picture for a sex is always
   * taken from the large folder, so `{ sex: 1 }` with `small` = true gives
   * "ui/personnel/setPaintingLarge/1big.png".
   */
  static getPaintingLargeBg(person: Portrayed | null | undefined, small = true) {
    if (!person) return '';
    const { imgTalentBg, sex } = person;
    return imgTalentBg
      ? PathUtil.getPaintingLargeBase(imgTalentBg, small)
      : PathUtil.getPaintingLargeBase(`${sex}`, false);
  }

  /**
   * Treats 0 like a missing name and returns an empty text. That is why `getPaintingHeadBg` builds
   * the path for a sex by itself instead of calling this.
   */
  static getPaintingHeadBase(name: Name | null | undefined) {
    return name ? `ui/personnel/head/${name}_head.png` : '';
  }

  static getPaintingHeadBg(person: Portrayed | null | undefined) {
    if (person?.imgTalentBg) return PathUtil.getPaintingHeadBase(person.imgTalentBg);
    // A sex of 0 is valid, so this looks only for missing values.
    return person?.sex === undefined || person.sex === '' ? '' : `ui/personnel/head/${person.sex}_head.png`;
  }

  /**
   * The default head replaces an avatar without a row or without an icon value. An icon that is an
   * empty text isn't replaced, because `??` lets it through, and the result is then an empty text.
   */
  static getHeadImgUrl(avatarId: number) {
    return PathUtil.getPaintingHeadBase(AvatarRefMgr.it.getAvatarRefById(avatarId)?.icon ?? DEFAULT_HEAD);
  }

  static getHeadFrameUrl(frameId: number) {
    const icon = AvatarFrameRefMgr.it.getAvatarFrameRefById(frameId)?.icon;
    // Without an icon there is no frame to show, so the caller gets an empty text instead of a
    // path without a file name.
    return icon ? `ui/personnel/avatarFrame/${icon}.png` : '';
  }

  /**
   * Unlike frames and titles, a bubble always has a picture: an unknown id gives
   * "ui/personnel/chatBubble/qpk_1.png".
   */
  static getChatBubbleUrl(bubbleId: number) {
    return `ui/personnel/chatBubble/${ChatBubbleMgr.it.getChatBubbleById(bubbleId)?.icon ?? 'qpk_1'}.png`;
  }

  static getTitleUrl(titleId: number) {
    const icon = iconOf('DesignationRefMgr', 'getDesignationRefById', titleId);
    return icon ? `ui/personnel/title/${icon}.png` : '';
  }

  static getHeadVip(level: number) {
    return level > 0 ? `ui/common/fontui_chat_img_vip${level}.png` : '';
  }

  // ---- pictures of other features

  static readonly getInvestment = png('ui/investment/icon/');
  static readonly getFaceHeadPath = png('ui/chat/chatFace/');
  static readonly getFacePath = png('ui/chat/chatFace/');
  static readonly getInteractionIcon = png('ui/interaction/');
  static readonly getCashGoodsIconByName = png('ui/recharge/');
  /**
   * Returns undefined, not an empty text, for kinds without an entry. Kind 2 gives
   * "ui/recharge/zscz_14.png".
   */
  static readonly getMouthCardBg = (kind: number) => MONTH_CARD_BG[kind] && `ui/recharge/${MONTH_CARD_BG[kind]}.png`;
  static readonly getGuildBadge = png('icon/guild/');
  static readonly getRankIcon = png('ui/rank/phb_');
  static readonly getRankIcon2 = png('ui/rank/phb_pm_0');
  /**
   * Counts from 0, so index 0 gives "cb_pm_01". `getRankIcon2` puts its number in unchanged.
   */
  static readonly getChallengeRankUrl = (index: number) => `ui/challengeRank/cb_pm_0${index + 1}.png`;
  static readonly getChallengeRankBgUrl = png('ui/challengeRank/bg/');
  static readonly getMainCityChallengeRankBgUrl = png('single/rankActivitySmall/');
  static readonly getSevenSignDay = png('ui/sevenDaySign/qrqd_z_');
  /**
   * Here the suffix "_1" marks the unselected state, the reverse of `getFollowIcon`, where it
   * marks the followed one.
   */
  static readonly getSevenSignSelect = (selected: boolean) => `ui/sevenDaySign/qrqd_2${selected ? '' : '_1'}.png`;
  static readonly getLimitTimeConsumeTitle = png('ui/limitTimeConsume/');
  static readonly getCollectWordBg = png('single/collectWord/');
  static readonly getMoonCloud = png('ui/clothingActivityMoonCloud/');
  static readonly getWxShare = png('ui/wxShare/');
  static readonly getClothingReturn = png('ui/clothingReturn/');
  static readonly getClothingReturnHead = png('ui/clothingReturnHead/');

  /** `name` includes the file's extension. */
  static getNormalClothingImg(name: string) {
    // An empty name is returned as it is, so that it doesn't turn into the path of the bare
    // folder.
    return name && `ui/dynamicActivity/normalClothing/${name}`;
  }

  static getStallImg(stallId: number) {
    // Stall rows keep the picture's name in `stallIcon`, hence the fourth argument.
    return png('ui/stall/')(iconOf('StallRefMgr', 'getStallRefById', stallId, 'stallIcon'));
  }
}

/**
 * Finds the data row with this id, and returns the name of its picture. Returns an empty text if there is no such row.
 */
function iconOf(accessor: string, lookUp: string, id: number, field = 'icon'): string {
  // The accessor and its method are given as plain text, so the type checker won't notice if
  // either is renamed, and the callers above must be changed by hand. The cast isn't checked at
  // run time either: a row without the field gives an empty text, just like a missing row.
  return (callNamed(accessor, lookUp, id) as Record<string, string> | undefined)?.[field] ?? '';
}
