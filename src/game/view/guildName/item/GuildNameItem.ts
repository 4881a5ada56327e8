/**
 * List entry with a goal of the guild prefix activity, and the reward for reaching it. A goal is, for example, that ten
 * members have the guild's prefix in their names.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildNameItemUI } from '../../../../gen/ui/ui/guildName/item/GuildNameItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildNameProxy } from '../../../../model/guild/GuildNameProxy';
import { eGuildNameTask, type GuildNameTaskVO } from '../../../../model/guild/GuildNameTaskVO';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';

/**
 * Fills a list entry from a task and sends the claim for its reward. Two conditions meet here: the
 * task must be achieved, and for some task types the player's own name must carry the prefix.
 * Together they decide the background, the button and its badge.
 */
const [RED, GREEN] = ['#b23a22', '#4f8a3a'];
const RIBBONS = 5;

export class GuildNameItem extends GuildNameItemUI {
  override $varName = 'GuildNameItem';
  /**
   * Set by setData, which must run before mayTake or claim is used.
   */
  private task!: GuildNameTaskVO;

  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, this.claim);
  }

  setData(task: GuildNameTaskVO) {
    this.task = task;
    const { refId, name, count, reward } = task.getRef();
    const isOpen = task.getTaskState() === TaskState.Accepted;
    this.lbName.text = name;
    // The remainder plus one stays between 1 and 5, so the ribbons repeat: refId 4 uses picture
    // 05, and refId 5 starts again with 01.
    this.imgTitle.skin = `ui/guildName/assemble_img_textbottom_0${(refId % RIBBONS) + 1}.png`;
    this.lbProgress.text = `${MathUtil.brief(task.getTaskProgress())}/${MathUtil.brief(count)}`;
    this.lbProgress.color = isOpen ? RED : GREEN;
    this.lbDone.visible = !isOpen;
    listGoods(this.listItem, reward);
    const isDue = task.getStatus() === TaskState.Achieved && this.mayTake;
    this.imgBg.skin = isDue ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgTaken.visible = task.isGone;
    this.btnGet.visible = !task.isGone;
    this.btnGet.disabled = this.btnGet.gray = !isDue;
    this.btnGet.label = isDue ? Lang.p200 : Lang.p905;
    RPMgr.setIcon(isDue, this.btnGet);
  }

  /**
   * Gather tasks pay out without the prefix. For other types, the player must have taken it into
   * their own name first.
   */
  private get mayTake() {
    return this.task.type === eGuildNameTask.Gather || GuildNameProxy.re.isNamed;
  }

  private claim() {
    if (!this.mayTake) return UIHelper.showTips(Lang.c96);
    GuildNameProxy.re.sendDyGuildNameReward(this.task.getRef().refId);
  }
}
