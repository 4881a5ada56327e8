/** Base of the dialog where players buy the special items of an item contest, or choose which of their items to use. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitTimeConsumeShopDialogUI } from '../../../gen/ui/ui/limitTimeConsume/LimitTimeConsumeShopDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { ConsumeLine, ConsumeRank } from './ConsumeRank';
import type { Chosen } from './ConsumeRankView';
import { ConsumeGoodsItem } from './item/ConsumeGoodsItem';

/**
 * Fills one list with either the goods for sale or the player's own contest items, depending on
 * the selected tab. Both kinds become `ConsumeLine` entries, so the same list item can draw them
 * and run their `act`. Buying leaves the dialog open and redraws it when the server answers,
 * whereas choosing an owned item closes it and passes the item to the screen that opened it.
 */
const [SHOP, OWNED] = [0, 1];

export interface ConsumeShopArgs {
  rank: ConsumeRank;
  tab: number;
  choose?: ((chosen: Chosen) => void) | null;
}

export abstract class ConsumeShopDialog extends BaseMediator<LimitTimeConsumeShopDialogUI> {
  override readonly layout = LimitTimeConsumeShopDialogUI;
  override readonly opensAnew = true;
  /** Arguments with which the dialog was opened. */
  protected abstract get shop(): ConsumeShopArgs;

  override onInitUI() {
    const { tab, viewRes } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    tab.selectHandler = Handler.build(this, this.draw);
    // The tab of owned items is opened only if there are some; otherwise the player lands on the
    // goods for sale, even if the caller asked for the other tab.
    tab.selectedIndex = this.shop.tab === OWNED && this.shop.rank.owned.length ? OWNED : SHOP;
    this.draw();
  }

  private draw() {
    const { rank } = this.shop;
    const { tab, list } = this.view;
    const lines = tab.selectedIndex === OWNED ? rank.owned.map((item) => this.ownedLine(item)) : rank.shop;
    GameUtil.setList(list, lines, ConsumeGoodsItem);
    EmptyTip.checkTip(!lines.length, '买些道具，就能在这里选用', list);
    RPMgr.setIcon(rank.hasShopBadge, tab.items[SHOP]);
  }

  private ownedLine(vo: ItemVO): ConsumeLine {
    const act = () => {
      // Closes the dialog first, then reports the choice to the opener.
      this.destroy();
      this.shop.choose?.({ vo });
    };
    // Stays undefined if the rank has no `scoreOf`, or if only the item's description tells the
    // score.
    const score = this.shop.rank.scoreOf?.(vo.itemRefId);
    // Without a `choose` callback nobody can receive the item, so the entry is marked as done.
    return { goods: vo, aside: vo.itemDesc, score, button: '选 用', isDone: !this.shop.choose, act };
  }

  /**
   * Purchases and bag changes affect both tabs, and the badge on the shop tab is refreshed along
   * with them.
   */
  protected override readonly reactions = onAny(
    [CmdCode.LimitRankActivityBuy, CmdCode.KfLimitRankBuy, CmdCode.PlayerBc, CmdCode.ItemBc],
    () => this.draw(),
  );
}
