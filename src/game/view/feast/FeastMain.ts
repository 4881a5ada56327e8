/**
 * Screen of the welcome feast (接风宴), with tab pages where guild members find ingredients, lay tables together, and
 * bargain with a merchant.
 */
import { Day, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FeastMainUI } from '../../../gen/ui/ui/feast/FeastMainUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { FeastProxy, windowOf } from '../../../model/feast/FeastProxy';
import { CommonTagBtn5 } from '../common/item/CommonTagBtn5';
import { ENTERED } from './FeastEnterDialog';
import { feastPath } from './RPFeastCtrl';
import { SubBoss } from './sub/SubBoss';
import { SubFeast } from './sub/SubFeast';
import { SubSearch } from './sub/SubSearch';

/**
 * Builds the tabs from one table and keeps a line about the merchant up to date. The position of
 * an entry in `pages` serves as the index of its page, its button and its badge, so reordering the
 * table moves all three together. Opening the screen may also bring up the introduction, and from
 * then on a timer redraws the merchant's state every second. When the feast is removed, the screen
 * closes together with its dialogs.
 */
const pages = [
  { page: SubSearch, title: 'w114', badge: 'event' },
  { page: SubFeast, title: 'w115', badge: 'item' },
  { page: SubBoss, title: 'w154', badge: 'boss' },
] as const;
const TAB_WIDTH = 204;

export class FeastMain extends BaseTabMediator<FeastMainUI> {
  static override readonly NAME = 'FeastMain';
  static override readonly fnId = eFnId.Feast;
  override readonly layout = FeastMainUI;
  protected override _atlasNames = ['res/atlas/ui/feast.atlas'];

  /**
   * Stays empty until `addTabItems` has run, which must happen before badges are set or a tab is
   * marked as selected. Same order as `pages`.
   */
  private buttons: CommonTagBtn5[] = [];

  override getSubNameList() {
    return pages.map(({ page }) => page);
  }

  override addTabItems() {
    this.buttons = pages.map(({ page, title }, index) => {
      const button = new CommonTagBtn5();
      button.setData(Lang[title]);
      button.name = `tab${page.NAME}`;
      button.width = TAB_WIDTH;
      button.clickHandler = () => this.changeTab(index);
      return this.view.boxTabs.addChild(button);
    });
  }

  /**
   * Attaches each button to its badge path, or detaches it again. Both branches must use the same
   * path and button, or a badge would stay bound to a button that is no longer in use.
   */
  override setTabRedPoint(on: boolean) {
    for (const [index, { badge }] of pages.entries()) {
      if (on) RPMgr.setNode(this.buttons[index], feastPath(badge));
      else RPMgr.removeNode(feastPath(badge), true, this.buttons[index]);
    }
  }

  override onTabChanged(_previous: number, index: number) {
    for (const [place, button] of this.buttons.entries()) button.selected = place === index;
  }

  override onInitUI() {
    this.view.viewDiamond.dataSource = eItem.DIAMONDS;
    // If no time is stored, the default 0 is a moment in 1970 and so not today, and the dialog
    // opens. The dialog itself records the visit, so this line only reads. Opening waits for the
    // next frame.
    if (!TimerUtils.isToday(Number(CommonProxy.re.getJson(ENTERED, 0))))
      timer.frameOnce(1, this, () => ViewMgr.it.pushByName('FeastEnterDialog'));
    // The loop first fires after a full second, so the direct call below fills the line at once.
    timer.loop(Second, this, this.showMerchant);
    this.showMerchant();
  }

  /** Shows the time until the merchant leaves, or until he comes. */
  private showMerchant() {
    const { imgHere, imgWaiting, lbMerchant } = this.view;
    const row = FeastProxy.re.getCurBossRefbyAll();
    // Without a row for the merchant there is no window to compare with, and the views stay as
    // they are.
    if (!row) return;
    const [start, end] = windowOf(row);
    const now = TimerUtils.serverTime;
    // Both ends of the window count as being here.
    const isHere = start <= now && now <= end;
    const isRunning = FeastProxy.re.getTime() > 0;
    imgHere.visible = isRunning && isHere;
    imgWaiting.visible = isRunning && !isHere;
    // After the feast has ended, players can only claim rewards, and the merchant doesn't come any more.
    lbMerchant.visible = isRunning;
    // For a window from 12:00 to 14:00: at 13:00 one hour is left until he leaves, and at 10:00
    // two hours until he comes. At 15:00 the start lies 3 hours back, so a day is added and 21
    // hours remain until tomorrow's visit.
    const left = isHere ? end - now : start - now + (start < now ? Day : 0);
    lbMerchant.text = StringUtil.format(isHere ? Lang.w125 : Lang.w124, TimerUtils.leftTime(left));
  }

  protected override readonly reactions: Reactions = { [NotifyName.FeastRemove]: () => closeWithDialogs(this) };
}
