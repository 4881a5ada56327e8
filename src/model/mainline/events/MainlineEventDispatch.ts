/** An errand for one of the talents; it may fail, and is over then, too. */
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
      this.onFinish(false);
    }
    return undefined;
  }
}
