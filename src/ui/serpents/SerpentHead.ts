// The head of a great serpent alone, for signs in which nothing of the whole could be made out.
import { Container } from 'pixi.js';
import { Component } from '../../engine/component';
import { Node } from '../../engine/node';
import { expect } from '../../engine/picture';
import { inBrowser } from '../../engine/platform';
import { Head } from './Head';
import { jointsOf } from './joints';
import { KINDS, type Kind, kitsFor } from './kits';

/** Its width, and where the neck is from its middle, as parts of the size of the serpent that it belongs to. */
const [WIDTH, NECK] = [0.88, -0.03];

export class SerpentHead extends Node {
  constructor(skin: string, width: number) {
    const kind = KINDS[skin]!;
    const art = new Container();
    super(art);
    const head = new Head(kind.heads[0]!, 1, false);
    art.addChild(head.art);
    this.setSize(width, width * 0.8);
    this.addComponent(new Looks(kind, head, width / WIDTH));
  }
}

/** It looks to the left, blinks, and its mane waves. */
class Looks extends Component {
  private time = 0;
  private readonly neck = jointsOf(1)[0]!;

  constructor(
    private readonly kind: Kind,
    private readonly head: Head,
    private readonly size: number,
  ) {
    super();
    Object.assign(this.neck, { x: size * NECK, turn: Math.PI, roll: 1 });
  }

  override onLoad() {
    if (inBrowser) expect(kitsFor(this.kind).then((kits) => kits && this.isValid && this.head.dress(kits[1]!)));
    this.update(0);
  }

  override update(dt: number) {
    this.time += dt;
    this.head.carry(this.neck, Math.PI, this.size, this.time * 3, this.time, 0);
  }
}
