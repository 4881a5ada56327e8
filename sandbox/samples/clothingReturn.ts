/**
 * Sample data with which `npm run shot` draws the screens of the clothing rerun, where players take part in earlier
 * clothing activities again.
 */
export const ClothingReturnMainView = () => undefined;
export const ClothingReturnConstellationView = () => undefined;
export const ClothingReturnSolartermsView = () => undefined;
