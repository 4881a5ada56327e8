/** Cuts a picture that holds the states of a control, one below the other. */
import type { Texture } from 'pixi.js';
import { cellsOf } from '../assets/cells';

export function bandsOf(texture: Texture, count: number): Texture[] {
  return cellsOf(texture, 1, count);
}
