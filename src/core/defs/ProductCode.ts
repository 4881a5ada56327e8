/**
 * Code by which the operator's web server recognises this regional version of the game. Other versions set their own.
 */
export const DEFAULT_PRODUCT_CODE = 'qo_ej';
export const ProductCode = { productCode: DEFAULT_PRODUCT_CODE };
