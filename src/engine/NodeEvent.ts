/** The names of the events that nodes and controls raise. */
export const NodeEvent = {
  /** Press and release on the same node. */
  Tap: 'pointertap',
  Down: 'pointerdown',
  Up: 'pointerup',
  UpOutside: 'pointerupoutside',
  Move: 'pointermove',
  Over: 'pointerover',
  Out: 'pointerout',
  /** The node came onto the stage (true) or left it (false). */
  Staged: 'staged',
  /** The node's life ends; its listeners go with it. */
  Destroyed: 'destroyed',
  /** The node's box took another size. */
  Resize: 'resized',
  /** A skin, a skeleton or an animation is in. */
  Loaded: 'loaded',
  /** The value changed, by the player or by code. */
  Change: 'change',
  /** The player typed. */
  Input: 'input',
  Focus: 'focus',
  Blur: 'blur',
  Enter: 'enter',
  /** A list's or a group's selection changed. */
  Select: 'select',
  /** A link in a rich text was tapped, with its href. */
  Link: 'link',
  /** An animation or a skeleton ran to its end. */
  Stopped: 'stopped',
  ScrollStart: 'scrollstart',
  Scroll: 'scroll',
  ScrollEnd: 'scrollend',
  /** A list or a panel was scrolled to its last row. */
  ReachEnd: 'reachend',
} as const;
