/**
 * Ids of items that players spend to strengthen talents (staff members): sand for their potential, lamps for bonuses
 * called aureoles, and jade and cores for the zodiac (生肖守护), which works like a skill tree.
 */
export const [STAR_SAND, ORANGE_LAMP, RED_LAMP, ZODIAC_JADE, STAR_CORE] = [200121, 200122, 200123, 200125, 200126];
