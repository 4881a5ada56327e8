/** Control that groups others. It is a plain node with the name that layouts use. */
import { Node } from '../Node';

export class Box extends Node {}
