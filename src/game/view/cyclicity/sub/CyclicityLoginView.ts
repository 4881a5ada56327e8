/** Tab page with the login rewards of the lantern fair (走马灯会). */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { onAny } from '../../../../framework/Mediator';
import { CyclicityLoginViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityLoginViewUI';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CyclicityActivityLoginItem } from '../item/CyclicityActivityLoginItem';
import { CyclicityPage } from './CyclicityPage';

/**
 * Lists the login rewards and finds the first one that can be claimed, for the base class to
 * scroll to. It is drawn again after a claim, after new activity info and when the activity
 * changes, since the start time affects the result.
 */
export class CyclicityLoginView extends CyclicityPage<CyclicityLoginViewUI> {
  static override readonly NAME = 'CyclicityLoginView';
  override readonly layout = CyclicityLoginViewUI;
  protected readonly place = 0;

  protected draw() {
    const { re } = CyclicityActivityProxy;
    const rows = re.getRef('cyclicityActivityLoginRef');
    GameUtil.setList(this.view.list, rows, CyclicityActivityLoginItem);
    // Takes the smaller of the two numbers: 5 login days on day 3 of the activity count as 3.
    const most = Math.min(re.loginDays, TimerUtils.distanceStartTime(this.activity?.startTime ?? 0));
    // `loginReward` holds values of `days`, not `refId`. With a limit of 3 and days 1 and 2 taken,
    // day 3 is the match.
    return rows.findIndex(({ days }) => days <= most && !re.loginReward.includes(days));
  }

  protected override readonly reactions = onAny(
    [CmdCode.CyclicityActivityTakeLoginReward, CmdCode.CyclicityActivityInfoBc, NotifyName.CYCLICITY_CHANGE],
    () => this.draw(),
  );
}
