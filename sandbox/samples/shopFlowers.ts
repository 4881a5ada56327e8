/** Flowers in the shops. */
import { create } from '@bufbuild/protobuf';
import { CmdBuildingFlowerInfoSchema } from '../../src/gen/proto/building_pb';
import { IndustryProxy } from '../../src/model/building/IndustryProxy';

export function IndustryGiveFlower() {
  const partners = ['盛一篮', '温小炉', '阮青秤'].map((playerName, index) => ({
    playerId: 101 + index,
    playerName,
    sendTime: BigInt(Date.now() - index * 5_000_000),
    offlineTime: BigInt(Date.now() - index * 7_000_000),
    buildingId: 1,
    online: !index,
    sendCount: index,
    getCount: 3,
    isGiven: index === 1,
  }));
  IndustryProxy.re.setFlowerInfo(create(CmdBuildingFlowerInfoSchema, { partners, freeLimit: 3 }));
  return 1;
}

export const IndustryGiveFlower$empty = () => 1;

export const IndustryViewOthers = () => [
  {
    ...{ playerId: 101, serverId: 1, playerName: '盛一篮', playerLevel: 4 },
    industry: [1, 2].map((refId) => ({ baseInfo: { refId, level: 3 }, makeMoneySpeed: 840n, workerNum: 46 })),
    ...{ effectInfo: [], slotInfo: [], cats: [], activeFurnitureIds: [] },
  },
  1,
];

export const IndustryGiveFlowerTips = () => '盛一篮';
