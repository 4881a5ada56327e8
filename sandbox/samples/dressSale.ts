/** The garment sale. */
export const DressSale = () => {};
