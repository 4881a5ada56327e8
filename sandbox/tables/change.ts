/** Data tables of the change log, which tells players what has changed their income or power. */
import type { ChangeRef as Change } from '../../src/core/config/ChangeRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.change), stands(eFnId.rankActivityBanner)];

export const GetAwayRef: Way[] = [{ id: eGetWay.Change, name: '变更消息', jumpClass: eFnId.change, showJump: 1 }];

export const ChangeRef: Change[] = [
  { refId: 1, name: '称号到期', desc: '您的称号{0}已到期，势力减少{1}。' },
  { refId: 2, name: '花篮凋谢', desc: '{0}送到{1}的{2}花篮凋谢了，进账减少{3}。' },
];
