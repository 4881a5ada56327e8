/** Joystick with which the player's character walks through the manor. It sends the direction as an angle. */
import { NotifyName } from '../../../../../core/defs/NotifyName';
import { type Node, NodeEvent, type PointerEvent } from '../../../../../engine';
import { EventCenter } from '../../../../../framework/EventCenter';
import type { Reactions } from '../../../../../framework/Mediator';
import { SMediator } from '../../../../../mg/view/common/SMediator';

declare global {
  interface NewsBodies {
    [NotifyName.Joystick_Open]: boolean;
    [NotifyName.Joystick_Moving]: number;
  }
}

const NONE = -1;
/** While a finger is down, the joystick reacts to movements in an area of this size. */
const FIELD = { width: 750, height: 1000 };

/**
 * One finger at a time drives the joystick: onDown claims it and enlarges the view, onMove reports
 * angles, and onUp restores the view and tells a drag from a tap. _touchId connects the three.
 */
export class WidgetJoystick extends SMediator {
  static override readonly NAME = 'WidgetJoystick';

  private _w = 0;
  private _h = 0;
  private _joystickRadius = 0;
  private _touchId = NONE;
  private _isTouchMove = false;
  /**
   * Position of the view before a press enlarges it. onUp puts the view back there.
   */
  private _startStageX = 0;
  private _startStageY = 0;
  /**
   * Last finger position in the view's own coordinates, from which onMove takes the distance
   * moved.
   */
  private _lastStageX = 0;
  private _lastStageY = 0;
  /** If the finger moves no further than this, in layout pixels, it counts as a tap. */
  private readonly _maxMoveDistance = 10;

  private get pad() {
    return this.view.getChildByName('imgBg') as Node;
  }

  private get knob() {
    return this.pad.getChildByName('imgPoint') as Node;
  }

  override onAwake() {
    this._w = this.view.width;
    this._h = this.view.height;
    this._joystickRadius = 0.5 * this.pad.width;
    // Needs the radius from the line above, since the knob's resting place is computed from it.
    this.rest();
    this.open(true);
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.Joystick_Open]: (isOpen) => {
      if (!this.destroyed) this.open(isOpen);
    },
  };

  private open(isOpen: boolean) {
    const { view } = this;
    view.visible = isOpen;
    // Three events end a press, because the finger may lift on the view, lift outside it or slide
    // out of it.
    for (const [event, handler] of [
      [NodeEvent.Down, this.onDown],
      [NodeEvent.Move, this.onMove],
      [NodeEvent.Up, this.onUp],
      [NodeEvent.UpOutside, this.onUp],
      [NodeEvent.Out, this.onUp],
    ] as const) {
      if (isOpen) view.on(event, this, handler);
      else view.off(event, this, handler);
    }
  }

  private rest() {
    this.knob.pos(this._joystickRadius, this._joystickRadius);
  }

  private onDown(event: PointerEvent) {
    const { view, pad } = this;
    event.stopPropagation();
    // A second finger is ignored until the first one is released.
    if (this._touchId !== NONE) return;
    this._touchId = event.pointerId;
    this._isTouchMove = false;
    [this._startStageX, this._startStageY] = [view.x, view.y];
    // Enlarged so that the finger can leave the small pad and its movements still arrive.
    view.size(FIELD.width, FIELD.height);
    view.bottom = view.left = 0;
    // Starting from the pad's position and not the finger's makes the first move shift the knob by
    // the finger's whole distance from there, so the knob jumps to the finger.
    [this._lastStageX, this._lastStageY] = [pad.x, pad.y];
  }

  private onMove(event: PointerEvent) {
    if (event.pointerId !== this._touchId) return;
    const { view, pad, knob, _joystickRadius: radius } = this;
    const { x, y } = view.toLocal(event.global);
    const [right, down] = [x - this._lastStageX, y - this._lastStageY];
    [this._lastStageX, this._lastStageY] = [x, y];
    // In radians, with y growing downwards: 0 points right and half of pi points down.
    const angle = Math.atan2(y - pad.y, x - pad.x);
    const far = Math.hypot(x - pad.x, y - pad.y);
    // Beyond the rim the knob stays on the circle in the finger's direction. With radius 100 and
    // angle 0 it goes to (200, 100), the right edge of the pad.
    if (far > radius) knob.pos(radius * (1 + Math.cos(angle)), radius * (1 + Math.sin(angle)));
    else knob.pos(knob.x + right, knob.y + down);
    // Once set, it holds until the next press, so a drag that returns to the middle still does not
    // count as a tap.
    this._isTouchMove ||= far > this._maxMoveDistance;
    EventCenter.eventAll(NotifyName.Joystick_Moving, angle);
  }

  private onUp(event: PointerEvent) {
    // More than one of the ending events can come for the same finger. The first clears _touchId,
    // so the later ones stop here and nothing is sent twice.
    if (event.pointerId !== this._touchId) return;
    this._touchId = NONE;
    const { view } = this;
    view.size(this._w, this._h);
    view.pos(this._startStageX, this._startStageY);
    this.rest();
    // A tap passes its event on, so that listeners can tell where it happened. The end of a drag
    // carries no data.
    if (this._isTouchMove) EventCenter.eventAll(NotifyName.Joystick_Up);
    else EventCenter.eventAll(NotifyName.Joystick_Click, event);
  }
}
