/**
 * Sample data with which `npm run shot` draws the screens for sharing the game, for inviting friends, and for rewards
 * from the app inside which this game runs (the host app).
 */
import { WxRewardType } from '../../src/core/defs/WxRewardType';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { host } from '../../src/framework/host';
import type { NativeFriendInviteView as NativeFriendInviteScreen } from '../../src/game/view/wxShare/NativeFriendInviteView';
import type { CmdInviteeVO, CmdShareTaskVO, CmdShareVO } from '../../src/gen/proto/share_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { WxFunctionProxy } from '../../src/model/wxFunction/WxFunctionProxy';
import { WxShareMgr } from '../../src/model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../src/model/wxShare/WxShareProxy';
import { CmdShareType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SdkPlatform } from '../../src/sdk/SdkPlatform';

const inviter = {
  playerId: 105,
  serverId: 1,
  nickname: '祝灯儿',
  avatar: 0,
  avatarFrame: 0,
  identityRefId: 3,
  level: 27,
  vipLevel: 2,
};

/**
 * Blocks the request that loads how often the player has shared the game, because the reply would replace the sample
 * data.
 */
const keep = () => {
  WxShareProxy.re.sendCmdShareInfo = async () => {};
};

const shared =
  (count: number, ago = 0) =>
  () => {
    keep();
    const lastShareTime = BigInt(TimerUtils.serverTime - ago);
    WxShareMgr.it.updateShareVos([{ type: CmdShareType.DailyShare, count, lastShareTime } as CmdShareVO]);
  };
export const WxShareView = shared(0, 9e6);
export const WxShareView$waiting = shared(1);
export const WxShareView$done = shared(3);

export const WxShareTipsView = () => ({ data: { ...inviter, openId: '' } });

const invited =
  (count: number, isBound = false) =>
  () => {
    const { it } = WxShareMgr;
    it.clear();
    it.dailyInviteCount = Math.min(count, 5);
    it.InvitationCode = '10W5TJ';
    const names = ['温小炉', '盛一篮', '名字特别特别长的掌柜', '米半升', '乔晚集', '闻人栗', '桑九丈'];
    const guests = names.slice(0, count).map((nickname, index) => ({ ...inviter, nickname, playerId: 200 + index }));
    it.updateInvitees(guests as CmdInviteeVO[]);
    const tasks = [
      { taskRefId: 1, count: 1, state: TaskState.Achieved },
      { taskRefId: 3, count: 1, state: TaskState.Finished },
      { taskRefId: 2, count: 2, state: TaskState.Accepted },
    ];
    if (count) it.updateTasks(tasks as CmdShareTaskVO[]);
    if (isBound) it.updateInviter({ ...inviter, makeMoneySpeed: 123_456n, selfServer: true } as typeof it.inviter);
  };
export const WxFriendInviteView = invited(2);
export const NativeFriendInviteView = invited(0);
export const NativeFriendInviteView$many = invited(7);

/** Opens the second tab, where players enter the code of the friend who invited them. */
const second = (isBound: boolean) => async () => {
  invited(1, isBound)();
  ViewMgr.it.pushByName('NativeFriendInviteView');
  const { view } = ViewMgr.it.getTop() as NativeFriendInviteScreen;
  view.tab.selectedIndex = 1;
};
export const NativeFriendInviteView$code = second(false);
export const NativeFriendInviteView$bound = second(true);

/** Sets which rewards are claimed. `code` is 1 if the player has subscribed to the game's messages in the host app. */
const onHost =
  (rewardIds: WxRewardType[], code = 0) =>
  () => {
    WxFunctionProxy.re.rewardIds = rewardIds;
    SdkPlatform.instance.getSetting = (answer) => answer({ code });
  };
export const WxSubView = onHost([]);
export const WxSubView$subscribed = onHost([], 1);
export const WxSubView$applets = onHost([WxRewardType.subscribe]);
export const WxAddGuideView = () => [WxRewardType.addApplets] as const;
export const WxBindPhoneView = onHost([]);

/** Shows the dialog as it looks inside a host app, where it also has a share button. */
export const SoulmateUnlockDialog$share = () => {
  host.isMiniGame = true;
  void sleep(2000).then(() => {
    host.isMiniGame = false;
  });
  return [1] as const;
};
