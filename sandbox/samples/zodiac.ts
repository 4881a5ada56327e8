/**
 * Sample data with which `npm run shot` draws the screens of the zodiac (生肖守护), where players upgrade twelve zodiac
 * signs to strengthen their talents (staff members).
 */
export const ZodiacMainMediator = () => null;
export const ZodiacAttributeDialog = () => null;
