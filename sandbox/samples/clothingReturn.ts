/** Sample data for `npm run shot`, which draws the screens of the clothing rerun. */
export const ClothingReturnMainView = () => undefined;
export const ClothingReturnConstellationView = () => undefined;
export const ClothingReturnSolartermsView = () => undefined;
