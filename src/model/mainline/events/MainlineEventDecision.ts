/**
 * Decision in the story: the player chooses one of two options. If they choose none, they are asked again when they
 * continue the story.
 */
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
      // Passes no rewards to `onFinish()`, because a message has already shown them.
      const closed = () => this.onFinish();
      ViewMgr.it.pushByName('MainlineDecisionResultView', [this.info.eventId, select, result, closed]);
    } catch {
      this.onRefused();
    }
    return undefined;
  }
}
