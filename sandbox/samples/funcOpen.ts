/** Functions that open. */
import { FunctionOpenRefMgr } from '../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';

export const FuncOpenDialog = () => {
  const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.arena);
  if (row && !row.name) Object.assign(row, { name: '竞技场', icon: 'arena' });
  return eFnId.arena;
};
