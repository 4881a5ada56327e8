/** Groups controls: the plain node under the name that layouts use. */
import { Node } from '../Node';

export class Box extends Node {}
