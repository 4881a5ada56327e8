/**
 * Ids of items that strengthen talents (staff members). Sand is spent on their potential, lamps on their aureoles
 * (bonuses), and jade and cores on the zodiac (生肖守护).
 */
export const [STAR_SAND, ORANGE_LAMP, RED_LAMP, ZODIAC_JADE, STAR_CORE] = [200121, 200122, 200123, 200125, 200126];
