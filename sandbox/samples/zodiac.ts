/** Sample data with which `npm run shot` opens the zodiac (生肖守护). */
export const ZodiacMainMediator = () => null;
export const ZodiacAttributeDialog = () => null;
