/** List entry for an attribute of a pet, in dialogs where the player chooses a pet or its talent (staff member). */
import { PetBookAttrItem } from './PetBookAttrItem';

export class PetListAttrItem extends PetBookAttrItem {}
