/**
 * Device functions that the client uses. They are those for web pages, unless the entry script calls `runOn` first. The
 * mini-game's build doesn't contain the code for web pages.
 */
import type { Device } from './Device';
import { page } from './page';

export let device: Device = import.meta.env?.VITE_MINIGAME ? (undefined as never) : page;

export function runOn(other: Device) {
  device = other;
}
