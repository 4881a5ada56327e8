/** Lets only the first finger through: a second one on the page does nothing. */
export function oneFinger() {
  const stop = (event: PointerEvent) => {
    if (!event.isPrimary) event.stopImmediatePropagation();
  };
  for (const type of ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const) {
    globalThis.addEventListener?.(type, stop, { capture: true });
  }
}
