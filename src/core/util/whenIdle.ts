import { device } from '../../engine';
import { Second } from '../defs/Constants';

/**
 * Waits until the device is idle, but at most a second, and then runs a task that isn't urgent. If the device can't tell
 * when it is idle, runs the task immediately.
 */
export function whenIdle(run: () => void) {
  if (device.whenIdle) device.whenIdle(run, Second);
  else run();
}
