/**
 * Helper for sample data that adds a running timed activity to the client, as if the server had announced the activity.
 */
import { create } from '@bufbuild/protobuf';
import { Day } from '../../../src/core/defs/Constants';
import { TimerUtils } from '../../../src/core/util/TimerUtils';
import { CmdDynamicActivityVOSchema } from '../../../src/gen/proto/activity_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../../src/runtime/net/SocketClient';

export function listActivity(
  activityType: CmdEnumActivityType,
  activityId: string,
  activityName: string,
  tables: { readonly [Table in keyof ActivityTables]?: readonly ActivityTables[Table][] },
) {
  // Both ends count from the same zero point, two days back and five days ahead, so the activity
  // spans seven days and is already running. The sums use plain numbers and become bigint last,
  // because the two types can't be mixed in arithmetic.
  const [start, end] = [TimerUtils.getNowZeroPoint() - 2 * Day, TimerUtils.getNowZeroPoint() + 5 * Day].map(BigInt);
  // Encodes each table on its own; `extJsons` then encodes the whole object again, so a reader
  // must parse twice. Rows `[{ id: 1 }]` become the string `[{"id":1}]`. A bigint in a row would
  // throw here.
  const rows = Object.entries(tables).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)]);
  const dynamicActivityInfo = create(CmdDynamicActivityVOSchema, {
    activityId,
    activityName,
    activityType,
    isOpen: true,
    openTime: start,
    startTime: start,
    endTime: end,
    awardStartTime: end,
    awardEndTime: end + BigInt(Day),
    closeTime: end + BigInt(Day),
    extJsons: JSON.stringify(Object.fromEntries(rows)),
  });
  SocketClient.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
}
