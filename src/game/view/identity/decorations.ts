/** Decorations of the player profile: portraits, portrait frames and chat bubbles. */
import { AvatarFrameRefMgr } from '../../../core/config/AvatarFrameRefMgr';
import { AvatarRefMgr } from '../../../core/config/AvatarRefMgr';
import { ChatBubbleMgr } from '../../../core/config/ChatBubbleMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Image } from '../../../engine';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import type { IdentityHeadItem } from './item/IdentityHeadItem';

/**
 * Gives portraits, portrait frames and chat bubbles one common shape, so that the same page can
 * list all three. `decorationsOf` converts the config rows of a kind, and the ids it returns are
 * item ids, which `isOwned` looks up among the player's items. `previewDecoration` takes such an
 * id and fills in the other kinds with what the player wears.
 */
export interface Decoration {
  /** Item id. */
  id: number;
  name: string;
  desc: string;
  /** How many days the decoration can be used. 0 if there is no limit. */
  validDays: number;
  sort: number;
}

const { avatar, avatarFrame, chatBubble } = CmdPlayerPersonalityType;

/**
 * Portraits have no time limit in their result, so `validDays` is 0. Chat bubbles are the fallback
 * for any kind that is neither a portrait nor a frame. They bring their own name, while the other
 * two take it from the item, or an empty one if the item is unknown.
 */
export function decorationsOf(kind: CmdPlayerPersonalityType): Decoration[] {
  const nameOf = (id: number) => ItemRefMgr.it.getItemRef(id)?.name ?? '';
  if (kind === avatar)
    return AvatarRefMgr.it
      .getAllAvatarRef()
      .map(({ avatarRefId: id, desc, sort }) => ({ id, name: nameOf(id), desc, sort, validDays: 0 }));
  if (kind === avatarFrame)
    return AvatarFrameRefMgr.it
      .getAllAvatarFrameRef()
      .map(({ avatarFrameRefId: id, desc, sort, validDays }) => ({ id, name: nameOf(id), desc, sort, validDays }));
  return ChatBubbleMgr.it
    .getAllBubbleRef()
    .map(({ chatFaceRefId: id, name, desc, sort, validDays }) => ({ id, name, desc, sort, validDays }));
}

export const isOwned = (id: number) => ItemUtils.getResItemNum(id) > 0;

export const validityText = ({ validDays }: Decoration) =>
  validDays > 0 ? StringUtil.format(Lang.x191, validDays) : Lang.xf58;

/** Shows a preview of a decoration, which is a portrait, a portrait frame or a chat bubble. */
export function previewDecoration(
  { viewHead, imgBubble }: { viewHead: IdentityHeadItem; imgBubble: Image },
  kind: CmdPlayerPersonalityType,
  id: number,
) {
  // Replaces only the previewed kind. For the frame 1700002, the head shows the player's current
  // portrait inside that frame, and the chat bubble stays hidden.
  const worn = (type: CmdPlayerPersonalityType) => (type === kind ? id : PlayerProxy.re.getMyPersonalityId(type));
  viewHead.visible = kind !== chatBubble;
  viewHead.setDataById(worn(avatar), worn(avatarFrame));
  imgBubble.visible = kind === chatBubble;
  imgBubble.skin = PathUtil.getChatBubbleUrl(worn(chatBubble));
}
