/** Banner with the number and the description of a new chapter of the story. It closes by itself. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { Image, Tween } from '../../../engine';
import { MainlineChapterEffectUI } from '../../../gen/ui/ui/mainline/MainlineChapterEffectUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ChapterRefMgr } from '../../../model/mainline/config/ChapterRefMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { chapterNumber } from './chapterNumber';

declare global {
  interface ScreenArgs {
    MainlineChapterEffect: readonly [chapter?: number];
  }
}

const FADE = 800;
/** Milliseconds until the banner fades out, and until it closes. */
const [LEAVES, CLOSES] = [1000, 2000];
const LINE = 10;
/** Chinese characters in the banner's title. The index of each one is the number in its picture's file name. */
const LETTERS = '零一二三四五六七八九十第章百';

export class MainlineChapterEffect extends BaseMediator<MainlineChapterEffectUI> {
  static override readonly NAME = 'MainlineChapterEffect';
  override readonly layout = MainlineChapterEffectUI;

  override init() {
    super.init();
    this.toDialog(false);
  }

  override onInitUI() {
    const [chapter = MainlineProxy.re.getCurrentChapterId()] = this.getArgs<'MainlineChapterEffect'>() ?? [];
    const { txtDesc1, txtDesc2, boxTitle, boxContent } = this.view;
    const desc = ChapterRefMgr.it.getChapterRefById(chapter)?.desc ?? '';
    txtDesc1.text = desc.slice(0, LINE);
    txtDesc2.text = desc.slice(LINE);
    for (const letter of StringUtil.format(Lang.p542, chapterNumber(chapter))) {
      const picture = new Image();
      picture.skin = `ui/plot/fontui_plot_img_chapter_${String(LETTERS.indexOf(letter)).padStart(2, '0')}.png`;
      boxTitle.addChild(picture);
    }
    boxContent.alpha = 0;
    Tween.to(boxContent, { alpha: 1 }, FADE);
    Tween.to(boxContent, { alpha: 0 }, FADE, { delay: LEAVES });
    this.autoClose(CLOSES);
  }
}
