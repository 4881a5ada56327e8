/**
 * Code that tells the operator's web server which regional version of the game this is. Other versions set their own
 * code.
 */
export const DEFAULT_PRODUCT_CODE = 'qo_ej';
export const ProductCode = { productCode: DEFAULT_PRODUCT_CODE };
