/** Names of clothes that the player has recently searched for, saved on this device. The oldest comes first. */
import { localStore } from '../../core/util/localStore';

const SEPARATOR = '_&%!^$@*%_';
const MOST = 10;

export class SearchHistory {
  readonly texts: string[];

  constructor(private readonly key: string) {
    this.texts = localStore.get(key)?.split(SEPARATOR) ?? [];
    if (this.texts[0] === '') this.texts = [];
  }

  /** Adds a name to the end. If the list contains it already, it keeps its position. */
  add(text: string) {
    if (!this.texts.includes(text)) this.texts.push(text);
    if (this.texts.length > MOST) this.texts.shift();
    localStore.set(this.key, this.texts.join(SEPARATOR));
  }
}
