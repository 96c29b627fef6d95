// What the bosses of the glacier room share: their announcements, and the background of their prize games.

import { Animation, type Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { group, icon, moving, type PictureName, pill, rays, spin, text, wordsOf } from '#ui';
import { once, painted, radialGradient, wash } from '#ui/paint';
import { character, covering, strike } from '#ui/table';
import { FACE, LARGE, WORDS } from '../effects/bannerPlaces';
import { ANNOUNCED, passing } from '../effects/passing';
import { fishPortrait } from '../resources/game/table/fishArt';
import { fishName, fishWins } from '../sea/fishName';

interface Coming {
  readonly type: number;
  /** Colour of the lightning. */
  readonly light: string;
  /** Colour of the band behind the words. */
  readonly band: string;
}

/** Seconds until an announcement begins to leave. */
const LEAVES = ANNOUNCED - 0.25;

/** How the parts of an announcement move. */
const COMING: Readonly<Record<string, Track>> = {
  ground: {
    scaleY: [
      [0, 0],
      [0.2, 1, sineOut],
      [LEAVES, 1],
      [ANNOUNCED, 0, sineIn],
    ],
  },
  words: {
    x: [
      [0.1, 900],
      [0.5, 0, quadOut],
      [LEAVES, -24],
      [ANNOUNCED, -1100, sineIn],
    ],
  },
  face: {
    scale: [
      [0, 3],
      [0.4, 1, quadOut],
      [0.55, 1.12],
      [0.75, 1, backOut],
      [LEAVES, 1.05],
      [ANNOUNCED, 2.4, sineIn],
    ],
    opacity: [
      [0, 0],
      [0.12, 1],
      [LEAVES, 1],
      [ANNOUNCED, 0],
    ],
  },
};

/** Announces a boss: lightning across the screen, a large face, and its name. */
export const comingPrefab = ({ type, light, band }: Coming) =>
  plainPrefab(() => {
    const width = stage.visibleWidth + 60;
    const ground = pill([width, 178], { fill: band, line: '#dff6ff', lineWidth: 4, radius: 16 });
    const bolts = [-1, 1].map((side) => {
      const bolt = strike(light).at(side * width * 0.27, side * 62, { name: side < 0 ? 'left' : 'right' });
      bolt.setSize(width * 0.5, 90);
      return bolt;
    });
    const shine = moving(rays(320, 20, '#ffffff #bfeaff #5aa8ff', 0.75), spin(12));
    const title = text('', 64, { style: 'banner', maxWidth: WORDS.width }).at(WORDS.x, 26);
    title.text = wordsOf('boss_coming', [fishName(type)]);
    const promise = text(fishWins(type), 28, { style: 'gold', maxWidth: WORDS.width }).at(WORDS.x, -48);
    const words = new Node().add(title, promise);
    const face = new Node().add(shine, fishPortrait(type, LARGE)!.at(0, 14));
    const node = new Node().add(
      ground.place({ name: 'ground' }),
      ...bolts,
      words.place({ name: 'words' }),
      face.at(FACE, 0, { name: 'face' }),
    );
    return moving(node, COMING, { loop: false });
  });

/** The rules of a game for points. They are hidden at first. */
export function rulesPanel(rules: string) {
  const size = [660, 54] as const;
  const ground = pill(size, { fill: 'rgba(8,36,92,.95)', line: '#bfeaff' });
  return group(size, ground, text(rules, 28, { maxWidth: 630 })).place({ active: false, z: 2 });
}

/** Turns a coin or a card. Resolves when it lies still again. */
export function playClip(thing: Node, clip: string) {
  const animation = thing.get(Animation)!;
  animation.play(clip);
  return animation.over();
}

/** Says that the boss has escaped. */
export const leavingPrefab = (type: number, figure: PictureName) =>
  plainPrefab(() => {
    const size = [470, 84] as const;
    const words = text('', 28, { style: 'banner', maxWidth: 330 }).at(36, 0);
    words.text = wordsOf('glacier_left', [fishName(type)]);
    const ground = pill(size, { fill: 'rgba(14,52,120,.88)', line: '#bfeaff', radius: 40 });
    return passing(new Node().add(new Node().add(ground, character(figure, 118).at(-190, 8), words).at(0, 70)), 2.4);
  });

const nightFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const colours = ['rgba(40,120,220,.72)', 'rgba(14,52,140,.78)', 'rgba(4,14,60,.9)'];
      wash(ctx, [0, 0, WIDTH, HEIGHT], radialGradient(ctx, WIDTH / 2, HEIGHT * 0.42, 80, 760, ...colours));
    },
    0.5,
  ),
);

const FLAKES = 18;
/** A snowflake falls from so far above the middle of the window to as far below. */
const FALLS_FROM = 380;

/** A snowflake that falls down the whole window, again and again. At first, it has this part of its way behind it. */
function snowfall(seconds: number, part: number): Track {
  const begins = FALLS_FROM * (1 - 2 * part);
  const lands = seconds * (1 - part);
  return {
    y: [
      [0, begins],
      [lands, -FALLS_FROM],
      [lands, FALLS_FROM],
      [seconds, begins],
    ],
    angle: [
      [0, 0],
      [seconds, 360],
    ],
  };
}

/** The dark, snowy layer behind a prize game. It covers the window and stops all touches. */
export function snowyNight() {
  const scale = Math.max(1, stage.visibleWidth / WIDTH, stage.visibleHeight / HEIGHT);
  const node = covering(nightFace()).blocks();
  node.put(moving(rays(760 * scale, 18, '#ffffff #9fdcff #4f7dff #8a6bff', 0.5), spin(30)));
  for (let i = 0; i < FLAKES; i++) {
    const x = (i / (FLAKES - 1) - 0.5) * stage.visibleWidth;
    const flake = icon('snowflake', 14 + (i % 4) * 8).at(x, 0, { opacity: 150 });
    node.put(moving(flake, snowfall(7 + (i % 5), ((i * 7) % FLAKES) / FLAKES))); // neighbours begin at different heights
  }
  return moving(
    node,
    {
      opacity: [
        [0, 0],
        [0.3, 1],
      ],
    },
    { loop: false },
  );
}
