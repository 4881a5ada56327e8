/** Data tables of the guild war (商会争锋), as the client has loaded them. `InvestTables` describes each table. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { InvestTables } from './InvestTables';

export class InvestRefMgr extends InvestTables {
  static get it() {
    return single(InvestRefMgr);
  }

  constructor() {
    super(<Row>(table: string) => RefLoader.it.gain<Row>(table) ?? []);
  }
}
