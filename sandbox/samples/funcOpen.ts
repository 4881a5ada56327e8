/** Sample data with which `npm run shot` opens the dialog about a feature that has just opened. */
import { eFnId } from '../../src/core/defs/eFnId';

export const FuncOpenDialog = () => eFnId.arena;
