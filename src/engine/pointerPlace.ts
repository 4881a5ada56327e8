/** Where on the canvas the pointer, or the last finger, was seen last. */
import { Point } from 'pixi.js';

export const pointerPlace = new Point();
