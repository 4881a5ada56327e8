/**
 * Sample data with which `npm run shot` draws the screens of the temple (五路财神), where players summon gods to strengthen
 * their talents (staff members) and shops.
 */
import { TempleProxy } from '../../src/model/temple/TempleProxy';
import { TempleRefMgr } from '../../src/model/temple/TempleRefMgr';

/** Summons the first god of the temple, unless the player already has this god. */
const called = async () => {
  const { re } = TempleProxy;
  if (!re.getInfo(1)?.unlock) await re.send961(1);
};

const god = (index: number) => TempleRefMgr.it.getRefs()[index];

export const TempleBuilding = called;
export const TempleMain = async () => {
  await called();
  return god(0);
};
export const TempleMain$locked = () => god(2);
export const AddDialog = called;
export const SkillDialog = async () => {
  await called();
  return god(0);
};
export const GodBuySkillPreDialog = () => 2;
