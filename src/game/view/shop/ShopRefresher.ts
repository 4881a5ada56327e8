/**
 * Box below the items of a shop, with a button that replaces the items, and a countdown until they change by
 * themselves.
 */
import { Day, Second } from '../../../core/defs/Constants';
import { eShopRefreshType } from '../../../core/defs/eShopRefreshType';
import { Lang } from '../../../core/text/Lang';
import { meansToPay } from '../../../core/util/meansToPay';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { ShopRefreshInfo } from '../../../model/shop/ShopRefreshInfo';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { countDown, stopCountDown } from '../common/countDown';

/** Controls of the box with the refresh button. They are part of the shop screen's layout. */
interface RefreshBox {
  box: Node;
  btnRefresh: Node;
  txtRefreshTips: Label;
  boxFreeRefresh: Node;
  boxItemRefresh: Node;
  imgRefreshItem: Image;
  txtRefreshNeed: Label;
  boxRefreshCount: Node;
  count: Label;
  time: Label;
}

export class ShopRefresher {
  private shopId = 0;
  private option: ShopRefreshInfo | undefined;
  /** Server time at which the items change next; 0 if they never do so by themselves. */
  private next = 0;
  private isRefreshing = false;

  constructor(private readonly box: RefreshBox) {
    box.btnRefresh.on(NodeEvent.Tap, this, this.onRefresh);
    box.box.visible = false;
  }

  /** Shows the box and returns true if the shop's items can be replaced. Otherwise hides the box and returns false. */
  show(shopId: number): boolean {
    const row = ShopRefMgr.it.getShopRefById(shopId);
    // Updates `next`, the time when the shop's items change, only for another shop. For the same shop, that time may
    // have just passed, and the countdown still has to load the new items.
    if (shopId !== this.shopId) this.next = nextDelivery(row?.refreshTimes);
    this.shopId = shopId;
    const counters = ShopProxy.re.getShopExchangeVO(shopId).getCmdShopRefreshInfo();
    const isShown = row?.type === eShopRefreshType.Random && !!counters;
    this.box.box.visible = isShown;
    this.stop();
    if (!isShown) return false;
    this.option = ShopRefreshInfo.current(ShopRefreshInfo.parse(shopId, counters));
    this.draw(this.option);
    this.box.time.text = '';
    if (this.next) this.wait();
    return true;
  }

  stop() {
    stopCountDown(this.box.time);
  }

  private draw(option: ShopRefreshInfo) {
    const { box } = this;
    const { cost, isFree } = option;
    box.boxFreeRefresh.visible = isFree;
    box.boxItemRefresh.visible = !isFree;
    if (cost) box.imgRefreshItem.skin = cost.getItemIcon();
    box.txtRefreshNeed.text = String(cost?.count ?? '');
    box.boxRefreshCount.visible = !option.isEndless;
    box.txtRefreshTips.text = option.getRefreshTips();
    box.count.text = `${option.lack}/${option.max}`;
  }

  /** Counts down until the shop's items change. Then loads the new items, and starts the next countdown. */
  private wait() {
    const ended = () => {
      this.next = nextDelivery(ShopRefMgr.it.getShopRefById(this.shopId)?.refreshTimes);
      this.wait();
      // If the request fails, the old items stay on the screen.
      ShopProxy.re.requestShopInfo(this.shopId);
    };
    countDown(this.box.time, this.next, ended, (left) => TimerUtils.leftTime(left + Second));
  }

  private onRefresh(click: PointerEvent) {
    const { option } = this;
    if (this.isRefreshing || !option) return;
    if (!option.canRefresh) {
      UIHelper.showTips(option.lack <= 0 ? Lang.languageShop.shopNoRefreshCount : Lang.languageShop.shopNotEnoughItem);
      return;
    }
    // Ignores the second half of a double tap, because the player hasn't seen the new items yet.
    if (!meansToPay(option.cost?.itemRefId ?? 0, option.lack, option.cost?.getBagCount() ?? 0)) return;
    BeMgr.it.bindView('ShopConfirmRefreshView', BeTransVO.create(click.target));
    const { next } = this;
    option.confirmCheck(() => {
      // Pays nothing if the items have changed by themselves while the player was confirming the price.
      if (this.next === next) void this.refresh();
    });
  }

  private async refresh() {
    this.isRefreshing = true;
    try {
      await ShopProxy.re.requestShopRefresh(this.shopId);
    } catch {
      // The player has seen an error message, and can try again.
    } finally {
      this.isRefreshing = false;
    }
  }
}

/**
 * Returns when a shop's items change next, or 0 if they never do. `refreshTimes` is in seconds after midnight:
 * "0_43200" is midnight and noon.
 */
function nextDelivery(refreshTimes = '') {
  const zero = TimerUtils.getNowZeroPoint();
  const today = refreshTimes.split('_').filter(Boolean);
  const moments = today.map((seconds) => zero + Number(seconds) * Second);
  if (!moments.length) return 0;
  return moments.find((moment) => moment > TimerUtils.serverTime) ?? moments[0] + Day;
}
