/**
 * Mission in the story (差事): the player sends a talent (staff member) to do a task. The story goes on even if the
 * mission fails.
 */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventDispatch extends MainlineEventBase {
  protected override onStart() {
    const { eventId } = this.info;
    ViewMgr.it.pushByName('MainlineDispatchPersonView', [eventId, (talentRefId: number) => this.send(talentRefId)]);
  }

  private async send(talentRefId: number) {
    if (talentRefId <= 0) return this.onFinish(false);
    try {
      const reply = await MainlineProxy.re.requestMainTalentSelect(talentRefId);
      ViewMgr.it.pushByName('MainlineDispatchResultView', [talentRefId, reply, () => this.onFinish()]);
    } catch {
      this.onRefused();
    }
    return undefined;
  }
}
