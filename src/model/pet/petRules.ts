/** Calculates the strength of pets (灵宠) with the client's data tables. The sandbox (local test server) uses its own. */
import { single } from '../../framework/single';
import { AttrSrcParamRefMgr } from '../talent/config/AttrSrcParamRefMgr';
import { PetLevelRefMgr } from './config/PetLevelRefMgr';
import { PetSkillRefMgr } from './config/PetSkillRefMgr';
import { PetStarRefMgr } from './config/PetStarRefMgr';
import { PetStrength } from './PetStrength';

class ClientStrength extends PetStrength {
  constructor() {
    super({
      level: (id, level) => PetLevelRefMgr.it.getPetLevelRef(id, level),
      star: (id, star) => PetStarRefMgr.it.getPetStarRef(id, star),
      skill: (id) => PetSkillRefMgr.it.getSkillRef(id),
      weights: () => AttrSrcParamRefMgr.it.getAllRefs(),
    });
  }
}

export const petRules = (): PetStrength => single(ClientStrength);
