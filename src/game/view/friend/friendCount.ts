/** Text with the number of the player's friends and its limit, such as "好友:3/50". */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { FriendProxy } from '../../../model/friend/FriendProxy';

export const friendCount = () =>
  `${Lang.p423}:${FriendProxy.re.getFriendList().length}/${GameUtil.getConstantRefValue('FRIEND_MAX_SIZE')}`;
