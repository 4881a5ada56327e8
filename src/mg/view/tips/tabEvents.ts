/** Lets separate buttons work like tabs: the last tapped one looks selected, and the others don't. */
import { type Button, type Callback, type Label, NodeEvent, runCallback } from '../../../engine';
import { ClickEffect } from '../common/ClickEffect';

export interface TabStyle {
  /** Path of the button's picture. */
  image: string;
  /** Font size of the label "lbTitle" in the button. */
  fontSize?: number;
  color?: string;
  strokeColor?: string;
}

/**
 * Makes the buttons work as tabs: a tap selects a button and runs `handler`. The returned function selects the button
 * with a given index, without running `handler`.
 */
export function registerTabEvent(
  normal: TabStyle,
  selected: TabStyle,
  handler: Callback | null,
  buttons: readonly Button[],
) {
  const select = (chosen: Button | undefined) => {
    for (const button of buttons) setStyle(button, normal);
    if (chosen) setStyle(chosen, selected);
  };
  for (const button of buttons) {
    const tapped = () => {
      select(button);
      runCallback(handler, button);
    };
    const left = (staged: boolean) => {
      if (!staged) button.offAllCaller(tapped);
    };
    button.on(NodeEvent.Tap, tapped, tapped);
    button.on(NodeEvent.Staged, tapped, left);
    ClickEffect.register(button);
  }
  return (index: number) => select(buttons[index]);
}

function setStyle(button: Button, { image, ...look }: TabStyle) {
  button.skin = image;
  const label = button.getChildByName<Label>('lbTitle');
  if (!label) return;
  for (const [key, value] of Object.entries(look)) if (value) Object.assign(label, { [key]: value });
}
