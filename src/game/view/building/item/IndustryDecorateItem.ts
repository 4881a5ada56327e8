/** List entry for a piece of shop furniture: previews, buys and places it. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { RPMgr } from '../../../../framework/RPMgr';
import { IndustryDecorateItemUI } from '../../../../gen/ui/ui/building/item/IndustryDecorateItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { FurnitureRef } from '../../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { AutoAssetMgr } from '../../../../runtime/assets/AutoAssetMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { showStack } from '../../common/component/showStack';
import { buyFurniture } from '../buyFurniture';

/**
 * Shows the piece of furniture in `dataSource` and lets the player preview, buy or place it.
 * `update` works out the whole look from the row, the player's level and what `IndustryProxy` says
 * about purchases and slots. The tap handlers only send requests, notifications or open dialogs;
 * they don't redraw the entry, so `update` has to be called again after a change. The preview
 * notification declared here carries the furniture's id.
 */
declare global {
  interface NewsBodies {
    [NotifyName.IndustryFurniturePreview]: number;
  }
}

export class IndustryDecorateItem extends IndustryDecorateItemUI {
  /**
   * Null while the entry has no data, which is why the readers below check it or fall back.
   */
  private get row() {
    return this.dataSource as FurnitureRef | null;
  }

  constructor() {
    super();
    for (const button of [this.btnUse, this.btnBuy]) ClickEffect.register(button);
    this.btnUse.on(NodeEvent.Tap, this, this.use);
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.imgBg.on(NodeEvent.Tap, this, this.tryOn);
  }

  /**
   * More than decoration: `tryOn` reads this visibility to tell the first tap from the second.
   */
  setSelected(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  /**
   * Shows one of four states: too low a player level (lock and hint), for sale (lock and buy
   * button), bought but not placed (use button), or placed (mark).
   */
  update() {
    const { row } = this;
    if (!row) return;
    const { re: shops } = IndustryProxy;
    const isBought = shops.isFurnitureUnlock(row.refId);
    // The slot reports a single furniture id, so this piece is in use only if that id is its own.
    const isUsed = shops.getSlotFurnitureId(row.slotId) === row.refId;
    const isOpen = GlobalData.player.level >= row.playerLevel;
    const [price] = ItemUtils.design2itemList(row.cost);
    // Takes the old skin as its argument, so it has to run before the next line replaces that
    // skin.
    AutoAssetMgr.it.removerAssetRef(this.imgIcon.skin, this.imgIcon, false);
    this.imgIcon.skin = PathUtil.getFurnitureIcon(row.icon);
    this.imgOrder.skin = PathUtil.getItemQualityBg(row.order);
    this.lblName.text = row.name;
    this.lblName.color = GameUtil.getOrderColor(row.order);
    this.lblScore.text = StringUtil.format(Lang.m15, row.attr);
    this.imgLock.visible = !isBought;
    this.btnUse.visible = isBought && !isUsed;
    this.imgUsed.visible = isBought && isUsed;
    this.btnBuy.visible = !isBought && isOpen;
    this.lblDesc.visible = !isBought && !isOpen;
    this.lblDesc.text = StringUtil.format(Lang.m24, row.playerLevel);
    showStack(this.imgCost, this.lblCost, price);
    const canPay = !!price && ItemUtils.getResItemNum(price.itemRefId) >= price.count;
    const isNext = !row.preRefId || shops.isFurnitureUnlock(row.preRefId);
    // The buy button also shows while the preceding piece is missing, and `buyFurniture` then
    // answers with a tip. The badge is stricter and waits for that piece and for enough money.
    RPMgr.setIcon(this.btnBuy.visible && canPay && isNext, this, null, { right: 12, top: 8 });
  }

  private use() {
    const { slotId = 0, refId = 0 } = this.row ?? {};
    IndustryProxy.re.sendBuildingFurnitureSet(slotId, refId);
  }

  private buy({ target }: PointerEvent) {
    // The tapped node goes along because `buyFurniture` ties the confirmation dialog for diamond
    // prices to it.
    if (this.row) buyFurniture(this.row, target);
  }

  /** The first tap previews the furniture in the room, the second one opens a dialog with its details. */
  private tryOn({ target }: PointerEvent) {
    // This entry doesn't select itself. Whoever receives the notification has to see to
    // `setSelected(true)`, or the next tap would send a preview again instead of opening the
    // details.
    if (!this.imgSelect.visible) {
      AppFacade.it.sendNotification(NotifyName.IndustryFurniturePreview, this.row?.refId ?? 0);
      return;
    }
    ViewMgr.it.pushFrom(target, 'IndustryFurnitureInfo', this.row);
  }
}
