/** A choice between two ways to behave; without one the event waits. */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { CmdOptEnum } from '../../../runtime/net/protocol/enums';
import { MainlineEventBase } from '../MainlineEventBase';
import { MainlineProxy } from '../MainlineProxy';

export class MainlineEventDecision extends MainlineEventBase {
  protected override onStart() {
    const { eventId } = this.info;
    ViewMgr.it.pushByName('MainlineDecisionView', [eventId, (option: CmdOptEnum | 0) => this.decide(option)]);
  }

  private async decide(option: CmdOptEnum | 0) {
    if (!option) return this.onFinish(false);
    try {
      const { select, result } = await MainlineProxy.re.requestOptSelect(option);
      // What it brings has floated by already.
      const closed = () => this.onFinish();
      ViewMgr.it.pushByName('MainlineDecisionResultView', [this.info.eventId, select, result, closed]);
    } catch {
      this.onFinish(false);
    }
    return undefined;
  }
}
