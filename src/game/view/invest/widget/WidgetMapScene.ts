/** Map of the guild war (商会争锋) with its cities. Tapping a city opens a pop-up beside it. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { glow, type Node, NodeEvent, type Panel, type PointerEvent, type ScrollBar, Tween } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import type { InvestCityRef } from '../../../../model/invest/InvestTables';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { InvestCityItem } from '../item/InvestCityItem';
import { WidgetCityInfo } from './WidgetCityInfo';

/** Milliseconds that the map takes to scroll to a location. */
const GLIDE = 400;
const LIGHT = { color: '#ffdd53', width: 20 };
/**
 * Splits table text such as '120#340' into the numbers 120 and 340.
 */
const pairOf = (text: string) => text.split('#').map(Number) as [x: number, y: number];

/**
 * flush() builds one item for each city on its first run and keeps it in cities, where refreshing,
 * opening the pop-up and scrolling find it by city ID. A single pop-up serves the whole map: it
 * moves to the chosen city and is hidden rather than destroyed on closing.
 */
export class WidgetMapScene extends SMediator<Panel> {
  static override readonly NAME = 'WidgetMapScene';

  private readonly cities = new Map<number, InvestCityItem>();
  private info: WidgetCityInfo | null = null;

  override onRegister() {
    this.view.on(NodeEvent.Up, this, (event: PointerEvent) => {
      // Taps inside the pop-up don't close it, because they are meant for its button.
      if (!isWithin(event.target, this.info)) this.closeInfo();
    });
    this.center();
  }

  /**
   * The gliding tweens run on the scroll bars, so they are cleared there. Otherwise they could go
   * on moving the bars of a removed map.
   */
  override onRemove() {
    for (const bar of this.bars) Tween.clearAll(bar);
  }

  private get bars(): [ScrollBar, ScrollBar] {
    return [this.view.hScrollBar, this.view.vScrollBar];
  }

  override flush() {
    if (!this.cities.size) for (const city of InvestRefMgr.it.getCityRefs()) this.build(city);
    this.refresh();
  }

  /** Scrolls to the middle of the map. */
  private center() {
    const { view } = this;
    const [{ width, height }] = view.content.children;
    view.refresh();
    // A map 2000 wide in a view 750 wide starts at 625, with equal parts cut off left and right.
    view.scrollTo((width - view.width) / 2, (height - view.height) / 2);
  }

  private build({ refId, position }: InvestCityRef) {
    const item = this.view.addChild(new InvestCityItem());
    const [x, y] = pairOf(position);
    item.name = String(refId);
    // With the anchor in the middle, item.x and item.y are the city's center, which glideTo()
    // needs to center it.
    item.anchorX = item.anchorY = 0.5;
    item.pos(x, y);
    item.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      this.openInfo(refId);
    });
    this.cities.set(refId, item);
  }

  private refresh() {
    for (const [cityId, item] of this.cities) item.setData(cityId);
    // A hidden pop-up can stay outdated, because openInfo() sets its data again before showing it.
    if (this.info?.visible) this.info.update();
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [NotifyName.InvestCityLocationOpen]: (cityId) => this.openInfo(cityId),
    [NotifyName.InvestCityLocation]: (cityId) => {
      const item = this.cities.get(cityId);
      if (item) this.glideTo(item.x, item.y);
    },
    ...onAny(
      [
        CmdCode.InvestPointBc,
        CmdCode.InvestRepel,
        CmdCode.InvestOccupy,
        CmdCode.InvestCityStateBc,
        CmdCode.InvestEvacuation,
      ],
      () => this.refresh(),
    ),
  };

  // ---- scrolling and pop-up

  private glideTo(x: number, y: number) {
    const { view } = this;
    const places = [x - view.width / 2, y - view.height / 2];
    for (const [index, bar] of this.bars.entries()) {
      bar.stop();
      Tween.clearAll(bar);
      // Places near an edge can't be centered. In a view 750 wide, x = 200 gives -175, which is
      // raised to bar.min.
      const value = Math.max(bar.min, Math.min(bar.max, places[index]));
      Tween.to(bar, { value }, GLIDE, { ease: 'strongOut' });
    }
  }

  private openInfo(cityId: number) {
    const item = this.cities.get(cityId);
    const city = InvestRefMgr.it.getCityRef(cityId);
    // The ID may come from a notification, so one without an item or a table row is ignored.
    if (!item || !city) return;
    this.info ??= this.view.addChild(new WidgetCityInfo());
    const [x, y] = pairOf(city.pos);
    // city.pos is an offset from the city's item, not a place on the map.
    this.info.pos(item.x + x, item.y + y);
    this.info.setData(cityId);
    this.info.visible = true;
    this.light(item);
    this.glideTo(this.info.x + this.info.width / 2, this.info.y + this.info.height / 2);
  }

  private closeInfo() {
    if (this.info) this.info.visible = false;
    this.light(null);
  }

  /**
   * Goes through all cities, so that the previous one loses its glow when another is chosen.
   */
  private light(chosen: InvestCityItem | null) {
    for (const item of this.cities.values()) glow(item.boxCity, item === chosen ? LIGHT.color : null, LIGHT.width);
  }
}

/**
 * Climbs from the tapped node through its parents. Without a pop-up the result is false, and
 * closeInfo() then has nothing to hide.
 */
function isWithin(node: Node | null, box: Node | null) {
  for (let one = node; one && box; one = one.parent as Node | null) if (one === box) return true;
  return false;
}
