/** Returns a text with the number of the player's friends and the highest number allowed. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { FriendProxy } from '../../../model/friend/FriendProxy';

export const friendCount = () =>
  `${Lang.p423}:${FriendProxy.re.getFriendList().length}/${GameUtil.getConstantRefValue('FRIEND_MAX_SIZE')}`;
