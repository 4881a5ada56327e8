/**
 * Ids of items that strengthen talents (staff members): sand for their potential, lamps for their aureoles, and jade
 * and cores for the zodiac (生肖守护).
 */
export const [STAR_SAND, ORANGE_LAMP, RED_LAMP, ZODIAC_JADE, STAR_CORE] = [200121, 200122, 200123, 200125, 200126];
