/**
 * Screen of the treasure tasks (周天进宝), each of which gives a reward once. Tasks whose reward can be claimed are listed
 * first, and tasks whose reward has been claimed are listed last.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { drawsAt } from '../../../framework/Mediator';
import { ZhouTianMainViewUI } from '../../../gen/ui/ui/zhouTian/ZhouTianMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import type { ZhouTianActivityVO } from '../../../model/zhouTian/ZhouTianActivityVO';
import { ZhouTianProxy } from '../../../model/zhouTian/ZhouTianProxy';
import type { ZhouTianJinBaoRef } from '../../../model/zhouTian/zhouTianTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { ZhouTianItem } from './item/ZhouTianItem';

declare global {
  interface ScreenArgs {
    /** Argument of this screen: the id of the timed activity that it shows. */
    ZhouTianMainView: string;
  }
}

// Order of the tasks in the list: those with a higher number come first.
const FIRST = 999;
const LAST = 0;
/** Unfinished tasks are sorted by this number minus their ID, highest result first: the lowest ID is at the top. */
const OPEN = 200;

export class ZhouTianMainView extends BaseActivityMediator<ZhouTianMainViewUI> {
  static override readonly NAME = 'ZhouTianMainView';
  static override readonly fnId = eFnId.ZhouTian;
  override readonly layout = ZhouTianMainViewUI;
  override readonly opensAnew = true;

  override getActivityType() {
    return CmdEnumActivityType.ZhouTianJinBao;
  }

  override getActivityId() {
    return this.getArgs<'ZhouTianMainView'>() ?? '';
  }

  private get state() {
    return ZhouTianProxy.re.getZhouTianActivityVO(this.getActivityId());
  }

  override onInitUI() {
    const { state, view } = this;
    if (!state) return;
    if (state.activityVO) this.setTitle(state.activityVO.activityName);
    view.list.itemRender = ZhouTianItem;
    view.list.renderHandler = (item: ZhouTianItem, index: number) =>
      item.setData(view.list.array[index], this.getActivityId());
    this.show();
    // Closes the screen when the activity ends, even if it ends early.
    const end = () => this.state?.activityVO?.endTime ?? 0;
    const ended = () => closeWithDialogs(this);
    countDown(view.lbTime, end, ended, (left) => Lang.y173 + TimerUtils.leftTime1(left));
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ZhouTianJinBaoInfo, CmdCode.ZhouTianJinBaoTaskReward, CmdCode.ZhouTianTaskBc],
    () => this.show(),
  );

  private show() {
    const { state, view } = this;
    if (!state) return;
    const { desc1 = '', desc2 = '' } = state.getZhouTianJinBaoConfigRef() ?? {};
    view.lbDesc1.text = desc1;
    view.lbDesc2.text = desc2;
    GameUtil.setList(
      view.list,
      [...state.getChaseRefs()].sort((a, b) => orderOf(state, b) - orderOf(state, a)),
    );
  }
}

function orderOf(state: ZhouTianActivityVO, { refId }: ZhouTianJinBaoRef) {
  const taskState = state.getZhouTianState(refId);
  if (taskState === TaskState.Achieved) return FIRST;
  return taskState === TaskState.Finished ? LAST : OPEN - refId;
}
