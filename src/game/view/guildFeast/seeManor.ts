/**
 * Opens a guild member's manor when a control is tapped, so that members can see it before they vote for the feast's
 * host.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { GlobalData } from '../../../model/player/GlobalData';

export function leadToManor(control: Node, playerId: () => number) {
  control.on(NodeEvent.Tap, control, (event: PointerEvent) => {
    const id = playerId();
    if (!id || (id === GlobalData.player.playerId && !OpenMgr.checkTipsOpen(eFnId.manor, event))) return;
    ManorProxy.re.visitFeastPlayerManor({ target: control }, id);
  });
}
