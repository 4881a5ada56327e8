/**
 * Sample data with which `npm run shot` draws the screens of the factories (百味坊), where talents (staff members) make
 * items. Other players can steal some of these items.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdSuperFactoryInfoRspMsgSchema, CmdSuperFactoryInfoSchema } from '../../src/gen/proto/superFactory_pb';
import { SuperFactoryInfoVO } from '../../src/model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../src/model/superFactory/SuperFactoryProxy';
import { plunderTeam, productionTeam } from '../../src/model/superFactory/SuperFactoryUtil';
import { strongest } from '../../src/model/talent/teams';
import { SuperFactoryState } from '../../src/runtime/net/protocol/enums';
import { recruitTeams } from './support/staff';

/** Rivals walk around on this screen, so `npm run shot -- --tour` must not report that they cover each other. */
export const meant = { SuperFactoryNewView: { covered: ['SuperFactoryPlayerItem'], texts: ['lbRival'] } };

const LONG = '慕容扶摇直上九万里';

/** Returns a factory that is making items. `own` replaces some of its fields. */
const run = (own: object = {}) =>
  create(CmdSuperFactoryInfoSchema, {
    refId: 1,
    state: SuperFactoryState.producing,
    level: 20,
    productId: eItem.GOLD,
    plunderedCount: 2,
    startTime: BigInt(TimerUtils.serverTime - Hour / 2),
    lastTime: BigInt(TimerUtils.serverTime + 1.5 * Hour),
    talentRefId: [900031, 900021, 900017, 900011, 900001],
    plunderName: [LONG, '闻人栗'],
    ...own,
  });

/** Replaces the server's reply about the player's factories (buildings that make items) with `info`. */
function answer(...info: ReturnType<typeof run>[]) {
  const { re } = SuperFactoryProxy;
  const { fn } = re.getInitReqFns();
  re.sendSuperFactoryInfo = async () => fn(create(CmdSuperFactoryInfoRspMsgSchema, { plunderedCount: 1, info }));
}

const free = (refId: number) =>
  run({ refId, state: SuperFactoryState.free, startTime: 0n, lastTime: 0n, talentRefId: [] });

export const SuperFactoryNewView = () => answer(run(), free(2));
export const SuperFactoryNewView$free = () => answer(free(1), free(2));
export const SuperFactoryNewView$ready = () =>
  answer(run({ state: SuperFactoryState.canReceived, lastTime: BigInt(TimerUtils.serverTime - 1) }), free(2), free(3));

const factory = () => new SuperFactoryInfoVO().setSuperFactoryInfoVO(run());

export const SuperFactoryProductionDialog = async () => {
  await recruitTeams();
  await SuperFactoryProxy.re.sendSuperFactoryInfo();
  return [SuperFactoryProxy.re.getSuperFactoryInfoVO(1) ?? factory()];
};
export const SuperFactoryDispatchDialog = async () => {
  await recruitTeams();
  return [strongest(productionTeam), () => undefined];
};
const running = async () => {
  answer(run());
  await SuperFactoryProxy.re.sendSuperFactoryInfo();
  return [factory()];
};
export const SuperFactoryAlertDialog = running;
export const SuperFactoryPlunderInfoDialog = running;
export const SuperFactoryPlunderDialog = async () => {
  await recruitTeams();
  await SuperFactoryProxy.re.sendSuperFactoryPlunderList(1);
  return [SuperFactoryProxy.re.getSuperFactoryPlunderInfos()[3], 1];
};
export const SuperFactoryPlunderDispatchDialog = async () => {
  await recruitTeams();
  return [strongest(plunderTeam), () => undefined];
};
