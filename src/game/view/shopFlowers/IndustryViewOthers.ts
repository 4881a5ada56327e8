/**
 * Screen that shows another player's shops (店铺). The player can send them flower baskets, which increase their income.
 */
import { ECommonState } from '../../../core/defs/ECommonState';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type {
  CmdBuildingBaseInfo,
  CmdBuildingCatInfo,
  CmdFlowerAddVO,
  CmdFlowerRecordVO,
  CmdFurnitureSlotVO,
} from '../../../gen/proto/building_pb';
import { IndustryViewOthersUI } from '../../../gen/ui/ui/shopFlowers/IndustryViewOthersUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { IndustryRefMgr } from '../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { IndustryUtils } from '../building/room/IndustryUtils';
import { IndustryVisitSceneScript } from '../building/room/IndustryVisitSceneScript';
import { ShopInfoPanel } from '../building/ShopInfoPanel';
import { tellKeptApart } from '../friend/sendFlowers';

/**
 * Shows the shops of another player one at a time and lets the player send a basket to the
 * selected one. `index` picks the shop, and the arrow buttons change it and draw everything again.
 * Drawing the flowers also sets `price`, which `give` reads on a later tap to decide between
 * sending at once and asking first. The screen changes only when the server's answer reaches
 * `take`, which adds the record to the screen's own arguments, draws the flowers again and then
 * loads the new income.
 */
interface OthersShop {
  baseInfo?: CmdBuildingBaseInfo;
  /**
   * Arrives as a bigint and is converted with `Number` before the panel gets it. `followIncome`
   * overwrites it after a basket is sent.
   */
  makeMoneySpeed: bigint;
  workerNum: number;
}

/** Another player's shops, as the server sends them. */
export interface OthersShops {
  playerId: number;
  serverId: number;
  playerName: string;
  playerLevel: number;
  industry: OthersShop[];
  /**
   * `take` changes this list in place, so it also holds baskets sent while the screen is open.
   */
  effectInfo: CmdFlowerAddVO[];
  slotInfo: CmdFurnitureSlotVO[];
  cats: CmdBuildingCatInfo[];
  /**
   * Not split by shop. `decoration` picks out the ids that belong to the selected shop.
   */
  activeFurnitureIds: number[];
}

declare global {
  interface ScreenArgs {
    /**
     * Without `buildingRefId`, or with an id that isn't among the listed shops, the screen starts
     * at the first shop.
     */
    IndustryViewOthers: readonly [shops: OthersShops, buildingRefId?: number];
  }
}

const INFO_HEIGHT = 290;

export class IndustryViewOthers extends BaseMediator<IndustryViewOthersUI> {
  static override readonly NAME = 'IndustryViewOthers';
  override readonly layout = IndustryViewOthersUI;

  /**
   * Shops with a level, in the order of the arguments. The entries are the same objects as in
   * `industry`, not copies.
   */
  private shops: OthersShop[] = [];
  private index = 0;
  private scene: Node | null = null;
  /**
   * Set in `onInitUI`, so nothing may use it before that has run.
   */
  private infoPanel!: ShopInfoPanel;
  /** Price of the next flower basket. Null if the basket is free, or if the player can't send any more today. */
  private price: ItemVO | null = null;

  /**
   * `take` changes `effectInfo` through this getter and `showFlowers` reads it through the getter
   * again, so both need to get the same object.
   */
  private get info() {
    return this.getArgs<'IndustryViewOthers'>()[0];
  }

  /**
   * 0 means that no shop is selected. `give` stops on it.
   */
  private get refId() {
    return this.shops[this.index]?.baseInfo?.refId ?? 0;
  }

  override onInitUI() {
    const { view } = this;
    const [{ industry }, wanted] = this.getArgs<'IndustryViewOthers'>();
    this.fitItemsTopHeight = [view.boxTop, view.imgInfo];
    this.shops = industry.filter(({ baseInfo }) => !!baseInfo?.level);
    // `findIndex` returns -1 if no shop matches, and `Math.max` turns that into 0, the first shop.
    this.index = Math.max(
      0,
      this.shops.findIndex(({ baseInfo }) => baseInfo?.refId === wanted),
    );
    view.btnInfoTips.visible = view.imgNew.visible = false;
    view.imgLeftArrow.visible = view.imgRightArrow.visible = this.shops.length > 1;
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.step(-1));
    view.imgRightArrow.on(NodeEvent.Tap, this, () => this.step(1));
    view.btnGive.on(NodeEvent.Tap, this, this.give);
    this.infoPanel = new ShopInfoPanel(view, INFO_HEIGHT);
    timer.callLater(this, this.showShop);
  }

  override onClose() {
    this.infoPanel.dispose();
    super.onClose();
  }

  private step(by: number) {
    // Adding the length keeps the sum from going below zero, so the arrows wrap around. With 3
    // shops, a step back from 0 gives (0 - 1 + 3) % 3 = 2. The arrows are hidden unless there are
    // at least two shops, so the length isn't 0 here.
    this.index = (this.index + by + this.shops.length) % this.shops.length;
    // Called only when the shop changes. `followIncome` draws the same shop again without it.
    this.infoPanel.forget();
    this.showShop();
  }

  // ---- the selected shop

  private showShop() {
    // With an empty list, `showInfo` would read the income of an undefined shop and throw.
    if (!this.shops.length) return;
    this.showInfo();
    this.view.lblOthersName.text = this.info.playerName;
    this.showScene();
    this.showFlowers();
  }

  private showInfo() {
    const { info, refId } = this;
    const shop = this.shops[this.index];
    this.infoPanel.show({
      refId,
      level: shop.baseInfo?.level ?? 0,
      income: Number(shop.makeMoneySpeed),
      workerNum: shop.workerNum,
      playerLevel: info.playerLevel,
      decoration: this.decoration(),
    });
  }

  /** Loads the shops' income again, because the player's flower basket has increased it. */
  private async followIncome() {
    const { playerId, serverId } = this.info;
    const { industry } = await FriendProxy.re.sendOtherBuildInfo(playerId, serverId);
    // Matches by `refId` and not by position, because `shops` leaves out the shops without a
    // level. A shop that isn't in the answer keeps its old income.
    for (const shop of this.shops) {
      const now = industry.find(({ baseInfo }) => baseInfo?.refId === shop.baseInfo?.refId);
      if (now) shop.makeMoneySpeed = now.makeMoneySpeed;
    }
    // The screen can be closed while the request is running. If the player has moved to another
    // shop meanwhile, `showInfo` draws that one, whose income has been updated too.
    if (!this._isClose) this.showInfo();
  }

  private decoration() {
    const { it: refs } = IndustryRefMgr;
    // Keeps the furniture whose slot belongs to the selected shop. Ids without a table row are
    // dropped here as well. Two pieces with `attr` 5 and 7 give 12, and none give 0.
    const own = this.info.activeFurnitureIds
      .map((id) => refs.getFurnitureRef(id))
      .filter((row) => row && refs.getSlotRef(row.slotId)?.buildingRefId === this.refId);
    return own.reduce((sum, row) => sum + Number(row?.attr), 0);
  }

  private showScene() {
    const { panel } = this.view;
    const { slotInfo, effectInfo, cats } = this.info;
    // Removes the previous shop's scene first, or it would stay in the panel together with the new
    // one. If there is no scene for this shop, `scene` stays empty and `take` skips its script.
    this.scene?.destroy();
    this.scene = IndustryUtils.getScene(this.refId, true, false);
    if (!this.scene) return;
    const script = ViewTipsHelper.regScript(this.scene, IndustryVisitSceneScript) as IndustryVisitSceneScript;
    // The script gets its data through plain fields, so they are assigned before `flush` is
    // called.
    Object.assign(script, { info: this.shops[this.index], slotInfo, effectInfo, cats });
    script.flush();
    // Fits the height of the whole shop into the panel.
    this.scene.scale.set(panel.height / this.scene.height);
    panel.addChild(this.scene);
    // Centres the scene by scrolling half of the width that doesn't fit. A scene 750 wide after
    // scaling, in a panel 650 wide, scrolls to 50.
    panel.scrollTo((this.scene.width * this.scene.scaleX - panel.width) / 2);
  }

  private showFlowers() {
    const { view, info, refId } = this;
    const flowers = IndustryProxy.re.getFlowerInfoVO();
    const free = flowers.getFreeTimer();
    const row = IndustryRefMgr.it.getFlowerRefs()[0];
    // A missing or zero `sendLimit` means that there is no limit.
    const isOver = !!row?.sendLimit && flowers.giveTimer() >= row.sendLimit;
    const prices = free > 0 || isOver ? [] : ItemUtils.design2itemList(row?.prices ?? '');
    // When no free baskets are left, `free` is zero or negative, and its distance from zero picks
    // the price: 0 takes the first, -2 the third. Beyond the end, the last price stays in force:
    // with 3 prices, -5 gives min(5, 2) = 2. An empty list gives null.
    this.price = prices[Math.min(Math.abs(free), prices.length - 1)] ?? null;
    this.infoPanel.showFlowers(IndustryProxy.re.getIndustryEffect(refId, info.effectInfo));
    view.lblFree.visible = !this.price;
    // Shows 0 once the free baskets are used up, because `free` can go below zero.
    view.lblTimer.text = String(Math.max(0, free));
    view.lblCost.visible = view.imgCost.visible = !!this.price;
    if (!this.price) return;
    view.lblCost.text = MathUtil.brief(this.price.count);
    view.imgCost.skin = this.price.getItemIcon();
  }

  // ---- sending a flower basket

  private give({ target }: PointerEvent) {
    const { info, refId, price } = this;
    if (!refId) return;
    if (tellKeptApart()) return;
    const flowers = IndustryProxy.re.getFlowerInfoVO();
    // A shop without a config row gets a limit of 0, which any number of baskets reaches, so
    // nothing can be sent to it.
    const most = IndustryRefMgr.it.getFlowerConfigRef(refId)?.recLimit ?? 0;
    if (flowers.getIndustryEffects(refId, info.effectInfo).length >= most) return UIHelper.showTips(Lang.w63);
    const state = flowers.isGiveState(info.playerId);
    if (state !== ECommonState.Can) return UIHelper.showTips(state === ECommonState.Already ? Lang.w59 : Lang.w60);
    // A null price skips the cost check and the dialog, so the checks for the shop and the player
    // have to come before this line.
    if (!price) return this.send();
    // For 20 pieces of item 5 this is `1_5_20`. The check and the dialog get the same string, so
    // they use the same cost.
    const cost = `1_${price.itemRefId}_${price.count}`;
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    BeMgr.it.bindView('CommonBuyPackConfirmDialog', BeTransVO.create(target));
    UIHelper.showBuyPackConfirmView(Lang.w68, cost, () => this.send());
  }

  private send() {
    // Doesn't touch the screen. The answer comes back through `reactions`.
    const { playerId, serverId } = this.info;
    const flower = IndustryRefMgr.it.getFlowerRefs()[0]?.itemRefId ?? 0;
    IndustryProxy.re.sendBuildingFlowerSend(playerId, this.refId, flower, 1, serverId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingFlowerSend]: (record) => record && this.take(record),
    // The server also sends this push at midnight, when the player can send free flower baskets again.
    [CmdCode.BuildingFlowerSendBc]: () => this.showFlowers(),
  };

  /** Adds the flower basket that the player has just sent. It replaces their older basket in the same shop. */
  private take(record: CmdFlowerRecordVO) {
    const { info, refId } = this;
    // Finds the selected shop's entry. If it holds baskets from players 5 and 9 and the new one is
    // from 9, the basket of 5 stays and the new one goes to the end. A shop without an entry gets
    // a new one.
    const entry = info.effectInfo.find(({ buildingId }) => buildingId === refId);
    if (entry) {
      const others = entry.effectRecord.filter(({ playerId }) => playerId !== record.playerId);
      entry.effectRecord = [...others, record];
    } else info.effectInfo.push({ buildingId: refId, effectRecord: [record] } as unknown as CmdFlowerAddVO);
    // The scene isn't built again here. Its script is only given the current list.
    const script = this.scene?.getComponent(IndustryVisitSceneScript);
    if (script) script.effectInfo = info.effectInfo;
    this.showFlowers();
    void this.followIncome();
    UIHelper.showTips(Lang.w66);
    ViewMgr.it.pushByName('IndustryGiveFlowerTips', info.playerName);
  }
}
