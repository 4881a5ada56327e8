/** Makes a control open a screen: `opens(view.btnRank, 'IndustryRankDialog', () => this.rankType)`. */
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { ScreenName } from '../../../gen/screens';
import type { ArgsOf, Opening, PlainScreen } from './screenArgs';
import { ViewMgr } from './ViewMgr';

/**
 * Function that returns the screen's arguments when the control is tapped. Optional if the screen can open without
 * arguments.
 */
type ArgsAtTap<Name extends ScreenName> = [Name] extends [PlainScreen]
  ? [args?: () => ArgsOf<Name>]
  : [args: () => ArgsOf<Name>];

/** Opens a screen each time the control is tapped. */
export function opens<Name extends ScreenName>(control: Node, name: Name, ...args: ArgsAtTap<Name>) {
  control.on(NodeEvent.Tap, control, opener(name, ...args));
}

/**
 * Returns a tap handler that opens a screen, for controls that handle taps in their own way. The tapped control is
 * logged.
 */
export function opener<Name extends ScreenName>(name: Name, ...[args]: ArgsAtTap<Name>) {
  return ({ target }: Pick<PointerEvent, 'target'>) =>
    ViewMgr.it.pushFrom(target, name, ...([args?.()] as Opening<Name>));
}
