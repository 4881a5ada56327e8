/**
 * Sample data with which `npm run shot` draws the screens of the change log, where players read what has changed their
 * income and power.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdChangeLogSchema } from '../../src/gen/proto/player_pb';
import { ChangeProxy, ChangeType } from '../../src/model/change/ChangeProxy';

const log = (refId: number, hours: number, ...fields: string[]) =>
  create(CmdChangeLogSchema, { refId, fields, time: BigInt(TimerUtils.serverTime - hours * Hour) });

export const ChangeDialog = () => {
  ChangeProxy.re.getInfos(ChangeType.Power).push(log(1, 1, '200127#100002', '120'), log(1, 30, '200128', '60'));
  return undefined;
};
export const ChangeDialog$empty = () => undefined;
