/**
 * Keys of the badges (red dots) on the soulmate screens (知己). A badge with the key `a.b` also appears on the button
 * with the key `a`.
 */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

const { p2, p3 } = RPPathMgr;

export class RPSoulmatePath {
  static basePath() {
    return RPPathMgr.fnId2(eFnId.leaf, eFnId.soulmate);
  }

  /** The keys of all badges for one soulmate begin with this text. Most methods below add a part to it. */
  static soulmateBasePath(id: number) {
    return p2(RPSoulmatePath.basePath(), RPPath.SOULMATE_MAIN + id);
  }

  static soulmatePath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_MAIN);
  }

  static soulmateRelationshipBasepath(id: number) {
    return p2(RPSoulmatePath.soulmatePath(id), RPPath.SOULMATE_RELATIONSHIP);
  }

  static soulmateRelationshipPath(id: number) {
    return p2(RPSoulmatePath.soulmateRelationshipBasepath(id), RPPath.SOULMATE_RELATIONSHIP_SKILL);
  }

  static soulmateGameBasepath(id: number) {
    return p2(RPSoulmatePath.soulmatePath(id), RPPath.SOULMATE_PLAYER_GAME);
  }

  static soulmateBiographyBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_MAIN_Biography);
  }

  // ---- badges for chance meetings

  static soulmateYyDdRpPath() {
    return p2(RPSoulmatePath.basePath(), RPPath.SOULMATE_YYTD_RP_COUNT);
  }

  /**
   * Key of the badge (red dot) on the button for chance meetings. Usually, the buttons that lead to this one would show
   * a badge, too. `SINGLE` at the beginning of the key prevents this.
   */
  static soulmateYyDdRpPathSingle() {
    return p2(RPPath.SINGLE, RPSoulmatePath.soulmateYyDdRpPath());
  }

  // ---- badges for presents, skills and clothes

  static soulmateGiftBasePath1(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_GIFT);
  }

  static soulmateGiftBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateGiftBasePath1(id), RPPath.SOULMATE_GIFT + id);
  }

  static soulmateGiftPath(id: number, giftRefId: number) {
    return p2(RPSoulmatePath.soulmateGiftBasePath(id), giftRefId);
  }

  static soulmateSkillBasePath1(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_RELATIONSHIP_SKILL);
  }

  static soulmateSkillBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateSkillBasePath1(id), RPPath.SOULMATE_RELATIONSHIP_SKILL + id);
  }

  static soulmateSkillPath(id: number, skillRefId: number) {
    return p2(RPSoulmatePath.soulmateSkillBasePath(id), skillRefId);
  }

  static soulmateClothingBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_CLOTHING);
  }

  // ---- badges for soulmate chapters

  static soulmateMainMHBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_MAIN_MH);
  }

  /** Key of the badge (red dot) on a button in `HomeView`. The button opens the story chapters of the soulmate `id`. */
  static soulmateMainMHBasePath2(id: number) {
    return p2(RPPathMgr.prePath(eFnId.mihui), RPPath.SOULMATE_HOME_MH + id);
  }

  static soulmateSamsungTreasureBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateMainMHBasePath(id), RPPath.SOULMATE_CHECKPOINT);
  }

  static soulmateSamsungTreasureBasePath2(id: number) {
    return p2(RPSoulmatePath.soulmateMainMHBasePath2(id), RPPath.SOULMATE_CHECKPOINT);
  }

  static soulmateSamsungTreasurePath(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasureBasePath(id), chapterRefId);
  }

  static soulmateSamsungTreasurePath2(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasureBasePath2(id), chapterRefId);
  }

  static soulmateSamsungTreasureImgTakePath(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasurePath(id, chapterRefId), 'imgTake');
  }

  static soulmateSamsungTreasureImgTakePath2(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasurePath2(id, chapterRefId), 'imgTake');
  }

  static soulmateSamsungTreasureStagePath(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasurePath(id, chapterRefId), 'stage');
  }

  static soulmateSamsungTreasureStagePath2(id: number, chapterRefId: number) {
    return p2(RPSoulmatePath.soulmateSamsungTreasurePath2(id, chapterRefId), 'stage');
  }

  // ---- badges for soulmate cards

  static soulmateMeetBasePath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_MAIN_YJ);
  }

  /**
   * Returns the key of a badge (red dot) on a card of the soulmate `id`. The parameter `key` is the card's ID, or the
   * card's ID and "LEVEL" for a badge that is only shown if a new level can be unlocked.
   */
  static soulmateMeetPath(id: number, key: string) {
    return p3(RPSoulmatePath.soulmateMeetBasePath(id), id, key);
  }

  static soulmateMeetCardRefId2LevelUnlockKey(cardRefId: number) {
    return `${cardRefId}LEVEL`;
  }

  static soulmateMeetLevelUnlockPath(id: number, cardRefId: number) {
    return RPSoulmatePath.soulmateMeetPath(id, RPSoulmatePath.soulmateMeetCardRefId2LevelUnlockKey(cardRefId));
  }

  // ---- badges for shops

  static soulmateMeetShopPath(id: number) {
    return p2(RPSoulmatePath.soulmateMeetBasePath(id), RPPath.Soulmate_Meet_Shop);
  }

  static soulmateMeetShopPath2() {
    return p2(RPPath.SINGLE, RPPath.Soulmate_Meet_Shop);
  }

  static soulmateMHShopPath(id: number) {
    return p2(RPSoulmatePath.soulmateBasePath(id), RPPath.SOULMATE_MH_SHOP);
  }

  static soulmateMHShopPath1(id: number) {
    return p2(RPSoulmatePath.soulmateMainMHBasePath2(id), RPPath.SOULMATE_MH_SHOP);
  }
}
