/**
 * Talent book (图鉴): players swipe through the talents (staff members) of a country, and activate and upgrade their
 * entries. Each entry raises the attributes of all talents.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { MathUtil } from '../../../core/util/MathUtil';
import { Ease, NodeEvent, stage, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentBookDialogUI } from '../../../gen/ui/ui/talent/TalentBookDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { TalentStarRefMgr } from '../../../model/talent/config/TalentStarRefMgr';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentBookMgr } from '../../../model/talent/TalentBookMgr';
import type { TalentBookVO } from '../../../model/talent/TalentBookVO';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { frameFigure } from '../dress/sub/frameFigure';
import { TalentBookItem } from './item/TalentBookItem';

const COUNTRIES = [1, 2, 3, 4];
const STEP = 480;
const SLIDE = 400;
/** Distance in layout pixels from which a movement is a swipe and no longer a tap. */
const DRAG = 30;
/**
 * Distances between a page and the middle of the screen, in layout pixels. Pages closer than `NEAR` have their full
 * size, and pages beyond `FAR` have their smallest size.
 */
const [NEAR, FAR] = [200, 300];
const [SMALL, PALE] = [0.85, 0.7];

const canAct = (entry: TalentBookVO) => entry.isCanActive() || entry.isCanLevelUp();

export class TalentBookDialog extends BaseMediator<TalentBookDialogUI> {
  static override readonly NAME = 'TalentBookDialog';
  static override readonly fnId = eFnId.talentBook;
  override readonly layout = TalentBookDialogUI;

  private country = 0;
  private current = 0;
  private pages: TalentBookItem[] = [];
  private isSliding = false;
  /** X positions of the finger: at the beginning of the touch, and in the last frame. Null if there is no touch. */
  private finger: { from: number; last: number } | null = null;
  /** True if the last touch was a swipe. Its tap event must not open anything. */
  private wasDragged = false;

  override onInitUI() {
    const { view } = this;
    view.viewRes.dataSource = eItem.DIAMONDS;
    opens(view.btnPro, 'TalentBookAllProDialog');
    view.btnDesc.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.talentBook));
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.centre(Math.max(0, this.current - 1), true));
    view.imgRightArrow.on(NodeEvent.Tap, this, () =>
      this.centre(Math.min(this.pages.length - 1, this.current + 1), true),
    );
    view.boxBook.on(NodeEvent.Down, this, this.onDown);
    stage.hooks.on(NodeEvent.Up, this, this.onLifted);
    stage.hooks.on('leave', this, this.onLifted);
    EventCenter.ED.on(NotifyName.TALENT_BOOK_ITEM_CLICK, this, this.onPage);
    timer.frameLoop(1, this, this.onFrame);
    this.tabs.forEach(({ owner }, index) => {
      owner.on(NodeEvent.Tap, this, () => this.showCountry(COUNTRIES[index]));
    });
    // On wide screens with black bars at the sides, this hides the parts of the pages that would cover the bars.
    timer.callLater(this, () => frameFigure(view.boxPage));
    this.open();
  }

  private get tabs() {
    const { btnNTToggle, btnBLToggle, btnDYToggle, btnXYToggle } = this.view;
    return [btnNTToggle, btnBLToggle, btnDYToggle, btnXYToggle];
  }

  override onReopen() {
    this.open();
  }

  /** Shows the first country with an entry to activate or upgrade. If there is none, shows the first country of all. */
  private open() {
    const first = COUNTRIES.find((country) => TalentBookMgr.ins().checkCountryRedPoint(country)) ?? COUNTRIES[0];
    const reset = () => {
      for (const tab of this.tabs) tab.unselect();
    };
    this.tabs.forEach((tab, index) => {
      const country = COUNTRIES[index];
      RPMgr.setNode(tab.owner, RPTalentPath.bookCountryTagPath(country), null, { right: 0, top: -10 });
      tab.setDefault(country === first, reset);
    });
    this.showCountry(first);
  }

  override onClose() {
    timer.clear(this, this.onFrame);
    stage.hooks.offAllCaller(this);
    for (const page of this.pages) Tween.clearAll(page);
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.TalentBookLevelUp]: () => this.showCountry(this.country),
  };

  // ---- pages to swipe through

  private get middle() {
    const { left = 0, right = 0 } = this.view.boxBook;
    return (GameConfig.viewWidth - left - right) / 2;
  }

  private showCountry(country: number) {
    if (country !== this.country) this.current = 0;
    this.country = country;
    const entries = TalentBookMgr.ins().getTalentsOfCountry(country);
    for (const page of this.pages) Tween.clearAll(page);
    this.isSliding = false;
    const { boxBook } = this.view;
    boxBook.destroyChildren();
    this.pages = entries.map((entry, index) => {
      const page = new TalentBookItem();
      Object.assign(page, { anchorX: 0.5, anchorY: 0.5, centerY: 0, x: STEP * index + this.middle });
      page.setData(entry);
      return boxBook.addChild(page);
    });
    const waiting = entries.findIndex(canAct);
    if (waiting < 0) this.centre(this.current, false);
    else this.centre(waiting, waiting !== this.current);
    AutoAssetMgr.it.clearAsset(TalentBookDialog.NAME);
  }

  /** Moves a page to the middle, at once or with an animation. */
  private centre(index: number, slides: boolean) {
    const { pages, view } = this;
    this.current = index;
    view.imgLeftArrow.visible = index > 0;
    view.imgRightArrow.visible = index < pages.length - 1;
    if (pages[index]) this.toFront(pages[index]);
    pages.forEach((page, at) => {
      const x = this.middle + (at - index) * STEP;
      Tween.clearAll(page);
      page.mouseEnabled = !slides;
      if (!slides) {
        page.x = x;
        return;
      }
      this.isSliding = true;
      const complete = () => {
        page.mouseEnabled = true;
        this.isSliding = false;
      };
      Tween.to(page, { x }, SLIDE, { ease: Ease.quadOut, complete });
    });
  }

  private toFront(page: TalentBookItem) {
    const { boxBook } = this.view;
    if (boxBook.children.at(-1) !== page) boxBook.addChild(page);
  }

  private onFrame() {
    const { finger, pages, middle } = this;
    const x = stage.mouseX;
    const moved = finger ? x - finger.last : 0;
    if (finger) finger.last = x;
    for (const page of pages) {
      page.x += moved;
      const distance = Math.abs(page.x - middle);
      const share = MathUtil.clamp((distance - NEAR) / (FAR - NEAR), 0, 1);
      page.scale.set(1 - (1 - SMALL) * share);
      page.alpha = distance < NEAR ? 1 : PALE;
      if (distance < NEAR) this.toFront(page);
    }
  }

  private onDown() {
    if (this.isSliding || this.finger) return;
    this.finger = { from: stage.mouseX, last: stage.mouseX };
    for (const page of this.pages) Tween.clearAll(page);
  }

  private onLifted() {
    const { finger, pages, middle } = this;
    if (!finger) return;
    this.finger = null;
    const pushed = stage.mouseX - finger.from;
    this.wasDragged = Math.abs(pushed) > DRAG;
    if (!pages.length) return;
    if (!this.wasDragged) {
      for (const page of pages) page.x -= pushed;
      return;
    }
    const distances = pages.map((page) => Math.abs(page.x - middle));
    this.centre(distances.indexOf(Math.min(...distances)), true);
  }

  /**
   * Opens the dialog for the tapped entry, or the talent's details if the player tapped the name (`action` is false).
   */
  private onPage(entry: TalentBookVO, action: boolean) {
    if (this.wasDragged) return;
    const { talentRefId, bookLevel } = entry;
    const hasNext = !!TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, bookLevel + 1);
    if (!action) ViewMgr.it.pushByName('TalentDetailedView', [talentRefId]);
    else ViewMgr.it.pushByName(hasNext ? 'TalentBookUpDialog' : 'TalentBookLookDialog', [entry]);
  }
}
