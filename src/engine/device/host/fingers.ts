/** Passes touches from the host app to the stage when the client runs as a mini-game. */
import { FederatedPointerEvent } from 'pixi.js';
import { NodeEvent } from '../../NodeEvent';
import type { StageBoundary } from '../../Pointer';
import { afterLastWord } from './HostKeyboard';
import { type FingersMoved, type HostFinger, miniGameHost } from './MiniGameHost';

/** Passes touches to the stage. While the first finger is on the screen, all others are ignored. */
export function watchFingers(boundary: StageBoundary) {
  let first: number | null = null;
  const tell = (type: string, finger: HostFinger) => {
    const event = new FederatedPointerEvent(boundary);
    const isDown = type === NodeEvent.Down || type === NodeEvent.Move;
    Object.assign(event, {
      type,
      nativeEvent: finger,
      pointerId: finger.identifier,
      pointerType: 'touch',
      isPrimary: true,
      isTrusted: true,
      button: 0,
      buttons: Number(isDown),
      pressure: Number(isDown) / 2,
      width: 1,
      height: 1,
    });
    for (const point of [event.screen, event.global, event.client]) point.set(finger.clientX, finger.clientY);
    event.timeStamp = performance.now();
    boundary.mapEvent(event);
  };
  const follow =
    (type: string): FingersMoved =>
    ({ touches, changedTouches }) => {
      // Forgets the first finger if it isn't on the screen any more. The host app may not have reported that it was
      // lifted.
      if (type === NodeEvent.Down && touches && !touches.some(({ identifier }) => identifier === first)) first = null;
      for (const finger of changedTouches) {
        if (type === NodeEvent.Down) first ??= finger.identifier;
        if (finger.identifier !== first) continue;
        tell(type, finger);
        if (type === NodeEvent.Down || type === NodeEvent.Move) continue;
        // A lifted finger no longer points at any node.
        tell(NodeEvent.Out, finger);
        first = null;
      }
    };
  const hears =
    (type: string): FingersMoved =>
    (event) =>
      afterLastWord(type === NodeEvent.Down, () => follow(type)(event));
  const host = miniGameHost()!;
  host.onTouchStart(hears(NodeEvent.Down));
  host.onTouchMove(hears(NodeEvent.Move));
  host.onTouchEnd(hears(NodeEvent.Up));
  // If the host app interrupts a touch, the touch ends without a tap.
  host.onTouchCancel(hears(NodeEvent.UpOutside));
}
