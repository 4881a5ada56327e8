/** The hub of destiny: a tab for each of its open functions, with the page above. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { hearChoices } from '../../../core/util/listBinding';
import { DestinyMainViewUI } from '../../../gen/ui/ui/destiny/DestinyMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { nameOf } from '../recharge/functionTabs';
import { DestinyComeSub } from './sub/DestinyComeSub';
import { DestinyPrivigeSub } from './sub/DestinyPrivigeSub';
import { DestinyShowSub } from './sub/DestinyShowSub';
import { DestinyStoreSub } from './sub/DestinyStoreSub';

declare global {
  interface ScreenArgs {
    /** The function whose tab opens. */
    DestinyMainView: readonly [fnId: eFnId] | undefined;
  }
}

const pages = new Map<eFnId, ScreenClass>([
  [eFnId.DestinyPrivige, DestinyPrivigeSub],
  [eFnId.DestinyShow, DestinyShowSub],
  [eFnId.DestinyStore, DestinyStoreSub],
  [eFnId.DestinyCome, DestinyComeSub],
]);

const orderOf = (fnId: eFnId) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.order ?? 0;

export class DestinyMainView extends BaseMediator<DestinyMainViewUI> {
  static override readonly NAME = 'DestinyMainView';
  static override readonly fnId = eFnId.Destiny;

  private readonly stack = new CommonStackView();
  private readonly tabs = [...pages.keys()]
    .filter((fnId) => OpenMgr.checkOpenId(fnId))
    .sort((a, b) => orderOf(a) - orderOf(b));

  override init() {
    this.setViewComponent(new DestinyMainViewUI());
  }

  override onInitUI() {
    const { boxSub, listTab, viewRes1 } = this.view;
    viewRes1.dataSource = eItem.DIAMONDS;
    boxSub.addChild(this.stack);
    for (const fnId of this.tabs) this.stack.addViewClsAndData(pages.get(fnId));
    listTab.itemRender = CommonTagBtn9;
    listTab.renderHandler = (tab: CommonTagBtn9, index: number) => this.drawTab(tab, index);
    listTab.array = this.tabs;
    hearChoices(listTab, (index) => this.choose(index));
    this.onReopen();
  }

  override onReopen() {
    const [asked] = this.getArgs<ScreenArgs['DestinyMainView']>() ?? [];
    const index = asked ? this.tabs.indexOf(asked) : -1;
    if (index >= 0 || this.stack.selectedIndex < 0) this.choose(Math.max(0, index));
  }

  override listNotificationInterests() {
    return [CmdCode.DestinyInfo, CmdCode.DestinyPrivilegeBuy, CmdCode.DestinyPrivilegeDailyReward];
  }

  override handleNotification() {
    this.view.listTab.refresh();
  }

  override onClose() {
    this.stack.close();
    super.onClose();
  }

  private drawTab(tab: CommonTagBtn9, index: number) {
    const fnId = this.tabs[index];
    const hasNews = fnId === eFnId.DestinyPrivige && DestinyProxy.re.isDestinyPrivigesRed();
    tab.setVarNameAndData(`tabFuncId${fnId}`, nameOf(fnId), index === this.stack.selectedIndex, hasNews);
  }

  private choose(index: number) {
    if (!(index in this.tabs)) return;
    this.stack.changeTab(index);
    this.view.titleName.text = nameOf(this.tabs[index]);
    this.view.listTab.refresh();
  }
}
