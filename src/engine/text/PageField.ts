/**
 * HTML text field that lies exactly over a text field on the stage while the player types. It provides the keyboard,
 * the cursor and input methods such as Pinyin.
 */
import { Matrix } from 'pixi.js';
import type { Keyboard } from '../device/Device';
import { NodeEvent } from '../NodeEvent';
import { timer } from '../Timer';
import { canvasLift } from './CanvasLift';
import { cssFont } from './fonts';
import type { InputType, TextInput } from './TextInput';

/** Values of the HTML attribute `inputmode`, which chooses the keyboard on phones. */
const keyboards: Record<InputType, string> = {
  text: 'text',
  password: 'text',
  number: 'decimal',
  tel: 'tel',
  email: 'email',
  url: 'url',
};

/**
 * The keyboard must cover neither the field nor this many layout pixels below it, because buttons beside the field may
 * extend into that area.
 */
const AIR = 30;

export class PageField implements Keyboard {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private composing = false;
  private readonly matrix = new Matrix();

  constructor(
    private readonly input: TextInput,
    private readonly canvas: HTMLCanvasElement,
  ) {
    this.element = document.createElement(input.multiline ? 'textarea' : 'input');
    if (this.element instanceof HTMLInputElement) this.element.type = input.type === 'password' ? 'password' : 'text';
    this.element.inputMode = keyboards[input.type];
    this.element.value = input.text;
    this.dress();
    this.listen();
    document.body.appendChild(this.element);
    // Cancels the mouse press that phones send after a tap. If the canvas has moved meanwhile, this press would hit the
    // canvas, and the field would lose the focus.
    canvas.onmousedown = (event) => event.preventDefault();
    this.place();
    this.element.focus({ preventScroll: true });
    timer.frameLoop(1, this, this.place);
  }

  get coversText() {
    return this.composing || !!this.input.text;
  }

  show(text: string) {
    if (this.element.value === text) return;
    // A new value ends the word that the input method is composing, but not every browser sends "compositionend" then.
    this.composing = false;
    this.element.value = text;
  }

  remove() {
    timer.clearAll(this);
    canvasLift.end(this.canvas);
    this.canvas.onmousedown = null;
    // Some keyboards don't finish a word until a space is typed. Keep the unfinished word when the player leaves the
    // field.
    if (this.composing) this.close();
    this.element.remove();
  }

  private listen() {
    const { element, input } = this;
    element.addEventListener('compositionstart', () => {
      this.composing = true;
      input.refresh();
    });
    element.addEventListener('compositionend', () => {
      this.close();
      input.refresh();
    });
    element.addEventListener('input', () => this.take());
    element.addEventListener('blur', () => {
      input.focus = false;
    });
    element.addEventListener('keydown', (event) => {
      event.stopPropagation();
      if ((event as KeyboardEvent).key === 'Enter' && !this.composing && !input.multiline) input.event(NodeEvent.Enter);
    });
  }

  /** Accepts the word that the input method has composed. */
  private close() {
    this.composing = false;
    this.take();
  }

  /** Passes the typed text on to the field on the stage. Waits while an input method is still composing a word. */
  private take() {
    if (this.composing) return;
    const { element } = this;
    const taken = this.input.typed(element.value);
    if (taken === element.value) return;
    // Moves the cursor back if letters before it were refused, but not if letters were only cut off at the end.
    const refused = element.value.startsWith(taken) ? 0 : element.value.length - taken.length;
    const cursor = Math.min((element.selectionStart ?? taken.length) - refused, taken.length);
    element.value = taken;
    element.setSelectionRange(cursor, cursor);
  }

  private dress() {
    const { textNode, color, fontSize, leading, multiline } = this.input;
    const [top, right, bottom, left] = textNode.padding.split(',');
    Object.assign(this.element.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      margin: '0',
      border: '0',
      outline: '0',
      resize: 'none',
      boxSizing: 'border-box',
      transformOrigin: '0 0',
      background: 'transparent',
      padding: `${top}px ${right}px ${bottom}px ${left}px`,
      color,
      caretColor: color,
      font: cssFont({ ...textNode.look, fontSize }),
      lineHeight: multiline ? `${Math.round(fontSize * 1.2) + leading}px` : 'normal',
      letterSpacing: `${textNode.letterSpacing}px`,
      textAlign: textNode.align,
    });
  }

  /**
   * Moves the HTML field to the field on the stage. Runs in every frame, because the field on the stage may be moving
   * or scrolling.
   */
  private place() {
    const { input, canvas, matrix } = this;
    const { width } = canvas.getBoundingClientRect();
    const ratio = canvas.clientWidth ? width / canvas.clientWidth : 1;
    const { a, b, c, d, tx, ty } = input.getGlobalTransform(matrix, false).scale(ratio, ratio);
    canvasLift.keep(canvas, ty + d * (input.height + AIR));
    const room = canvas.getBoundingClientRect();
    const [x, y] = [tx + room.left + window.scrollX, ty + room.top + window.scrollY];
    Object.assign(this.element.style, {
      width: `${input.width}px`,
      height: `${input.height}px`,
      transform: `matrix(${a},${b},${c},${d},${x},${y})`,
    });
  }
}
