/** An encore of clothes: with three observatories behind it, as their feature will tell of them, beside what stands there. */
import { create } from '@bufbuild/protobuf';
import { Day } from '../../src/core/defs/Constants';
import { EClothingReturn } from '../../src/core/defs/EClothingReturn';
import { eFnId } from '../../src/core/defs/eFnId';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { classRegistry } from '../../src/engine';
import { CmdDynamicActivityVOSchema } from '../../src/gen/proto/activity_pb';
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { encoreTables } from '../tables/clothingReturn';

const { EncoreActivity, observatory } = CmdEnumActivityType;

const observatories = [
  { id: 'lyra', fnId: eFnId.Observatory1, name: '织女星', suitRefId: 129 },
  { id: 'altair', fnId: 3652, name: '牵牛星', suitRefId: 123 },
  { id: 'sirius', fnId: 3653, name: '天狼星', suitRefId: 125 },
];

const tables = {
  clothingReturnConfigRef: [
    { refId: EClothingReturn.Observatory, activityType: observatory, imgBG: 'ztfzfk_02', icon: 'suit_129' },
    ...encoreTables.clothingReturnConfigRef.filter(({ refId }) => refId !== EClothingReturn.Observatory),
  ],
  clothingReturnRef: [
    ...observatories.map(({ fnId }, index) => ({ fnId, type: EClothingReturn.Observatory, allNew: Number(!index) })),
    ...encoreTables.clothingReturnRef,
  ],
};

function announce(activityId: string, activityType: CmdEnumActivityType, own: object = {}) {
  const [now, end] = [TimerUtils.serverTime, TimerUtils.getNowZeroPoint() + 7 * Day - 60_000].map(BigInt);
  const times = { openTime: now, startTime: now, endTime: end, awardStartTime: end, awardEndTime: end, closeTime: end };
  const files = Object.entries(own).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)]);
  const extJsons = JSON.stringify(Object.fromEntries(files));
  const dynamicActivityInfo = create(CmdDynamicActivityVOSchema, {
    ...{ activityId, activityName: activityId, activityType, isOpen: true, extJsons },
    ...times,
  });
  SocketClient.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
}

/** As if the observatories ran; answers the encore's id. */
export function encore() {
  const observatoryOf = (id: string) => {
    const row = observatories.find((row) => row.id === id);
    return row && { getFnId: () => row.fnId, getConfigRef: () => row };
  };
  const stub = { getObservatoryVO: observatoryOf, getRefMgr: observatoryOf };
  classRegistry.add('ObservatoryProxy', stub as never);
  for (const { id } of observatories) announce(id, observatory);
  const activityId = DynamicActivityProxy.re.getActivityVO(EncoreActivity)?.activityId ?? 'encore';
  announce(activityId, EncoreActivity, tables);
  return activityId;
}

export const ClothingReturnMainView = () => void encore();
export const ClothingReturnConstellationView = () => void encore();
export const ClothingReturnSolartermsView = () => void encore();
