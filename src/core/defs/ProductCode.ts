/** Code of this edition of the game, sent to the operator backend. Other editions set theirs at startup. */
export const DEFAULT_PRODUCT_CODE = 'qo_ej';
export const ProductCode = { productCode: DEFAULT_PRODUCT_CODE };
