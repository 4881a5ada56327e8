/** Screen of the wish tree (许愿树), a prize draw where players win clothes. It has a page for each prize pool. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { WishType } from '../../../core/defs/WishType';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { WishTreeViewUI } from '../../../gen/ui/ui/wishtree/WishTreeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { LeftRightScrollHelper } from '../../../mg/view/common/LeftRightScrollHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { WishTreeUtils } from '../../../model/wishTree/WishTreeUtils';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { WishTreeSubView } from './sub/WishTreeSubView';
import { WishStroke } from './WishStroke';
import { wishBadges } from './wishBadges';

/**
 * Shows one page at a time and lets the player move between pools with arrows or swipes. Both ways
 * change the shared `index` and then redraw the arrows, the resource bars and the tab from it. A
 * draw arrives as a Wish_Draw event, waits for the stroke step, and goes out again as the event
 * for its cost type. The page whose pool id matches then sends the request.
 */
declare global {
  interface ScreenArgs {
    /** The prize pool that is shown first, and the name of the screen from which the player comes. */
    WishTreeView: readonly [type: WishType, source?: unknown];
  }
}

const SWIPE = 100;
const { DIAMAND, SILVER } = WishType;

/**
 * WishTreeSubView listens for these three events and turns each one back into its cost type, so a
 * new cost type needs both an entry here and a listener there.
 */
const written: Partial<Record<WishTreeCostType, string>> = {
  [WishTreeCostType.FreeSummon]: NotifyName.Wish_Free,
  [WishTreeCostType.OnceSummon]: NotifyName.Wish_One,
  [WishTreeCostType.TenSummon]: NotifyName.Wish_Ten,
};

export class WishTreeView extends BaseMediator<WishTreeViewUI> {
  static override readonly NAME = 'WishTreeView';
  static override readonly fnId = eFnId.wishTree;
  override readonly layout = WishTreeViewUI;

  private readonly pools = WishTreeUtils.getPoolRefs();
  private readonly pages = new CommonStackView();
  private index = 0;
  private stroke!: WishStroke;
  private swipes!: LeftRightScrollHelper;

  override collectGuideNode() {
    // The button is looked up when the function runs, because the page may not exist yet; in that
    // case the guide gets null. It belongs to the first page, whichever page is showing.
    this.setGuideUI(CGuideUid.uid38, () => this.pages.getModule<WishTreeSubView>(0)?.btnOnce ?? null);
    this.setGuideUI(CGuideUid.uid40, this.view.btnBack);
  }

  override onInitUI() {
    const { view } = this;
    view.rules.sysId = eSysType.wishTree;
    view.boxContent.addChild(this.pages);
    this.pools.forEach((pool, index) => {
      // The index keeps the names apart, since the pages share one class: WishTreeSubView0,
      // WishTreeSubView1. Pages are added in pool order, so a tab number is also an index into
      // `pools`.
      this.pages.addViewClsAndData(WishTreeSubView, WishTreeSubView.NAME + index, pool);
    });
    this.stroke = new WishStroke(view);
    view.btnLeft.on(NodeEvent.Tap, this, () => this.move(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.move(1));
    const [left, right] = [() => this.move(-1), () => this.move(1)];
    this.swipes = new LeftRightScrollHelper(view.boxPage, left, right, SWIPE);
    EventCenter.ED.on(NotifyName.Wish_Draw, this, this.onDraw);
    EventCenter.ED.on(NotifyName.Wish_Skip_Reward, this, this.onSkip);
    this.setMusic(eBackgroundMusic.WishTree);
    RPMgr.setNode(view.btnLeft, wishBadges.poolInside(DIAMAND));
    RPMgr.setNode(view.btnRight, wishBadges.poolInside(SILVER));
    this.noteVisit();
    // The first opening takes the same path as a later one, which picks the page from the
    // arguments and draws it.
    this.onReopen();
  }

  override onReopen() {
    const [type] = this.getArgs<'WishTreeView'>() ?? [];
    const index = this.pools.findIndex((pool) => pool.type === type);
    // Without a type, or with one that no pool has, findIndex gives -1 and the current page stays.
    // On the first opening that is page 0.
    if (index >= 0) this.index = index;
    this.showPage();
  }

  override onClose() {
    // This screen created the swipe helper and the stack of pages, so it has to release both
    // itself.
    this.swipes.dispose();
    this.pages.close();
    super.onClose();
  }

  /** Saves which badges the player has seen. Buttons that lead to this screen then don't show them again today. */
  private noteVisit() {
    const seen: readonly (readonly [path: string, key: string])[] = [
      [wishBadges.ten(DIAMAND), CommonName.WishTree1],
      [wishBadges.ten(SILVER), CommonName.WishTree2],
      [wishBadges.card, CommonName.WishTree3],
      [wishBadges.shop, CommonName.WishCardShop],
    ];
    // Only badges that are showing at this moment count as seen. One that is hidden during this
    // call is not recorded.
    for (const [path, key] of seen) if (RPMgr.isShow(path)) CommonProxy.re.dayFirstUpdate(key);
  }

  // ---- pages for the prize pools

  private move(step: number) {
    // Keeps the index within the pools. With two pools, a step of 1 from index 1 gives 2, which is
    // cut back to 1. The inner Math.max matters when there are no pools: the upper limit would
    // otherwise be -1.
    this.index = Math.min(Math.max(this.index + step, 0), Math.max(0, this.pools.length - 1));
    this.showPage();
  }

  private showPage() {
    const { btnLeft, btnRight, viewRes1, viewRes2, viewRes3 } = this.view;
    btnLeft.visible = this.index > 0;
    btnRight.visible = this.index < this.pools.length - 1;
    const items = this.pools[this.index]?.consumeResources ?? [];
    // Goes over all three bars, not over the items, so that a bar without a resource is reset to 0
    // and keeps nothing from the previous pool.
    for (const [place, bar] of [viewRes1, viewRes2, viewRes3].entries()) bar.dataSource = items[place] ?? 0;
    if (this.pools.length) this.pages.changeTab(this.index);
  }

  // ---- prize draws

  private onDraw(costType: WishTreeCostType, poolRefId: number) {
    // The event is sent only when the stroke step calls back. The pool id travels along because
    // every page hears the event.
    this.stroke.ask(() => EventCenter.event(written[costType] ?? '', poolRefId));
  }

  /** Shows all rewards of the draw at once, because the player has skipped the screens that show each garment. */
  private onSkip() {
    DialogViewManager.ins().clearDialog(DialogViewManager.PriorityWishTreeDressDetail);
    WishTreeProxy.re.queueResult();
  }
}
