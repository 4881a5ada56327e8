/** Sizes of chat messages and their speech bubbles, in layout pixels. */

/** Minimum height of a message with a speech bubble. */
export const DESIGN_PRIVATE_HEIGHT = 172;
/** Height of a speech bubble with one line of text. */
export const BUBBLE_ONE_HEIGHT = 80;
/** Height that a message needs in addition to the height of its speech bubble. */
export const OFFSET_ONE_HEIGHT = DESIGN_PRIVATE_HEIGHT - BUBBLE_ONE_HEIGHT;

export const DESIGN_PRIVATE_WIDTH = 340;
export const DESIGN_BUBLLE_WIDTH = 421;
export const OFFSET_BUBLLE_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_BUBLLE_WIDTH;
export const DESIGN_HTML_WIDTH = 336;
export const OFFSET_HTML_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_HTML_WIDTH;

export const CHAT_CONTAINER_WIDTH = 720;
export const CHAT_CONTAINER_HEIGHT = 723;
/** Width of a system message. */
export const CHAT_ITEM_COMMON = 628;
export const CHAT_PICK_LEN = 24;

/** Id of the speech bubble that every player has from the beginning. */
export const DEFAULT_BUBBLE = 1800001;
