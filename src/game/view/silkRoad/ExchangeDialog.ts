/**
 * Market in a city on the silk road: the player's caravan buys trade goods of this city, and sells goods from other
 * cities.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Label, Node, PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdSilkRoadItem } from '../../../gen/proto/silkRoad_pb';
import { ExchangeDialogUI } from '../../../gen/ui/ui/silkRoad/ExchangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { numbersIn } from '../../../model/silkRoad/bands';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../../model/silkRoad/SilkRoadUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { dressButton } from '../common/dressButton';
import { limitOf } from '../common/item/itemLimits';
import { feedCamels } from './feedCamels';
import { BuyItem } from './item/BuyItem';
import { SaleItem } from './item/SaleItem';
import { showHold } from './showHold';

/**
 * Runs the market of the caravan's current city, with one tab for buying the city's goods and one
 * for selling carried goods. `show` is the centre: it redraws the open tab and recalculates
 * `gainful` and `total`, which `sellAll` then relies on. Opening the market draws what the proxy
 * already holds and requests fresh prices; the reactions call `show` again as notifications
 * arrive. Leaving for the next city goes through `start`, which first checks the stamina.
 */
const { SILK_ROAD_COIN2: STAMINA, SILK_ROAD_COIN1: MONEY, SILK_ROAD_COIN: COIN } = eItem;
/**
 * These numbers are also the positions of the two buttons in the array in `show`, so both orders
 * must match.
 */
const [BUY, SALE] = [0, 1];
const [CHOSEN, OTHER] = ['#fff3d6', '#5a3a22'];

export class ExchangeDialog extends BaseMediator<ExchangeDialogUI> {
  static override readonly NAME = 'ExchangeDialog';
  override readonly layout = ExchangeDialogUI;

  private tab = BUY;
  /** Carried goods that the player can sell here at a profit. */
  private gainful: CmdSilkRoadItem[] = [];
  /** Money that the player gets here for all carried goods that sell at a profit. */
  private total = 0;

  override onInitUI() {
    const { view } = this;
    view.viewStamina.dataSource = STAMINA;
    view.viewMoney.dataSource = MONEY;
    view.viewCoin.dataSource = COIN;
    view.imgItem.skin = new ItemVO(STAMINA).getItemIcon();
    view.imgCost.skin = new ItemVO(MONEY).getItemIcon();
    const on = (node: Node, run: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, run);
    ClickEffect.register(view.btnPrice);
    opens(view.btnPrice, 'PriceDialog', () => [SilkRoadProxy.re.getCurCity()]);
    on(view.btnBuy, () => this.show(BUY));
    on(view.btnSale, () => this.show(SALE));
    on(view.btnStart, () => this.start());
    on(view.btn, () => this.sellAll());
    view.lblTitle.text = this.city?.name ?? '';
    this.showStamina();
    this.showHold();
    // Draws the stored data before the requests below go out, so the market is not blank while it
    // waits for replies.
    this.show(BUY);
    SilkRoadProxy.re.send7006();
    this.askPrices();
  }

  private get city() {
    return SilkRoadRefMgr.it.getCityRef(SilkRoadProxy.re.getCurCity());
  }

  /** Requests the prices of the city's own goods and of all goods that the caravan carries. */
  private askPrices() {
    const held = SilkRoadProxy.re.getItems(true).map(({ itemRefId }) => itemRefId);
    // The set merges the city's goods with the carried ones, so goods found in both lists, or in
    // several parcels, are requested once.
    for (const itemRefId of new Set([...this.goods, ...held])) SilkRoadProxy.re.send7013(itemRefId);
  }

  /**
   * Reads the city's goods from its table text; an unknown city gives an empty text instead of an
   * error.
   */
  private get goods() {
    return numbersIn(this.city?.itemRefId ?? '');
  }

  override collectGuideNode() {
    // Returns a function, so the row is looked up when the guide asks for its button. If the list
    // has no such cell at that moment, the result is undefined.
    const row = (index: number) => () => this.view.listItem.getCell<BuyItem>(index)?.btnBuy;
    this.setGuideUI(CGuideUid.uid175, row(0));
    this.setGuideUI(CGuideUid.uid176, row(1));
    this.setGuideUI(CGuideUid.uid177, row(2));
    this.setGuideUI(CGuideUid.uid178, this.view.btnStart);
    this.setGuideUI(CGuideUid.uid181, this.view.btn);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => this.showStamina(),
    // Requests prices again when the hour changes and meanwhile redraws the open tab from stored
    // data.
    [CmdCode.HourRefreshBc]: () => {
      this.askPrices();
      this.show(this.tab);
    },
    [CmdCode.SilkRoadPriceInfo]: () => this.show(this.tab),
    ...onAny([CmdCode.SilkRoadCityInfo, CmdCode.SilkRoadBuy, CmdCode.SilkRoadSale], () => {
      // These notifications can change the load as well as the goods, so both displays are
      // refreshed. Passing the current tab keeps the player where they were.
      this.showHold();
      this.show(this.tab);
    }),
  };

  // ---- stamina, load and trade goods

  private showStamina() {
    this.view.lblItem.text = `${ItemUtils.getResItemNum(STAMINA)}/${limitOf(STAMINA) ?? 0}`;
  }

  private showHold() {
    const { list, lblCurNum, lblTotalNum } = this.view;
    showHold(list, lblCurNum, lblTotalNum);
  }

  private show(tab: number) {
    const { view } = this;
    this.tab = tab;
    [view.btnBuy, view.btnSale].forEach((button, index) => {
      (button.getChildByName('imgSelect') as Node).visible = index === tab;
      (button.getChildByName('imgNormal') as Node).visible = index !== tab;
      (button.getChildByName('lbTab') as Label).color = index === tab ? CHOSEN : OTHER;
    });
    // Fetched for both tabs, because the total for selling everything is recalculated below even
    // while the buying tab is open.
    const parcels = SilkRoadProxy.re.getItems(true);
    // Only the list of the open tab is filled; the other one is filled when the player switches to
    // it.
    if (tab === BUY) GameUtil.setList(view.listItem, this.goods, BuyItem);
    else GameUtil.setList(view.listItem1, parcels, SaleItem);
    view.listItem.visible = tab === BUY;
    view.listItem1.visible = tab === SALE && parcels.length > 0;
    view.lbEmpty.visible = tab === SALE && !parcels.length;
    // Goods that would sell at a loss or without gain are left out here, so `sellAll` does not
    // send them.
    this.gainful = parcels.filter((parcel) => SilkRoadUtil.getProfit(parcel) > 0);
    // Adds up the proceeds, not just the profit. A parcel of 3 pieces with price 100 and profit 20
    // brings 360; another of 2 pieces with price 50 and profit 10 adds 120, which makes 480.
    this.total = this.gainful.reduce(
      (sum, parcel) => sum + (parcel.price + SilkRoadUtil.getProfit(parcel)) * parcel.count,
      0,
    );
    view.lblCost.text = MathUtil.brief(this.total);
    view.btn.gray = this.total <= 0;
    dressButton(view.btn, this.total > 0 ? 'way' : 'off');
  }

  // ---- selling goods and leaving the market

  private sellAll() {
    // Tests the same total that greys the button, so a tap without profitable goods gives a tip
    // and sends no request.
    if (this.total <= 0) return UIHelper.showTips(Lang.w98);
    // Sends the parcels from the latest `show`, the same ones that the displayed total was
    // calculated from.
    SilkRoadProxy.re.send7019(this.gainful);
  }

  /** Closes the market, so that the player can choose the next city on the map. */
  private start() {
    // Compares with the cheapest possible move. If that costs 10, a stamina of 10 is enough to
    // leave, while 9 leads to `feedCamels` and keeps the market open.
    if (ItemUtils.getResItemNum(STAMINA) < SilkRoadRefMgr.it.getMinMoveCost()) return feedCamels();
    this.destroy();
    this.sendNotification(NotifyName.SilkRoadStart);
  }
}
