/**
 * Base class of screens with the ranks and rewards of a cross-server contest (跨服冲榜). They show the time left, and close
 * when the contest does.
 */
import { Second } from '../../../core/defs/Constants';
import { DynamicActivityState } from '../../../core/defs/DynamicActivityState';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { type Label, type Node, timer } from '../../../engine';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';
import { endTimeText, leftTimeText } from './contestTimes';

interface PageUI extends Node {
  viewRes: TitleResInfoItem;
  lbEnd: Label;
}

export abstract class KFChallengeRankPage<View extends PageUI> extends BaseActivityMediator<View> {
  static override readonly fnId = eFnId.kfChallengeRank;
  override readonly opensAnew = true;

  protected activity!: DynamicActivityVO;

  override getActivityType() {
    return CmdEnumActivityType.kfRankActivity;
  }

  override getActivityId() {
    return this.getArgs<readonly [activityId: string]>()?.[0] ?? '';
  }

  override onInitUI() {
    const activity = DynamicActivityProxy.re.getActivityVOById(this.getActivityId());
    if (!activity) {
      this.destroy();
      return;
    }
    this.activity = activity;
    this.view.viewRes.dataSource = eItem.DIAMONDS;
    this.view.lbEnd.text = endTimeText(activity);
    this.fill();
    timer.loop(Second, this, this.count);
    this.count();
  }

  /** Fills the screen. Called once, when the contest's data has been found. */
  protected abstract fill(): void;

  /** Shows how much time is left. Called every second. */
  protected abstract showLeft(text: string): void;

  private count() {
    this.showLeft(leftTimeText(this.activity));
    if (DynamicActivityProxy.re.getActivityState(this.activity).state === DynamicActivityState.closed) this.destroy();
  }
}
