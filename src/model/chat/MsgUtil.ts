/** Turns chat texts into rich text: faces drawn, values in their places. All of it takes markup; what players typed is escaped before. */
import { ChatFaceRefMgr } from '../../core/config/ChatFaceRefMgr';
import { GameUtil } from '../../core/util/GameUtil';
import { HtmlTextUtil } from '../../core/util/HtmlTextUtil';
import { escapeMarkup } from '../../engine';
import { single } from '../../framework/single';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { ChatChannel } from '../../runtime/net/protocol/enums';

const LEADING = 6;
const FACE = 44;
const PLAIN = '#5a3a22';

const colors: Partial<Record<ChatChannel, string>> = {
  [ChatChannel.System]: '#b23a22',
  [ChatChannel.Guild]: '#3c7a58',
  [ChatChannel.Private]: '#8a4a7a',
};

export class MsgUtil {
  /** A message's text, ready to be shown. */
  static parse(markup: string) {
    return MsgUtil.parseFace(markup);
  }

  /** Puts values into the places "%s", one after another. */
  static parseSystemMsg(markup: string, values: readonly string[]) {
    return GameUtil.javaFormat2(markup, values);
  }

  /** Draws the faces that stand in a text by their tokens. */
  static parseFace(markup: string) {
    const faces = single(Faces);
    return faces.tokens ? markup.replace(faces.tokens, (token) => faces.pictures.get(token) ?? token) : markup;
  }

  /** Between two lines of a text. */
  static getLeading() {
    return LEADING;
  }

  static getColorByChannel(channel: ChatChannel) {
    return colors[channel] ?? PLAIN;
  }
}

class Faces {
  readonly pictures = new Map(
    ChatFaceRefMgr.it.getAllRefs().map(({ faceinstead, faceHead }) => {
      const picture = HtmlTextUtil.imageSize(PathUtil.getFaceHeadPath(faceHead), FACE, FACE);
      return [escapeMarkup(faceinstead), picture];
    }),
  );
  readonly tokens = this.pictures.size ? new RegExp([...this.pictures.keys()].map(literally).join('|'), 'g') : null;
}

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
