/** The box below pop-ups by which she has them silent for the day. */
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type CheckBox, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

interface MuteBox {
  boxMute: Node;
  checkMute: CheckBox;
}

export function showMute({ checkMute }: MuteBox) {
  checkMute.selected = DynamicActivityProxy.re.isPumpMuted;
}

export function bindMute(view: MuteBox) {
  showMute(view);
  view.boxMute.on(NodeEvent.Tap, view, ({ target }: PointerEvent) => {
    const { re } = DynamicActivityProxy;
    BeMgr.it.bindCode(target, CmdCode.PlayerSaveTempData);
    re.setActivityPumpSelect(re.isPumpMuted ? '' : String(TimerUtils.serverTime));
    showMute(view);
  });
}
