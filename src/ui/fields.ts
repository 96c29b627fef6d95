// Fields to write in, and pages of the web.
import { EditBox, type EditOptions } from '#engine/editbox';
import { row } from '#engine/layout';
import { type Item, Node, nodeOf } from '#engine/node';
import { WebView } from '#engine/webview';
import { group, type Size } from './basics';
import { SMALLEST, styled, text } from './letters';
import { pill } from './marks';

interface FieldLook extends EditOptions {
  /**
   * The most letters that are allowed. The field takes one more, so that a text that is too long can be refused instead of being
   * cut unnoticed.
   */
  readonly maxLength?: number;
  readonly height?: number;
  readonly onChange?: (text: string) => void;
  readonly onReturn?: (text: string) => void;
}

/** A field that the player writes in; the placeholder says what. */
export function field(width: number, placeholder: string, look: FieldLook = {}) {
  const { height = 46, onChange, onReturn, maxLength = Number.POSITIVE_INFINITY, ...options } = look;
  const size = look.lines ? 20 : Math.min(24, height * 0.44);
  const inner = width - 36;
  const fitting = look.lines
    ? ({ wrap: inner, align: 0 } as const)
    : ({ maxWidth: inner, least: SMALLEST, align: 0 } as const);
  const writing = (shown: string) => {
    if (!look.lines)
      return text(shown, size, { ...fitting, style: { ...styled('plain', size), lineHeight: 1 } }).at(-inner / 2, 0);
    const label = text(shown, size, fitting);
    label.setAnchor(0, 1);
    return label.at(-inner / 2, height / 2 - 12);
  };
  const words = writing('');
  const hint = writing(placeholder).place({ opacity: 130 });
  const box = new EditBox(words, hint, { ...options, maxLength: maxLength + 1 });
  box.onChange = onChange;
  box.onReturn = onReturn;
  const ground = pill([width, height], { radius: Math.min(14, height / 2) });
  group([width, height], ground, hint, words).addComponent(box);
  box.node.clips = !!look.lines;
  return box;
}

/** A field of a form, with its name before it. */
export function labelled(words: string, input: Item, width = 130) {
  const title = text(words, 22, { align: 1, maxWidth: width }).at(width / 2, 0);
  const box = nodeOf(input).getBelow(EditBox);
  if (box) box.title = title;
  return row(12, [group([width, 30], title), input]);
}

/** A place for a page of the web; its `url` opens one. */
export function webPage(size: Size) {
  const notice = new Node().add(text('common_serverError', 22));
  return group(size, notice).addComponent(new WebView(notice));
}
