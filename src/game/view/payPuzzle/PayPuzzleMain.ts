/** Screen of the payment puzzle (良辰拼图). Each tab has a picture, and each day with a payment uncovers a piece of it. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { PayPuzzleMainUI } from '../../../gen/ui/ui/payPuzzle/PayPuzzleMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PayPuzzleProxy } from '../../../model/payPuzzle/PayPuzzleProxy';
import type { PayPuzzleTabRef, PayPuzzleTaskRef } from '../../../model/payPuzzle/PayPuzzleState';
import { SoulmateClothingRefMgr } from '../../../model/plot/config/SoulmateClothingRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { CommonTagBtn5 } from '../common/item/CommonTagBtn5';
import { PayPuzzleItem } from './item/PayPuzzleItem';
import { SEEN } from './RPPayPuzzleCtrl';

/**
 * Values of `PayPuzzleTabRef.type`, the kind of reward for a complete picture: clothes for a soulmate (the player's
 * companion), or an item.
 */
const COMPANIONS_CLOTHES = 2;
/**
 * Tab types for which preview shows the details of an item. A type that is neither here nor
 * COMPANIONS_CLOTHES has no preview.
 */
const ITEMS: readonly number[] = [1, 3, 4, 6];

export class PayPuzzleMain extends BaseMediator<PayPuzzleMainUI> {
  static override readonly NAME = 'PayPuzzleMain';
  static override readonly fnId = eFnId.PayPuzzle;
  override readonly layout = PayPuzzleMainUI;

  /**
   * Position of the selected tab in `tabs`, not its refId. The getters below start from it, so a
   * new value followed by show() is enough to switch the screen.
   */
  private index = 0;

  private get tabs() {
    return PayPuzzleProxy.re.getTabRefs();
  }

  /**
   * Undefined when there are no tabs, for example after the activity has been removed. The methods
   * that use it return early in that case.
   */
  private get tab(): PayPuzzleTabRef | undefined {
    return this.tabs[this.index];
  }

  private get tasks() {
    return this.tab ? PayPuzzleProxy.re.getTaskRefs(this.tab.refId) : [];
  }

  /**
   * The order is part of the contract: the cover at position 0 belongs to piece 1, and a piece has
   * the same number as the refId of its task.
   */
  private get covers() {
    const { img0, img1, img2, img3, img4, img5 } = this.view;
    return [img0, img1, img2, img3, img4, img5];
  }

  override onInitUI() {
    const { view } = this;
    const { listTab } = view;
    listTab.itemRender = CommonTagBtn5;
    listTab.renderHandler = (button: CommonTagBtn5, index: number) => this.drawTab(button, index);
    // Copies the tabs, so the list keeps its own rows for drawTab whatever happens to the proxy's
    // array.
    listTab.array = [...this.tabs];
    hearChoices(listTab, (index) => {
      this.index = index;
      this.show();
    });
    for (const [index, cover] of this.covers.entries()) cover.on(NodeEvent.Tap, this, () => this.uncover(index + 1));
    view.btnBig.on(NodeEvent.Tap, this, this.claim);
    view.btnSee.on(NodeEvent.Tap, this, this.preview);
    this.show();
    // A function rather than a value, so the end time is looked up when it is called, and is 0
    // once there is no info.
    const end = () => PayPuzzleProxy.re.info?.endTime ?? 0;
    countDown(view.lbTime, end, () => closeWithDialogs(this), TimerUtils.leftTime1);
    void this.noteVisit();
  }

  /**
   * Saves the current server time as the last visit, and then has the badges checked again. The
   * save must come first, because that check compares the saved time with today. If the save
   * fails, the notification isn't sent.
   */
  private async noteVisit() {
    await CommonProxy.re.sendPlayerAppendInfoSave(SEEN, String(TimerUtils.serverTime), true);
    this.sendNotification(NotifyName.PayPuzzleRP);
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt(
      [
        CmdCode.PayPuzzleTaskReward,
        CmdCode.PayPuzzleTaskChangeBc,
        CmdCode.PayPuzzleBigReward,
        CmdCode.PayPuzzleInfo,
        CmdCode.PlayerAppendInfoSave,
      ],
      () => this.show(),
    ),
    [NotifyName.PayPuzzleRemove]: () => this.destroy(),
  };

  private drawTab(button: CommonTagBtn5, index: number) {
    // Takes the data row from the list, because `tabs` is already empty when the activity has been removed.
    const { refId, desc } = this.view.listTab.array[index] as PayPuzzleTabRef;
    button.setData(desc);
    button.selected = index === this.index;
    // The path ends in the tab's refId, like the one that the badge check in RPPayPuzzleCtrl
    // switches on and off. The badge on the button depends on both staying alike.
    RPMgr.rebind(button, RPPathMgr.p2(this.preRPPath(), refId));
  }

  // ---- picture and its tasks

  private get isComplete() {
    const { tab, tasks } = this;
    const pieces = PayPuzzleProxy.re.getPieces(tab?.refId ?? 0);
    // Asks for more than isAchieved: with six paid tasks and five uncovered pieces, isAchieved is
    // true but this is still false.
    return this.isAchieved && tasks.every(({ refId }) => pieces.includes(refId));
  }

  /**
   * Tells whether the payments for the whole picture have been made, whether or not its pieces are
   * uncovered. For a tab without tasks, `every` gives true.
   */
  private get isAchieved() {
    const { tab, tasks } = this;
    return !!tab && tasks.every(({ refId }) => PayPuzzleProxy.re.isAchieved(tab.refId, refId));
  }

  /**
   * Redraws the whole screen from the proxy. It runs after a tab change, after the commands in
   * `reactions` and after a failed uncover, so it must not rely on what was drawn before.
   */
  private show() {
    const { view, tab, tasks } = this;
    if (!tab) return;
    const { re } = PayPuzzleProxy;
    const pieces = re.getPieces(tab.refId);
    view.listTab.refresh();
    view.imgPicture.skin = `ui/payPuzzle/${tab.rewardBuyShowItemId}.jpg`;
    view.lbGoal.text = StringUtil.format(Lang.w194, ItemUtils.design2itemList(tab.bigReward)[0]?.itemName ?? '');
    for (const [index, cover] of this.covers.entries()) {
      const piece = index + 1;
      // A piece without a task gets no cover. With tasks 1 to 4, for example, img4 and img5 stay
      // hidden, because nothing could ever uncover them.
      const isThere = tasks.some(({ refId }) => refId === piece);
      cover.show(piece, re.isAchieved(tab.refId, piece), isThere && !pieces.includes(piece));
    }
    const isTaken = re.getIsReward(tab.refId);
    view.btnBig.visible = !isTaken;
    view.imgGot.visible = isTaken;
    // The button loses its grey look once the payments are made, while its badge also waits for
    // the last piece. In between, a tap shows the tip from claim.
    view.btnBig.gray = !this.isAchieved;
    RPMgr.setIcon(!isTaken && this.isComplete, view.btnBig);
    this.showTasks(tab);
  }

  private showTasks(tab: PayPuzzleTabRef) {
    const { re } = PayPuzzleProxy;
    // Counted once for the tab and handed to each row, since the entries show the progress of the
    // whole tab.
    const done = this.tasks.filter(({ refId }) => re.isAchieved(tab.refId, refId)).length;
    const place = ({ refId }: PayPuzzleTaskRef) => placeOf(re.getTabInfo(tab.refId, refId)?.state);
    // Sorts a copy, because sort changes its array in place and `tasks` comes straight from the
    // proxy. Tasks with the same place keep their order.
    const tasks = [...this.tasks].sort((a, b) => place(a) - place(b));
    GameUtil.setList(
      this.view.list,
      tasks.map((task) => ({ tab, task, done })),
      PayPuzzleItem,
    );
  }

  /**
   * Removes the cover of a piece, numbered from 1. A piece that is already uncovered is ignored
   * without a tip, and one without its payment only shows a tip.
   */
  private uncover(piece: number) {
    const { tab } = this;
    const { re } = PayPuzzleProxy;
    if (!tab || re.getPieces(tab.refId).includes(piece)) return;
    if (!re.isAchieved(tab.refId, piece)) return UIHelper.showTips(Lang.w197);
    // The fade starts before the server has answered, so the tap has an effect at once.
    this.covers[piece - 1].uncover();
    // Covers this piece of the picture again if the request fails.
    re.uncover(tab.refId, piece).catch(() => this.show());
  }

  private claim() {
    if (!this.tab) return;
    // Needed although the button has a grey state, because that state follows isAchieved and the
    // button still handles taps.
    if (!this.isComplete) return UIHelper.showTips(Lang.w198);
    PayPuzzleProxy.re.sendPayPuzzleBigReward(this.tab.refId);
  }

  /**
   * Shows what the big reward is. For an item, the details come from the first entry of bigReward;
   * for clothes, rewardBuyShowItemId is the id of the clothing, and the dialog gets the soulmate's
   * id before it. Nothing opens if the clothing isn't found.
   */
  private preview(event: PointerEvent) {
    const { tab } = this;
    if (!tab) return;
    const [item] = ItemUtils.design2itemList(tab.bigReward);
    if (ITEMS.includes(tab.type) && item) return ItemUtils.showCustomItemDetailWithLog(item, event);
    if (tab.type !== COMPANIONS_CLOTHES) return;
    const clothes = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(tab.rewardBuyShowItemId);
    if (clothes) ViewMgr.it.pushByName('SoulmateDressTetryonDialog', [clothes.soulmateRefId, clothes.refId]);
  }
}

/**
 * Returns the position of a task in the list: first tasks with a reward to claim, then today's task, then future tasks,
 * and last the tasks whose reward has been claimed.
 */
function placeOf(state: TaskState | undefined) {
  const places: Partial<Record<TaskState, number>> = {
    [TaskState.Achieved]: 1,
    [TaskState.Accepted]: 2,
    [TaskState.Finished]: 4,
  };
  // A task without a record gets 3, between today's task and the claimed ones; a state not listed
  // above gets 0 and comes first. For example, Finished, no record, Achieved and Accepted give 4,
  // 3, 1 and 2, so the list starts with the Achieved task.
  return state === undefined ? 3 : (places[state] ?? 0);
}
