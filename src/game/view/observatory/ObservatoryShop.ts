/** Shop for stars, with which players win a suit in the observatory (观星). Some offers are free. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { EObservatoryShopType } from '../../../core/defs/EObservatoryShopType';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ObservatoryShopUI } from '../../../gen/ui/ui/observatory/ObservatoryShopUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ObservatoryShopItem } from './item/ObservatoryShopItem';

/**
 * Lists the star offers of one activity next to the number of stars the player owns. onInitUI
 * finds the config, keeps the star's item id in starId and fills the fixed texts, then draw fills
 * the count and the list. Later commands and item changes call draw again, but only once starId is
 * set.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatoryShop: string | undefined;
  }
}

export class ObservatoryShop extends BaseMediator<ObservatoryShopUI> {
  static override readonly NAME = 'ObservatoryShop';
  override readonly layout = ObservatoryShopUI;

  /**
   * Item id of the star. It stays 0 until onInitUI has found the config, and the reactions take 0
   * to mean that there is nothing to redraw.
   */
  private starId = 0;

  private get refMgr() {
    return ObservatoryProxy.re.getRefMgr(this.getArgs<'ObservatoryShop'>() ?? '');
  }

  override onInitUI() {
    const { view, refMgr } = this;
    const config = refMgr?.getConfigRef();
    if (!refMgr || !config) return;
    const { type, itemRefId } = config;
    closeWithActivity(this, this.getArgs<'ObservatoryShop'>() ?? '');
    // Has to come before draw, which counts the player's stars by this id.
    this.starId = itemRefId;
    for (const image of [view.btnClose, view.imgTitle, view.imgChart]) ObservatoryUtils.setViewSkin(type, image);
    const star = ItemRefMgr.it.getItemRef(itemRefId)?.name ?? '';
    view.lbTip.text = StringUtil.format(Lang.m111, star);
    // The target is the needExp of the last reward row: rows that need 10, 30 and 60 stars give
    // 60. Without rows it is 0.
    view.lbTarget.text = StringUtil.format(Lang.m110, star, refMgr.getEasyPassRefs().at(-1)?.needExp ?? 0);
    this.draw();
  }

  private draw() {
    const rows = this.refMgr?.getShopRefsByType(EObservatoryShopType.Star) ?? [];
    const activityId = this.getArgs<'ObservatoryShop'>() ?? '';
    this.view.lbCount.text = MathUtil.brief(ItemUtils.getResItemNum(this.starId));
    this.view.list.itemRender = ObservatoryShopItem;
    // The handler keeps the rows of this draw, so each draw has to replace it. An old handler
    // would go on filling the cells with earlier offers.
    this.view.list.renderHandler = (row: ObservatoryShopItem, index: number) => {
      row.dataSource = rows[index];
      row.update(activityId);
    };
    this.view.list.array = [...rows];
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.ObservatoryInfo, CmdCode.ObservatoryShopChargeBc, CmdCode.ObservatoryShopBuy, CmdCode.ProductInfo],
      () => {
        if (this.starId) this.draw();
      },
    ),
    // Item changes can concern any item, so the list is redrawn only if the star is among the
    // changed ids.
    [CmdCode.ItemBc]: (changed) => {
      if (!this.starId) return;
      if (changed.includes(this.starId)) this.draw();
    },
  };
}
