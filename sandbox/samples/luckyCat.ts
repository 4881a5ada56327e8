/** Lucky cats. */
import { create } from '@bufbuild/protobuf';
import { CmdItemVOSchema } from '../../src/gen/proto/item_pb';

export const LuckyCatConsecrate = () => 1;
export const LuckyCatUnlock = () => 2;
export const LuckyCatReward = () => 1;
export const LuckyCatGetBell = () => ({ reward: [create(CmdItemVOSchema, { itemRefId: 200391, count: 1n })] });
