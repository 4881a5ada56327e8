/** Controls that open a screen: `opens(view.btnRank, 'IndustryRankDialog', () => this.rankType)`. */
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { ScreenName } from '../../../gen/screens';
import type { ArgsOf, Opening, PlainScreen } from './screenArgs';
import { ViewMgr } from './ViewMgr';

/** The screen's arguments as they are at the tap; left out where the screen can do without. */
type ArgsAtTap<Name extends ScreenName> = [Name] extends [PlainScreen]
  ? [args?: () => ArgsOf<Name>]
  : [args: () => ArgsOf<Name>];

/** Has a control open a screen when it is tapped. */
export function opens<Name extends ScreenName>(control: Node, name: Name, ...args: ArgsAtTap<Name>) {
  control.on(NodeEvent.Tap, control, opener(name, ...args));
}

/** What such a tap does, for controls that hear it in their own way. The record of taps learns what led there. */
export function opener<Name extends ScreenName>(name: Name, ...[args]: ArgsAtTap<Name>) {
  return ({ target }: Pick<PointerEvent, 'target'>) =>
    ViewMgr.it.pushFrom(target, name, ...([args?.()] as Opening<Name>));
}
