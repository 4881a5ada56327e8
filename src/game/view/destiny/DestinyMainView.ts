/** Screen of the destiny feature (天命), with tabs where players buy lasting bonuses, packs and suits. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DestinyMainViewUI } from '../../../gen/ui/ui/destiny/DestinyMainViewUI';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { FunctionHub, type HubArgs } from '../recharge/FunctionHub';
import { DestinyComeSub } from './sub/DestinyComeSub';
import { DestinyPrivigeSub } from './sub/DestinyPrivigeSub';
import { DestinyShowSub } from './sub/DestinyShowSub';
import { DestinyStoreSub } from './sub/DestinyStoreSub';

/**
 * Sets up the shared `FunctionHub` with four tab pages, each found by its function id, and with
 * the currencies to display. The global declaration ties the screen's name to the arguments that
 * it is opened with. Messages about lasting bonuses refresh the tab list, and `drawBadge` decides
 * from `DestinyProxy` whether a tab gets a badge.
 */
declare global {
  interface ScreenArgs {
    DestinyMainView: HubArgs;
  }
}

export class DestinyMainView extends FunctionHub<DestinyMainViewUI> {
  static override readonly NAME = 'DestinyMainView';
  static override readonly fnId = eFnId.Destiny;
  override readonly layout = DestinyMainViewUI;

  /**
   * The keys are also what callers pass to open the screen at a certain tab, as in
   * `[eFnId.DestinyStore]`.
   */
  protected readonly pages = new Map<eFnId, ScreenClass>([
    [eFnId.DestinyPrivige, DestinyPrivigeSub],
    [eFnId.DestinyShow, DestinyShowSub],
    [eFnId.DestinyStore, DestinyStoreSub],
    [eFnId.DestinyCome, DestinyComeSub],
  ]);
  /** Items with which players pay on this screen. It shows how many of them the player has. */
  protected readonly resources = [eItem.item140001, eItem.DIAMONDS];

  /**
   * These messages can change which daily rewards are waiting, and the badge on the tab depends on
   * that.
   */
  protected override readonly reactions = onAny(
    [CmdCode.DestinyInfo, CmdCode.DestinyPrivilegeBuy, CmdCode.DestinyPrivilegeDailyReward],
    () => this.view.listTab.refresh(),
  );

  protected override drawBadge(tab: CommonTagBtn9, fnId: eFnId) {
    // Just the tab with the lasting bonuses can carry a badge. The result is passed on even when
    // it is false, so a badge that no longer applies is switched off.
    const isOn = fnId === eFnId.DestinyPrivige && DestinyProxy.re.isDestinyPrivigesRed();
    RPMgr.setIcon(isOn, tab);
  }
}
