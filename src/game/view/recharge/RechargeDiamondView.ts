/** Top-up screen (充值), where players buy diamonds and soul jade with real money. Other tabs show current offers. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { RechargeDiamondViewUI } from '../../../gen/ui/ui/recharge/RechargeDiamondViewUI';
import { BaseTabMediator, type SubClass } from '../../../mg/view/common/BaseTabMediator';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { DyRechargeActivityProxy } from '../../../model/rechargeActivity/DyRechargeActivityProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { DyLimitBuyGiftView } from '../limitBuyGift/DyLimitBuyGiftView';
import { DyOneYuanBuyView } from '../oneYuanBuy/DyOneYuanBuyView';
import { DyRechargeActivityView } from '../rechargeActivity/DyRechargeActivityView';
import { addFunctionTabs, nameOf } from './functionTabs';
import { DiamondView } from './sub/DiamondView';
import { SoulJadeView } from './sub/SoulJadeView';

declare global {
  interface ScreenArgs {
    /** `TabArgs.data` is the id of the feature whose tab opens. */
    RechargeDiamondView: TabArgs | undefined;
  }
}

interface Page {
  view: SubClass & { readonly fnId: eFnId };
  /** Extra condition for showing the tab. The feature has to be open in any case. */
  isOn?(): boolean;
  /** Returns the id of the activity whose badge the tab shows. Without an id, it shows the badge of the feature. */
  badge?(): string | undefined;
}

const pages: readonly Page[] = [
  offerPage(DyOneYuanBuyView, () => DyOneYuanBuyProxy.re),
  offerPage(DyLimitBuyGiftView, () => DyLimitBuyGiftProxy.re),
  { view: DiamondView },
  {
    view: DyRechargeActivityView,
    isOn: () => !SdkUtils.hideRecharge && !!DyRechargeActivityProxy.re.findFirstOpenActivity(),
  },
  { view: SoulJadeView, isOn: () => !SdkUtils.hideRecharge },
];

/** Makes a tab for the first open activity of a type. Other activities of this type have dialogs of their own. */
function offerPage(view: Page['view'], proxy: () => { findFirstOpenActivity(): { activityId: string } | null }): Page {
  const find = () => proxy().findFirstOpenActivity();
  return { view, isOn: () => !!find(), badge: () => find()?.activityId };
}

const orderOf = ({ view }: Page) => FunctionOpenRefMgr.it.getFunctionOpenRefById(view.fnId)?.order ?? 0;

export class RechargeDiamondView extends BaseTabMediator<RechargeDiamondViewUI> {
  static override readonly NAME = 'RechargeDiamondView';
  static override readonly fnId = eFnId.diamondsRecharge;
  override readonly layout = RechargeDiamondViewUI;

  /** Pages whose tabs are shown. */
  private pages: Page[] = [];

  override onInitUI() {
    this.view.viewDiamond.dataSource = eItem.DIAMONDS;
    this.view.viewJade.dataSource = eItem.SOUL_JADE;
    SdkPlatform.instance.sendMessageToPlatform({ type: 'ENTER_PAYMENT' });
  }

  // ---- tabs

  override addTabItems() {
    const isOn = ({ view, isOn }: Page) => OpenMgr.checkOpenId(view.fnId) && (isOn?.() ?? true);
    this.pages = pages.filter(isOn).sort((a, b) => orderOf(a) - orderOf(b));
    addFunctionTabs(
      this.view.tab,
      this.pages.map(({ view }) => view.fnId),
      CommonTagBtn9,
    );
    this.seekTab();
  }

  private seekTab() {
    const index = this.pages.findIndex(({ view }) => view.fnId === this._tabArgs.data);
    this._tabArgs.tabIndex = Math.max(0, index);
  }

  override getSubNameList() {
    return this.pages.map(({ view }) => view);
  }

  override isTabOpen(index: number) {
    return !!this.pages[index] && OpenMgr.checkOpenId(this.pages[index].view.fnId);
  }

  override onReopen() {
    this.seekTab();
    super.onReopen();
  }

  override onTabChanged(_previous: number, index: number) {
    this.setTitle(nameOf(this.pages[index].view.fnId));
    RechargeProxy.re.requestRechargeProducts();
  }

  override setTabRedPoint(isOn: boolean) {
    const { items } = this.view.tab;
    for (const item of items) RPMgr.release(item);
    if (!isOn) return;
    for (const [index, { view, badge }] of this.pages.entries()) {
      const path = RPPathMgr.p2(RPPathMgr.prePath(eFnId.diamondsRecharge), RPPathMgr.fnId(view.fnId));
      const activityId = badge?.();
      RPMgr.setNode(items[index], activityId ? RPPathMgr.p2(path, activityId) : path);
    }
  }
}
