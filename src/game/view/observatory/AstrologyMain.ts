/** Screen of the observatory (观星) where a guest asks a question, and the player reads the stars for the answer. */
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { AstrologyMainUI } from '../../../gen/ui/ui/observatory/AstrologyMainUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import type { ObservatoryAstrologyRef } from '../../../model/observatory/observatoryTables';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Picks a random guest, shows the question, and hands that guest on to the `AstrologySelect`
 * screen when the player taps to receive them. The number of attempts is read from the
 * observatory's state at each use; when none are left, the same tap leads to buying one. Replies
 * from the server drive the rest: a finished reading brings in a new guest, while other messages
 * change only the count.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    AstrologyMain: string;
  }
}

export class AstrologyMain extends BaseActivityMediator<AstrologyMainUI> {
  static override readonly NAME = 'AstrologyMain';
  override readonly layout = AstrologyMainUI;
  override readonly opensAnew = true;

  /**
   * Guest picked by the last `draw`. It is kept because another random pick could give someone
   * else, and `receive` must pass on the guest whose question is on the screen.
   */
  private guest: ObservatoryAstrologyRef | null = null;

  override getActivityType() {
    return CmdEnumActivityType.observatory;
  }

  override getActivityId() {
    return this.getArgs<'AstrologyMain'>() ?? '';
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getActivityId());
  }

  override onInitUI() {
    const { view, state } = this;
    // Without a state the page stays hidden, and the method returns below before it binds a
    // button.
    view.boxPage.visible = !!state;
    const theme = state?.refMgr.getConfigRef()?.type;
    if (!theme) return;
    for (const image of [view.imgBg, view.imgAsk]) ObservatoryUtils.setViewSkin(theme, image);
    ObservatoryUtils.setLabelColor11(theme, view.lbQuestion);
    ObservatoryUtils.setLabelColor12(theme, view.btnReceive);
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnReceive.on(NodeEvent.Tap, this, this.receive);
    view.btnAdd.on(NodeEvent.Tap, this, this.buy);
    view.btnLater.on(NodeEvent.Tap, this, this.destroy);
    this.draw();
  }

  private draw() {
    const { view, state } = this;
    this.guest = state?.refMgr.getRandomAstrologyGuestRef() ?? null;
    // The row of the guest holds the question, but the name and portrait come from the talent with
    // the id `omieId`. Without a guest, `talent` is null and the labels are emptied.
    const talent = this.guest && TalentRefMgr.it.getTalentRefById(this.guest.omieId);
    view.lbQuestion.text = this.guest?.question ?? '';
    view.lbName.text = talent?.name ?? '';
    view.imgGuest.skin = PathUtil.getPaintingLargeBg(talent);
    view.imgGuest.hideOld();
    this.showCount();
  }

  /**
   * Never negative, and a missing state counts as 0, so `receive` can test for "no attempts" with
   * a plain `!count`.
   */
  private get count() {
    return Math.max(0, this.state?.astrologyCount ?? 0);
  }

  private showCount() {
    this.view.lbCount.text = String(this.count);
  }

  // ---- receiving guests and buying attempts

  private receive({ target }: PointerEvent) {
    const { state, guest, count } = this;
    if (!state?.isActivity()) return UIHelper.showTips(Lang.p510);
    if (!count) {
      // `astrologyBuyCount` is how many attempts can still be bought. If some are left, the tap
      // opens the purchase, and the player taps again afterwards to receive the guest; otherwise
      // only a tip appears.
      if (state.astrologyBuyCount) this.buy();
      else UIHelper.showTips(Lang.m106 + Lang.p16);
      return;
    }
    if (!guest) return;
    ViewMgr.it.pushFrom(target, 'AstrologySelect', [guest, state.activityId]);
  }

  private buy() {
    const { state } = this;
    // Checked here too, because `btnAdd` calls this method directly and not through `receive`.
    if (!state?.isActivity()) return UIHelper.showTips(Lang.p510);
    const left = state.astrologyBuyCount;
    if (!left) return UIHelper.showTips(Lang.m107);
    // Only the first item of the cost is shown as the price. If there is none, the text says 0 and
    // has no icon.
    const [price] = ItemUtils.design2itemList(state.refMgr.getConfigRef()?.astrologyCost);
    const question = [
      Lang.p117,
      price?.getItemIcon() ?? '',
      `${price?.count ?? 0}${Lang.p118}1${Lang.p119}${Lang.m106}`,
      `(${Lang.p120}${left}${Lang.p119})`,
    ];
    // Runs only when the player confirms, and buys one attempt. The count on the screen changes
    // later, through `reactions`.
    const confirm = () => ObservatoryProxy.re.sendObservatoryAstrologyBuyCount(state.activityId, 1);
    UIHelper.showConfirmView('', confirm, null, NotifyName.DIAMOND_BUY, question);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ObservatoryAstrology]: () => {
      if (this.state) this.draw();
    },
    ...onAny([CmdCode.ObservatoryAstrologyBuyCount, CmdCode.ObservatoryInfo], () => {
      if (this.state) this.showCount();
    }),
  };
}
