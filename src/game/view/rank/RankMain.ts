/** Screen with the leaderboards (排行): one tab for the player's own server, and one for several servers together. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { RPMgr } from '../../../framework/RPMgr';
import { RankMainUI } from '../../../gen/ui/ui/rank/RankMainUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdRemoteFunction } from '../../../runtime/net/protocol/enums';
import { RemoteProxy } from '../../../runtime/net/RemoteProxy';
import { RankDialog } from './RankDialog';
import { RankKfDialog } from './RankKfDialog';

/**
 * Hosts two pages and decides which tab may open and which badge its button shows. The index of a
 * tab ties these together: it selects the page class, the availability check and the path of the
 * badge. The order of the pages therefore has to agree with ACROSS and with the indexes in the
 * badge paths of rankCtrl.
 */
declare global {
  interface ScreenArgs {
    /** The tab to open. `subArgs` is the id of a leaderboard. */
    RankMain: Partial<TabArgs> | undefined;
  }
}

const ACROSS = 1;

export class RankMain extends BaseTabMediator<RankMainUI> {
  static override readonly NAME = 'RankMain';
  static override readonly fnId = eFnId.rank;
  override readonly layout = RankMainUI;

  protected override _isEventSwitch = true;

  override dealArgs(args: ScreenArgs['RankMain']) {
    return super.dealArgs(TabArgs.create(args));
  }

  override getSubNameList() {
    return [RankDialog, RankKfDialog];
  }

  override isTabOpen(index: number) {
    const isOpen = index !== ACROSS || RemoteProxy.re.getFuncOpen(CmdRemoteFunction.KuaFu_System_Rank);
    // Asking whether the tab is open also shows the message, so this method doesn't suit silent
    // checks.
    if (!isOpen) UIHelper.showTips(Lang.l6);
    return isOpen;
  }

  override setTabRedPoint(isOn: boolean) {
    for (const [index, button] of this.view.tab.items.entries()) {
      // Adding and removing must use the same path. For index 1, it is the parent of the paths
      // that boardPath builds for cross-server boards.
      const path = RPPathMgr.p2(this.preRPPath(), index);
      if (isOn) RPMgr.setNode(button, path);
      else RPMgr.removeNode(path, true, button);
    }
  }
}
