/** Lets a test load the data tables of the local test server (`sandbox/`), and replace some of them. */
import { singleTables, tables } from '../../../sandbox/tables';
import { packFile } from '../../../sandbox/tables/pack';
import { loader } from '../../engine';
import { Utils } from '../../framework/Utils';
import { RefLoader } from '../config/RefLoader';
import { Global } from '../defs/Global';

/**
 * Loads all data tables of the local test server (`sandbox/`). Tables in `own` replace those with the same name. If the
 * client has already read data tables, call `forgetSingles()` first; otherwise the client keeps the old rows.
 */
export async function loadTables(own: Record<string, readonly object[]> = {}) {
  loader.put(`ref/${Utils.getLangRefName(Global.langType, 0)}`, packFile({ ...tables, ...own }));
  for (const [name, rows] of Object.entries(singleTables))
    loader.put(RefLoader.it.getSingleRefName(name), packFile({ [name]: own[name] ?? rows }));
  await RefLoader.it.loadRef();
}
