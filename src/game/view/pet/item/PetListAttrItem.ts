/** One attribute of a pet in the lists from which she chooses. */
import { PetBookAttrItem } from './PetBookAttrItem';

export class PetListAttrItem extends PetBookAttrItem {}
