/** Screen where the player can watch the story scenes of passed stages again. */
import { NodeEvent, timer } from '../../../engine';
import { MainlineMemoryViewUI } from '../../../gen/ui/ui/mainline/MainlineMemoryViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { hasScenes, MainlineMemoryItem, memoriesOf } from './item/MainlineMemoryItem';

/**
 * Builds a vertical list of foldable chapters, or shows a tip when none of them has a memory. Only
 * chapters up to the current one that have scenes are listed. Whenever a chapter folds or expands,
 * all positions are worked out again from the heights.
 */
const GAP = 8;

export class MainlineMemoryView extends BaseMediator<MainlineMemoryViewUI> {
  static override readonly NAME = 'MainlineMemoryView';
  override readonly layout = MainlineMemoryViewUI;

  private chapters: MainlineMemoryItem[] = [];

  override onInitUI() {
    const { panel } = this.view;
    const story = MainlineProxy.re;
    const chapters = story.getChapterIds().filter((id) => id <= story.getCurrentChapterId() && hasScenes(id));
    const isEmpty = !chapters.some((id) => memoriesOf(id).length);
    EmptyTip.checkTip(isEmpty, '走过的故事会留在这里', panel);
    if (isEmpty) return;
    for (const chapter of chapters) {
      const item = new MainlineMemoryItem();
      item.setData(chapter);
      item.boxChapter.on(NodeEvent.Tap, this, () => this.toggle(item));
      panel.addChild(item);
      this.chapters.push(item);
    }
    // Expanding comes before `arrange`, which reads the heights.
    this.chapters.at(-1)?.expand();
    this.arrange();
    timer.callLater(this, this.showLast);
  }

  /**
   * Entries 100 and 50 high start at 0 and 108, so a third starts at 166.
   */
  private arrange() {
    let y = 0;
    for (const item of this.chapters) {
      item.y = y;
      y += item.height + GAP;
    }
  }

  private toggle(item: MainlineMemoryItem) {
    if (item.getIsFold()) item.expand();
    else item.fold();
    this.arrange();
  }

  private showLast() {
    const { vScrollBar } = this.view.panel;
    vScrollBar.value = vScrollBar.max;
  }

  override finalClose() {
    // `onInitUI` appends to this list, so entries left here would be arranged again with new ones.
    this.chapters = [];
  }
}
