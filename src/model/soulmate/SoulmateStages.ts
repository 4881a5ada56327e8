/**
 * The player's progress in the soulmate chapters (蜜会), which consist of story scenes and outfit contests. The stages of
 * a chapter are loaded when the player opens the chapter.
 */
import { eStars } from '../../core/defs/eStars';
import type {
  CmdSoulmateChapterListRspMsg,
  CmdSoulmateChapterUnlockBC,
  CmdSoulmateStageBattleRspMsg,
  CmdSoulmateStageItemStageRspMsg,
  CmdSoulmateStageListRspMsg,
} from '../../gen/proto/soulmate_pb';
import { SoulmateChapterRefMgr } from './config/SoulmateChapterRefMgr';
import { SoulmateStageRefMgr } from './config/SoulmateStageRefMgr';
import { SoulmateChapterInfoVO } from './SoulmateChapterInfoVO';
import { SoulmateInfoItemVO } from './SoulmateInfoItemVO';
import { SoulmateInfoStageInfoVO } from './SoulmateInfoStageInfoVO';
import { SoulmateUtil } from './SoulmateUtil';

/** Stages by chapter ID. */
type StageMap = Map<number, SoulmateInfoStageInfoVO[]>;

/** Maximum number of stages that are listed as ways to get an item. */
const SOURCES = 3;

const stageRef = (stageRefId: number) => SoulmateStageRefMgr.it.getSoulmateStageRefById(stageRefId);
const chapterRef = (chapterRefId: number) => SoulmateChapterRefMgr.it.getSoulmateChapterRefById(chapterRefId);

/** Returns the stages of all chapters, marked as locked. */
function lockedStages() {
  const byChapter: StageMap = new Map();
  for (const row of SoulmateStageRefMgr.it.getAllRefs()) {
    const list = byChapter.get(row.chapterRefId) ?? [];
    list.push(new SoulmateInfoStageInfoVO().initSoulmateInfoStageInfoVO(row));
    byChapter.set(row.chapterRefId, list);
  }
  return byChapter;
}

export class SoulmateStages {
  /** Chapters by soulmate ID. */
  private readonly chapters = new Map<number, SoulmateChapterInfoVO[]>();
  /** Stages by soulmate ID. */
  private readonly stages = new Map<number, StageMap>();
  /** Stages that give the item last shown in `ItemInfoDialog`. The keys are stage IDs. */
  private readonly sources = new Map<number, SoulmateInfoItemVO>();

  clear() {
    this.chapters.clear();
    this.stages.clear();
    this.sources.clear();
  }

  /** Resets how many times the player has passed each stage today. Called when a new day begins. */
  beginDay() {
    for (const byChapter of this.stages.values())
      for (const stage of [...byChapter.values()].flat()) stage.dailyPassedCount = 0;
  }

  // ---- chapters

  chaptersOf(soulmateRefId: number) {
    return this.chapters.get(soulmateRefId);
  }

  chapter(soulmateRefId: number, chapterRefId: number) {
    return this.chaptersOf(soulmateRefId)?.find((chapter) => chapter.chapterRefId === chapterRefId);
  }

  chapterOfStage(stageRefId: number) {
    const row = chapterRef(stageRef(stageRefId)?.chapterRefId ?? 0);
    return row && this.chapter(row.soulmateRefId, row.refId);
  }

  takeChapters({ vos }: CmdSoulmateChapterListRspMsg) {
    for (const { soulmateRefId, chapter } of vos) {
      const records = chapter.map((message) => new SoulmateChapterInfoVO().setSoulmateChapterInfoVO(message));
      this.chapters.set(soulmateRefId, sorted(records));
    }
  }

  addChapter({ soulmateRefId, chapter }: CmdSoulmateChapterUnlockBC) {
    if (!chapter) return;
    const known = this.chaptersOf(soulmateRefId) ?? [];
    const before = known.find(({ chapterRefId }) => chapterRefId === chapterRef(chapter.chapterRefId)?.preChapterRefId);
    const data = before?.getData();
    if (data) data.pass = true;
    this.chapters.set(soulmateRefId, sorted([...known, new SoulmateChapterInfoVO().setSoulmateChapterInfoVO(chapter)]));
  }

  // ---- stages

  stagesOf(soulmateRefId: number) {
    return this.stages.get(soulmateRefId);
  }

  stage(stageRefId: number) {
    const row = chapterRef(stageRef(stageRefId)?.chapterRefId ?? 0);
    const stages = row && this.stagesOf(row.soulmateRefId)?.get(row.refId);
    return stages?.find((stage) => stage.stageRefId === stageRefId);
  }

  /**
   * Saves the stages of a chapter. Stages that the server doesn't list are locked. Leaves out stages that the client's
   * data tables don't have.
   */
  takeStages({ soulmateRefId, chapterRefId, stage }: CmdSoulmateStageListRspMsg) {
    // Keeps the stages of all other chapters, because a screen behind the current one may show them.
    const byChapter = this.stagesOf(soulmateRefId) ?? lockedStages();
    const known = stage.filter(({ stageRefId }) => stageRef(stageRefId));
    const open = known.map((message) => {
      const record = new SoulmateInfoStageInfoVO().setSoulmateInfoStageInfoVO(message);
      record.isUnlock = true;
      return record;
    });
    const locked = (byChapter.get(chapterRefId) ?? []).filter(
      ({ stageRefId }) => !open.some((record) => record.stageRefId === stageRefId),
    );
    byChapter.set(
      chapterRefId,
      [...locked, ...open].sort((a, b) => a.stageRefId - b.stageRefId),
    );
    this.stages.set(soulmateRefId, byChapter);
  }

  /**
   * Updates a stage that the player has just played. Unlocks the next one, unless the player has lost an outfit
   * contest.
   */
  takeBattle({ stageRefId, starCount, battleInfo }: CmdSoulmateStageBattleRspMsg) {
    const stage = this.stage(stageRefId);
    if (!stage) return;
    stage.dailyPassedCount++;
    if (battleInfo) this.takeStars(stage, starCount, battleInfo.star);
    stage.isUnlock = true;
    if (battleInfo && !battleInfo.star) return;
    stage.passed = true;
    const next = stageRef(stage.ref?.nextStageRefId ?? 0);
    const following = next && next.chapterRefId === stage.ref?.chapterRefId ? this.stage(next.refId) : undefined;
    if (following) following.isUnlock = true;
    // If no stage of the chapter follows, the player has completed the chapter.
    const chapter = following ? undefined : this.chapterOfStage(stageRefId)?.getData();
    if (chapter) chapter.pass = true;
  }

  /** Saves the stars that the player got, and whether they can now claim rewards for the stage and the chapter. */
  private takeStars(stage: SoulmateInfoStageInfoVO, starsOfChapter: number, stars: number) {
    const chapter = this.chapterOfStage(stage.stageRefId);
    if (chapter) {
      const full = eStars.three * SoulmateUtil.getChapterStageTotalStars(chapter.chapterRefId).length;
      if (starsOfChapter > chapter.starCount && starsOfChapter === full) chapter.chapterReward = true;
      chapter.starCount = starsOfChapter;
    }
    if (stars <= stage.starCount) return;
    stage.starCount = stars;
    if (stars !== eStars.three || stage.stageReward) return;
    stage.stageReward = true;
    chapter?.updateStageReward(stage.stageRefId, true);
  }

  takeReward(stageRefId: number) {
    const stage = this.stage(stageRefId);
    if (!stage) return;
    stage.stageReward = false;
    this.chapterOfStage(stageRefId)?.updateStageReward(stageRefId, false);
  }

  // ---- stages that give an item

  /**
   * Chooses which stages are listed as ways to get an item: the latest passed stage and the next ones, or only passed
   * stages if there are no next ones.
   */
  takeSources({ passStages, notPassStages }: CmdSoulmateStageItemStageRspMsg) {
    const ahead = notPassStages.slice(0, SOURCES - 1);
    const passed = [...passStages].reverse().slice(0, ahead.length ? 1 : SOURCES);
    const records = [...passed, ...ahead].map((id) =>
      new SoulmateInfoItemVO().setSoulmateInfoItemVO(id, passed.includes(id)),
    );
    this.sources.clear();
    for (const record of records) this.sources.set(record.stageRefId, record);
  }

  sourcesAt(stageRefIds: readonly number[]) {
    return stageRefIds.flatMap((id) => this.sources.get(id) ?? []);
  }
}

const sorted = (chapters: SoulmateChapterInfoVO[]) => chapters.sort((a, b) => a.chapterRefId - b.chapterRefId);
