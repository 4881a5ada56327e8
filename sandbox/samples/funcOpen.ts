/** Sample data for `npm run shot`, which draws the dialog about a feature that has just opened. */
import { eFnId } from '../../src/core/defs/eFnId';

export const FuncOpenDialog = () => eFnId.arena;
