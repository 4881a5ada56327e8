/** All that the rest of the client takes from the engine. */
export { App, type AppOptions } from './App';
export { clock } from './Clock';
export { Ease, type EaseFunction, type EaseName } from './Ease';
export { EventDispatcher, type Listener, reportLater } from './EventDispatcher';
export { addFilter, removeFilter } from './Filters';
export { type Callback, Handler, runCallback } from './Handler';
export { type Edges, Node } from './Node';
export { NodeEvent } from './NodeEvent';
export { type PointerEvent, stagePoint, tapNode } from './Pointer';
export { FrameStep, Stage, stage } from './Stage';
export { Timeline } from './Timeline';
export { Timer, timer } from './Timer';
export { Tween, type TweenOptions } from './Tween';
