/** All that the rest of the client takes from the engine. */
export { clock } from './Clock';
export { EventDispatcher, type Listener, reportLater } from './EventDispatcher';
export { addFilter, removeFilter } from './Filters';
export { type Callback, Handler, runCallback } from './Handler';
export { type Edges, Node } from './Node';
export { NodeEvent } from './NodeEvent';
export { FrameStep, Stage, stage } from './Stage';
export { Timer, timer } from './Timer';
