/**
 * State of the star tower's auditions: the season, its theatre play, and the player's clothes, partners and fame. In
 * the auditions, players compete in outfit duels for roles in the play.
 */
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { type ClothingStageRef, ClothingStageRefMgr } from '../../core/config/ClothingStageRefMgr';
import { eItem } from '../../core/defs/eItem';
import { MathUtil } from '../../core/util/MathUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type {
  CmdBuildingStarNewGlobalInfo,
  CmdBuildingStarNewInfoBC,
  CmdBuildingStarNewInfoRspMsg,
  CmdBuildingStarNewLineUpSaveRspMsg,
  CmdBuildingStarNewPlayerInfo,
} from '../../gen/proto/buildingStarNew_pb';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { DressProxy } from '../dress/DressProxy';
import { DressUtil } from '../dress/DressUtil';
import { ItemProxy } from '../item/ItemProxy';
import { serverName } from '../kfRankActivity/serverName';
import { TalentRefMgr } from '../talent/config/TalentRefMgr';
import { TalentProxy } from '../talent/TalentProxy';
import { BuildingStarNewPartnerEffectRefMgr } from './BuildingStarNewPartnerEffectRefMgr';
import { AUDITION, BuildingStarNewTimeRefMgr } from './BuildingStarNewTimeRefMgr';
import { BuildingStarUtil } from './BuildingStarUtil';
import type { BuildingStarNewPlayBuffRef, BuildingStarNewPlayRef, BuildingStarNewStyleRef } from './newStarTables';
import { matchingLabels } from './partnerBonus';

type Ids = readonly number[];

const [CLOTHES, PARTNERS] = [1, 2];
const { BuildingStarNew } = CmdEnumActivityType;

export class BuildingNewStarMainVO {
  private globalInfo: CmdBuildingStarNewGlobalInfo | null = null;
  private playerInfo: CmdBuildingStarNewPlayerInfo | null = null;
  canRankReward = false;
  private curRank = 0;
  popularityLevel = 1;
  /** Fame levels whose reward the player has claimed. */
  levelRewardRefIds: Ids = [];
  /**
   * Ids of the chosen partners, including unsaved changes. `BuildingNewStarPlayerItem` gets this array from
   * `getSelectBehindTalents`, and changes it.
   */
  private selectBehindTalents: number[] = [];
  private selectClothingRefIds: number[] = [];

  buildingStarNewStyleRefs: readonly BuildingStarNewStyleRef[] = [];
  private readonly styles = new Map<number, BuildingStarNewStyleRef>();
  private plays = new Map<string, BuildingStarNewPlayRef[]>();
  private buffs = new Map<number, BuildingStarNewPlayBuffRef>();
  buildingStarNewClothingStageRefs: readonly ClothingStageRef[] = [];

  clear() {
    Object.assign(this, new BuildingNewStarMainVO());
  }

  // ---- data from the server

  setBuildingStarNewInfo(reply: CmdBuildingStarNewInfoRspMsg) {
    this.setBuildingStarNewInfoBC(reply);
    this.canRankReward = reply.canRankReward;
    this.curRank = reply.curRank;
    this.popularityLevel = reply.popularityLevel;
    this.levelRewardRefIds = reply.levelRewardRefIds;
    this.updateRefs();
  }

  setBuildingStarNewInfoBC({ globalInfo, playerInfo }: Pick<CmdBuildingStarNewInfoBC, 'globalInfo' | 'playerInfo'>) {
    // Nobody has a rank yet when a new season begins.
    if (globalInfo?.season !== this.getSeason()) {
      this.canRankReward = false;
      this.curRank = 0;
    }
    this.globalInfo = globalInfo ?? null;
    this.setPlayerInfo(playerInfo);
  }

  setBuildingStarNewLineUpSave({ playerInfo }: CmdBuildingStarNewLineUpSaveRspMsg) {
    this.setPlayerInfo(playerInfo);
  }

  private setPlayerInfo(info: CmdBuildingStarNewPlayerInfo | undefined) {
    this.playerInfo = info ?? null;
    this.revertSelectBehindTalents();
    this.revertSelectClothingRefIds();
  }

  /** Reads the data tables of the current activity round. If there is none, keeps the tables of the previous round. */
  updateRefs() {
    const [activity] = DynamicActivityProxy.re.getActivityVOs(BuildingStarNew);
    if (!activity) return;
    this.buildingStarNewStyleRefs = activity.rows('buildingStarNewStyleRef');
    for (const row of this.buildingStarNewStyleRefs) this.styles.set(row.refId, row);
    this.plays = new Map();
    for (const row of activity.rows('buildingStarNewPlayRef')) {
      const key = `${row.refId}_${row.difficulty}`;
      this.plays.set(key, [...(this.plays.get(key) ?? []), row]);
    }
    this.buffs = new Map(activity.rows('buildingStarNewPlayBuffRef').map((row) => [row.refId, row]));
    this.buildingStarNewClothingStageRefs = activity.rows('buildingStarNewClothingStageRef');
    ClothingStageRefMgr.it.setBuildingStarStage(this.buildingStarNewClothingStageRefs);
  }

  // ---- season and its theatre play

  newGlobalInfo() {
    return this.globalInfo;
  }

  /** Returns the number of the current season, 0 before the server has sent it. */
  getSeason() {
    return this.globalInfo?.season ?? 0;
  }

  getBackstageRefId() {
    return this.globalInfo?.refId ?? 0;
  }

  getCurBuildingStarNewStyleRef() {
    return this.getBuildingStarNewStyleRef(this.getBackstageRefId());
  }

  getBuildingStarNewStyleRef(refId: number) {
    return this.styles.get(refId);
  }

  /** Returns the acts of a theatre play for one role. `key` is the id of the play, "_", and the id of the role. */
  buildingStarNewPlayRefs(key: string): readonly BuildingStarNewPlayRef[] {
    return this.plays.get(key) ?? [];
  }

  buildingStarNewPlayBuffRef(refId: number) {
    return this.buffs.get(refId);
  }

  buildingStarNewPlayBuffRefs() {
    return [...this.buffs.values()];
  }

  getServerIds(): Ids {
    return this.globalInfo?.serverIds ?? [];
  }

  getServerNames() {
    return this.getServerIds().map(serverName);
  }

  /** Returns true while auditions or the theatre play take place. */
  getDramaOpen() {
    return DynamicActivityProxy.re.getActivityVOs(BuildingStarNew).length > 0 && !!this.globalInfo?.status;
  }

  // ---- clothes and partners for the auditions

  getNewPlayerInfo() {
    return this.playerInfo;
  }

  getClothingScore() {
    return this.playerInfo?.clothingScore ?? 0;
  }

  getRankReward() {
    return this.playerInfo?.rankReward ?? false;
  }

  set rankReward(isTaken: boolean) {
    if (this.playerInfo) this.playerInfo.rankReward = isTaken;
  }

  getCanRankReward() {
    return this.canRankReward;
  }

  getCurRank() {
    return this.curRank;
  }

  getSelectBehindTalents() {
    return this.selectBehindTalents;
  }

  setSelectBehindTalents(talents: Ids) {
    this.selectBehindTalents = [...talents];
  }

  revertSelectBehindTalents() {
    this.setSelectBehindTalents(this.playerInfo?.partners ?? []);
  }

  getSelectClothingRefIds() {
    return this.selectClothingRefIds;
  }

  setSelectClothingRefIds(clothes: Ids) {
    this.selectClothingRefIds = [...clothes];
  }

  /** Returns the clothes chosen for the auditions, or the player's current outfit if none are chosen. */
  getStageLook(): Ids {
    return this.selectClothingRefIds.length ? this.selectClothingRefIds : DressProxy.re.getDressClothes();
  }

  revertSelectClothingRefIds() {
    this.setSelectClothingRefIds(this.playerInfo?.clothingRefIds ?? []);
  }

  // ---- scores of clothes and partners

  /** Returns the total score of clothes in this season's auditions. */
  getClothingTotal(clothes: Ids = this.selectClothingRefIds) {
    const style = this.getCurBuildingStarNewStyleRef();
    if (!style) return 0;
    const score = (refId: number) => DressUtil.getClothingRefScore(ClothingRefMgr.it.getClothingRefById(refId), style);
    return MathUtil.toFixed(clothes.reduce((sum, refId) => sum + score(refId), 0));
  }

  getOtherClothingTotal(clothes: Ids) {
    return this.getClothingTotal(clothes);
  }

  /** Returns how many character traits of a talent (staff member) fit this season's theatre play. */
  labelMateNum(labels: string) {
    return matchingLabels(this.getCurBuildingStarNewStyleRef()?.partnerLables ?? '', labels);
  }

  /** Returns how much the chosen partners add to the audition score, in percent. */
  getTalentInfoTotal() {
    return this.selectBehindTalents.reduce((sum, id) => {
      const talent = TalentProxy.re.getTalentInfoVO(id);
      return sum + (talent ? this.bonusOf(talent.ref.partnerLabel, talent.star, talent.ref.order) : 0);
    }, 0);
  }

  getOtherSingleTalentInfoAdd(talentRefId: number, star: number) {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    return row ? this.bonusOf(row.partnerLabel, star, row.order) : 0;
  }

  private bonusOf(labels: string, star: number, order: number) {
    return BuildingStarNewPartnerEffectRefMgr.it.getAddition(this.labelMateNum(labels), star, order);
  }

  // ---- badges

  /** Returns true if the player still has to choose clothes (`kind` 1) or partners (`kind` 2) for the auditions. */
  getRedAuditionAll(kind: number) {
    if (!this.getDramaOpen() || TimerUtils.serverTime >= BuildingStarNewTimeRefMgr.it.windowOf(AUDITION).end)
      return false;
    if (kind === CLOTHES) return !this.selectClothingRefIds.length;
    return kind === PARTNERS && !this.selectBehindTalents.length;
  }

  /** Returns true if the player can fight an outfit duel now. */
  getRedAuditionPKAll() {
    if (!this.getDramaOpen() || !this.selectClothingRefIds.length) return false;
    return BuildingStarUtil.isPlayPKTime() && ItemProxy.re.getCount(eItem.AUDITION_NUM) >= 1;
  }
}
