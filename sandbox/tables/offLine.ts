/** What the shops earned while she was away. */
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.offLine)];
