/** Chapter in the list of story scenes that can be watched again. A tap shows or hides its stages. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { MainlineMemoryItemUI } from '../../../../gen/ui/ui/mainline/MainlineMemoryItemUI';
import { ChapterRefMgr } from '../../../../model/mainline/config/ChapterRefMgr';
import type { StageRef } from '../../../../model/mainline/config/StageRefMgr';
import { MainlineProxy } from '../../../../model/mainline/MainlineProxy';
import { MainlineMemoryLevelItem } from './MainlineMemoryLevelItem';

const ROW = 83;
const FOOT = 10;

/** Returns the passed stages of a chapter that have a story scene. */
export function memoriesOf(chapter: number): StageRef[] {
  const story = MainlineProxy.re;
  const isPassed = story.isPassChapter(chapter) || story.isAllFinished();
  return (story.getChapterRefsById(chapter) ?? []).filter(
    ({ levelId, enterScriptId, passScriptId }) =>
      (isPassed || levelId < story.getCurrentLevelId()) && (enterScriptId > 0 || passScriptId > 0),
  );
}

/** Returns true if any stage of the chapter has a story scene, even if the player hasn't passed the stage. */
export const hasScenes = (chapter: number) =>
  !!MainlineProxy.re
    .getChapterRefsById(chapter)
    ?.some(({ enterScriptId, passScriptId }) => enterScriptId > 0 || passScriptId > 0);

export class MainlineMemoryItem extends MainlineMemoryItemUI {
  override $varName = 'MainlineMemoryItem';
  id = 0;
  private isFolded = true;
  private count = 0;

  setData(chapter: number) {
    const rows = memoriesOf(chapter);
    this.id = chapter;
    this.count = rows.length;
    this.txtName.text = ChapterRefMgr.it.getChapterRefById(chapter)?.name ?? '';
    this.lbChapter.text = StringUtil.format(Lang.p542, chapter);
    this.imgPass.visible = MainlineProxy.re.isPassChapter(chapter);
    this.listLevel.height = this.listHeight();
    GameUtil.setList(
      this.listLevel,
      rows.map(({ stageRefId }) => stageRefId),
      MainlineMemoryLevelItem,
    );
    this.fold();
  }

  getId() {
    return this.id;
  }

  getIsFold() {
    return this.isFolded;
  }

  listHeight() {
    return ROW * this.count + Math.max(0, this.count - 1) * this.listLevel.spaceY + FOOT;
  }

  fold() {
    this.show(true);
  }

  expand() {
    this.show(false);
  }

  private show(isFolded: boolean) {
    this.isFolded = isFolded;
    this.listLevel.scaleY = isFolded ? 0 : 1;
    this.listLevel.visible = !isFolded;
    this.boxSelect.visible = !isFolded;
    this.height = this.boxChapter.height + (isFolded ? 0 : this.listHeight());
  }

  dispose() {
    this.listLevel.destroy();
  }
}
