/** The manor's screens. */

/** A neighbour with seven rooms, one with few, and one of another server. */
const [RICH, MODEST] = [111, 108];

export const ManorMain = () => [];
export const ManorMain$visit = () => [RICH];
export const ManorMain$modest = () => [MODEST];
