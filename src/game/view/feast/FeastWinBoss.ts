/** Dialog with the rewards for bargaining at the welcome feast. The player gets more if the price has fallen to 0. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { FeastWinBossUI } from '../../../gen/ui/ui/feast/FeastWinBossUI';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BattleResult } from '../fight/BattleResult';
import { listGoods } from '../item/item/listGoods';
import { endTalk } from './endTalk';

declare global {
  interface ScreenArgs {
    /**
     * `lastRewards` are extra rewards for bargaining the price down to 0. `score` is set only if the player has
     * bargained with the merchant, not with a supplier.
     */
    FeastWinBoss: readonly [rewards: readonly CmdItemVO[], lastRewards: readonly CmdItemVO[], score?: number];
  }
}

/**
 * Heights of the dialog. `CLOSED` means a closed deal: the price has fallen to 0, and the dialog also shows extra
 * rewards.
 */
const [HEIGHT, CLOSED] = [500, 700];

export class FeastWinBoss extends BattleResult<FeastWinBossUI> {
  static override readonly NAME = 'FeastWinBoss';
  override readonly layout = FeastWinBossUI;

  override onInitUI() {
    const { view } = this;
    const [rewards, lastRewards, score] = this.getArgs<'FeastWinBoss'>();
    // Bargaining is a battle. If the player loses it, `lbWorn` says that the price has still fallen.
    const isVictory = !!FightProxy.re.fightReport?.isVictory;
    MusicManager.ins().playSound(isVictory ? 'zhandoushengli' : 'zhandoushibai');
    view.imgWon.visible = isVictory;
    view.lbWorn.visible = !isVictory;
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    view.boxScore.visible = score !== undefined;
    view.lbScore.text = `+${score ?? 0}`;
    const isClosed = lastRewards.length > 0;
    view.boxLast.visible = isClosed;
    view.height = isClosed ? CLOSED : HEIGHT;
    for (const [list, records] of [
      [view.listReward, rewards],
      [view.listLast, lastRewards],
    ] as const) {
      const goods = ItemUtils.server2itemList([...records]);
      listGoods(list, goods);
      GameUtil.setListItemMiddle(list, goods.length);
    }
  }

  override finalClose() {
    endTalk();
  }
}
