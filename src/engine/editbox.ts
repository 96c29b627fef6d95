// Edit boxes: a text on a node that becomes a real input of the page while it is being written, so that phones bring
// their keyboard and Chinese can be composed. Where there is no page, `type` does what the player would.
import { Component } from './component';
import { Overlay } from './overlay';
import { page } from './page';
import { inBrowser } from './platform';
import type { Label } from './text/label';
import { fontOf } from './text/style';
import { touches } from './touch';

/** Which keyboard a phone shows. */
export type Keyboard = 'text' | 'numeric' | 'decimal' | 'tel' | 'email';

export interface EditOptions {
  /** Longest text, in letters. */
  readonly maxLength?: number;
  /** Shows dots. */
  readonly password?: boolean;
  /** Matches each letter that may be written; others vanish. */
  readonly allowed?: RegExp;
  readonly keyboard?: Keyboard;
  /** What a password manager, or a phone that has just got a code, may fill in. */
  readonly autocomplete?: 'username' | 'current-password' | 'new-password' | 'one-time-code';
  /** Several lines; Enter begins a new one. */
  readonly lines?: boolean;
}

/** Nobody sees what a phone's keyboard makes of a password: wide letters become plain ones, and spaces go. */
const plainLetters = (text: string) => text.normalize('NFKC').replace(/\s/g, '');

/** The code of a key that belongs to the choice of a Chinese word. Safari ends that choice before it tells of the key. */
const CHOOSES = 229;

/** How the input looks where it lies beside its field: nothing of the game is behind it. */
const APART = { background: '#072a5e', border: '2px solid #4aa6ee', borderRadius: '12px' };
/** Its height there, in pixels of the page: for one line, and for several. */
const HEIGHTS = { one: 48, several: 112 };

/** Lies over its field; but on a phone that is held upright, the game lies on its side, and its keyboard does not. */
class Writing extends Overlay {
  constructor(
    override readonly element: HTMLInputElement | HTMLTextAreaElement,
    private readonly hint: string,
  ) {
    super(element);
  }

  override lateUpdate() {
    super.lateUpdate();
    const { element } = this;
    const height = element instanceof HTMLTextAreaElement ? HEIGHTS.several : HEIGHTS.one;
    const line = page.lineAboveKeyboard(height);
    element.placeholder = line ? this.hint : '';
    Object.assign(element.style, line ? APART : { background: 'none', border: 'none' });
    if (line)
      Object.assign(element.style, { transform: line.transform, width: `${line.width}px`, height: `${height}px` });
  }
}

export class EditBox extends Component {
  /** Called with the new text after each change that the player makes; it may set another. */
  onChange?: (text: string) => void;
  /** Called when the player has pressed Enter. */
  onReturn?: (text: string) => void;
  /** The words in front of it, if there are any. */
  title?: Label;
  private value = '';
  private input?: HTMLInputElement | HTMLTextAreaElement;
  private overlay?: Overlay;

  constructor(
    /** Shows the text while it is not being written. */
    readonly label: Label,
    /** Shown while there is none. */
    readonly placeholder: Label,
    private options: EditOptions = {},
  ) {
    super();
    this.show();
  }

  override onLoad() {
    this.node.on('touchend', this.focus, this);
  }

  override onDisable() {
    this.blur();
  }

  get text() {
    return this.value;
  }
  /** Tells nobody. */
  set text(text: string) {
    this.value = text;
    this.show();
  }

  /** Changes what may be written from now on. */
  limit(options: EditOptions) {
    this.options = { ...this.options, ...options };
    this.show();
  }

  /** What the player has made of the text. */
  type(text: string) {
    const { allowed, maxLength, password } = this.options;
    const letters = [...(password ? plainLetters(text) : text)].filter(
      (letter) => !allowed || letter.search(allowed) >= 0,
    );
    const next = letters.slice(0, maxLength).join('');
    const changed = next !== this.value;
    this.text = next;
    if (changed) this.onChange?.(next);
  }

  /** Begins to write. Phones allow it only as the answer to a touch. */
  focus() {
    if (!inBrowser || this.input || !this.enabled) return;
    const input = this.createInput();
    this.input = input;
    this.overlay = this.node.addComponent(new Writing(input, this.placeholder.text));
    this.show();
    input.focus();
    input.setSelectionRange(this.value.length, this.value.length);
  }

  /** Ends the writing; the text stays. */
  blur() {
    const { input, overlay } = this;
    if (!input) return;
    this.input = undefined;
    if (overlay) this.node.removeComponent(overlay);
    this.show();
  }

  /** The field before or after it, of those that the player could tap; after the last comes the first. */
  neighbour(step: 1 | -1): EditBox {
    const boxes: EditBox[] = [];
    touches.root?.walk((node) => {
      const box = node.get(EditBox);
      if (box && node.live && touches.reaches(node)) boxes.push(box);
    });
    return boxes.at((boxes.indexOf(this) + step) % boxes.length) ?? this;
  }

  private createInput() {
    const { options, label } = this;
    const input = document.createElement(options.lines ? 'textarea' : 'input');
    if (input instanceof HTMLInputElement) input.type = options.password ? 'password' : 'text';
    input.inputMode = options.keyboard ?? 'text';
    input.autocapitalize = 'off'; // passwords and names are taken as they are written
    input.autocomplete = options.autocomplete ?? 'off';
    input.setAttribute('aria-label', (this.title ?? this.placeholder).text); // for those who hear the page
    input.spellcheck = false;
    const { fill = ['#fff'], lineHeight = 1.35 } = label.style;
    const left = Math.max(0, label.x + this.node.anchorX * this.node.width);
    Object.assign(input.style, {
      font: fontOf(label.style),
      lineHeight: options.lines ? `${lineHeight}` : 'normal',
      color: fill[0],
      padding: options.lines ? `8px ${left}px` : `0 ${left}px`,
      outline: 'none',
      resize: 'none',
    });
    input.value = this.value;

    let composing = false;
    const read = () => {
      if (!composing) this.type(input.value);
    };
    input.addEventListener('compositionstart', () => {
      composing = true;
    });
    input.addEventListener('compositionend', () => {
      composing = false;
      read();
    });
    input.addEventListener('input', read);
    input.addEventListener('blur', () => this.blur());
    input.addEventListener('keydown', (event) => {
      const { key, shiftKey, keyCode } = event as KeyboardEvent;
      if (key === 'Tab') {
        event.preventDefault(); // the page knows no other field, and would take the next letters for itself
        this.neighbour(shiftKey ? -1 : 1).focus();
      }
      if (key !== 'Enter' || options.lines || composing || keyCode === CHOOSES) return;
      this.blur();
      this.onReturn?.(this.value);
    });
    return input;
  }

  /** Brings everything that shows the text in line with it. */
  private show() {
    const { value, input, label, placeholder } = this;
    label.active = !input;
    label.text = this.options.password ? '•'.repeat([...value].length) : value;
    placeholder.active = !value;
    if (!input || input.value === value) return;
    const fromEnd = input.value.length - (input.selectionEnd ?? 0);
    input.value = value;
    const caret = Math.max(0, value.length - fromEnd);
    input.setSelectionRange(caret, caret);
  }
}
