/**
 * Screen with rewards (专属礼包) for actions in the app that contains this game, such as subscribing to the game's
 * messages. Each reward has a tab until it is claimed. The screen closes after the last reward.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { WxSubViewUI } from '../../../gen/ui/ui/wxFunction/WxSubViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import type { HostRewardPanel } from './HostRewardPanel';

interface Page {
  type: WxRewardType;
  tab: CommonTagBtn2;
  panel: HostRewardPanel;
}

export class WxSubView extends BaseMediator<WxSubViewUI> {
  static override readonly NAME = 'WxSubView';
  static override readonly fnId = eFnId.WxSubscribe;
  override readonly layout = WxSubViewUI;

  protected override _isEventSwitch = true;
  /**
   * The order matters: openFirst opens the first page whose reward is still left.
   */
  private pages: readonly Page[] = [];

  override onInitUI() {
    const { tabSubscribe, tabApplets, tabDesktop, viewSubscribe, viewApplets, viewDesktop } = this.view;
    this.pages = [
      { type: WxRewardType.subscribe, tab: tabSubscribe, panel: viewSubscribe },
      { type: WxRewardType.addApplets, tab: tabApplets, panel: viewApplets },
      { type: WxRewardType.addDesktop, tab: tabDesktop, panel: viewDesktop },
    ];
    tabSubscribe.setTitle('订阅');
    tabApplets.setTitle('收藏');
    tabDesktop.setTitle('桌面');
    // Each handler keeps its own page, because the loop variable is new in every round.
    for (const page of this.pages) page.tab.on(NodeEvent.Tap, this, () => this.openPage(page));
    this.openFirst();
  }

  /**
   * After a reward reply, the claimed tab disappears and the next remaining page opens. If none
   * remains, the screen closes.
   */
  protected override readonly reactions: Reactions = { [CmdCode.WxReward]: () => this.openFirst() };

  /**
   * A reward is left as long as its type is among the open types of the proxy, so a claimed or
   * unavailable one has no tab.
   */
  private isLeft({ type }: Page) {
    return WxFunctionProxy.re.openTypes.includes(type);
  }

  /**
   * Runs when the screen opens and after each reward reply. If no reward is left at the start, the
   * screen closes at once.
   */
  private openFirst() {
    for (const page of this.pages) page.tab.visible = this.isLeft(page);
    const first = this.pages.find((page) => this.isLeft(page));
    if (first) this.openPage(first);
    else this.destroy();
  }

  /**
   * Panels stay in place and are just hidden, so they keep their state, such as whether the
   * instructions have been read.
   */
  private openPage(open: Page) {
    for (const page of this.pages) {
      page.panel.visible = page === open;
      page.tab.select(page === open);
    }
    // Runs on every opening, even if the tab was already selected. It marks the page as seen today
    // and refreshes its content.
    open.panel.onInit();
  }
}
