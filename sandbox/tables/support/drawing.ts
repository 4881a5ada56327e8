/** Id of the drawings that players spend in the design workshop (设计工坊) to make clothes. */
export const DRAWING = 200981;
