/**
 * List entry for an arena opponent. Its button starts one battle, or several at once if the opponent ranks below the
 * player.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { Ease, NodeEvent, type PointerEvent, Tween } from '../../../../engine';
import { ArenaEnemyItemUI } from '../../../../gen/ui/ui/arena/item/ArenaEnemyItemUI';
import type { ArenaPlayerVO } from '../../../../model/arena/ArenaPlayerVO';
import { ArenaProxy } from '../../../../model/arena/ArenaProxy';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { emblemOf, hourlyItem } from '../hourlyItem';
import { challenge, sweep } from '../tickets';

/**
 * Draws one opponent from the data passed to setData, which also stores the player ID that the tap
 * handlers read later. The handlers are attached once in the constructor, so an entry can be
 * filled again for another opponent without adding more of them. Both times here are in
 * milliseconds.
 */
const [DELAY, SLIDE] = [40, 500];

export class ArenaEnemyItem extends ArenaEnemyItemUI {
  override $varName = 'ArenaEnemyItem';
  private playerId = 0;

  constructor() {
    super();
    this.btnFight.on(NodeEvent.Tap, this, (event: PointerEvent) => challenge(this.playerId, event));
    this.btnSweep.on(NodeEvent.Tap, this, (event: PointerEvent) => sweep(this.playerId, event));
    this.viewHead.on(NodeEvent.Tap, this, this.openCard);
  }

  setData(opponent: ArenaPlayerVO) {
    const { currRank, power, nickname = '', playerPersonality = [], ref } = opponent;
    this.playerId = opponent.playerId;
    this.viewHead.showHead(playerPersonality);
    this.lbRank.text = String(currRank);
    this.lbName.text = nickname;
    this.lbPower.text = Lang.y50 + MathUtil.brief(power);
    // An opponent without a partition row gets an empty skin, because emblemOf needs the row's ID.
    this.imgEmblem.skin = ref ? emblemOf(ref.refId) : '';
    const hourly = hourlyItem(currRank);
    this.imgReward.skin = hourly?.getItemIcon() ?? '';
    this.lbReward.text = `${hourly?.count ?? 0}/${Lang.p149}`;
    // A smaller number is a better rank. If the player is 8th and the opponent 12th, 8 < 12 holds
    // and the button for quick battles replaces the one for a single battle.
    const isBelow = (ArenaProxy.re.vo?.currRank ?? 0) < currRank;
    this.btnSweep.visible = isBelow;
    this.btnFight.visible = !isBelow;
  }

  /** Slides the entry in from the left. Each entry starts a little later than the one above. */
  showAnimation(index: number, animate: boolean) {
    const { boxRow } = this;
    // Stops a slide that is still running, which would otherwise keep moving the row after the
    // position is set below.
    Tween.clearAll(boxRow);
    boxRow.x = animate ? -this.width : 0;
    boxRow.alpha = animate ? 0 : 1;
    // The entry with index 3 waits 3 * 40 = 120 ms and arrives 500 ms later, at 620 ms.
    if (animate) Tween.to(boxRow, { x: 0, alpha: 1 }, SLIDE, { delay: DELAY * index, ease: Ease.quadOut });
  }

  private openCard({ target }: PointerEvent) {
    // The ID is 0 until setData has run, and an ID of 0 or less has no player details to open.
    if (this.playerId <= 0) return;
    FriendUtil.showPlayerDetailView(this.playerId, target);
  }

  protected override onDestroy() {
    // A running tween would otherwise go on changing a row that is being destroyed.
    Tween.clearAll(this.boxRow);
  }
}
