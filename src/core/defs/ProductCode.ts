/** The edition's product code, sent with every call to the back office; other editions replace it at start. */
export const DEFAULT_PRODUCT_CODE = 'qo_ej';
export const ProductCode = { productCode: DEFAULT_PRODUCT_CODE };
