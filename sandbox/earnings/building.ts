/**
 * Lets a test player serve visitors, set off fireworks and collect bells in the player's shops, to check which items
 * players can earn there.
 */
import { Minute } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { staffOf } from '../game/talents';
import type { Earnings } from './Earnings';

/**
 * Rounds of waiting for visitors. Each round moves the server's clock 2 minutes ahead, so 40
 * rounds cover 80 minutes.
 */
const VISITORS = 40;

export const earnings: Earnings = {
  async [eGetWay.mainShop](her) {
    const { server, player } = her;
    for (let time = 0; time < VISITORS; time++) {
      server.ahead(2 * Minute);
      const visitors = (await her.ask(CmdCode.BuildingRandomEventInfo))?.info ?? [];
      for (const { buildingRefId, eventRefId } of visitors) {
        // Choice 1 comes first, then the ID of each talent on the player's staff. The loop below
        // stops at the first choice that gets an answer, so later choices are tried only after
        // earlier ones fail.
        const choices = [1, ...staffOf(server, player).talents.map(({ talentRefId }) => talentRefId)];
        for (const chooseRefId of choices)
          if (await her.ask(CmdCode.BuildingRandomEventComplete, { buildingRefId, eventRefId, chooseRefId })) break;
      }
    }
    await her.ask(CmdCode.StartActivity);
    // Despite its name in the data, `posRefId` holds a list here, and each entry needs a request
    // of its own.
    for (const { buildingRefId, posRefId: bells } of (await her.ask(CmdCode.BuildingInfoList))?.catInfo ?? []) {
      await her.ask(CmdCode.BuildingDailyReward, { buildingRefId });
      for (const posRefId of bells) await her.ask(CmdCode.BuildingBellReward, { buildingRefId, posRefId });
    }
  },
};
