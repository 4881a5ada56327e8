/** Names of the events that nodes and controls send. */
export const NodeEvent = {
  /** The player pressed and released the same node. */
  Tap: 'pointertap',
  Down: 'pointerdown',
  Up: 'pointerup',
  UpOutside: 'pointerupoutside',
  Move: 'pointermove',
  Over: 'pointerover',
  Out: 'pointerout',
  /** The node was added to the stage or removed from it. The argument is true if the node was added. */
  Staged: 'staged',
  /** The node is being destroyed. Its listeners are removed after this event. */
  Destroyed: 'destroyed',
  /** The size of the node has changed. */
  Resize: 'resized',
  /** A picture, skeleton or animation has loaded. */
  Loaded: 'loaded',
  /** The value of a control, such as a slider or checkbox, was changed by the player or by code. */
  Change: 'change',
  /** The player typed in a text field. */
  Input: 'input',
  Focus: 'focus',
  Blur: 'blur',
  Enter: 'enter',
  /** The selection in a list or a group of buttons has changed. */
  Select: 'select',
  /** The player tapped a link in a text. The argument is the link's `href`. */
  Link: 'link',
  /** An animation has played to its end. */
  Stopped: 'stopped',
  ScrollStart: 'scrollstart',
  Scroll: 'scroll',
  ScrollEnd: 'scrollend',
  /** A list or panel was scrolled to its end. */
  ReachEnd: 'reachend',
} as const;
