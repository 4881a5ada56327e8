/** An encore of clothes, with three observatories and four solar terms behind it: as their features will tell of them. */
import { create } from '@bufbuild/protobuf';
import { Day } from '../../src/core/defs/Constants';
import { EClothingReturn } from '../../src/core/defs/EClothingReturn';
import { eFnId } from '../../src/core/defs/eFnId';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { classRegistry } from '../../src/engine';
import { CmdDynamicActivityVOSchema } from '../../src/gen/proto/activity_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const { EncoreActivity, observatory, normalClothing } = CmdEnumActivityType;

const observatories = [
  { id: 'lyra', fnId: eFnId.Observatory1, name: '织女星', suitRefId: 129 },
  { id: 'altair', fnId: 3652, name: '牵牛星', suitRefId: 123 },
  { id: 'sirius', fnId: 3653, name: '天狼星', suitRefId: 125 },
];
const terms = [103, 104, 101, 112].map((suitRefId, index) => ({ id: `term${index}`, fnId: 3702 + index, suitRefId }));

const { Observatory, NormalClothing, CollectWord } = EClothingReturn;
const tables = {
  clothingReturnConfigRef: [
    { refId: Observatory, activityType: observatory, imgBG: 'ztfzfk_02', icon: 'suit_129' },
    { refId: NormalClothing, activityType: normalClothing, imgBG: 'ztfzfk_03', icon: 'suit_103' },
    { refId: CollectWord, activityType: CmdEnumActivityType.CollectWord, imgBG: 'ztfzfk_04', icon: 'suit_119' },
  ],
  clothingReturnRef: [
    ...observatories.map(({ fnId }, index) => ({ fnId, type: Observatory, allNew: Number(!index) })),
    ...terms.map(({ fnId }) => ({ fnId, type: NormalClothing, allNew: 0 })),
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

/** As if all of it ran. */
export function encore() {
  const find = <Row extends { id: string }>(rows: readonly Row[], id: string) => rows.find((row) => row.id === id);
  const observatoryOf = (id: string) => {
    const row = find(observatories, id);
    return row && { getFnId: () => row.fnId, getConfigRef: () => row };
  };
  const termOf = (id: string) => {
    const row = find(terms, id);
    return row && { ...row, getFnId: () => row.fnId };
  };
  const pathOf = (name: string) => (id: string) => `normalClothing.${id}.${name}`;
  const stubs = {
    ObservatoryProxy: { getObservatoryVO: observatoryOf, getRefMgr: observatoryOf },
    NormalClothingProxy: { getActivityVO: termOf },
    NormalClothingActivityVO: {
      getTaskRpPath: pathOf('task'),
      getUseRpPath: pathOf('use'),
      getGiftRpPath: pathOf('gift'),
      getLoginWatchExchangeRpPath: pathOf('login'),
      getRankRewardRpPath: pathOf('rank'),
    },
  };
  for (const [name, stub] of Object.entries(stubs)) classRegistry.add(name, stub as never);
  for (const { id } of observatories) announce(id, observatory);
  for (const { id } of terms) announce(id, normalClothing);
  announce('encore', EncoreActivity, tables);
}

export const ClothingReturnMainView = () => encore();
export const ClothingReturnConstellationView = () => encore();
export const ClothingReturnSolartermsView = () => encore();
