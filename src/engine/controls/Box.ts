/** Container for other controls. Layouts call it "Box", but it does nothing that a plain `Node` doesn't do. */
import { Node } from '../Node';

export class Box extends Node {}
