/** List entry with a boss of the guild trial (试炼塔). The boss is still locked, being fought, or already beaten. */
import { Lang } from '../../../../core/text/Lang';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildBossItemUI } from '../../../../gen/ui/ui/guild/item/GuildBossItemUI';
import { FightProxy } from '../../../../model/fight/FightProxy';
import type { GuildBossRef } from '../../../../model/guild/config/GuildBossRefMgr';
import { headOf } from '../../mainline/item/MainlineEnemyView';

/**
 * Draws a trial boss from a record that the caller has worked out; the row decides nothing about
 * progress itself. `setData` sets every control on each call, so a reused row keeps nothing of the
 * boss it showed before.
 */
interface Stage {
  boss: GuildBossRef;
  isLocked: boolean;
  isDead: boolean;
  isSelected: boolean;
  hasNews: boolean;
}

export class GuildBossItem extends GuildBossItemUI {
  override $varName = 'GuildBossItem';

  setData({ boss, isLocked, isDead, isSelected, hasNews }: Stage) {
    // The first enemy lends the boss its head. If the list is missing or empty, `enemy` is
    // undefined, and the check below keeps `talentId` from being read.
    const [enemy] = FightProxy.re.getEnemyList(boss.enemyId) ?? [];
    this.lbName.text = isLocked ? Lang.p703 : boss.name;
    this.imgHead.skin = isLocked || !enemy ? '' : headOf(enemy.talentId);
    this.imgLock.visible = isLocked;
    this.imgPass.visible = isDead;
    this.imgSelect.visible = isSelected;
    this.imgLabel.skin = `ui/guild/txt_shfb_0${isSelected ? 2 : 1}.png`;
    this.lbName.color = isSelected ? '#ffffff' : '#fff3d6';
    RPMgr.setIcon(hasNews, this);
  }
}
