/** Last known position of the mouse or finger on the canvas, in CSS pixels. */
import { Point } from 'pixi.js';

export const pointerPlace = new Point();
