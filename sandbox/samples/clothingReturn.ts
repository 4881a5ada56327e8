/** Sample data with which `npm run shot` opens the clothing rerun. */
export const ClothingReturnMainView = () => undefined;
export const ClothingReturnConstellationView = () => undefined;
export const ClothingReturnSolartermsView = () => undefined;
