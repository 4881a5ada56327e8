/** Lets a test player make all products of the factories, to check which items players can earn there. */
import { Hour } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { SuperFactoryRef } from '../../src/model/superFactory/SuperFactoryRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { staffOf } from '../game/talents';
import { table } from '../tables';
import type { Earnings } from './Earnings';

const TEAM_SIZE = 5;

export const earnings: Earnings = {
  async [eGetWay.SUPER_FACTORY_Production](her) {
    // Takes the first five talents, or fewer if the staff is smaller. The same team works for all
    // rows of the table, because the loop asks to complete one production before it starts the
    // next.
    const team = staffOf(her.server, her.player).talents.slice(0, TEAM_SIZE);
    const talentRefId = team.map((talent) => talent.talentRefId);
    for (const { refId, product1: productId } of table<SuperFactoryRef>('SuperFactoryRef')) {
      await her.ask(CmdCode.SuperFactoryStart, { refId, talentRefId, productId });
      // The clock moves between start and completion, so a run over ten rows, for example, takes
      // ten hours of server time.
      her.server.ahead(Hour);
      await her.ask(CmdCode.SuperFactoryComplete, { refId, fastComplete: true });
    }
  },
};
