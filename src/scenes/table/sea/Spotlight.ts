// The sea is a stage. A boss stands on it from his first appearance until he can be hit, and from his catch until his prize game
// or his sum has the screen: dusk falls over all others, their nets and shots included, and he is in front of it. Whatever can
// wait is put off until he has gone, by seconds, and never dropped.

import { MyComponent } from '../../../core/base/MyComponent';
import { isBoss, speciesWith } from '../../../core/fish/species';
import { turns } from '../../../core/popups/turns';
import { guarded } from '../../../engine/frame';
import { call, fadeOut, leave, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import { HEIGHT, WIDTH } from '../../../engine/stage';
import { nightfall } from '../bosses/curtain';
import { letGo } from '../letGo';

/** How dark it gets. */
const STRENGTH = 0.78;
/** Seconds in which the light returns. */
const DAWN = 0.5;
/** Nobody has the stage for longer, whatever has become of him. */
const LONGEST = 9;
/** What has been put off comes one after the other, so many seconds apart. */
const APART = 0.25;

/** They sit before a seat, and many at once. */
const AT_SEATS = speciesWith('isAtSeat');

/** Who has the light when he comes and when he dies. */
export const isStar = (type: number) => isBoss(type) && !AT_SEATS[type];

export class Spotlight extends MyComponent {
  /** That of the table that is open. */
  static instance?: Spotlight;

  /** Who stands on it, and when he leaves it at the latest. */
  private readonly stars = new Map<Node, number>();
  /** Where they swim at other times. */
  private readonly homes = new Map<Node, Node>();
  private readonly later: (() => void)[] = [];
  private dusk?: Node;
  private darkUntil = 0;
  private time = 0;

  override onLoad() {
    super.onLoad();
    Spotlight.instance = this;
    turns.isStaged = () => this.isValid && this.isOn;
    this.regEvent('fishGone', (fish: Node) => {
      this.homes.delete(fish);
      this.leave(fish);
    });
    this.schedule(this.goOn, APART);
  }

  override onDestroy() {
    letGo(Spotlight as { instance: Spotlight }, this);
    super.onDestroy();
  }

  /** Somebody has the stage. */
  get isOn() {
    return this.stars.size > 0 || this.time < this.darkUntil;
  }

  /** It is he who has it. */
  has(fish: Node) {
    return this.stars.has(fish);
  }

  /** He steps in front of all others. */
  enter(fish: Node) {
    if (this.stars.has(fish)) return;
    const home = this.homes.get(fish) ?? fish.parent;
    if (home) this.homes.set(fish, home);
    this.stars.set(fish, this.time + LONGEST);
    this.node.adopt(fish);
    this.light();
  }

  /** He can be hit from now on, or has gone. He stays in front until it is day again. */
  leave(fish: Node) {
    if (this.stars.delete(fish)) this.light();
  }

  /** It is dark for so many seconds from now: he is being announced, or his prize game is about to begin. */
  darken(seconds: number) {
    this.darkUntil = Math.max(this.darkUntil, this.time + seconds);
    this.light();
  }

  /** Shows something that can wait: at once, or when the stage is free. */
  afterwards(show: () => void) {
    if (this.isOn || this.later.length) this.later.push(show);
    else show();
  }

  override update(dt: number) {
    this.time += dt;
    for (const [fish, until] of this.stars) if (!fish.isValid || until < this.time) this.leave(fish);
    this.light();
  }

  /** Lets dusk fall, or day break. */
  private light() {
    const { isOn, dusk } = this;
    if (isOn === !!dusk) return;
    if (isOn) {
      turns.clearStage();
      this.dusk = this.node.put(nightfall('violet', STRENGTH).at(WIDTH / 2, HEIGHT / 2, { z: -1 }));
      return;
    }
    this.dusk = undefined;
    dusk?.stop();
    dusk?.run(sequence(fadeOut(DAWN), call(this.sendHome), leave()));
  }

  private readonly sendHome = () => {
    for (const [fish, home] of this.homes) {
      if (this.stars.has(fish)) continue;
      this.homes.delete(fish);
      if (fish.isValid && fish.parent === this.node && home.isValid) home.adopt(fish);
    }
  };

  private readonly goOn = () => {
    const next = this.isOn ? undefined : this.later.shift();
    if (next) guarded(next);
  };
}

/** Shows something that can wait when no boss has the stage. */
export function afterStage(show: () => void) {
  const { instance } = Spotlight;
  if (instance?.isValid) instance.afterwards(show);
  else show();
}
