/** The city around the player's shops: her home, and where its houses lead. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.leaf)];

export const GetAwayRef: Way[] = [
  { id: eGetWay.HOME, name: '家园', jumpClass: eFnId.leaf, showJump: 1 },
  { id: eGetWay.SuitUpgrade, name: '套装升级', jumpClass: eFnId.leaf, showJump: 1 },
];
