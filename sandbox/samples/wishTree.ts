/** The wish tree. */
import { eItem } from '../../src/core/defs/eItem';
import { ItemVO } from '../../src/model/item/ItemVO';

export const WishTreeTenAlertDialog = () => [[new ItemVO(eItem.DIAMONDS, 600), new ItemVO(eItem.PET_TICKET, 4)], null];
