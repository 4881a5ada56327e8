/**
 * Screen of the sky gift (天赐福礼), a timed activity where players choose a reward, and draw until they get it. Other tabs
 * have tasks, packs and more rewards.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { eSysType } from '../../../core/defs/eSysType';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { SkyGiftMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftTypeRef } from '../../../model/skyGift/skyGiftTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SkyGiftBottomItem } from './item/SkyGiftBottomItem';
import { SkyGiftBuyMainView } from './SkyGiftBuyMainView';
import { SkyGiftConsumptionMainView } from './SkyGiftConsumptionMainView';
import { SkyGiftDrawMainView } from './SkyGiftDrawMainView';
import { SkyGiftExchangeMainView } from './SkyGiftExchangeMainView';
import { SkyGiftLivenessMainView } from './SkyGiftLivenessMainView';
import { SkyGiftRechargeMainView } from './SkyGiftRechargeMainView';
import { SkyGiftTotalMainView } from './SkyGiftTotalMainView';
import { SkyGiftTotalRechargeMainView } from './SkyGiftTotalRechargeMainView';
import { SkyGiftTotalspendingMainView } from './SkyGiftTotalspendingMainView';

/**
 * Holds the tab pages of one activity in a stack and switches between them. `onInitUI` sorts the
 * tabs and adds a page for each in the same order, so one index is valid for `tabs`, `listTab` and
 * `stack`. A tap on a tab and a reopening both go through `choose`, which keeps the selection, the
 * visible page and the resource bars in step. The activity id and the first tab come from the
 * screen's arguments.
 */
declare global {
  interface ScreenArgs {
    SkyGiftMainView: readonly [activityId: string, type: eSkyGiftType];
  }
}

/**
 * The `Record` type makes the compiler demand a page for each member of `eSkyGiftType`, so a new
 * type needs an entry here. The keys are matched with the `refId` of the tab rows.
 */
const pages: Record<eSkyGiftType, ScreenClass> = {
  [eSkyGiftType.SkyGiftType1]: SkyGiftConsumptionMainView,
  [eSkyGiftType.SkyGiftType2]: SkyGiftTotalspendingMainView,
  [eSkyGiftType.SkyGiftType3]: SkyGiftRechargeMainView,
  [eSkyGiftType.SkyGiftType4]: SkyGiftLivenessMainView,
  [eSkyGiftType.SkyGiftType5]: SkyGiftTotalMainView,
  [eSkyGiftType.SkyGiftType6]: SkyGiftTotalRechargeMainView,
  [eSkyGiftType.SkyGiftType7]: SkyGiftBuyMainView,
  [eSkyGiftType.SkyGiftType8]: SkyGiftDrawMainView,
  [eSkyGiftType.SkyGiftType9]: SkyGiftExchangeMainView,
};

export class SkyGiftMainView extends BaseActivityMediator<SkyGiftMainViewUI> {
  static override readonly NAME = 'SkyGiftMainView';
  static override readonly fnId = eFnId.SkyGift;
  override readonly layout = SkyGiftMainViewUI;

  private readonly stack = new CommonStackView();
  private tabs: SkyGiftTypeRef[] = [];
  /**
   * At -1 no tab counts as selected until `choose` runs.
   */
  private selected = -1;

  private get asked() {
    return this.getArgs<'SkyGiftMainView'>();
  }

  override getActivityType() {
    return CmdEnumActivityType.SkyGift;
  }

  override getActivityId() {
    return this.asked?.[0] ?? '';
  }

  override onInitUI() {
    const { view } = this;
    const state = SkyGiftProxy.re.getSkyGiftActivityVO(this.getActivityId());
    // Without data of the activity, the screen would be empty.
    if (!state?.info) return this.autoClose(0);
    view.rules.sysId = eSysType.skyGift;
    view.titleName.text = state.info.activityName;
    view.boxContent.addChild(this.stack);
    this.tabs = state.getSkyGiftTypeRefs().sort((a, b) => a.order - b.order);
    // The pages must be added in the order of `tabs`, because `changeTab` gets an index into
    // `tabs`. `SkyGiftPage` reads the activity id back as its whole argument, a plain string.
    for (const { refId } of this.tabs) this.stack.addViewClsAndData(pages[refId], undefined, state.activityId);
    GameUtil.setSelectableList(
      view.listTab,
      this.tabs,
      SkyGiftBottomItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.selected,
      (cell: SkyGiftBottomItem, index: number) => this.drawBadge(cell, index),
    );
    // Chooses the tab that was asked for. This comes last because `choose` needs the sorted tabs,
    // the filled stack and the tab list.
    this.onReopen();
  }

  /** Shows a badge on the tab for packs while the player can get a free pack. */
  private drawBadge(cell: SkyGiftBottomItem, index: number) {
    const isPacks = this.tabs[index]?.refId === eSkyGiftType.SkyGiftType7;
    const state = SkyGiftProxy.re.getSkyGiftActivityVO(this.getActivityId());
    RPMgr.setIcon(isPacks && !!state?.hasFreePack, cell);
  }

  /**
   * A refresh of the tab list draws the badges again, so the badge for packs goes away once the
   * free pack has been taken. The pages react to server messages on their own.
   */
  protected override readonly reactions = onAny([CmdCode.SkyGiftInfo, CmdCode.SkyGiftBuy], () =>
    this.view.listTab.refresh(),
  );

  /**
   * The arguments can name another tab than the current one: the button in
   * `SkyGiftConsumptionItem` asks for the tab with the draws. If no tab has the type asked for,
   * the selection stays as it is.
   */
  override onReopen() {
    const index = this.tabs.findIndex(({ refId }) => refId === this.asked[1]);
    if (index >= 0) this.choose(index);
  }

  private choose(index: number) {
    const { view } = this;
    this.selected = index;
    view.listTab.refresh();
    // Scrolls to the tab before the chosen one, so that this neighbour can be reached too: index 3
    // scrolls to 2, and index 0 stays at 0.
    view.listTab.scrollTo(Math.max(0, index - 1));
    this.stack.changeTab(index);
    const isDraw = this.tabs[index]?.refId === eSkyGiftType.SkyGiftType8;
    const items = isDraw ? [eItem.SKY_DRAW_ITEM, eItem.DIAMONDS] : [eItem.DIAMONDS];
    // Bars without an item get 0, which also clears what another tab put there. The draw tab fills
    // two of the three bars, the other tabs one.
    for (const [place, bar] of [view.viewRes1, view.viewRes2, view.viewRes3].entries())
      bar.dataSource = items[place] ?? 0;
  }

  override onClose() {
    this.stack.close();
    super.onClose();
  }
}
