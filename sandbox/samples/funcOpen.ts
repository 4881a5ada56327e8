/** Sample data with which `npm run shot` draws the dialog that tells players about a newly unlocked feature. */
import { eFnId } from '../../src/core/defs/eFnId';

export const FuncOpenDialog = () => eFnId.arena;
