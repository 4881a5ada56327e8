/**
 * Sample data for `npm run shot`, which draws the screens of the zodiac (生肖守护), where players strengthen their talents
 * (staff members) on boards for twelve signs.
 */
export const ZodiacMainMediator = () => null;
export const ZodiacAttributeDialog = () => null;
