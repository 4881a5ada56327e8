/**
 * Dialog with the leaderboards of a soulmate's outfit contests: stages of the soulmate's story where players' clothes
 * are scored.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import type { Reactions } from '../../../framework/Mediator';
import { SoulmateRankingDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateRankingDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { type SoulmateChapterRef, SoulmateChapterRefMgr } from '../../../model/soulmate/config/SoulmateChapterRefMgr';
import { type SoulmateStageRef, SoulmateStageRefMgr } from '../../../model/soulmate/config/SoulmateStageRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { SoulmateUtil } from '../../../model/soulmate/SoulmateUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeText } from '../common/showRank';
import { RankItem } from '../rank/item/RankItem';
import { SoulmateRankingChapterNameTotalItem } from './item/SoulmateRankingChapterNameTotalItem';
import { SoulmateRankingStageItem } from './item/SoulmateRankingStageItem';

/**
 * Shows the ranking of one stage at a time, chosen first by chapter and then by stage. Choosing a
 * chapter loads its stages and goes on to choose a stage, and choosing a stage requests its
 * ranking. The lists and the podium are drawn only when the server's reply arrives, from the data
 * the proxy then holds. `chapterIndex` and `stageIndex` hold the selection, and the lists must be
 * refreshed after a change, because their render handlers read these fields for the highlight.
 */
type Args = readonly [soulmateRefId: number, stageRefId?: number];

declare global {
  interface ScreenArgs {
    SoulmateRankingDialog: Args;
  }
}

/** Position of the first outfit contest in a chapter. The stage before it is a story scene, without a leaderboard. */
const FIRST_CONTEST = 2;
const STAGE_HEIGHT = 104;
/**
 * The label without its colon, for the rows of the list. The podium uses the full label in front
 * of the number.
 */
const score = Lang.m218.replace(':', '');

export class SoulmateRankingDialog extends BaseMediator<SoulmateRankingDialogUI> {
  static override readonly NAME = 'SoulmateRankingDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateRankingDialogUI;

  private chapters: SoulmateChapterRef[] = [];
  private stages: SoulmateStageRef[] = [];
  private chapterIndex = 0;
  /**
   * Position in `stages`, not a stage id. It is kept when the chapter changes, so the player stays
   * at the same position where possible.
   */
  private stageIndex = 0;

  override onInitUI() {
    const [soulmateRefId, stageRefId = 0] = this.getArgs<'SoulmateRankingDialog'>();
    const stage = SoulmateStageRefMgr.it.getSoulmateStageRefById(stageRefId);
    this.chapters = SoulmateChapterRefMgr.it.getAllRefs().filter((row) => row.soulmateRefId === soulmateRefId);
    // Without a known stage, both indexes stay 0 and the dialog opens at the first stage of the
    // first chapter.
    if (stage) {
      // `findIndex` gives -1 if the stage's chapter isn't among this soulmate's chapters, and the
      // first chapter is used then.
      this.chapterIndex = Math.max(
        0,
        this.chapters.findIndex(({ refId }) => refId === stage.chapterRefId),
      );
      // Turns the position in the chapter into an index: a stage with `sort` 2 gets 0, and one
      // with `sort` 4 gets 2.
      this.stageIndex = stage.sort - FIRST_CONTEST;
    }
    this.buildChapters();
    // Needs the chapter list from the line before, because it refreshes that list and then fills
    // the rest.
    this.chooseChapter(this.chapterIndex);
  }

  private buildChapters() {
    const { listChapter } = this.view;
    listChapter.itemRender = SoulmateRankingChapterNameTotalItem;
    listChapter.renderHandler = (tab: SoulmateRankingChapterNameTotalItem, index: number) => {
      tab.setChapter(this.chapters[index].name, index);
      tab.isSelect = index === this.chapterIndex;
    };
    hearTaps(listChapter, (index) => this.chooseChapter(index));
    listChapter.array = this.chapters;
  }

  private chooseChapter(index: number) {
    const { listChapter, listStage, imgLine } = this.view;
    this.chapterIndex = index;
    // A soulmate without chapters has no row at this index, so 0 is looked up instead.
    this.stages = SoulmateUtil.getChapterStage(this.chapters[index]?.refId ?? 0);
    listChapter.refresh();
    // The line grows with the list: 3 stages make it 412 high.
    imgLine.height = STAGE_HEIGHT * this.stages.length + 100;
    listStage.itemRender = SoulmateRankingStageItem;
    listStage.renderHandler = (cell: SoulmateRankingStageItem, at: number) => {
      cell.setData(this.stages[at].barrierName);
      cell.isSelect = at === this.stageIndex;
    };
    hearTaps(listStage, (at) => this.chooseStage(at));
    listStage.array = this.stages;
    // The selected chapter may have fewer stages than the previous one.
    this.chooseStage(Math.min(this.stageIndex, this.stages.length - 1));
  }

  private chooseStage(index: number) {
    const stage = this.stages[index];
    // An empty chapter leads here with index -1, for which there is no stage. The selection then
    // stays as it is and nothing is requested.
    if (!stage) return;
    this.stageIndex = index;
    // Draws the rows again, so that the highlight moves to the new `stageIndex` before the ranking
    // arrives.
    this.view.listStage.refresh();
    SoulmateProxy.re.sendSoulmateStageScoreRank(stage.refId, true);
  }

  protected override readonly reactions: Reactions = { [CmdCode.SoulmateStageScoreRank]: () => this.showRanks() };

  private showRanks() {
    const { view } = this;
    // A copy, so that the rows keep reading the same entries even if the proxy's list changes
    // later.
    const ranks = [...SoulmateProxy.re.getRanks()];
    // A function in place of a class, so that each new row takes the width of this list.
    view.listRank.itemRender = () => Object.assign(new RankItem(), { width: view.listRank.width });
    view.listRank.renderHandler = (row: RankItem, index: number) => row.setData(ranks[index], score);
    view.listRank.array = ranks;
    EmptyTip.checkTip(!ranks.length, Lang.m56, view.listRank);
    this.showPodium();
    const { myRankVO } = SoulmateProxy.re;
    // The player may have no entry in this ranking. The place is then formatted from `undefined`,
    // and the score is 0.
    view.lbMyRank.text = placeText(myRankVO?.getRank());
    view.lbMyScore.text = String(myRankVO?.myScore() ?? 0);
  }

  /**
   * Fills the boxes for the first three places from the start of the same ranking, so these
   * players appear in the list as well. With two ranked players, the third box is hidden.
   */
  private showPodium() {
    const { view } = this;
    const places = [
      [view.boxPlace1, view.head1, view.lbName1, view.lbScore1],
      [view.boxPlace2, view.head2, view.lbName2, view.lbScore2],
      [view.boxPlace3, view.head3, view.lbName3, view.lbScore3],
    ] as const;
    for (const [index, [box, head, name, points]] of places.entries()) {
      const place = SoulmateProxy.re.getRanks()[index];
      box.visible = !!place;
      if (!place) continue;
      head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
      head.setVip(place.getVipLevel(), place.getPlayerId());
      name.text = place.getNickname();
      points.text = Lang.m218 + place.getValue();
    }
  }
}
