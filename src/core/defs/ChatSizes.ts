/** Measures of the chat's lines and bubbles, in design pixels. */

/** The least height of a line with a bubble. */
export const DESIGN_PRIVATE_HEIGHT = 172;
/** A bubble with one line of text. */
export const BUBBLE_ONE_HEIGHT = 80;
/** What a line is higher than its text. */
export const OFFSET_ONE_HEIGHT = DESIGN_PRIVATE_HEIGHT - BUBBLE_ONE_HEIGHT;

/** The content of a private-chat line; the offsets below are what a bubble and its text are narrower than that. */
export const DESIGN_PRIVATE_WIDTH = 340;
export const DESIGN_BUBLLE_WIDTH = 421;
export const OFFSET_BUBLLE_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_BUBLLE_WIDTH;
export const DESIGN_HTML_WIDTH = 336;
export const OFFSET_HTML_WIDTH = DESIGN_PRIVATE_WIDTH - DESIGN_HTML_WIDTH;

export const CHAT_CONTAINER_WIDTH = 720;
export const CHAT_CONTAINER_HEIGHT = 723;
/** A system line and its text. */
export const CHAT_ITEM_COMMON = 628;
export const CHAT_PICK_LEN = 24;

/** The chat bubble that every player has. */
export const DEFAULT_BUBBLE = 1800001;
