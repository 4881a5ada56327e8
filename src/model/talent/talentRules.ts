/**
 * Formulas for the strength of talents (staff members), and for the items that players get back when they reset a
 * talent. These formulas read the client's data tables.
 */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { single } from '../../framework/single';
import { AttrSrcParamRefMgr } from './config/AttrSrcParamRefMgr';
import { FettersSkillRefMgr } from './config/FettersSkillRefMgr';
import { SkillConfigRefMgr } from './config/SkillConfigRefMgr';
import { TalentAureoleRefMgr } from './config/TalentAureoleRefMgr';
import { TalentLevelRefMgr } from './config/TalentLevelRefMgr';
import { TalentProficiencyRefMgr } from './config/TalentProficiencyRefMgr';
import { TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { TalentRefund } from './TalentRefund';
import { TalentStrength } from './TalentStrength';
import { type RowsOf, TalentTables } from './TalentTables';

/**
 * Each entry is a function, so a table's manager is reached only when its rows are asked for, not
 * while this module loads. A table that the formulas read needs an entry here, because
 * `ClientTables` calls whatever it finds under the name.
 */
const rowsOf = {
  TalentRef: () => TalentRefMgr.it.getAllRefs(),
  TalentLevelRef: () => TalentLevelRefMgr.it.getAllRefs(),
  TalentStarRef: () => TalentStarRefMgr.it.getAllRefs(),
  TalentAureoleRef: () => TalentAureoleRefMgr.it.getAllRefs(),
  TalentProficiencyRef: () => TalentProficiencyRefMgr.it.getAllRefs(),
  SkillConfigRef: () => SkillConfigRefMgr.it.getAllRefs(),
  FettersSkillRef: () => FettersSkillRefMgr.it.getAllRefs(),
  AttrSrcParamRef: () => AttrSrcParamRefMgr.it.getAllRefs(),
  ItemRef: () => ItemRefMgr.it.getItemRefsAll(),
};

class ClientTables extends TalentTables {
  constructor() {
    // TypeScript can't tie a table name to its row type through this lookup, so the cast states
    // the link. Check by hand that each name in `rowsOf` leads to its own table.
    super(((name) => rowsOf[name]()) as RowsOf);
  }
}

class ClientStrength extends TalentStrength {
  constructor() {
    // `single` gets only the class, so this constructor has to supply the tables itself.
    // `ClientRefund` asks for the same `ClientTables`.
    super(single(ClientTables));
  }
}

class ClientRefund extends TalentRefund {
  constructor() {
    super(single(ClientTables));
  }
}

export const talentRules = (): TalentStrength => single(ClientStrength);
export const talentRefund = (): TalentRefund => single(ClientRefund);
