/**
 * Shows short messages, even if many arrive at once: most appear in a stack, more noticeable ones one after another.
 */
import { type Node, Timeline, timer } from '../../../engine';
import { single } from '../../../framework/single';
import { LayerMgr } from '../common/LayerMgr';
import type { FloatTips } from './FloatTips';
import { PopFloatTips } from './PopFloatTips';
import { RechargeFloatTips } from './RechargeFloatTips';
import { StackFloatTips } from './StackFloatTips';
import { TopFloatTips } from './TopFloatTips';

const STACK_SIZE = 8;
/** Milliseconds until the next message of the same kind can appear. The previous one begins to fade out then. */
const TURN = 1700;
/** Lines of the message stack that larger messages cover while they are visible. */
const crossed = new Map<TipClass, readonly number[]>([
  [RechargeFloatTips, [1, 2]],
  [PopFloatTips, [3, 4, 5]],
  [TopFloatTips, []],
]);

type TipClass = new () => FloatTips;

export class TipsManager {
  static get it() {
    return single(this);
  }

  /** Texts that wait for a free line in the stack. */
  private waiting: string[] = [];
  /** Lines of the message stack that are in use. */
  private readonly taken = new Set<number>();
  /** Kinds of messages that are visible at the moment. The next message of the same kind has to wait. */
  private readonly busy = new Set<TipClass>();
  /** Texts that wait until the previous message of their kind is gone. */
  private readonly turns = new Map<TipClass, string[]>();

  /**
   * Shows a text in the stack of messages. If `kind` has any value, the text pops up in the middle of the screen
   * instead.
   */
  showTextTips(text: string, kind?: unknown) {
    if (kind) return this.takeTurn(PopFloatTips, text);
    if (!counts(text)) {
      if (this.waiting.includes(text)) return;
      this.standing(text)?.giveWay();
    }
    this.waiting.push(text);
    this.fillStack();
  }

  showTextTopTips(text: string, _kind?: unknown) {
    this.takeTurn(TopFloatTips, text);
  }

  showTextMoneyTips(text: string, _kind?: unknown) {
    this.takeTurn(RechargeFloatTips, text);
  }

  /** Drops all waiting texts. Runs at logout, because the next player must not see them. */
  clear() {
    this.waiting = [];
    for (const line of this.turns.values()) line.length = 0;
  }

  /** Shows a picture for about two seconds. The caller can still move the picture after calling this method. */
  showImgTips(image: Node) {
    image.mouseEnabled = false;
    image.centerX = 0;
    image.alpha = 0;
    LayerMgr.it.tipsLayer.addChild(image);
    const timeline = new Timeline(() => image.destroy());
    timeline.to(image, { alpha: 1 }, 200).hold(1800).to(image, { alpha: 0 }, 600).play();
  }

  /** Returns the message in the stack that shows this text. */
  private standing(text: string) {
    const tips = LayerMgr.it.tipsLayer.children.filter((tip) => tip instanceof StackFloatTips);
    return tips.find((tip) => tip.text === plain(text));
  }

  private fillStack() {
    while (this.waiting.length) {
      const tip = this.make(StackFloatTips, this.waiting[0]);
      const slots = this.freeSlots(tip.lineCount);
      if (!slots) return tip.destroy();
      this.waiting.shift();
      this.take(slots);
      const middle = (slots[0] + slots[slots.length - 1]) / 2;
      LayerMgr.it.tipsLayer.addChild(tip).play(middle, this.giveBack(slots));
    }
  }

  /** Returns the first free lines that are next to each other, or undefined if there aren't enough. */
  private freeSlots(count: number): number[] | undefined {
    const lines = Array.from({ length: STACK_SIZE - count + 1 }, (_, first) => [first, first + 1].slice(0, count));
    return lines.find((slots) => slots.every((slot) => !this.taken.has(slot)));
  }

  private take(slots: readonly number[]) {
    for (const slot of slots) this.taken.add(slot);
  }

  /**
   * Returns a function that frees these lines of the message stack. It works only once, because another message may use
   * the lines later.
   */
  private giveBack(slots: readonly number[]) {
    let isBack = false;
    return () => {
      if (isBack) return;
      isBack = true;
      for (const slot of slots) this.taken.delete(slot);
      this.nextTurns();
      this.fillStack();
    };
  }

  private takeTurn(type: TipClass, text: string) {
    const line = this.turns.get(type) ?? [];
    this.turns.set(type, line);
    // Merges the text with a waiting one about the same thing: "Wood +1" and "Wood +2" become "Wood +3".
    // If the texts contain totals, only the newer text stays: "Wood 25 +1" replaces "Wood 24 +1".
    const total = totalIn(text);
    const gain = gainIn(text);
    const older = line.findIndex((other) =>
      total ? totalIn(other) === total : gain && gainIn(other)?.name === gain.name,
    );
    const [before] = older >= 0 ? line.splice(older, 1) : [];
    const sum = (gain?.count ?? 0) + (gainIn(before ?? '')?.count ?? 0);
    line.push(gain && before ? text.replace(`+${gain.count}`, `+${sum}`) : text);
    this.nextTurns();
  }

  /** Shows the next waiting text of each kind of message, unless it would cover other messages in the stack. */
  private nextTurns() {
    for (const [type, line] of this.turns) {
      const slots = crossed.get(type) ?? [];
      if (!line.length || this.busy.has(type) || slots.some((slot) => this.taken.has(slot))) continue;
      this.take(slots);
      this.busy.add(type);
      LayerMgr.it.tipsLayer.addChild(this.make(type, line.shift() as string)).play();
      timer.once(TURN, line, () => {
        this.busy.delete(type);
        this.giveBack(slots)();
      });
    }
  }

  private make<T extends FloatTips>(type: new () => T, text: string): T {
    const tip = new type();
    tip.setText(text);
    tip.setCallBack(null, () => tip.destroy());
    return tip;
  }
}

/**
 * Returns true if the text contains a number, as in "木材 +1". Such texts are shown each time, other texts aren't
 * repeated.
 */
const counts = (markup: string) => /\d/.test(plain(markup));

/** If a text tells a total and its change, returns what has changed: "招募伙计" for "招募伙计24 +1". */
function totalIn(markup: string) {
  const [, name] = /^(\D+)\d[^+]*\+/.exec(plain(markup)) ?? [];
  return name;
}

/** If a text tells only a change, returns what has changed and by how much: "势力" and 7 for "势力 +7". */
function gainIn(markup: string) {
  const [, name, count] = /^([^\d+]+)\+(\d+)$/.exec(plain(markup)) ?? [];
  return name ? { name, count: Number(count) } : undefined;
}

const plain = (markup: string) => markup.replace(/<[^>]*>/g, '');
