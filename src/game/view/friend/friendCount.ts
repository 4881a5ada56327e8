/** How many friends she has, of how many there can be. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { FriendProxy } from '../../../model/friend/FriendProxy';

export const friendCount = () =>
  `${Lang.p423}:${FriendProxy.re.getFriendList().length}/${GameUtil.getConstantRefValue('FRIEND_MAX_SIZE')}`;
