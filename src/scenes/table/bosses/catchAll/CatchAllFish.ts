// A great mouth with a small fish in its bubble. Whoever catches it also gets all others of that fish's kind: it swallows them.

import { insideOf } from '#core/fish/insideOf';
import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { quadOut, sineIn } from '#engine/ease';
import { frame } from '#engine/frame';
import { distance, lerp, type Point } from '#engine/geometry';
import { call, delay, during, leave, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { HEIGHT } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { livingIn, moving, swell, text } from '#ui';
import { landingRing } from '#ui/table';
import { EffectLayer } from '../../effects/EffectLayer';
import { placeAt } from '../../effects/gainPlaces';
import { overlaps, takenPlaces } from '../../effects/places';
import { isGreat } from '../../rank';
import { carry } from '../../resources/game/table/fishArt';
import { end } from '../../sea/deaths';
import { Fish, fishOf } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { figureOf } from '../../sea/FishPlaces';
import { FishUtil } from '../../sea/FishUtil';
import { type Finale, perform } from '../../sea/finales';
import { fishName } from '../../sea/fishName';
import { Mates } from '../../sea/Mates';
import { insideFree, Spotlight } from '../../sea/Spotlight';
import { matesOf } from '../../shots/catching';
import { roomOfBadge } from '../bossBadge';
import { showOnStage } from '../showOnStage';

/**
 * Seconds from the catch until the first fish is drawn in: until then, his fright is seen. `all`: from then until the last one is,
 * `each`: for which each is on its way, `laughs`: for which he enjoys it, and the last count is read.
 */
const DRAWS = {
  own: { after: 0.5, all: 1.6, each: 0.45, laughs: 0.8 },
  neighbours: { after: 0.5, all: 0.9, each: 0.4, laughs: 0.5 },
};
const drawsFor = (chairId: number) => (isOwn(chairId) ? DRAWS.own : DRAWS.neighbours);
/** Seconds from the catch until it has swallowed all. */
const fullAfter = ({ after, all, each }: typeof DRAWS.own) => after + all + each;
/** Seconds from the catch until its bubble bursts. */
const endsAfter = (draws: typeof DRAWS.own) => fullAfter(draws) + draws.laughs;
/** How small a fish is when it disappears in the mouth. */
const SWALLOWED = 0.35;
/** Seconds until it bursts, once it is full. */
const BURSTS = 0.42;
/** Seconds until it has whirled away. */
const FLOWN = 1.2;
/** Seconds from the catch until its sum covers the sea. */
export const SUM_AFTER = endsAfter(DRAWS.own) + BURSTS + 0.2;
/** Seconds from a neighbour's catch until his badge comes: the sum on it grows with the first fish that is swallowed. */
export const TOLD_AFTER = DRAWS.neighbours.after + DRAWS.neighbours.each;
/** The same until his gold flies: as it bursts. */
export const PAYS_AFTER = endsAfter(DRAWS.neighbours) + BURSTS;

/** What it has swallowed is counted below its mouth, or above its eyes, and a little `aside` of that if need be. `letters`: their size. */
const COUNT = { below: 126, above: 170, aside: [0, 90, -90, 180, -180], letters: { own: 42, neighbours: 30 } };
/** So many times as far as usual it keeps away from the sides while it swallows for the player: there are buttons, and the count is wide. */
const KEEPS_AWAY = 2;
/** How much it swells with each. */
const SWELLS = 1.15;

/** In front of all that swim to its mouth. */
const IN_FRONT = 100;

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

/**
 * The sea around a neighbour's is bright, and others swim there: where the count covers neither a great one nor what is read. His own badge,
 * which comes at the same time, stays free in any case.
 */
function bestFor(line: Label, chairId: number, spots: readonly Point[], hub: EffectLayer) {
  const great = FishLayer.instance.fishArray.filter((one) => isGreat(fishOf(one).fishData.iFishType)).map(figureOf);
  const taken = [...great, ...takenPlaces(hub)];
  const badge = roomOfBadge(chairId);
  const beside = spots.filter(({ x, y }) => !overlaps(badge, placeAt(line, x, y)));
  return beside.find(({ x, y }) => !taken.some((box) => overlaps(box, placeAt(line, x, y)))) ?? beside[0];
}

export class CatchAllFish extends Fish {
  override reaches = KEEPS_AWAY;

  override shines() {
    return endsAfter(drawsFor(this.caughtBy)) + BURSTS;
  }

  override die(_?: FishStateItem, chairId = this.caughtBy) {
    const draws = drawsFor(chairId);
    frame.after(fullAfter(draws), () => this.laugh(), this.node);
    frame.after(endsAfter(draws), () => perform(this, BURSTING), this.node);
  }

  /** He has had his fill. */
  private laugh() {
    livingIn(this.fishNode, (it) => {
      it.glare?.();
      it.triumph?.();
    });
  }

  /** Draws them in one by one, the nearest first, and counts them. */
  swallow(prey: readonly Fish[], chairId: number) {
    const { node, inside } = this;
    const awayFrom = (fish: Fish) => distance(fish.node, node);
    const draws = drawsFor(chairId);
    let line: Label | undefined;
    let swallowed = 0; // a slow frame may show several at once, in any order
    [...prey]
      .sort((one, other) => awayFrom(one) - awayFrom(other))
      .forEach((fish, i) => {
        const gulp = call(() => {
          node.run(swell(1.12));
          livingIn(this.fishNode, (it) => {
            it.glare?.();
            it.gulp?.();
          });
          AudioManager.instance.playEffect(AudioManager.CoinLightMove);
          if (!inside) return;
          const count = (fish: number) => `${fish} × ${fishName(inside)}`;
          line ??= this.counter(count(prey.length), chairId); // there is room for all of them
          if (!line.isValid) return;
          line.text = count(++swallowed);
          line.run(swell(SWELLS));
        });
        fish.fate = () =>
          end(fish, delay(draws.after + (i * draws.all) / prey.length), this.drawIn(fish, draws.each), gulp);
      });
  }

  /** The line that counts them, until it bursts. By the first one, it has come to where it stays. */
  private counter(count: string, chairId: number) {
    const { x, y } = this.node;
    const isMine = isOwn(chairId);
    const line = text(count, COUNT.letters[isMine ? 'own' : 'neighbours'], { style: 'banner' });
    const hub = FishLayer.instance.effectLayer.get(EffectLayer);
    const half = (line.width * SWELLS) / 2;
    const heights = [y + COUNT.above, y - COUNT.below];
    if (y >= HEIGHT / 2) heights.reverse();
    const spots = COUNT.aside.flatMap((aside) =>
      heights.map((high) => ({ x: insideFree({ x: x + aside, y }, half, 0).x, y: high })),
    );
    const at = (hub && !isMine && bestFor(line, chairId, spots, hub)) || spots[0]!;
    const place = new Node().add(line).at(at.x, at.y, { z: IN_FRONT });
    const draws = drawsFor(chairId);
    const seconds = endsAfter(draws) + BURSTS - draws.after - draws.each;
    // his prize has its turn already, which would end `showOnStage`
    if (isMine) Spotlight.instance?.node.put(place).run(sequence(delay(seconds), leave()));
    else showOnStage(place, seconds, hub?.effectNode2);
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
    this.node.addComponent(new Mates(() => (this.isFishAnchorOutScreen() ? [] : matesOf(this, FishLayer.instance))));
  }
}
