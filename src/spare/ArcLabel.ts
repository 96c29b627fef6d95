// A text along the upper half of a circle, as on a prize wheel.
// Spare: nothing in the game uses it at present.
import { Component } from '#engine/component';
import { DEGREE } from '#engine/geometry';
import { type StyleName, text } from '#ui/letters';

interface ArcLook {
  radius?: number;
  labelFont?: StyleName;
  fontSize?: number;
  /** Degrees from one letter to the next. */
  cellAngelOffset?: number;
}

/** Narrow characters, which need less room. */
const NARROW = /[1.]/;

export class ArcLabel extends Component {
  constructor(
    public text = '',
    private readonly look: ArcLook = {},
  ) {
    super();
  }

  override onLoad() {
    this.initArcLabel();
  }

  setText(words: string) {
    this.text = words;
    this.initArcLabel();
  }

  /** Places the letters anew, clockwise around the top of the circle. */
  initArcLabel() {
    const { radius = 200, labelFont = 'white', fontSize = 26, cellAngelOffset = 7.5 } = this.look;
    const letters = [...this.text];
    let angle = (letters.length / 2 - 0.5) * cellAngelOffset;
    this.node.clear();
    letters.forEach((letter, i) => {
      const turn = (angle + 90) * DEGREE;
      const label = text('', fontSize, { style: labelFont });
      label.text = letter;
      this.node.put(label).at(radius * Math.cos(turn), radius * Math.sin(turn), { name: `label${i}`, angle });
      angle -= NARROW.test(letter + (letters[i + 1] ?? '')) ? cellAngelOffset - 1 : cellAngelOffset;
    });
  }
}
