/**
 * Sample data with which `npm run shot` draws another player's shop, and the dialogs where players send flower baskets
 * (店铺鲜花) to each other's shops.
 */
import { create } from '@bufbuild/protobuf';
import { CmdBuildingFlowerInfoSchema } from '../../src/gen/proto/building_pb';
import { IndustryProxy } from '../../src/model/building/IndustryProxy';
import { FriendProxy } from '../../src/model/friend/FriendProxy';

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

export const IndustryViewOthers = async () => [await FriendProxy.re.sendOtherBuildInfo(101, 1), 1];

export const IndustryGiveFlowerTips = () => '盛一篮';
