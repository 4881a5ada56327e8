/** The shared reckoning over the client's tables. */
import { single } from '../../framework/single';
import { AttrSrcParamRefMgr } from './config/AttrSrcParamRefMgr';
import { FettersSkillRefMgr } from './config/FettersSkillRefMgr';
import { SkillConfigRefMgr } from './config/SkillConfigRefMgr';
import { TalentAureoleRefMgr } from './config/TalentAureoleRefMgr';
import { TalentLevelRefMgr } from './config/TalentLevelRefMgr';
import { TalentProficiencyRefMgr } from './config/TalentProficiencyRefMgr';
import { TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { TalentStrength } from './TalentStrength';
import { type RowsOf, TalentTables } from './TalentTables';

const accessors = {
  TalentRef: TalentRefMgr,
  TalentLevelRef: TalentLevelRefMgr,
  TalentStarRef: TalentStarRefMgr,
  TalentAureoleRef: TalentAureoleRefMgr,
  TalentProficiencyRef: TalentProficiencyRefMgr,
  SkillConfigRef: SkillConfigRefMgr,
  FettersSkillRef: FettersSkillRefMgr,
  AttrSrcParamRef: AttrSrcParamRefMgr,
};

class ClientStrength extends TalentStrength {
  constructor() {
    super(new TalentTables(((name) => accessors[name].it.getAllRefs()) as RowsOf));
  }
}

export const talentRules = (): TalentStrength => single(ClientStrength);
