// What stays as it was set: tabs, check boxes and switches.
import { Toggle, ToggleGroup } from '#engine/button';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { face, group, type Size } from './basics';
import { evenLetters, SMALLEST, text } from './letters';
import * as surface from './surfaces';

export class Tab extends Toggle {
  private readonly ground: Sprite;

  constructor(
    readonly label: Label,
    size: Size,
    onClick?: () => void,
  ) {
    super(onClick);
    this.ground = face(surface.tabFace(false), size);
    group(size, this.ground, label).addComponent(this);
    this.node.on('toggled', () => this.paint(), this);
    this.paint();
  }

  private paint() {
    this.ground.picture = surface.tabFace(this.isChecked);
    const stroke = this.isChecked ? surface.BUTTON_COLOURS.yellow[2] : '#0a2c5c';
    this.label.style = { ...this.label.style, strokes: [[stroke, 6]], lineHeight: 1, digits: undefined };
  }
}

/** Its height has to leave room for two lines. */
type TabSize = readonly [width: number, letters: number, height?: number];

/** A tab at the side of a window; `tabGroup` keeps one of several chosen. */
export function tab(words: string, onClick?: () => void, [width, letters, height = 58]: TabSize = [126, 26]) {
  const label = text(words, letters, { style: 'white', maxWidth: width - 20, least: SMALLEST });
  return new Tab(label, [width, height], onClick);
}

/** The tabs of one column or row. */
export function tabGroup(tabs: readonly Tab[]) {
  evenLetters(tabs.map(({ label }) => label));
  return new ToggleGroup([...tabs]);
}

type OnToggle = (isChecked: boolean) => void;

/** Makes a toggle of a node; `show` paints it on or off. */
function toggleOn(node: Node, show: (on: boolean) => void, onToggle: OnToggle | undefined, isChecked: boolean) {
  const toggle = node.addComponent(new Toggle());
  toggle.onToggle = onToggle;
  node.on('toggled', show);
  show(isChecked);
  toggle.isChecked = isChecked;
  return toggle;
}

/** A box with a tick. */
export function checkBox(words: string, onToggle?: OnToggle, isChecked = false) {
  const box = face(surface.tickFace(28, true, isChecked));
  const label = text(words, 18, { align: 0 });
  const width = 28 + (words ? 10 + label.width : 0);
  const node = group([width, 36], box.at(14 - width / 2, 0), label.at(38 - width / 2, 0));
  const show = (on: boolean) => {
    box.picture = surface.tickFace(28, true, on);
  };
  return toggleOn(node, show, onToggle, isChecked);
}

/** On and off, with a knob that slides over. */
export function switcher(onToggle?: OnToggle, isChecked = false) {
  const ground = (on: boolean) => surface.pillFace(36, on ? '#2fae3a' : '#0f3f82', on ? '#c8ff7a' : '#4aa6ee', 2.5);
  const body = face(ground(isChecked), [76, 36]);
  const knob = face(surface.plateFace(34, surface.CREAM));
  const show = (on: boolean) => {
    body.picture = ground(on);
    knob.x = on ? 20 : -20;
  };
  return toggleOn(group([76, 44], body, knob), show, onToggle, isChecked);
}
