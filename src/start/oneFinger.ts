/** Makes the web page ignore all fingers except the first. */
export function oneFinger() {
  const stop = (event: PointerEvent) => {
    if (!event.isPrimary) event.stopImmediatePropagation();
  };
  for (const type of ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const) {
    globalThis.addEventListener?.(type, stop, { capture: true });
  }
}
