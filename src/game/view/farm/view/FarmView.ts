/** Screen of the farm (农场), where the player plants, fertilises and harvests trees on several plots. */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { eShopId } from '../../../../core/defs/eShopId';
import { eSysType } from '../../../../core/defs/eSysType';
import { MainCityTab } from '../../../../core/defs/MainCityTab';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Image, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { FarmViewUI } from '../../../../gen/ui/ui/farm/FarmViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { controlOf } from '../../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import { FarmFoodRefMgr } from '../../../../model/farm/FarmFoodRefMgr';
import type { FarmLandVO } from '../../../../model/farm/FarmLandVO';
import { FarmProxy, RIPE } from '../../../../model/farm/FarmProxy';
import { FarmSeedRefMgr } from '../../../../model/farm/FarmSeedRefMgr';
import { type FarmUnlockRef, FarmUnlockRefMgr } from '../../../../model/farm/FarmUnlockRefMgr';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { GlobalData } from '../../../../model/player/GlobalData';
import { ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { BigResPathUtils } from '../../../../runtime/assets/BigResPathUtils';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { UnlockTip } from '../../common/item/UnlockTip';
import type { FarmBlockItem } from './item/FarmBlockItem';
import { FarmItem } from './item/FarmItem';

/**
 * Key of the hint about harvesting all trees. Showing, hiding and the stored flag all have to use
 * the same one.
 */
const TIP = 'UnlockTip-Farm';
const BAG_OF_ITEMS = 2;
const { HundredGoodsShop } = eShopId;

/**
 * Lists of seedlings and fertilisers, by the button that opens each list. `fits` returns true if a plot needs one of
 * the items. `none` is the message if no plot needs one.
 */
const lists = {
  imgPlant: {
    picture: '07',
    // A function, so the table is read when the list is shown and not when this module loads.
    rows: () => FarmSeedRefMgr.it.getRefs(),
    fits: (land: FarmLandVO) => land.isEmpty,
    none: Lang.p376,
  },
  imgFertilize: {
    picture: '08',
    rows: () => FarmFoodRefMgr.it.getRefs(),
    // Leaves out empty plots as well as ripe ones, since neither has a tree that fertiliser could
    // speed up.
    fits: (land: FarmLandVO) => land.isGrowing,
    none: Lang.p377,
  },
};
/**
 * These names are also the names of the two buttons in the layout: showList uses them to look up
 * the images in the view.
 */
type ListName = keyof typeof lists;

/**
 * The selected plot decides which list is open: seedlings for an empty plot, fertilisers for a
 * growing tree, none otherwise. The selection is kept in FarmProxy, not here. Taps send requests,
 * and the reactions then redraw the plots and move the selection on.
 */
export class FarmView extends BaseMediator<FarmViewUI> {
  static override readonly NAME = 'FarmView';
  static override readonly fnId = eFnId.farm;
  override readonly layout = FarmViewUI;

  /** ID of the player who owns the farm. */
  private playerId = 0;
  /** Name of the open list, or empty if no list is open. */
  private open: ListName | '' = '';
  /**
   * Belongs to this screen, so the shop badge can light up again when the farm is opened the next
   * time.
   */
  private hasSeenShop = false;
  private readonly tip = new UnlockTip();

  override onInitUI() {
    const { view } = this;
    // Without an argument, the screen shows the player's own farm. This has to be set before the
    // lines below, because isOwn depends on it.
    this.playerId = this.getArgs<number | null>() || GlobalData.player.playerId;
    view.imgBg.skin = BigResPathUtils.getFarmBg();
    this.bindButtons();
    for (const { refId } of this.plots) this.bindPlot(refId);
    RPMgr.setNode(view.boxShop, FarmProxy.re.getShopRPPath());
    RPMgr.setNode(view.imgPlant, FarmProxy.re.getPlantRPPath());
    RPMgr.setNode(view.imgOnceReward, FarmProxy.re.getRewardRPPath());
    const { boxShop, boxStorage, boxRes, boxItems, imgHome, boxBottom, imgRed } = view;
    // On the farm of another player, the shop, the storage, the lists and the way home are hidden.
    for (const node of [boxShop, boxStorage, boxRes, boxItems, imgHome, boxBottom]) node.visible = this.isOwn;
    // Comes after the loop and can only hide the shop, so it does not bring it back on the farm of
    // another player.
    boxShop.visible &&= !SdkUtils.hideRecharge;
    imgRed.visible = false;
    view.viewDiamonds.dataSource = eItem.DIAMONDS;
    view.viewWood.dataSource = eItem.FARM_TREE;
    view.imgOnceReward.addChild(this.tip).pos(view.imgOnceReward.width / 2 - 90, -65);
    // The selection lives in the proxy and would otherwise carry over from the last time the
    // screen was open.
    FarmProxy.re.select = 0;
    // The plots are drawn when the reply arrives, by redrawAll.
    FarmProxy.re.cmdFarmInfoReqMsg(this.playerId);
    ShopProxy.re.requestShopInfo(HundredGoodsShop);
    this.redrawChoice();
  }

  private get isOwn() {
    return this.playerId === GlobalData.player.playerId;
  }

  private get plots() {
    return FarmUnlockRefMgr.it.getRefs();
  }

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, run: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, run);
    on(view.boxStorage, () => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.Bag, BAG_OF_ITEMS));
    on(view.boxShop, ({ target }) => this.openShop(target));
    on(view.imgHome, (event) => {
      if (OpenMgr.checkTipsOpen(eFnId.manor, event)) ViewMgr.it.pushFrom(event.target, 'ManorMain', null);
    });
    on(view.imgOnceReward, (event) => this.harvestAll(event));
    on(view.imgPlant, () => this.toggleList('imgPlant'));
    on(view.imgFertilize, () => this.toggleList('imgFertilize'));
    on(view.btnTips, () => UIHelper.showSysDescView(eSysType.farm));
  }

  private openShop(target: Node) {
    this.hasSeenShop = true;
    this.view.imgRed.visible = false;
    BeMgr.it.bindView('ShopExchangeView', BeTransVO.create(target));
    ShopProxy.re.openShopViewById(HundredGoodsShop, FarmView.NAME);
  }

  override collectGuideNode() {
    const { view } = this;
    // Returns a function, because the cells have to be looked up when the guide needs them: the
    // list is filled only once it has been opened.
    const cell = (index: number) => () => view.listItems.getCell<FarmItem>(index);
    const action = (index: number) => () => view.listItems.getCell<FarmItem>(index)?.btnAction;
    this.setGuideUI(CGuideUid.uid114, view.v1);
    this.setGuideUI(CGuideUid.uid115, cell(3));
    this.setGuideUI(CGuideUid.uid116, cell(0));
    this.setGuideUI(CGuideUid.uid117, view.imgHome);
    this.setGuideUI(CGuideUid.uid145, view.v1.boxReward);
    this.setGuideUI(CGuideUid.uid182, action(3));
    this.setGuideUI(CGuideUid.uid183, action(0));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.FarmInfo, CmdCode.FarmUnlockIndex], () => this.redrawAll()),
    // Clears the selection first, so that the redraw at the end closes the list. One message can
    // cover several plots, as after harvesting all.
    [CmdCode.FarmHarvest]: ({ farmland }) => {
      this.choose(0);
      for (const { index } of farmland) this.drawPlot(index);
      this.redrawChoice();
    },
    [CmdCode.FarmPlantTree]: ({ farmland }) => {
      this.drawPlot(farmland?.index ?? 0);
      // Goes to the next empty plot, so the player can plant one tree after another without
      // selecting plots.
      this.goOnWith('imgPlant');
    },
    [CmdCode.FarmUseFood]: (land) => {
      this.drawPlot(land.index);
      // Stays on the same tree until it is ripe, so that several fertilisers can be used on it in
      // a row.
      if (land.isRipe) this.goOnWith('imgFertilize');
    },
    // With no plot selected, redrawChoice would close the list. A list can be open without a
    // selection, after the notice that no plot needs its items, so here it is only drawn again
    // with the new item counts.
    [CmdCode.ItemBc]: () => (FarmProxy.re.select ? this.redrawChoice() : this.showList(this.open)),
    ...onAny([CmdCode.ShopInfo, CmdCode.ShopPurchaseItem], () => this.onShop()),
    [CmdCode.FuncOpenBc]: () => this.showQuickHarvest(),
    [RIPE]: () => this.onRipe(),
  };

  // ---- plots of land

  private cellOf(index: number) {
    // Plot 3 is the control v3. The result may be undefined, so callers use optional access or
    // check it.
    return controlOf<FarmBlockItem | undefined>(this.view, `v${index}`);
  }

  private bindPlot(index: number) {
    const cell = this.cellOf(index);
    // Plots of other players get no tap handlers, so they can only be looked at.
    if (!cell || !this.isOwn) return;
    cell.on(NodeEvent.Tap, this, () => this.onPlot(index));
    cell.boxReward.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // The reward lies inside the plot. Without this, the tap would also reach onPlot.
      event.stopPropagation();
      FarmProxy.re.cmdFarmHarvestReqMsg(false, index);
    });
    cell.imgUnlock.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      this.unlock(index, event);
    });
  }

  private onPlot(index: number) {
    const land = FarmProxy.re.farmLands[index];
    // Locked plots have no land here. Ripe ones need neither seedlings nor fertiliser, so they
    // cannot be selected.
    if (!land || land.isRipe || index === FarmProxy.re.select) return;
    this.choose(index);
    this.redrawChoice();
  }

  /** Selects a plot. 0 selects none. */
  private choose(index: number) {
    const { re } = FarmProxy;
    re.select = index;
    // Deselecting comes first, so a plot that is both the previous and the new choice ends up
    // selected.
    this.cellOf(re.lastSelect)?.unSelect();
    this.cellOf(index)?.select();
  }

  private drawPlot(index: number) {
    this.cellOf(index)?.setData(FarmProxy.re.farmLands[index], index);
  }

  private redrawAll() {
    this.choose(0);
    for (const { refId } of this.plots) this.drawPlot(refId);
    this.redrawChoice();
  }

  /** Runs when a tree ripens. If its plot is selected, deselects it, because a ripe tree needs no fertiliser. */
  private onRipe() {
    const { farmLands, select } = FarmProxy.re;
    // With nothing selected, or another plot ripening, the open list stays as it is and only the
    // button for harvesting all is updated.
    if (!farmLands[select]?.isRipe) return this.showQuickHarvest();
    this.choose(0);
    this.redrawChoice();
  }

  private unlock(index: number, event: PointerEvent) {
    const { re } = FarmProxy;
    const row = FarmUnlockRefMgr.it.getFarmUnlockRefById(index);
    if (!row) return;
    // The level requirements are checked before the order, so a player whose level is too low
    // learns what is missing rather than that another plot comes first.
    if (!re.canUnlock(row)) return UIHelper.showTips(missingFor(row));
    if (re.nextUnlock() !== index) return UIHelper.showTips(Lang.y52);
    const confirm = () => {
      // Checked at the moment of confirming and not before the dialog opens, so the player can see
      // the price without being able to pay it.
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost, event)) return;
      re.cmdFarmUnlockIndexReqMsg(index);
    };
    // The dialog has room for one price, so only the first item of the cost is shown. A plot
    // without a cost is unlocked at once, with no dialog.
    const [price] = ItemUtils.design2itemList(row.cost);
    if (price) ViewMgr.it.pushByName('FarmUnlockView', [price, confirm]);
    else confirm();
  }

  // ---- seedlings and fertilisers

  private redrawChoice() {
    const land = FarmProxy.re.farmLands[FarmProxy.re.select];
    // With no plot selected, or a ripe one, the name is empty and the list closes.
    this.showList(land?.isEmpty ? 'imgPlant' : land?.isGrowing ? 'imgFertilize' : '');
    this.showQuickHarvest();
  }

  private showQuickHarvest() {
    const { view } = this;
    const canHarvest = FarmUnlockRefMgr.it.canOnceReward && OpenMgr.checkOpenId(eFnId.FarmAuto);
    // Grey unless at least one harvest is possible and the feature is open. It can still be
    // tapped, and harvestAll explains what is missing.
    view.imgOnceReward.gray = !canHarvest;
    view.imgOnceReward.visible = !SdkUtils.hideRecharge;
    // This method runs at many notifications, and without clearing the box first, each run would
    // add another unlock label.
    view.boxUnlock.destroyChildren();
    UIHelper.addVipUnlockItem(view.boxUnlock, eFnId.FarmAuto);
    this.showTip();
  }

  private showList(name: ListName | '') {
    const { view } = this;
    this.open = name;
    for (const list of Object.keys(lists) as ListName[]) {
      const image: Image = view[list];
      // For the open list of seedlings this gives zy_nc_07_1.png, and zy_nc_07.png when it is
      // closed.
      image.skin = `ui/farm/zy_nc_${lists[list].picture}${list === name ? '_1' : ''}.png`;
    }
    view.boxItems.visible = this.isOwn && !!name;
    // Has to follow the line above, because it reads whether the list is visible. It comes before
    // the early return, so that closing the list also restores the size of the plots.
    this.fitPlots();
    if (!name) return;
    // Lists every row of the table with the number that the player owns, so items that the player
    // has run out of still appear.
    const items = lists[name].rows().map(({ refId }) => new ItemVO(refId, ItemUtils.getResItemNum(refId)));
    GameUtil.setList(view.listItems, items, FarmItem);
  }

  /** Shrinks the plots if necessary, so that all of them are visible above the open list. */
  private fitPlots() {
    const { boxPage, boxPlots, boxItems, imgHome } = this.view;
    // Free height between the bottom of the home button and the top of the list. With the list at
    // 900 and the button from 100 to 200, 700 pixels remain.
    const room = boxItems.visible ? boxItems.y - imgHome.y - imgHome.height : boxPage.height;
    // Never enlarges the plots. Plots 1000 pixels high get a scale of 0.7 in a room of 700.
    const scale = Math.min(1, room / boxPlots.height);
    boxPlots.scale.set(scale);
    // Offset from the middle of the page that puts the lower edge of the plots at the top of the
    // list. In a page of 1200 pixels with the numbers above, it is 900 - (1200 + 700) / 2 = -50:
    // the centre is at 550 and the lower edge at 900.
    boxPlots.centerY = boxItems.visible ? boxItems.y - (boxPage.height + scale * boxPlots.height) / 2 : 0;
  }

  /** Closes the list of seedlings or fertilisers if it is open, or else opens it and selects a plot that needs one. */
  private toggleList(name: ListName) {
    if (this.open !== name) return this.goOnWith(name);
    this.choose(0);
    this.redrawChoice();
  }

  /** Opens the list of seedlings or fertilisers, and selects a plot that needs one. If no plot does, shows a notice. */
  private goOnWith(name: ListName) {
    const { fits, none } = lists[name];
    // Takes the first match in the order of the table. Plots that are still locked have no land
    // and are skipped.
    const next = this.plots.find(({ refId }) => {
      const land = FarmProxy.re.farmLands[refId];
      return land && fits(land);
    });
    this.choose(next?.refId ?? 0);
    this.redrawChoice();
    if (next) return;
    UIHelper.showTips(none);
    // Without a selected plot, redrawChoice has just closed the list. It is opened again, so the
    // player can still look at the items.
    this.showList(name);
  }

  private harvestAll(event: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.FarmAuto, event)) return;
    // Closes the open list even if there turns out to be nothing to harvest.
    this.choose(0);
    this.redrawChoice();
    if (!FarmUnlockRefMgr.it.canOnceReward) return UIHelper.showTips(Lang.p375);
    // The flag asks for all ripe trees, so the plot number is 0. Harvesting a single plot sends
    // false and its number.
    FarmProxy.re.cmdFarmHarvestReqMsg(true, 0);
    this.tip.hide(TIP);
  }

  private showTip() {
    const { canOnceReward } = FarmUnlockRefMgr.it;
    if (canOnceReward && OpenMgr.checkOpenId(eFnId.FarmAuto)) this.tip.show(TIP);
    // Hides the hint while a list is open, because it would cover the list.
    if (!CommonProxy.re.getJson(TIP, false)) this.tip.visible = canOnceReward && !this.open;
  }

  // ---- badge for new shop items

  private onShop() {
    const hasNews = ShopProxy.re
      .getShopExchangeVO(HundredGoodsShop)
      .getItems()
      .some(({ shopItemRefId }) => {
        const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
        const bought = ShopProxy.re.getShopExchangeVO(HundredGoodsShop).getPurchaseTimes(shopItemRefId);
        // Counts as news while the player can still buy some: with an amount of 5, the badge stays
        // after 4 purchases and goes after the fifth.
        return !!row && row.showRP > 0 && row.amount > bought;
      });
    this.view.imgRed.visible = this.isOwn && !this.hasSeenShop && hasNews;
    // Draws the list again because its entries can offer free seedlings from the shop. It calls
    // showList directly, so a list without a selected plot stays open.
    if (this.open) this.showList(this.open);
  }
}

/** Returns a text that names the level or the VIP level that the player needs for a plot. */
function missingFor({ level, vip }: FarmUnlockRef) {
  const { player } = GlobalData;
  // A requirement of 0, or one that the player already meets, gives a falsy value and is filtered
  // out.
  const parts = [
    level && level > player.level && `${Lang.p368}${level}`,
    vip && vip > player.vipLevel && `VIP${Lang.p369}${vip}`,
  ].filter(Boolean);
  // At level 8 without VIP, a plot that needs level 9 or VIP 3 gives both parts, joined by one
  // text and closed by the other.
  return parts.join(Lang.p38) + Lang.p39;
}
