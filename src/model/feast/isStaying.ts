/**
 * Checks whether players can still bargain with a supplier of ingredients for the welcome feast, and when the supplier
 * leaves.
 */
import { Minute } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdReceptionNegotiave } from '../../gen/proto/reception_pb';
import { FeastProxy } from './FeastProxy';

export type Supplier = Pick<CmdReceptionNegotiave, 'refId' | 'createTime' | 'hp'>;

export const leavingTime = ({ refId, createTime }: Supplier) =>
  Number(createTime) + (FeastProxy.re.getNegotiaveRef(refId)?.duration ?? 0) * Minute;

export const isStaying = (supplier: Supplier) => supplier.hp > 0 && leavingTime(supplier) > TimerUtils.serverTime;
