/** Functions that open. */
import { eFnId } from '../../src/core/defs/eFnId';

export const FuncOpenDialog = () => eFnId.arena;
