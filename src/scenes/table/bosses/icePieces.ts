// What the bosses of the glacier room share: the rules and the background of their prize games.

import { formatNum } from '#core/base/amounts';
import { ask } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Blocker } from '#engine/button';
import { Animation, type Track } from '#engine/clips';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { group, icon, moving, pill, rays, row, spin, text, wordsOf } from '#ui';
import { once, painted, radialGradient, wash } from '#ui/paint';
import { covering } from '#ui/table';
import { loadWorths } from './warheadShow';

/** Says what points are good for: that they buy rockets, until `tellPointsWorth` says more. */
export const pointsUse = (size: number) => text('glacier_pointsBuy', size, { maxWidth: 530 });
export const starred = (use: Label) => row(6, [icon('star', 28), use]);

/** Says what the rockets that such points buy win on average: that can be compared with the gold that the boss has paid. */
export async function tellPointsWorth(points: number, label: Label) {
  const [shop, rockets] = await Promise.all([ask(ClientCmd.INTEGRAL_MALL_INFO), loadWorths()]);
  const [{ itemId = 0, number = 0, price = 1 } = {}] = shop?.goods ?? [];
  const worth = (number * (rockets?.[itemId]?.proportion ?? 0)) / price;
  if (!worth || !label.isValid) return;
  label.text = wordsOf('glacier_rocketsWorth', [formatNum(Math.round(points * worth))]);
}

/** The rule of a game for points. What they are good for is told with those that he wins. */
export function pointsRule(rule: string) {
  const size = [600, 52] as const;
  const ground = pill(size, { fill: 'rgba(8,36,92,.92)', line: '#bfeaff', radius: 24 });
  return group(size, ground, text(rule, 28, { style: 'gold', maxWidth: 560 }));
}

/** Turns a coin or a card, so many times as fast. Resolves when it lies still again. */
export function playClip(thing: Node, clip: string, pace = 1) {
  const animation = thing.get(Animation)!;
  animation.speed = pace;
  animation.play(clip);
  return animation.over();
}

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
  const node = covering(nightFace());
  node.addComponent(new Blocker());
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
