/**
 * Badges (red dots) of the guild prefix (商会同名), which members add to their names. Shown while the player can claim a
 * reward, and to a president who hasn't chosen the prefix yet.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GuildNameProxy } from '../../../model/guild/GuildNameProxy';
import { eGuildNameTask } from '../../../model/guild/GuildNameTaskVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { RPGuildNamePath } from '../../../model/guild/RPGuildNamePath';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdEnumActivityType, CmdMemberType, TaskState } from '../../../runtime/net/protocol/enums';

class GuildNameFn extends RPBaseFn<GuildNameCtrl> {
  private readonly paths = new Set<string>();

  protected override onCheck() {
    const { re } = GuildNameProxy;
    // After the activity, the task list is empty, so the loop below can't hide the badges.
    if (!re.inActivityTime) for (const path of this.paths) this.owner.toggle(false, path);
    for (const task of re.getTaskInfoList()) {
      const isReady = task.getStatus() === TaskState.Achieved;
      const isDue = isReady && (task.type !== eGuildNameTask.SameName || re.isNamed);
      const path = RPGuildNamePath.itemPath(task.type, task.getRef().refId);
      this.paths.add(path);
      this.owner.toggle(re.inActivityTime && isDue, path);
    }
    const isCalled = !re.prefixName && GuildProxy.re.powerType === CmdMemberType.PRESIDENT;
    this.owner.toggle(re.inActivityTime && isCalled, RPGuildNamePath.prefixPath());
    return true;
  }
}

class GuildNameCtrl extends RPFnCtrl {
  protected override readonly fn = new GuildNameFn(this, eFnId.guildMass);
  override readonly follows: Follows<GuildNameCtrl> = {
    throttle: [
      'DyGuildNameInfo',
      'DyGuildNameReward',
      'DyGuildNameBc',
      'DyGuildNameRewardBc',
      'DyGuildNameChangeAffix',
      'DyGuildNameChangePlayerName',
      'GuildMemberTypeBc',
      activityEnd(CmdEnumActivityType.DyGuildName),
    ],
  };
}

export const guildNameCtrl = new GuildNameCtrl();
