/** Shows floating tips, however many come at once: the short ones in a stack, the others one after another. */
import { type Node, Timeline, timer } from '../../../engine';
import { single } from '../../../framework/single';
import { LayerMgr } from '../common/LayerMgr';
import type { FloatTips } from './FloatTips';
import { PopFloatTips } from './PopFloatTips';
import { RechargeFloatTips } from './RechargeFloatTips';
import { StackFloatTips } from './StackFloatTips';
import { TopFloatTips } from './TopFloatTips';

const STACK_SIZE = 8;
/** By then a tip that stands alone begins to fade. */
const TURN = 1700;
/** The lines of the stack that tips of their own cross. */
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

  /** Texts that wait for a place in the stack. */
  private waiting: string[] = [];
  private readonly taken = new Set<number>();
  /** Kinds of which one is to be seen. */
  private readonly busy = new Set<TipClass>();
  private readonly turns = new Map<TipClass, string[]>();

  /** A line of the stack; any kind given makes it stand out in the middle. */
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

  /** What still waits is for who has left. */
  clear() {
    this.waiting = [];
    for (const line of this.turns.values()) line.length = 0;
  }

  /** Shows a picture for a while; whoever gives it may place it. */
  showImgTips(image: Node) {
    image.mouseEnabled = false;
    image.centerX = 0;
    image.alpha = 0;
    LayerMgr.it.tipsLayer.addChild(image);
    const timeline = new Timeline(() => image.destroy());
    timeline.to(image, { alpha: 1 }, 200).hold(1800).to(image, { alpha: 0 }, 600).play();
  }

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

  /** So many free lines below each other. */
  private freeSlots(count: number): number[] | undefined {
    const lines = Array.from({ length: STACK_SIZE - count + 1 }, (_, first) => [first, first + 1].slice(0, count));
    return lines.find((slots) => slots.every((slot) => !this.taken.has(slot)));
  }

  private take(slots: readonly number[]) {
    for (const slot of slots) this.taken.add(slot);
  }

  /** Frees lines once, however often it is told: by the second time somebody else may stand there. */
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
    // Of a total that goes on growing, only the latest still waits; gains of one thing wait as their sum.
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

  /** Shows the first of each line whose place is free. */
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

/** Said twice, it may add up: all others are shown once, however often she taps. */
const counts = (markup: string) => /\d/.test(plain(markup));

/** What a text counts, where it tells the total before the change: "招募伙计24 +1". */
function totalIn(markup: string) {
  const [, name] = /^(\D+)\d[^+]*\+/.exec(plain(markup)) ?? [];
  return name;
}

/** What a text says has grown, where it tells no total: "势力 +7". */
function gainIn(markup: string) {
  const [, name, count] = /^([^\d+]+)\+(\d+)$/.exec(plain(markup)) ?? [];
  return name ? { name, count: Number(count) } : undefined;
}

const plain = (markup: string) => markup.replace(/<[^>]*>/g, '');
