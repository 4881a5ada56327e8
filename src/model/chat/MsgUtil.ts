/** Formats chat messages as rich text with emoticons. Text that players have typed must be escaped first. */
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
  /** Returns the text of a message with its emoticons, ready to be shown. */
  static parse(markup: string) {
    return MsgUtil.parseFace(markup);
  }

  /** Replaces each "%s" in a template with the next value. */
  static parseSystemMsg(markup: string, values: readonly string[]) {
    return GameUtil.javaFormat2(markup, values);
  }

  /** Replaces emoticon codes, such as [笑], with pictures. */
  static parseFace(markup: string) {
    const faces = single(Faces);
    return faces.tokens ? markup.replace(faces.tokens, (token) => faces.pictures.get(token) ?? token) : markup;
  }

  /** Returns the space between two lines of a message, in layout pixels. */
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
