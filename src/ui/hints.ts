// Words that would cover the sea: they show themselves only while a finger rests on what they belong to.
import { Component } from '#engine/component';
import { delay, fadeTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { text } from './letters';
import { pill } from './marks';

const HEIGHT = 34;
/** Seconds for which a finger has to rest: a short tap needs no words. */
const RESTS = 0.2;
/** Seconds in which the words appear; they take twice as long to go. */
const FADES = 0.15;

/**
 * Where the words stand, from the middle of what they belong to: where they end at the left, or begin at the right, and how high.
 */
interface Place {
  readonly left?: number;
  readonly right?: number;
  readonly above?: number;
}

export class Hint extends Component {
  private readonly tag = new Node().place({ opacity: 0 });
  private touch?: Touch;

  constructor(label: Label, { left, right, above = 0 }: Place) {
    super();
    const ground = pill([HEIGHT, HEIGHT], { fill: 'rgba(8,30,74,.88)', line: 'rgba(200,236,255,.6)', radius: 15 });
    this.tag.add(ground, label);
    const fit = () => {
      ground.width = label.width + 28;
      const half = ground.width / 2;
      let x = 0;
      if (left !== undefined) x = -left - half;
      else if (right !== undefined) x = right + half;
      this.tag.at(x, above);
    };
    label.on('sizechange', fit);
    fit();
  }

  override onLoad() {
    this.node.put(this.tag);
    this.node.on('touchstart', this.rests, this);
  }

  /** Whether the touch is taken is for the node itself to say. */
  private rests(touch: Touch) {
    this.touch = touch;
    this.tag.stop();
    this.tag.run(sequence(delay(RESTS), fadeTo(FADES, 255)));
    return false;
  }

  override update() {
    if (!this.touch || this.touch.isDown) return;
    this.touch = undefined;
    this.tag.stop();
    this.tag.run(fadeTo(FADES, 0));
  }
}

/** Gives a button its name, which makes room for the sea. */
export function named<T extends Node>(node: T, words: string, place: Place) {
  node.addComponent(new Hint(text(words, 20, { style: 'white' }), place));
  return node;
}
