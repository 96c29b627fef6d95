// A great mouth with a small fish in its bubble. Whoever catches it also gets all others of that fish's kind: it swallows them.
import { insideOf } from '#core/fish/insideOf';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { quadOut, sineIn } from '#engine/ease';
import { frame } from '#engine/frame';
import { clamp, distance, lerp } from '#engine/geometry';
import { call, delay, during, leave, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { HEIGHT, WIDTH } from '#engine/stage';
import { livingIn, moving, swell, text } from '#ui';
import { landingRing } from '#ui/table';
import { EffectLayer } from '../../effects/EffectLayer';
import { carry } from '../../resources/game/table/fishArt';
import { isOwn } from '../../sea/caught';
import { end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { type Finale, perform } from '../../sea/finales';
import { fishName } from '../../sea/fishName';
import { Spotlight } from '../../sea/Spotlight';
import { showOnStage } from '../showOnStage';
import { lineFor } from '../stageWords';

/** Seconds from the catch until the first fish is drawn in, from then until the last one is, and for which each is on its way. */
const DRAWS = {
  own: { after: 0.3, all: 1.3, each: 0.45 },
  neighbours: { after: 0.2, all: 0.9, each: 0.4 },
};
const drawsFor = (chairId: number) => (isOwn(chairId) ? DRAWS.own : DRAWS.neighbours);
/** Seconds from the catch until it has swallowed all. */
const fullAfter = ({ after, all, each }: typeof DRAWS.own) => after + all + each + 0.1;
/** How small a fish is when it disappears in the mouth. */
const SWALLOWED = 0.35;
/** Seconds until it bursts, once it is full. */
const BURSTS = 0.42;
/** Seconds until it has whirled away. */
const FLOWN = 1.2;
/** Seconds from the catch until its sum covers the sea. */
export const SUM_AFTER = fullAfter(DRAWS.own) + BURSTS + 0.2;
/** Seconds from a neighbour's catch until his sum is told: as it bursts. */
export const TOLD_AFTER = fullAfter(DRAWS.neighbours) + BURSTS;

/** What a neighbour has caught is counted in small letters: so far from the middle of the fish, and from the edge of the sea. */
const COUNT = { size: 30, from: 138, edge: 210 };

/** What it has caught: the small fish inside it, and all of its kind. */
export const preyLine = (count: number, kind: number) => `${count} × ${fishName(kind)}`;

/** Its bubble bursts, and it whirls away like a balloon. Rings of light run over the sea. */
const BURSTING: Finale = {
  body: {
    angle: [
      [BURSTS, 0],
      [FLOWN, -900, sineIn],
    ],
    scale: [
      [0, 1],
      [0.1, 0.85, quadOut],
      [BURSTS, 1.45],
      [BURSTS + 0.1, 0.9],
      [FLOWN, 0.05, sineIn],
    ],
    x: [
      [BURSTS, 0],
      [FLOWN, 210, sineIn],
    ],
    y: [
      [BURSTS, 0],
      [FLOWN, 130, sineIn],
    ],
  },
  behind: () =>
    [0, 0.14, 0.28].map((later) =>
      moving(
        landingRing(300, '150,230,255'),
        {
          scale: [
            [0, 0],
            [BURSTS + later, 0],
            [1.5, 5, quadOut],
          ],
          opacity: [
            [BURSTS + later, 1],
            [1.5, 0],
          ],
        },
        { loop: false },
      ),
    ),
  bursts: [[BURSTS, 150, 'water']],
};

export class CatchAllFish extends Fish {
  override die(_?: FishStateItem, chairId = this.caughtBy) {
    frame.after(fullAfter(drawsFor(chairId)), () => perform(this, BURSTING), this.node);
  }

  /** Draws them in one by one, the nearest first, and counts them. */
  swallow(prey: readonly Fish[], chairId: number) {
    const { node, inside } = this;
    const awayFrom = (fish: Fish) => distance(fish.node, node);
    const draws = drawsFor(chairId);
    const line = inside ? this.counter(chairId) : undefined;
    [...prey]
      .sort((one, other) => awayFrom(one) - awayFrom(other))
      .forEach((fish, i) => {
        const gulp = call(() => {
          node.run(swell(1.12));
          livingIn(this.fishNode, (it) => it.gulp?.());
          AudioManager.instance.playEffect(AudioManager.CoinLightMove);
          if (!line?.isValid) return;
          line.text = preyLine(i + 2, inside!);
          line.run(swell());
        });
        fish.fate = () =>
          end(fish, delay(draws.after + (i * draws.all) / prey.length), this.drawIn(fish, draws.each), gulp);
      });
  }

  /** The line that counts them, until the sum covers it. It is empty until the first one has come: older sums fade there. */
  private counter(chairId: number) {
    if (!isOwn(chairId)) return this.smallCounter();
    const { place, line } = lineFor(this, '');
    Spotlight.instance?.node.put(place).run(sequence(delay(SUM_AFTER), leave()));
    return line;
  }

  /** The same beside the fish, until it bursts. */
  private smallCounter() {
    const { x, y } = this.node;
    const line = text('', COUNT.size, { style: 'banner' });
    const place = new Node().add(line);
    place.at(clamp(x, COUNT.edge, WIDTH - COUNT.edge), y + (y < HEIGHT / 2 ? COUNT.from : -COUNT.from));
    showOnStage(place, TOLD_AFTER, FishLayer.instance.effectLayer.get(EffectLayer)?.effectNode2);
    return line;
  }

  /** It may still be moving to where everybody sees it. */
  private drawIn({ node }: Fish, seconds: number) {
    const way = during(
      seconds,
      ({ x, y }) =>
        (part) =>
          node.setPosition(lerp(x, this.node.x, part), lerp(y, this.node.y, part)),
      sineIn,
    );
    const shrinks = scaleTo(seconds, node.scaleX * SWALLOWED, node.scaleY * SWALLOWED, sineIn);
    return parallel(way, shrinks, rotateBy(seconds, 360));
  }

  override subStart() {
    const { iFishType, bornTime } = this.fishData;
    void this.fill(insideOf(iFishType, bornTime || platform.now())!);
  }

  /** The small fish is a child of the great one, so it moves and dies with it. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishUtil.removeFish(this.node);
    this.inside = type;
    carry(this.fishNode, type, inside);
  }
}
