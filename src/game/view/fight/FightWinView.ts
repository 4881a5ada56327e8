/** Dialog after a won battle, with the rewards. */
import { FightType } from '../../../core/defs/FightType';
import { ResultType } from '../../../core/defs/ResultType';
import { Lang } from '../../../core/text/Lang';
import { GameLogic } from '../../../core/util/GameLogic';
import { NodeEvent } from '../../../engine';
import { FightWinViewUI } from '../../../gen/ui/ui/fight/FightWinViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { FightProxy } from '../../../model/fight/FightProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { StallProxy } from '../../../model/stall/StallProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BattleResult } from './BattleResult';
import { showRewards } from './rewardCells';

/**
 * Shows the outcome of a won battle by its kind: a text, the stall's income or the factory box,
 * and the list of rewards, which makes the dialog higher. The kind comes from the screen's
 * arguments and is kept, because the choice of rewards and the closing steps depend on it too.
 * Rewards have to be read while the dialog opens, since closing it clears them in `FightProxy`.
 * Closing also removes the replay and announces the win.
 */
declare global {
  interface ScreenArgs {
    FightWinView: readonly [type: FightType];
  }
}

const AUTO_CLOSE = 1500;
/** Height of the dialog and position of its text if there are no rewards, in layout pixels. */
const [PLAIN_HEIGHT, PLAIN_DESC] = [546, 268];
/**
 * Kinds without an entry get no text, and their description box is hidden. A stall battle, for
 * example, shows its income instead.
 */
const words: Partial<Record<FightType, string>> = {
  [FightType.default]: `${Lang.p400}!`,
  [FightType.guildBattle]: `${Lang.p400}!`,
  [FightType.mainline]: `${Lang.p401}!`,
  [FightType.bargainBoss]: `${Lang.p402}!`,
  [FightType.climbing]: Lang.x135,
};

/** Kinds of battles whose rewards this dialog takes from `FightProxy`. */
const rewarded: readonly FightType[] = [
  FightType.default,
  FightType.mainline,
  FightType.bargainBoss,
  FightType.superFactory,
  FightType.stall,
];

export class FightWinView extends BattleResult<FightWinViewUI> {
  static override readonly NAME = 'FightWinView';
  override readonly layout = FightWinViewUI;

  private type = FightType.default;

  override onInitUI() {
    const { view } = this;
    [this.type = FightType.default] = this.getArgs<'FightWinView'>();
    const { type } = this;
    const text = words[type];
    MusicManager.ins().playSound('zhandoushengli');
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    view.boxDesc.visible = !!text;
    view.txtDesc.text = text ?? '';
    view.boxStall.visible = type === FightType.stall;
    view.boxFactory.visible = type === FightType.superFactory;
    if (type === FightType.stall) view.txtStall.text = `${stallIncome()}/${Lang.p403}`;
    const items = this.reward();
    view.boxReward.visible = view.imgPanel.visible = items.length > 0;
    if (items.length) {
      // The layout has room for one row, so only the height of further rows is added. Three items
      // add 0, seven add one cell of 128 plus the spacing, and eleven or more add one and a half
      // times that.
      view.height += showRewards(view.list, items);
    } else {
      view.height = PLAIN_HEIGHT;
      view.boxDesc.y = PLAIN_DESC;
    }
    // Only a story battle during automatic fighting gets past this line. In other cases the dialog
    // doesn't start the timer that closes it.
    if (type !== FightType.mainline || !MainLineAutoFightMgr.it.canAutoFight) return;
    MainLineAutoFightMgr.it.updateAwardList(items);
    this.autoClose(AUTO_CLOSE);
  }

  private reward(): ItemVO[] {
    if (rewarded.includes(this.type)) return ItemUtils.server2itemList(FightProxy.re.fightReward);
    // Falls back to an empty list for other kinds, and for a guild battle without fight info or
    // reward, so callers can read `length` without a check.
    return (this.type === FightType.guildBattle && GuildProxy.re.getFightInfo()?.getReward()) || [];
  }

  override finalClose() {
    // The replay is removed and the rewards are cleared before the win is announced, so that
    // listeners find neither of them left over from this battle.
    ViewMgr.it.popByName('FightView');
    FightProxy.re.fightReward = undefined;
    GameLogic.ins().postFightOver(ResultType.win);
    if (this.type === FightType.land) ArenaProxy.re.send2105(ArenaProxy.re.curRefId);
  }
}

function stallIncome() {
  const battle = StallProxy.re.curBattleInfo;
  return battle ? StallProxy.re.getARPM(battle) : 0;
}
