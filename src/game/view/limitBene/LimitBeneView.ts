/** Screen that sells benefit packs (限时福利), some of them free: tabs on the left, and the packs of the selected tab. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { LimitBeneViewUI } from '../../../gen/ui/ui/limitBene/LimitBeneViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { LimitBeneProxy } from '../../../model/limitBenefits/LimitBeneProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { NormalClothingTabItem } from '../normalClothing/item/NormalClothingTabItem';
import { LimitBeneItem } from './item/LimitBeneItem';

/**
 * Shows the packs of one running activity, grouped by tabs, with the time left. `onInitUI()` finds
 * the activity and ends early with a message if there is none, so the reactions draw only when
 * `activity` is set. `build()` fills the tabs and goes back to the first, while `choose()` redraws
 * the selected tab and its packs. New activity data leads to `build()`; purchases and product data
 * lead to `choose()` with the current tab, so the player stays where they are.
 */
export class LimitBeneView extends BaseActivityMediator<LimitBeneViewUI> {
  static override readonly NAME = 'LimitBeneView';
  static override readonly fnId = eFnId.LimitBene;
  override readonly layout = LimitBeneViewUI;

  private activity: DynamicActivityVO | null = null;
  /**
   * Index of the selected tab, not its `refId`. It is also what marks a tab as selected in the
   * list.
   */
  private chosen = 0;

  override getActivityType() {
    return CmdEnumActivityType.LimitBenefits;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    this.activity = DynamicActivityProxy.re.getActivityVO(this.getActivityType());
    view.visible = !!this.activity;
    // Stops before the lists and the countdown are set up, as they need an activity.
    if (!this.activity) {
      UIHelper.showTips(Lang.t23);
      this.autoClose(0);
      return;
    }
    if (this.activity.activityName) this.setTitle(this.activity.activityName);
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.list.itemRender = LimitBeneItem;
    view.list.renderHandler = (row: LimitBeneItem, index: number) => row.setData(view.list.array[index], index);
    this.showTime(this.activity);
    this.build();
    // Comes last, when the lists are ready. The reply, `ProductInfo`, redraws the packs of the
    // current tab.
    RechargeProxy.re.requestRechargeProducts();
  }

  private showTime(activity: DynamicActivityVO) {
    const textOf = (left: number) => TimerUtils.leftTime(left, Lang.x1);
    // The end time is passed as a function, so `countDown()` can read it from the activity instead
    // of getting a fixed number.
    countDown(this.view.lbTime, () => activity.endTime, Lang.p181, textOf);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.LimitBenefitsInfo]: () => {
      if (this.activity) this.build();
    },
    ...onAny([CmdCode.LimitBenefitsBuy, CmdCode.LimitBenefitsPurchaseBc, CmdCode.ProductInfo], () => {
      if (this.activity) this.choose(this.chosen);
    }),
  };

  // ---- tabs and packs

  private get state() {
    return LimitBeneProxy.re.getLimitBeneVO();
  }

  private get tabs() {
    // The tabs keep the order of these rows, because `choose()` uses a tab's index to find its row
    // in the same list.
    const tags = this.state.getLimitBenefitsTypeRefRefs();
    return tags.map(({ refId, name }) => ({ name, hasNews: this.state.hasRp(refId) }));
  }

  /** Fills the tabs, and selects the first one. */
  private build() {
    GameUtil.setSelectableList(
      this.view.listTab,
      this.tabs,
      NormalClothingTabItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.chosen,
    );
    this.choose(0);
  }

  private choose(index: number) {
    const tag = this.state.getLimitBenefitsTypeRefRefs()[index];
    // Set before the tabs are redrawn, because their check for the selected one compares with this
    // field.
    this.chosen = index;
    // Builds the tabs anew, so that their `hasNews` marks are up to date after a purchase.
    this.view.listTab.array = this.tabs;
    // If there is no row at this index, for example with no tabs at all, the list gets undefined
    // instead of packs.
    GameUtil.setList(this.view.list, tag && this.state.getTypeLimitLotteryExchangeSortRef(tag.refId));
  }
}
