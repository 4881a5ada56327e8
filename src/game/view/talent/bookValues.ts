/**
 * Returns how much the talent book (图鉴), or one of its entries, raises the attributes of all talents (staff members).
 */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { trainedAttributes } from '../../../model/talent/trainedAttributes';

export const bookValues = (source: { getValueOfAttr(attrType: number): number }) =>
  trainedAttributes
    .filter(({ type }) => type !== eAttributeType.operate)
    .map(({ type, name }) => ({ name: `${name}:`, value: String(source.getValueOfAttr(type)) }));
