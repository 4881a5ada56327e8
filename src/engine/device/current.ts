/**
 * Device functions that the client uses: those for web pages, or those that the mini-game's entry script passes to
 * `runOn`. The mini-game's build doesn't contain the code for web pages.
 */
import type { Device } from './Device';
import { page } from './page';

export let device: Device = import.meta.env?.VITE_MINIGAME ? (undefined as never) : page;

export function runOn(other: Device) {
  device = other;
}
