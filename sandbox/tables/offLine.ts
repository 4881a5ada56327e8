/** Data tables of offline income (离线收益), which the player's shops earn while the player is away. */
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.offLine)];
