/** What talents grow by, beside silver: star sand, a lamp for orange ones and one for the finest, and the zodiac's jade and cores. */
export const [STAR_SAND, ORANGE_LAMP, RED_LAMP, ZODIAC_JADE, STAR_CORE] = [200121, 200122, 200123, 200125, 200126];
