/** Screen of the word collection (集字纳福) where players swap collected words. Its tabs: give, ask, requests, log. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { CollectWordExchangeUI } from '../../../gen/ui/ui/collectWord/CollectWordExchangeUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { exchangePath } from './RPCollectWordCtrl';
import { CollectWordApplySub } from './sub/CollectWordApplySub';
import { CollectWordAskSub } from './sub/CollectWordAskSub';
import { CollectWordGiveSub } from './sub/CollectWordGiveSub';
import { CollectWordRecordSub } from './sub/CollectWordRecordSub';

/**
 * Hosts the four tabs for swapping words and keeps their badges up to date. The activity id
 * arrives with the tab arguments and is the base for the red-point paths and the log. The first
 * three tabs have badges bound to paths, while the log's badge is computed here from its unseen
 * entries. The tabs share the selected word through the proxy, so it is cleared whenever the tab
 * changes or the screen closes.
 */
declare global {
  interface ScreenArgs {
    CollectWordExchange: TabArgs | undefined;
  }
}

/** Index of the tab that lists earlier gifts of collected words. */
const LOG = 3;
/**
 * Width of each tab button.
 */
const TAB = 146;

export class CollectWordExchange extends BaseTabMediator<CollectWordExchangeUI> {
  static override readonly NAME = 'CollectWordExchange';
  override readonly layout = CollectWordExchangeUI;

  /**
   * The order is fixed: it has to match the labels, the index of the log and the indexes in the
   * red-point paths.
   */
  override getSubNameList() {
    return [CollectWordGiveSub, CollectWordAskSub, CollectWordApplySub, CollectWordRecordSub];
  }

  override addTabItems() {
    const { tab } = this.view;
    tab.labels = Lang.CollectWordTabName.join(',');
    for (const item of tab.items) item.width = TAB;
    // Comes after the labels, because the badge is placed on one of the tab items.
    this.showNew();
  }

  private get activityId(): string {
    return this._tabArgs.subArgs ?? '';
  }

  override setTabRedPoint(on: boolean) {
    for (const [index, item] of this.view.tab.items.entries()) {
      // The log has no path of its own here; its badge is set separately from the number of log
      // entries.
      if (index === LOG) continue;
      const path = RPPathMgr.p2(exchangePath(this.activityId), index);
      if (on) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, true, item);
    }
  }

  private showNew() {
    RPMgr.setIcon(CollectWordProxy.re.getSwapLogUids(this.activityId).length > 0, this.view.tab.items[LOG]);
  }

  override onTabChanged() {
    // Without this, a word picked in one tab would still be selected in the next.
    CollectWordProxy.re.curSelectWordId = null;
  }

  override onClose() {
    super.onClose();
    CollectWordProxy.re.curSelectWordId = null;
  }

  /**
   * A received word can add to the log and viewing the log can empty it, so both events recompute
   * its badge.
   */
  protected override readonly reactions = onAny([CmdCode.CollectWordReceiveBc, NotifyName.CollectWordRecordSee], () =>
    this.showNew(),
  );
}
