/** What the book, or one of its pages, gives to the staff. */
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { trainedAttributes } from '../../../model/talent/trainedAttributes';

export const bookValues = (source: { getValueOfAttr(attrType: number): number }) =>
  trainedAttributes
    .filter(({ type }) => type !== eAttributeType.operate)
    .map(({ type, name }) => ({ name: `${name}:`, value: String(source.getValueOfAttr(type)) }));
