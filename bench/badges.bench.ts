/**
 * Measures how long it takes to check all badges (red dots on buttons). None of them has changed, which is the usual
 * case.
 */
import '../src/engine/testing/headless';
import { Node } from '../src/engine';
import { RPMgr } from '../src/framework/RPMgr';
import { RPBaseCtrl } from '../src/redpoint/RPBaseCtrl';
import { RPBaseFn } from '../src/redpoint/RPBaseFn';
import { RPPathMgr } from '../src/redpoint/RPPathMgr';
import { quickest } from './support/inTurns';

const PATHS = 2000;
const ROUNDS = 50;

class Ctrl extends RPBaseCtrl {}

class Badges extends RPBaseFn {
  readonly paths = Array.from({ length: PATHS }, (_, index) => RPPathMgr.p4('RP_301', `RP_${index % 40}`, index, 'up'));

  override onCheck() {
    for (let index = 0; index < PATHS; index++) this.toggle(index % 3 === 0, this.paths[index]);
    return true;
  }
}

export async function figures() {
  const badges = new Badges(new Ctrl(), 301);
  for (const path of badges.paths.slice(0, 100)) RPMgr.setNode(new Node(), path);
  badges.onCheck();
  const [value] = await quickest(ROUNDS, () => badges.onCheck());
  if (!RPMgr.isShow('RP_301')) throw new Error('no badge is visible');
  return [{ name: `checking ${PATHS} badges that haven’t changed`, value, unit: ' ms', goal: 2 }];
}
