/** Sample data for `npm run shot`, which draws the screens of the zodiac (生肖守护). */
export const ZodiacMainMediator = () => null;
export const ZodiacAttributeDialog = () => null;
