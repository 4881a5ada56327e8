/**
 * Base class of screens whose tabs are different features. Features that the player hasn't unlocked get no tab. A data
 * table sets the order of the tabs.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import type { eFnId } from '../../../core/defs/eFnId';
import type { eItem } from '../../../core/defs/eItem';
import { hearChoices } from '../../../core/util/listBinding';
import type { FunctionHubUI } from '../../../gen/ui/ui/common/FunctionHubUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { nameOf } from './functionTabs';

const orderOf = (fnId: eFnId) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.order ?? 0;

/** Id of the feature whose tab opens first. */
export type HubArgs = readonly [fnId: eFnId] | undefined;

export abstract class FunctionHub<View extends FunctionHubUI> extends BaseMediator<View> {
  protected abstract readonly pages: ReadonlyMap<eFnId, ScreenClass>;
  /** Items whose counts are shown at the top. */
  protected abstract readonly resources: readonly eItem[];

  private readonly stack = new CommonStackView();
  private tabs: eFnId[] = [];

  /** Returns why the player can't open a tab yet, or an empty text if they can. A tap on the tab shows the reason. */
  protected lockOf(_fnId: eFnId) {
    return '';
  }

  /** Shows a badge on the tab if the player can claim something on the tab's page. */
  protected abstract drawBadge(tab: CommonTagBtn9, fnId: eFnId): void;

  override onInitUI() {
    const { boxSub, listTab, viewRes1, viewRes2 } = this.view;
    for (const [place, bar] of [viewRes1, viewRes2].entries()) bar.dataSource = this.resources[place] ?? 0;
    this.tabs = [...this.pages.keys()]
      .filter((fnId) => OpenMgr.checkOpenId(fnId))
      .sort((a, b) => orderOf(a) - orderOf(b));
    boxSub.addChild(this.stack);
    for (const fnId of this.tabs) this.stack.addViewClsAndData(this.pages.get(fnId) as ScreenClass);
    listTab.itemRender = CommonTagBtn9;
    listTab.renderHandler = (tab: CommonTagBtn9, index: number) => {
      const fnId = this.tabs[index];
      tab.setVarNameAndData(`tabFuncId${fnId}`, nameOf(fnId), index === this.stack.selectedIndex);
      this.drawBadge(tab, fnId);
    };
    listTab.array = this.tabs;
    hearChoices(listTab, (index) => this.choose(index));
    this.onReopen();
  }

  override onReopen() {
    const [asked] = this.getArgs<HubArgs>() ?? [];
    const index = asked ? this.tabs.indexOf(asked) : -1;
    if (index >= 0) this.choose(index);
    if (this.stack.selectedIndex < 0) this.choose(0);
  }

  override onClose() {
    this.stack.close();
    super.onClose();
  }

  private choose(index: number) {
    if (!(index in this.tabs)) return;
    const lock = this.lockOf(this.tabs[index]);
    if (lock) return UIHelper.showTips(lock);
    this.stack.changeTab(index);
    this.view.titleName.text = nameOf(this.tabs[index]);
    this.view.listTab.refresh();
  }
}
