/**
 * Shop of a clothing activity (节气华裳), where players collect tokens to win a suit. It sells single items on one tab, and
 * packs on the other. The shop of the furniture draw (家具赏), a lottery where players win furniture, is a subclass.
 */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { NormalClothingGiftDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingGiftDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { NormalClothingPackageGiftItem } from './item/NormalClothingPackageGiftItem';
import { NormalClothingSingleGiftItem } from './item/NormalClothingSingleGiftItem';
import { NormalClothingTabItem, type Tab } from './item/NormalClothingTabItem';

/**
 * Shows the goods of the activity that it gets as its argument, with one list for each of two
 * tabs. Opening gives the tabs their badges, builds them and selects the first. From then on, a
 * change of tab and the messages about purchases, prices or the activity all lead to `update`,
 * which redraws just the selected tab. The protected members let a subclass replace the tabs or
 * the way goods are listed while this flow stays the same.
 */
declare global {
  interface ScreenArgs {
    NormalClothingGiftDialog: NormalClothingActivityVO;
  }
}

/**
 * Index of the tab with single items. `update` treats any other index as the tab with packs.
 */
const GOODS = 0;

export class NormalClothingGiftDialog extends BaseMediator<NormalClothingGiftDialogUI> {
  static override readonly NAME: string = 'NormalClothingGiftDialog';
  override readonly layout = NormalClothingGiftDialogUI;

  protected _listTabData: readonly Tab[] = [{ name: '赠礼铺' }, { name: '礼 包' }];
  protected _tab = GOODS;

  override onInitUI() {
    const { viewRes, btnUse } = this.view;
    const { activityId } = this.state;
    const [goods, packs] = this._listTabData;
    // The paths of the badges contain the id of the activity, so they can be added only now. This
    // must happen before `buildTabs`, which hands the tabs to the list. Exactly two tabs are kept:
    // a third one from a subclass would be dropped here.
    this._listTabData = [
      { ...goods, badge: NormalClothingActivityVO.getGiftShopRpPath(activityId) },
      { ...packs, badge: NormalClothingActivityVO.getGiftDirectRpPath(activityId) },
    ];
    viewRes.dataSource = eItem.DIAMONDS;
    RPMgr.setNode(btnUse, NormalClothingActivityVO.getUseRpPath(activityId));
    btnUse.on(NodeEvent.Tap, this, this.onUse);
    this.buildTabs();
  }

  /** Fills the tabs, and selects the first one. */
  protected buildTabs() {
    GameUtil.setSelectableList(
      this.view.listTab,
      this._listTabData,
      NormalClothingTabItem,
      (index: number) => this.onSelectTab(index),
      (index: number) => index === this._tab,
    );
    // Selects the tab through the same method as a tap, so the goods are drawn too.
    this.onSelectTab(GOODS);
  }

  protected onSelectTab(index: number) {
    // Must be set before the refresh, because the list asks which tab is selected by comparing
    // each index with this field.
    this._tab = index;
    this.view.listTab.refresh();
    this.update();
  }

  /** Shows the items of the selected tab. */
  protected update() {
    const { listItem1, listItem2 } = this.view;
    // Hides both lists first, so the goods of the tab that was left don't stay on the screen.
    listItem1.visible = listItem2.visible = false;
    if (this._tab === GOODS) this.showType1();
    else this.showType2();
  }

  private get state() {
    return this.getArgs<'NormalClothingGiftDialog'>();
  }

  protected showType1() {
    const { gifts } = this.state;
    // Each gift gets its position before the list is filled, so it is there when its item is
    // drawn. This writes to the activity's own objects, not to copies.
    for (const [index, gift] of gifts.entries()) gift.index = index;
    GameUtil.setList(this.view.listItem1, gifts, NormalClothingSingleGiftItem);
  }

  protected showType2() {
    const { packages } = this.state;
    for (const [index, pack] of packages.entries()) pack.index = index;
    GameUtil.setList(this.view.listItem2, packages, NormalClothingPackageGiftItem);
  }

  private onUse({ target }: PointerEvent) {
    // Passes on the same activity object, so both dialogs work with the same data.
    ViewMgr.it.pushFrom(target, 'NormalClothingUseDialog', this.state);
  }

  /**
   * Redraws only the selected tab. The other one needs nothing, since selecting it fills it anew.
   * `ProductInfo` is included because prices can arrive after the dialog has opened.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.NormalClothingBuy,
      CmdCode.NormalClothingDirectBuy,
      CmdCode.NormalClothingDirectBuyBc,
      CmdCode.NormalClothingInfo,
      CmdCode.ProductInfo,
    ],
    () => this.update(),
  );
}
