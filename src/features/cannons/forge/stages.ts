// The three scenes of a forging: a hammer on hot metal, then a shining new cannon, or a heap of slag.

import { AudioManager } from '#core/sound/AudioManager';
import { Animation, type Clip, type Key, type Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { clip, glow, icon, LARGE, later, moving, pill, popIn, rays, shake, sparkle, spin, text } from '#ui';
import { type Cannon, type CannonName, cannon } from '#ui/table';

/**
 * The inner field of the window. The scenes cover all of it, or the player would see the result in the numbers before the
 * hammer has ended.
 */
const FIELD = [LARGE[0] - 32, LARGE[1] - 68] as const;
const CURTAIN = { fill: '#06142e', line: '#4aa6ee', radius: 22 };

/** The seconds at which the hammer strikes. */
const HITS = [0.4, 0.85, 1.3];
/** The seconds that the whole scene lasts. */
const HAMMERING = 1.6;

/** One scene: it is visible only while it plays, and keeps touches from what lies beneath. */
export class Stage extends Node {
  private readonly acting: Animation<Stage>;

  constructor(
    scene: Node,
    acts: Clip<'strike'>,
    private readonly cannon: Cannon,
    private readonly result?: Label,
  ) {
    super();
    this.setSize(...FIELD);
    this.acting = scene.addComponent(new Animation<Stage>({ acts }, this));
    this.add(pill(FIELD, CURTAIN), scene).at(0, -16, { active: false });
    this.blocks();
  }

  /** Plays the scene with a cannon in that skin; `result` is the name written below it. */
  async play(look: CannonName, result: string | number = '') {
    this.cannon.skin = look;
    if (this.result) this.result.text = result;
    this.active = true;
    this.acting.play();
    await this.acting.over();
    this.active = false;
  }

  strike() {
    AudioManager.instance.playEffect(AudioManager.BUILD_HIT);
  }
}

// ── the hammer ──

/** A value that jumps up with every blow and fades away. */
const atHits = (top: number, seconds: number, rest = 0): Key[] =>
  HITS.flatMap((hit): Key[] => [
    [hit - 0.01, rest],
    [hit, top],
    [hit + seconds, rest, quadOut],
  ]);

const swing: Track = {
  angle: HITS.flatMap((hit): Key[] => [
    [hit - 0.15, -18, sineInOut],
    [hit, 46, sineIn],
    [hit + 0.15, 8, quadOut],
  ]),
};

const SPARKS = 16;

/** The brightness of the sparks while they rise. */
const glimmer = HITS.flatMap((hit): Key[] => [
  [hit - 0.01, 0],
  [hit, 1],
  [hit + 0.2, 1],
  [hit + 0.32, 0],
]);

/** The path of a spark, which every strike throws up anew. */
function flying(i: number): Track {
  const direction = (8 + (164 * i) / (SPARKS - 1)) * DEGREE;
  const reach = 120 + ((i * 53) % 110);
  const out = (way: number) =>
    HITS.flatMap((hit): Key[] => [
      [hit - 0.01, 0],
      [hit + 0.32, way, quadOut],
      [hit + 0.33, 0],
    ]);
  return { x: out(Math.cos(direction) * reach), y: out(Math.sin(direction) * reach), opacity: glimmer };
}

/** The scene with the hammer: the cannon lies on the anvil, red-hot. */
export function hammering() {
  const cannonNode = cannon('starter', 1.35).at(-62, 26);
  cannonNode.aim = -90;
  const work = new Node().add(
    icon('anvil', 280).at(0, -66),
    cannonNode,
    glow(120, '255,90,20', 0.8).at(20, 30, { name: 'heat' }),
  );
  const hammer = new Node().add(icon('hammerClose', 190).at(-66, 66)).at(172, 44, { name: 'hammer' });
  const sparks = Array.from({ length: SPARKS }, (_, i) =>
    glow(14 + (i % 3) * 7, '255,190,80', 1).at(34, 56, { name: `spark${i}` }),
  );
  const scene = new Node().add(
    glow(330, '255,120,30', 0.75).place({ name: 'fire' }),
    work.place({ name: 'work' }),
    glow(150, '255,230,150', 1).at(34, 56, { name: 'flash' }),
    ...sparks,
    hammer,
  );
  const tracks = {
    hammer: swing,
    work: { y: atHits(-9, 0.14) },
    'work/heat': { opacity: atHits(1, 0.4, 0.6) },
    fire: { opacity: atHits(1, 0.4, 0.6) },
    flash: { opacity: atHits(1, 0.22) },
    ...Object.fromEntries(sparks.map((_, i) => [`spark${i}`, flying(i)])),
  };
  const events = HITS.map((hit) => [hit, 'strike'] as const);
  return new Stage(
    scene.place({ name: 'forging', scale: 1.15 }),
    clip(tracks, { length: HAMMERING, events }),
    cannonNode,
  );
}

// ── what comes of it ──

export function success() {
  const cannonNode = cannon('starter', 1.5).at(0, -14, { name: 'cannonNode' });
  const result = text('', 62, { style: 'gold' }).at(0, -128, { name: 'result' });
  const scene = new Node().add(
    moving(rays(270, 18, '#fff6c8 #ffc23d #ff9a24', 0.8), spin(9)).at(0, 30),
    glow(190, '255,220,120', 0.9).at(0, 40, { name: 'light' }),
    cannonNode,
    text('forge_success', 52, { style: 'banner' }).at(0, 178, { name: 'words' }),
    result,
    ...[-170, -110, 120, 180].map((x, i) => moving(sparkle(22 + i * 3).at(x, 90 - ((i * 67) % 150)), twinkle(i))),
  );
  const tracks = {
    light: { opacity: over([0, 1], [0.5, 0.5]), scale: over([0, 2.2], [0.5, 1, quadOut]) },
    cannonNode: popIn(0.45),
    words: later(0.15, popIn()),
    result: later(0.35, popIn()),
  };
  return new Stage(scene.place({ name: 'forging_success1' }), clip(tracks, { length: 2 }), cannonNode, result);
}

const over = (...keys: Key[]) => keys;

const twinkle = (i: number): Track => ({
  scale: over([0, 0.3], [0.3 + i * 0.1, 1.2, sineInOut], [0.9, 0.3, sineInOut]),
});

const CRUMBS = 7;

/** The scene of a failure: pieces break off and fall, smoke rises, and the barrel hangs down. */
export function failure() {
  const cannonNode = cannon('starter', 1.35).at(0, 0, { name: 'cannonNode' });
  const crumbs = Array.from({ length: CRUMBS }, (_, i) =>
    icon('rock', 20 + (i % 3) * 9).at((i - (CRUMBS - 1) / 2) * 16, 50, { name: `crumb${i}` }),
  );
  const smoke = [-36, 4, 40].map((x, i) => glow(84, '150,164,190', 1).at(x, 60, { name: `smoke${i}` }));
  for (const puff of smoke) puff.glowing = false;
  const scene = new Node().add(
    icon('anvil', 260).at(0, -84),
    cannonNode,
    ...smoke,
    ...crumbs,
    text('forge_fail', 50, { style: 'white' }).at(0, 184, { name: 'words' }),
  );
  const tracks = {
    cannonNode: { ...shake(12, 0.5), angle: over([0.3, 0], [0.8, -16, sineIn], [0.95, -12]) },
    words: later(0.1, { y: over([0, 60], [0.4, 0, backOut]), opacity: over([0, 0], [0.2, 1]) }),
    ...Object.fromEntries(crumbs.map((_, i) => [`crumb${i}`, falling(i)])),
    ...Object.fromEntries(smoke.map((_, i) => [`smoke${i}`, rising(i)])),
  };
  return new Stage(scene.place({ name: 'forging_fail1', scale: 1.1 }), clip(tracks, { length: 1.8 }), cannonNode);
}

const falling = (i: number): Track => ({
  x: over([0, 0], [0.8, (i - (CRUMBS - 1) / 2) * 44]),
  y: over([0, 0], [0.2, 34 + (i % 3) * 16, quadOut], [0.8, -170, sineIn]),
  angle: over([0, 0], [0.8, (i % 2 ? 1 : -1) * 300]),
  opacity: over([0.65, 1], [0.8, 0]),
});

const rising = (i: number): Track => ({
  y: over([0.1 + i * 0.15, 0], [1.7, 130, quadOut]),
  scale: over([0.1 + i * 0.15, 0.4], [1.7, 1.7, quadOut]),
  opacity: over([0.1 + i * 0.15, 0], [0.5 + i * 0.15, 1], [1.75, 0]),
});
