/** Tabs and list of limited packs (限购礼包), used on the top-up screen and in `DyLimitBuyGiftNewDialog`. */
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import type { List } from '../../../engine';
import type { NewsName } from '../../../framework/news';
import type { DyLimitBuyGiftVO } from '../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { DyLimitBuyGiftItem } from './item/DyLimitBuyGiftItem';

/** Notifications after which the list of packs has to be updated. */
export const giftNews: readonly NewsName[] = [
  CmdCode.LimitBuyGiftActivityInfo,
  CmdCode.ProductInfo,
  CmdCode.LimitBuyGiftActivityBuy,
  CmdCode.LimitBuyGiftActivityBuyBc,
  CmdCode.LimitBuyGiftActivityDayReward,
];

/**
 * Remembers the selected tab in the instance, so a repeated `show()` keeps the player's choice.
 * `show()` has to run before a tap can change tabs, because it connects the handler.
 */
export class GiftTabs {
  constructor(
    private readonly view: { listTab: List; list: List },
    private readonly state: DyLimitBuyGiftVO,
    private tab = 0,
    private readonly chosen?: (tab: number) => void,
  ) {}

  show() {
    const { listTab, list } = this.view;
    const labels = this.state.refConfig?.subTab ?? [];
    listTab.itemRender = CommonTagBtn2;
    // Reads `this.tab` when a button is drawn, so `choose` only has to refresh the list of tabs to
    // move the highlight.
    listTab.renderHandler = (button: CommonTagBtn2, index: number) =>
      button.setData(labels[index], index === this.tab, this.state.hasRPByTab(index));
    hearChoices(listTab, (index) => this.choose(index));
    listTab.array = [...labels];
    // With one label or none there is nothing to choose, so the packs move up into the place of
    // the tabs.
    listTab.visible = labels.length > 1;
    if (!listTab.visible) list.top = listTab.top;
    this.list();
  }

  private choose(tab: number) {
    // A tap on the current tab must not scroll the packs back to the top.
    if (tab === this.tab) return;
    this.tab = tab;
    this.view.listTab.refresh();
    this.list();
    this.view.list.scrollTo(0);
    // Reports changes only, not the first tab. An owner that depends on the tab must set itself up
    // for the first one.
    this.chosen?.(tab);
  }

  private list() {
    const { state } = this;
    // Each row carries the activity's state as well, because the list entry needs it for counts
    // and purchases.
    const rows = state.getGifts(this.tab).map((gift) => ({ state, gift }));
    GameUtil.setList(this.view.list, rows, DyLimitBuyGiftItem);
  }
}
