/** Checkbox below a pop-up: "Don't show again today". */
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type CheckBox, type Node, NodeEvent } from '../../../engine';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';

interface MuteBox {
  boxMute: Node;
  checkMute: CheckBox;
}

export function showMute({ checkMute }: MuteBox) {
  checkMute.selected = DynamicActivityProxy.re.isPumpMuted;
}

export function bindMute(view: MuteBox) {
  showMute(view);
  view.boxMute.on(NodeEvent.Tap, view, () => {
    const { re } = DynamicActivityProxy;
    // Unmuting stores an empty string, and muting stores the current server time as text.
    re.setActivityPumpSelect(re.isPumpMuted ? '' : String(TimerUtils.serverTime));
    // The checkbox is redrawn from `isPumpMuted` instead of being flipped here, so it shows what
    // the proxy reports.
    showMute(view);
  });
}
