/** Banners on the city screen for all ranking contests, shown one after another. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { clock, NodeEvent, Tween, timer } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { MainCityRollingWidgetUI } from '../../../gen/ui/ui/mainCity/MainCityRollingWidgetUI';
import { BanquetProxy } from '../../../model/banquet/BanquetProxy';
import type { MainCityRollingVO } from '../../../model/mainCity/MainCityRollingVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { MainCityRollingCircleItem } from './MainCityRollingCircleItem';
import { MainCityRollingItem } from './MainCityRollingItem';

/** Width of a banner in layout pixels. */
const PAGE = 258;
/**
 * Milliseconds that the slide to another banner takes.
 */
const SLIDE = 300;
/** Milliseconds after a swipe in which another swipe is ignored. */
const PAUSE = 300;
/** Milliseconds between two updates of the badge. */
const LOOK_AGAIN = 60_000;

export class MainCityRollingWidget extends MainCityRollingWidgetUI {
  /**
   * Milliseconds between two automatic changes. The slide runs within this time.
   */
  static readonly DELAY = 5000;

  /**
   * Starts at minus infinity, so that the first swipe can never fall within `PAUSE`.
   */
  private lastMove = Number.NEGATIVE_INFINITY;

  constructor() {
    super();
    this.listData.on(NodeEvent.Up, this, this.settle);
    // A swipe can end outside the list, and must settle there too.
    this.listData.on(NodeEvent.UpOutside, this, this.settle);
    timer.loop(LOOK_AGAIN, this, this.showBadge);
  }

  get length() {
    return this.listData.length;
  }

  setRollingData(banners: readonly MainCityRollingVO[]) {
    if (!this.listData || this.listData.destroyed) return;
    GameUtil.setList(this.listData, banners, MainCityRollingItem);
    GameUtil.setSelectableList(this.listSelect, banners, MainCityRollingCircleItem, (index: number) =>
      this.goTo(index),
    );
    this.listSelect.repeatX = banners.length;
    this.visible = banners.length > 0;
    this.listSelect.visible = banners.length > 1;
    // The old loop must end first: `startAuto` starts nothing for fewer than two banners, so after
    // a change from three banners to one the loop would go on.
    this.stopAuto();
    if (banners.length) this.show(0);
    this.startAuto();
    this.showBadge();
  }

  startAuto() {
    if (this.length > 1) timer.loop(MainCityRollingWidget.DELAY, this, this.advance);
  }

  stopAuto() {
    timer.clear(this, this.advance);
  }

  private advance() {
    // Wraps around at the end: with three banners, index 2 leads to (2 + 1) % 3 = 0.
    this.show((this.listData.selectedIndex + 1) % this.length);
  }

  private show(index: number) {
    const { listData, listSelect } = this;
    // Both lists must already be at `index` before the call is skipped, because one can be ahead
    // of the other.
    if (listData.selectedIndex === index && listSelect.selectedIndex === index) return;
    listData.selectedIndex = index;
    if (listSelect.selectedIndex !== index) listSelect.selectedIndex = index;
    // Ends a slide that is still running, otherwise two tweens would set the same scroll value.
    Tween.clearAll(listData.scrollBar);
    Tween.to(listData.scrollBar, { value: index * PAGE }, SLIDE, { ease: 'quadOut' });
  }

  /**
   * Restarts the automatic change, so that a banner chosen by hand stays for the full `DELAY`.
   */
  private goTo(index: number) {
    this.stopAuto();
    this.show(index);
    this.startAuto();
  }

  /** After a swipe, slides the next banner completely into view. */
  private settle() {
    if (clock.now() - this.lastMove <= PAUSE || this.length < 2) return;
    const at = this.listData.scrollBar.value / PAGE;
    const current = this.listData.selectedIndex;
    // The list rests exactly on the selected banner, so there was no swipe. `lastMove` stays as it
    // is, and a real swipe right afterwards still counts.
    if (at === current) return;
    this.lastMove = clock.now();
    // Rounds in the direction of the swipe, however short it was. From banner 1, a scroll value of
    // 300 gives 1.16 and leads to banner 2, while 200 gives 0.78 and leads to banner 0.
    const next = at > current ? Math.ceil(at) : Math.floor(at);
    this.goTo(Math.min(this.length - 1, Math.max(0, next)));
  }

  private showBadge() {
    const hasNews = [eFnId.kfChallengeRank, eFnId.dyRankActivity].some((id) => RPMgr.isCalled(RPPathMgr.prePath(id)));
    this.imgRp.visible = BanquetProxy.re.canConsult || hasNews;
  }

  protected override onDestroy() {
    Tween.clearAll(this.listData.scrollBar);
    super.onDestroy();
  }
}
