export const ZodiacMainMediator = () => null;
export const ZodiacAttributeDialog = () => null;
