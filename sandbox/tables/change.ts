/** How the server words what changed for a player. */
import type { ChangeRef as Change } from '../../src/core/config/ChangeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.change), stands(eFnId.rankActivityBanner)];

export const ChangeRef: Change[] = [
  { refId: 1, name: '称号到期', desc: '您的称号{0}已到期，势力减少{1}。' },
  { refId: 2, name: '花篮凋谢', desc: '{0}送到{1}的{2}花篮凋谢了，进账减少{3}。' },
];
