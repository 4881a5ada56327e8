/** Guest who walks around in the host's manor during the guild feast, with their name and their chat messages. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { Image, Label, Node, NodeEvent, type PointerEvent, type Skeleton, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdChatBC } from '../../../gen/proto/chat_pb';
import { BubbleItemUI } from '../../../gen/ui/ui/guildFeast/BubbleItemUI';
import { ChatUtils } from '../../../model/chat/ChatUtils';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../runtime/net/protocol/enums';
import { MaleConfidantMeAnimation } from '../manor/view/MaleConfidantMeAnimation';

const SPEECH = 5000;
const LEAST = 60;
/** Area that reacts to taps on the guest. `up` is the height of its top edge above the guest's feet. */
const AREA = { width: 120, height: 140, up: 150 };
const [NAME, LENS, BUBBLE] = [-206, { x: 34, y: -150 }, { x: -20, y: -216 }];

/** Returns text on a dark background, so that players can read it in front of a colourful room. */
function strip(text: string, fontSize: number) {
  const label = Object.assign(new Label(text), { font: 'hky', fontSize, color: '#fff3d6' }).pos(fontSize / 2, 2);
  const ground = Object.assign(new Image('ui/common/caption.png'), { sizeGrid: '0,16,0,16' });
  ground.size(label.width + fontSize, label.height + 4).addChild(label);
  return ground;
}

export class MaleConfidantFeastAnimation extends MaleConfidantMeAnimation {
  private bubble: BubbleItemUI | null = null;

  constructor(
    areaId: number,
    private readonly playerId: number,
  ) {
    super(areaId);
    this.mouseEnabled = true;
    EventCenter.ED.on(CmdCode.ChatBc, this, this.onChat);
  }

  override remove() {
    super.remove();
    EventCenter.ED.off(CmdCode.ChatBc, this, this.onChat);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }

  override onLoaded(skeleton: Skeleton) {
    super.onLoaded(skeleton);
    const area = this.addChild(new Node().size(AREA.width, AREA.height).pos(-AREA.width / 2, -AREA.up));
    area.on(NodeEvent.Tap, this, this.showCard);
  }

  private showCard({ target }: PointerEvent) {
    if (this.playerId <= 0) return;
    FriendUtil.showPlayerDetailView(this.playerId, target);
  }

  /** Despite the method's name, shows the guest's name above them. */
  hideName(name: string) {
    const label = this.addChild(strip(name, 28));
    label.pos(-label.width / 2, NAME).mouseEnabled = false;
  }

  /** Despite the method's name, shows a magnifier beside the guest. The player's own character gets none. */
  hideSee() {
    if (this.playerId === GlobalData.player.playerId) return;
    const lens = this.addChild(new Image('ui/noCompress/common/com_btn_magnifier_01.png'));
    lens.size(48, 48).pos(LENS.x, LENS.y).mouseEnabled = false;
    Object.assign(lens.addChild(strip('详情', 22)), { centerX: 0, bottom: -16 });
  }

  private onChat({ chat }: CmdChatBC) {
    if (chat?.channel !== ChatChannel.Guild || chat.sender?.playerId !== this.playerId) return;
    this.bubble ??= this.addChild(new BubbleItemUI());
    const { bubble } = this;
    ToolHtmlText.setHtml(bubble.lbContent, ChatUtils.parseMsg(chat));
    bubble.height = Math.max(bubble.lbContent.textHeight + 20, LEAST);
    bubble.pos(BUBBLE.x, BUBBLE.y - bubble.height);
    bubble.visible = true;
    timer.once(SPEECH, this, this.hideBubble);
  }

  private hideBubble() {
    if (this.bubble) this.bubble.visible = false;
  }
}
