/**
 * Server side of the clothing rerun (旧梦重裳): for some days of each week, players can open earlier clothing activities
 * again.
 */
import { Day } from '../../../src/core/defs/Constants';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { encoreTables } from '../../tables/clothingReturn';
import type { Feature } from '../Feature';

export const activities: Feature['activities'] = {
  encore: {
    type: CmdEnumActivityType.EncoreActivity,
    shown: { activityName: '旧梦重裳', description: '往日节气的华裳，在此重逢。' },
    played: 3 * Day,
    pause: 4 * Day,
    tables: encoreTables,
  },
};
