/** Shows the pages of a notice below each other in a panel. Pictures load when they scroll into view. */
import { Lang } from '../../../core/text/Lang';
import { HtmlUtil } from '../../../core/util/HtmlUtil';
import { NodeEvent, type Panel, RichText, timer } from '../../../engine';
import type { NoticePage } from '../../../model/notice/NoticeVO';
import { openNoticeLink } from './noticeLinks';

const SIDE = 20;
const TOP = 10;
const LEADING = 10;
const GAP = 24;

export class NoticePages {
  private readonly blocks: RichText[] = [];

  constructor(
    private readonly panel: Panel,
    pages: readonly NoticePage[],
    /** Called with the total height of all pages whenever it may have changed. */
    private readonly onHeight?: (height: number) => void,
  ) {
    for (const page of pages) this.blocks.push(panel.addChild(this.newBlock(page)));
    this.arrange();
  }

  private newBlock({ content, lineHeight, letterSpacing }: NoticePage) {
    const block = new RichText();
    const width = this.panel.width - SIDE * 2;
    block.lazyPictures = true;
    block.style = {
      fontSize: 26,
      color: '#5a3a22',
      leading: Number.parseFloat(String(lineHeight)) || LEADING,
      letterSpacing: Number.parseFloat(String(letterSpacing)) || 0,
    };
    HtmlUtil.dealEditorContent(block, String(content ?? ''), width, Lang.p611);
    block.on(NodeEvent.Link, this, openNoticeLink);
    // The text can contain pictures. Its height changes when one of them has loaded.
    block.on(NodeEvent.Resize, this, () => timer.callLater(this, this.arrange));
    return block;
  }

  private arrange() {
    if (this.panel.destroyed) return;
    let y = TOP;
    for (const block of this.blocks) {
      block.pos(SIDE, y);
      y += block.height + GAP;
    }
    this.onHeight?.(y);
    this.panel.refresh();
    this.loadPictures();
  }

  /** Loads all pictures down to the lower edge of the visible part. */
  loadPictures() {
    const end = this.panel.vScrollBar.value + this.panel.height;
    for (const block of this.blocks) if (block.y <= end) block.loadPictures(end - block.y);
  }

  topOf(index: number) {
    return this.blocks[index]?.y ?? 0;
  }

  /** Index of the page at the top of the visible part, or of the last page when the panel is scrolled to its end. */
  get current() {
    const { value, max } = this.panel.vScrollBar;
    const at = this.blocks.findIndex((block) => value <= block.y + block.height);
    return at > 0 && value >= max ? this.blocks.length - 1 : Math.max(0, at);
  }
}
