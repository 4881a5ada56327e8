/** The item that the design workshop works from. */
export const DRAWING = 200981;
