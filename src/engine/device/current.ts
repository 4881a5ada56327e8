/** What the client runs on: a page, unless its entry says otherwise before anything starts. The mini-game's build leaves the page out. */
import type { Device } from './Device';
import { page } from './page';

export let device: Device = import.meta.env?.VITE_MINIGAME ? (undefined as never) : page;

export function runOn(other: Device) {
  device = other;
}
