/** Screen that sells cards with lasting benefits. At the moment, this is only the lifetime card (终身特权). */
import { eFnId } from '../../../core/defs/eFnId';
import { RPMgr } from '../../../framework/RPMgr';
import { RechargeCardViewUI } from '../../../gen/ui/ui/recharge/RechargeCardViewUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { addFunctionTabs, nameOf } from './functionTabs';
import { RechargeLifelongPrivilegeView } from './sub/RechargeLifelongPrivilegeView';

/**
 * Filters the pages by which features are open, then derives tabs, subpages, titles and badges
 * from that one filtered list. They share an index, so position 0 means the same page in each.
 * addTabItems fills the list and has to run before the other methods, which find it empty until
 * then.
 */
declare global {
  interface ScreenArgs {
    /** `TabArgs.data` is the id of the feature whose tab opens. */
    RechargeCardView: TabArgs | undefined;
  }
}

const pages = [RechargeLifelongPrivilegeView];

export class RechargeCardView extends BaseTabMediator<RechargeCardViewUI> {
  static override readonly NAME = 'RechargeCardView';
  static override readonly fnId = eFnId.LifelongPrivilege;
  override readonly layout = RechargeCardViewUI;

  private pages: typeof pages = [];

  override addTabItems() {
    this.pages = pages.filter(({ fnId }) => OpenMgr.checkOpenId(fnId));
    const fnIds = this.pages.map(({ fnId }) => fnId);
    const { tab, imgPage, boxSub } = this.view;
    addFunctionTabs(tab, fnIds, CommonTagBtn2);
    // A single tab isn't shown, so the page can use its space.
    if (fnIds.length === 1) for (const page of [imgPage, boxSub]) page.bottom = Number(page.bottom) - tab.height;
    // indexOf gives -1 for a missing id or a feature that isn't open, and max turns that into the
    // first tab.
    this._tabArgs.tabIndex = Math.max(0, fnIds.indexOf(this._tabArgs.data));
  }

  override getSubNameList() {
    return this.pages;
  }

  override onTabChanged(_previous: number, index: number) {
    // No page exists if no feature is open; the title then stays unchanged.
    if (this.pages[index]) this.setTitle(nameOf(this.pages[index].fnId));
  }

  override setTabRedPoint(isOn: boolean) {
    for (const [index, { fnId }] of this.pages.entries()) {
      const [button, path] = [this.view.tab.items[index], RPPathMgr.prePath(fnId)];
      if (isOn) RPMgr.setNode(button, path);
      else RPMgr.removeNode(path, false, button);
    }
  }
}
