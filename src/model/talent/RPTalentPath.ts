/** Paths such as "RP_10.RP_20", which identify the badges (red dots) of talents (门客, staff members). */
import { eFnId } from '../../core/defs/eFnId';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

/**
 * `p2` is taken off the class and called as a plain function, so it has to work without `this`.
 */
const { p2 } = RPPathMgr;

/**
 * Each path except the base is its parent's path plus one key. Changing a key such as 'List'
 * therefore moves every path built on it.
 */
export class RPTalentPath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.talent);
  }

  // ---- badges for one talent

  static talentBasePath() {
    return p2(RPTalentPath.basePath(), 'List');
  }

  /**
   * For talent 900031, the keys after the base path are 'List' and 900031. The paths for levels,
   * stars, skills and so on add their own key after these.
   */
  static talentPath(talentId: number) {
    return p2(RPTalentPath.talentBasePath(), talentId);
  }

  static talentOnBattleLevelUpPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'LevelUp');
  }

  static talentOnBattleBaseStarPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Star');
  }

  /**
   * Lies one step below 'Star', whereas 'LevelUp' is directly below the talent.
   */
  static talentOnBattleStarPath(talentId: number) {
    return p2(RPTalentPath.talentOnBattleBaseStarPath(talentId), 'StarUp');
  }

  static talentOnBattleBaseSkillPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Skill');
  }

  static talentOnBattleSkillPath(talentId: number, skillId: number) {
    return p2(RPTalentPath.talentOnBattleBaseSkillPath(talentId), skillId);
  }

  static talentOnBattleBasePotentialPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Potential');
  }

  static talentOnBattleTrainingPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Training');
  }

  static talentOnBattleVehiclePath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Vehicle');
  }

  static talentOnBattlePetPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Pet');
  }

  static talentAureolePath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'Aureole');
  }

  /**
   * Sibling of `talentAureolePath`, not its child: both keys hang directly below the talent.
   */
  static talentAureoleLevelUpPath(talentId: number) {
    return p2(RPTalentPath.talentPath(talentId), 'AureoleLevelUp');
  }

  // ---- badges for free slots and new talents

  static talentFreeBasePath() {
    return p2(RPTalentPath.basePath(), 'Free');
  }

  /**
   * The last key is the slot's index, not a talent id.
   */
  static talentFreePath(index: number) {
    return p2(RPTalentPath.talentFreeBasePath(), index);
  }

  static talentRecruitBasePath() {
    return p2(RPTalentPath.basePath(), 'Recruit');
  }

  /**
   * Uses the same id as `talentPath`, but below 'Recruit', so the two paths of one talent stay
   * separate.
   */
  static talentRecruitPath(talentId: number) {
    return p2(RPTalentPath.talentRecruitBasePath(), talentId);
  }

  // ---- badges in the talent book

  static bookBasePath() {
    return p2(RPTalentPath.basePath(), 'Book');
  }

  static bookBaseCountryPath() {
    return p2(RPTalentPath.bookBasePath(), 'Country');
  }

  static bookCountryTagPath(country: number) {
    return p2(RPTalentPath.bookBaseCountryPath(), country);
  }

  /**
   * `country` has to be the one under which the book lists the talent, or the path ends up below
   * another country's tag.
   */
  static bookCountryTalentPath(country: number, talentId: number) {
    return p2(RPTalentPath.bookCountryTagPath(country), talentId);
  }

  // ---- badges in the zodiac

  static zodiacBasePath() {
    return p2(RPTalentPath.basePath(), 'Zodiac');
  }

  static zodiacItemPath(zodiacId: number) {
    return p2(RPTalentPath.zodiacBasePath(), zodiacId);
  }

  /**
   * Both arguments are plain numbers, so the compiler doesn't notice if they are swapped: (3, 2)
   * and (2, 3) are different paths.
   */
  static zodiacCountryPath(zodiacId: number, country: number) {
    return p2(RPTalentPath.zodiacItemPath(zodiacId), country);
  }
}
