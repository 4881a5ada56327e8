/**
 * Dialog that previews features which open later (新功能预告): the condition for each, and a gift to claim once it is open.
 */
import { type FunctionForeshowRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ShakeUtils } from '../../../core/util/wobble';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FuncForeshowDialogUI } from '../../../gen/ui/ui/funcForeshow/FuncForeshowDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FuncForeshowProxy } from '../../../model/funcForeshow/FuncForeshowProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { showStack } from '../common/component/showStack';
import { FuncForeshowItem } from './item/FuncForeshowItem';
import { isGiftWaiting } from './RPForeshowCtrl';

/** Number of list entries that stay visible to the left of the selected feature. */
const BEFORE = 2;
/** Length of "开启" ("opens"). The dialog removes it from the end of the text that says when a feature opens. */
const ENDING = 2;
const [SHAKE_FROM, SHAKE_TO] = [-3, 5];

const stateOf = (fnId: number) => FuncForeshowProxy.re.getInfo(fnId)?.state;

export class FuncForeshowDialog extends BaseMediator<FuncForeshowDialogUI> {
  static override readonly NAME = 'FuncForeshowDialog';
  static override readonly fnId = eFnId.foreshow;
  override readonly layout = FuncForeshowDialogUI;

  protected override _isEventSwitch = true;

  /** Features that the list shows until the dialog closes, even after the player has claimed a feature's gift. */
  private rows: FunctionForeshowRef[] = [];
  private selected = 0;

  override onInitUI() {
    const { view } = this;
    const isListed = ({ refId }: FunctionForeshowRef) => ![undefined, TaskState.Finished].includes(stateOf(refId));
    this.rows = FunctionOpenRefMgr.it.getForeshowRefs().filter(isListed);
    this.rows.sort((a, b) => a.order - b.order);
    view.on(NodeEvent.Tap, this, this.destroy);
    for (const node of [view.list, view.imgPic])
      node.on(NodeEvent.Tap, this, (tap: PointerEvent) => tap.stopPropagation());
    view.boxReward.on(NodeEvent.Tap, this, this.take);
    view.boxDetail.visible = this.rows.length > 0;
    EmptyTip.checkTip(!this.rows.length, '新功能皆已开启', view.boxDetail);
    this.choose();
  }

  override onClose() {
    super.onClose();
    ShakeUtils.stopShake(this.view.boxReward);
  }

  protected override readonly reactions: Reactions = { [CmdCode.FuncForeShowReward]: () => this.choose() };

  // ---- list of features

  private choose() {
    const { list } = this.view;
    if (!this.rows.length) return;
    this.selected = Math.max(
      0,
      this.rows.findIndex(({ refId }) => isGiftWaiting(refId)),
    );
    const select = (index: number) => {
      this.selected = index;
      this.show();
    };
    GameUtil.setSelectableList(list, this.rows, FuncForeshowItem, select, (index: number) => index === this.selected);
    list.scrollTo(Math.max(0, this.selected - BEFORE));
    this.show();
  }

  // ---- selected feature

  private get fn() {
    return FunctionOpenRefMgr.it.getFunctionOpenRefById(this.rows[this.selected].refId);
  }

  private show() {
    const { lbDesc, imgPic, imgReward, lbReward, boxReward, imgGot } = this.view;
    const { refId, pic, desc, reward } = this.rows[this.selected];
    const [gift] = ItemUtils.design2itemList(reward);
    const isWaiting = isGiftWaiting(refId);
    imgPic.skin = `single/funcForeshow/${pic}.png`;
    imgPic.hideOld();
    lbDesc.text = desc;
    showStack(imgReward, lbReward, gift);
    imgGot.visible = stateOf(refId) === TaskState.Finished;
    this.showConditions();
    RPMgr.setIcon(isWaiting, boxReward);
    if (isWaiting) ShakeUtils.shake(boxReward, SHAKE_FROM, SHAKE_TO);
    else ShakeUtils.stopShake(boxReward);
  }

  /**
   * Shows the condition for opening the feature. Some features have a second condition, which is shown separately: the
   * number of days since the server opened.
   */
  private showConditions() {
    const { lbCondition, lbState, lbCondition1, lbState1 } = this.view;
    const { desc = '', openCondition, openCondition1 = 0 } = this.fn ?? {};
    const text = desc.slice(0, -ENDING);
    const cut = openCondition1 ? text.indexOf(Lang.w171) : -1;
    const day = TimerUtils.distanceOpenServiceDay();
    const isMet = !openCondition || OpenMgr.checkClientIsOpen(openCondition);
    lbCondition.text = text.slice(cut + 1);
    lbState.text = isMet ? Lang.w228 : OpenMgr.curStateByCondition(openCondition);
    lbCondition1.text = cut < 0 ? '' : text.slice(0, cut);
    lbState1.text = cut < 0 ? '' : day >= openCondition1 ? Lang.w228 : StringUtil.format(Lang.w172, day);
  }

  private take(tap: PointerEvent) {
    tap.stopPropagation();
    const { refId } = this.rows[this.selected];
    if (isGiftWaiting(refId)) FuncForeshowProxy.re.send2985(refId);
    else UIHelper.showTips(OpenMgr.checkOpenId(refId) ? Lang.w177 : this.fn?.desc);
  }
}
