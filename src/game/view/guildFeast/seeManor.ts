/** A tap leads into somebody's manor, just to look: candidates show where the feast would be held. */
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
