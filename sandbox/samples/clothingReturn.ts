/** The encore of clothes, as it runs. */
export const ClothingReturnMainView = () => undefined;
export const ClothingReturnConstellationView = () => undefined;
export const ClothingReturnSolartermsView = () => undefined;
