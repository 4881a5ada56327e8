/**
 * Dialog with prices on the silk road: how the price of trade goods changes during the day, and what each city pays.
 */
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Button, Image, Label, type Node } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdSilkRoadCityRatio, CmdSilkRoadPriceVO } from '../../../gen/proto/silkRoad_pb';
import { PriceDialogUI } from '../../../gen/ui/ui/silkRoad/PriceDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemVO } from '../../../model/item/ItemVO';
import { numbersIn } from '../../../model/silkRoad/bands';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * What the dialog selects when it opens: a city, or trade goods. For goods, it also selects a city that makes them: the
 * first such city for `[0, itemRefId]`, and the last one for `{ itemId }`.
 */
type Args = readonly [cityId: number] | readonly [0, itemRefId: number] | { itemId: number } | undefined;

/**
 * Compares the prices of one kind of trade goods across the cities and charts its base price over
 * the day. `open` turns the arguments into a selection, which flows through `chooseCity` into
 * `chooseItem`. That last step requests the prices, and the reply leads to `drawPrices`, which
 * fills the city list and the chart. The two indexes `city` and `item` are the shared state: the
 * cell renderers read them to highlight the selection, so they must be set before a list's array
 * is assigned.
 */
declare global {
  interface ScreenArgs {
    PriceDialog: Args;
  }
}

/**
 * Must not exceed the number of hour labels, because each point takes its x position from the
 * label with the same index.
 */
const POINTS = 9;
const [HIGHER, LOWER] = [
  { arrow: 'green', color: '#3c8a4a' },
  { arrow: 'red', color: '#d9605c' },
];
const NOW = { skin: 'ui/silkRoad/sczl_img_23.png', size: 30, color: '#e06000', fontSize: 29 };
const THEN = { skin: 'ui/silkRoad/sczl_img_23_1.png', size: 24, color: '#8d7239', fontSize: 22 };
const LINE = 8;
/**
 * Width of the text box above a point. Half of it is subtracted from x, so centred text sits over
 * the point whatever its length.
 */
const ROOM = 120;

/**
 * The type is only a cast, so the caller must name a child that really has that type in the cell's
 * layout.
 */
const partOf = <T extends Node>(cell: Node, name: string) => cell.getChildByName(name) as T;

export class PriceDialog extends BaseMediator<PriceDialogUI> {
  static override readonly NAME = 'PriceDialog';
  override readonly layout = PriceDialogUI;

  private readonly cities = SilkRoadRefMgr.it.getCityRefs();
  private city = 0;
  private item = 0;

  override onInitUI() {
    const { listCity, listItem, listPrice } = this.view;
    // The handlers are connected before `open` runs, because `open` already fills the lists.
    listCity.renderHandler = (cell: Node, index: number) => this.drawCity(cell, index);
    listItem.renderHandler = (cell: Node, index: number) => this.drawItem(cell, index);
    listPrice.renderHandler = (cell: Node, index: number) => this.drawPrice(cell, listPrice.array[index]);
    hearChoices(listCity, (index) => this.chooseCity(index));
    hearChoices(listItem, (index) => this.chooseItem(index));
    const hours = numbersIn(SilkRoadRefMgr.it.getConfigRef()?.basePriceRefreshTime ?? '');
    this.hourLabels.forEach((label, index) => {
      label.text = `${hours[index]}时`;
    });
    this.open();
  }

  /**
   * Only the selection is repeated for the new arguments; the handlers and hour labels from
   * `onInitUI` stay in use.
   */
  override onReopen() {
    this.open();
  }

  private open() {
    const args = this.getArgs<'PriceDialog'>();
    // Builds a test on a city's index, which lets `find` and `findLast` below return the index
    // itself.
    const makes = (itemRefId: number) => (index: number) => this.goodsOf(index).includes(itemRefId);
    const places = this.cities.map((_, index) => index);
    if (!args) return this.chooseCity(0);
    // The object form must be handled before the destructuring below, because a plain object
    // cannot be unpacked like an array.
    if ('itemId' in args) return this.chooseGoods(places.findLast(makes(args.itemId)), args.itemId);
    const [cityId, itemRefId] = args;
    if (itemRefId) return this.chooseGoods(places.find(makes(itemRefId)), itemRefId);
    // An unknown city id gives -1, which `chooseCity` raises to 0, the first city.
    this.chooseCity(this.cities.findIndex((city) => city.cityId === cityId));
  }

  private goodsOf(index: number) {
    return numbersIn(this.cities[index]?.itemRefId ?? '');
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.HourRefreshBc]: () => SilkRoadProxy.re.send7013(this.goods),
    [CmdCode.SilkRoadPriceInfo]: () => this.drawPrices(),
  };

  /** Shows the stored prices of the selected goods, because the server's last reply may be about other goods. */
  private drawPrices() {
    const prices = SilkRoadProxy.re.getPrice(this.goods);
    // Without stored prices for these goods, the lists and the chart keep their present content
    // until a reply arrives.
    if (!prices) return;
    this.view.listPrice.array = [...prices.sellRatioInfo].sort((a, b) => a.cityId - b.cityId);
    this.drawChart(prices);
  }

  // ---- selected city and trade goods

  private get goods() {
    // Zero stands for no goods, for example when the selected city has an empty goods list.
    return this.goodsOf(this.city)[this.item] ?? 0;
  }

  /**
   * If no city makes the goods, `find` returns undefined and the default picks city 0. Goods
   * missing from that city give -1, which becomes position 0.
   */
  private chooseGoods(city = 0, itemRefId = 0) {
    this.chooseCity(city, Math.max(0, this.goodsOf(city).indexOf(itemRefId)));
  }

  private chooseCity(index: number, item = 0) {
    const { view } = this;
    this.city = Math.max(0, index);
    view.listCity.array = [...this.cities];
    const here = SilkRoadProxy.re.getCurCity();
    view.lblCurCity.text = SilkRoadRefMgr.it.getCityRef(here)?.name ?? '';
    // A route without a cost entry, or an unknown city, falls back to the default icon and a cost
    // of 0.
    const cost = SilkRoadRefMgr.it.getMoveCost(here, this.cities[this.city]?.cityId);
    view.imgCost.skin = (cost ?? new ItemVO(eItem.SILK_ROAD_COIN2)).getItemIcon();
    view.lblCost.text = String(cost?.count ?? 0);
    // Choosing another city resets the goods to its first entry unless the caller names a
    // position, since a position from the old city would mean different goods.
    this.chooseItem(item);
  }

  private chooseItem(index: number) {
    // Set first, because both the highlight in `drawItem` and the goods requested below depend on
    // it.
    this.item = index;
    this.view.listItem.array = this.goodsOf(this.city);
    SilkRoadProxy.re.send7013(this.goods);
  }

  // ---- entries for cities, goods and prices

  private drawCity(cell: Node, index: number) {
    const { cityId, name } = this.cities[index];
    const button = partOf<Button>(cell, 'btn');
    button.label = name;
    button.selected = index === this.city;
    partOf(cell, 'img').visible = cityId === SilkRoadProxy.re.getCurCity();
  }

  private drawItem(cell: Node, index: number) {
    const itemRefId = this.goodsOf(this.city)[index];
    const item = new ItemVO(itemRefId);
    partOf<Image>(cell, 'img').skin = item.getItemIcon();
    Object.assign(partOf<Label>(cell, 'lbl'), { text: item.itemName, color: item.orderColor });
    partOf(cell, 'imgSelect').visible = index === this.item;
    const held = SilkRoadProxy.re.getItem(itemRefId)?.count;
    partOf<Label>(cell, 'lblCount').text = held ? `车上 ${held}` : '';
  }

  private drawPrice(cell: Node, { cityId, ratio }: CmdSilkRoadCityRatio) {
    // The ratio of the producing city is the yardstick. If it is 95, a city paying 95 or more
    // appears as higher and one paying 94 as lower. Without a stored ratio the yardstick is 0.
    const made = SilkRoadProxy.re.getPrice(this.goods)?.produceRatioInfo?.ratio ?? 0;
    const { arrow, color } = ratio >= made ? HIGHER : LOWER;
    partOf<Image>(cell, 'imgArrow').skin = `ui/noCompress/common/com_arrow_${arrow}.png`;
    const name = SilkRoadRefMgr.it.getCityRef(cityId)?.name ?? '';
    Object.assign(partOf<Label>(cell, 'lblCity'), { text: name, color });
    Object.assign(partOf<Label>(cell, 'lblPrice'), { text: `${ratio}%`, color });
  }

  // ---- chart of today's prices

  private get hourLabels(): Label[] {
    const { lbl0, lbl1, lbl2, lbl3, lbl4, lbl5, lbl6, lbl7, lbl8 } = this.view;
    return [lbl0, lbl1, lbl2, lbl3, lbl4, lbl5, lbl6, lbl7, lbl8];
  }

  private drawChart({ priceInfo }: CmdSilkRoadPriceVO) {
    const { box, imgTop, imgBottom } = this.view;
    // The table text holds the lowest and highest base price, which mark the bottom and top of the
    // chart. If it is missing, the comparison below fails and the points go to the middle.
    const [low, high] = numbersIn(SilkRoadRefMgr.it.getItemRef(this.goods)?.basePrice ?? '');
    const labels = this.hourLabels;
    const points = [...priceInfo]
      .sort((a, b) => a.hour - b.hour)
      .slice(0, POINTS)
      .map(({ basePrice }, index) => {
        // If the price never changes, the line runs through the middle of the chart.
        const part = high > low ? (basePrice - low) / (high - low) : 0.5;
        // Screen y grows downwards, so a higher price needs a smaller y. With a band of 80 to 120,
        // a price of 110 lies at 0.75; between a bottom of 200 and a top of 40 that gives y = 80.
        return { x: labels[index].x, y: imgBottom.y + part * (imgTop.y - imgBottom.y), basePrice };
      });
    // Clears the previous chart, because every drawing adds new nodes to the same box.
    box.destroyChildren();
    points.slice(1).forEach((to, index) => {
      // Dropping the first point shifts the indexes by one, so the same index in the full array is
      // the point before `to`.
      const from = points[index];
      const line = box.addChild(new Image('ui/silkRoad/sczl_img_24.png'));
      // Places the pivot at the middle of the line's left end, so the line turns around its
      // starting point.
      Object.assign(line, { anchorX: 0, anchorY: 0.5 });
      // The image is stretched to the distance and then rotated. From (0, 0) to (30, 40) the
      // length is 50 and the angle about 53 degrees; `atan2` gives radians, hence the conversion
      // below.
      line.size(Math.hypot(to.x - from.x, to.y - from.y), LINE).pos(from.x, from.y);
      line.rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    });
    const present = presentPoint();
    // Points are added after all lines, so they lie on top of the line ends.
    for (const [index, point] of points.entries()) this.drawPoint(point, index === present);
  }

  private drawPoint({ x, y, basePrice }: { x: number; y: number; basePrice: number }, isNow: boolean) {
    const { box } = this.view;
    const { skin, size, color, fontSize } = isNow ? NOW : THEN;
    box
      .addChild(new Image(skin))
      .size(size, size)
      .pos(x - size / 2, y - size / 2);
    const write = (text: string, letters: number, above: number) => {
      const label = box.addChild(new Label());
      Object.assign(label, { text, color, fontSize: letters, align: 'center', width: ROOM });
      label.pos(x - ROOM / 2, y - size / 2 - above);
    };
    // The offset grows with the font size to keep the text clear of the point. For the current
    // price it is 35, and the extra label above it uses 61, so the two texts do not share a
    // position.
    write(String(basePrice), fontSize, fontSize + 6);
    if (isNow) write(Lang.w109, 24, fontSize + 32);
  }
}

/** Returns the index of the current price in the chart, or -1 before the day's first price. */
function presentPoint() {
  const hours = numbersIn(SilkRoadRefMgr.it.getConfigRef()?.basePriceRefreshTime ?? '').slice(0, POINTS);
  const now = (TimerUtils.serverTime - TimerUtils.getNowZeroPoint()) / Hour;
  // Takes the last refresh that has already passed. With refreshes at 0, 6 and 12, a time of 7.5
  // hours gives index 1, and exactly 12 gives index 2.
  return hours.findLastIndex((hour) => hour <= now);
}
