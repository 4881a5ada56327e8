/** The edition's product code, sent with every call to the back office; other editions replace it at start. */
export const ProductCode = { productCode: 'qo_ej' };
