/** Gives a test the configuration tables: the sandbox's, with its own in place of some. */
import { singleTables, tables } from '../../../sandbox/tables';
import { packFile } from '../../../sandbox/tables/pack';
import { loader } from '../../engine';
import { Utils } from '../../framework/Utils';
import { RefLoader } from '../config/RefLoader';
import { Global } from '../defs/Global';

/** Accessors that already stand keep their rows: call `forgetSingles()` before. */
export async function loadTables(own: Record<string, readonly object[]> = {}) {
  loader.put(`ref/${Utils.getLangRefName(Global.langType, 0)}`, packFile({ ...tables, ...own }));
  for (const [name, rows] of Object.entries(singleTables))
    loader.put(RefLoader.it.getSingleRefName(name), packFile({ [name]: own[name] ?? rows }));
  await RefLoader.it.loadRef();
}
