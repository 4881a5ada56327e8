/** Container for other controls. It is a plain `Node`, with the name that layouts use. */
import { Node } from '../Node';

export class Box extends Node {}
