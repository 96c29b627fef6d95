// The snowman's prize game: icy coins hide gems in three colours. The first colour with three gems wins the points that
// its field promises.

import { formatNum } from '#core/base/amounts';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { Button } from '#engine/button';
import { Animation } from '#engine/clips';
import { backOut, sineInOut } from '#engine/ease';
import { call, delay, fadeIn, fadeOut, fadeTo, moveTo, parallel, played, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { platform } from '#engine/platform';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { livingIn, swell } from '#ui';
import type { Prize } from '../../effects/Prize';
import { playClip, tellPointsWorth } from '../icePieces';
import { ChoiceTimer } from '../timeToChoose';
import { COLOURS, drawGems, promisedPoints } from './gemPicks';

/** The coins turn so many times as fast as in other games: one is as good as another, and the gold was the greater prize. */
const PACE = 1.5;
/** Seconds in which a gem flies from its coin to its field. */
const GEM_FLIES = 0.5;
/** Seconds for which the snowman is glad with the player of each gem. */
const GLAD = 1.2;
/** Scale of a gem as it lands in its field. */
const GEM_SHRINKS_TO = 0.55;
/** Opacity of a coin that has been turned. */
const USED_COIN = 150;
/** Seconds for which the winning field is shown. */
const CHEERS = 3;
/** It comes to the place beside the snowman, and grows there: further right, it would reach out of the picture. In seconds. */
const WINNER = { x: 178, y: 0, size: 2, comes: 0.3, grows: 0.3 };
/** Seconds in which the game then fades. */
const GAME_FADES = 0.3;

export class SnowManLottery extends BulletPause {
  /** The coins. Each has a clip "turn", and the nodes "coin/front/ground" and "coin/front/gem". */
  readonly coinNodes!: readonly Node[];
  readonly gemstoneSpriteFrames!: readonly Picture[];
  readonly gemstoneBgSpriteFrames!: readonly Picture[];
  /** By colour, like the next three: the places for gems in its field, with a clip "fill". */
  readonly grooves!: readonly (readonly Node[])[];
  /** The light of a field that lacks only one gem. */
  readonly nearly!: readonly Node[];
  /** The points that a field promises. */
  readonly leftLabels!: readonly Label[];
  /** The whole field. */
  readonly leftGroups!: readonly Node[];
  readonly countDownLabel!: Label;
  /** The invitation. It stays until the last pick. */
  readonly bottomTips!: Node;
  /** Everything that fades when a field has won. */
  readonly board!: Node;
  readonly snowman!: Node;
  /** Says what he has won. */
  readonly wonLabel!: Node;
  /** What they are worth. */
  readonly worthLabel!: Label;
  /** Creates the light behind the winning field. */
  readonly cheer!: () => Node;
  /** The colour that wins. */
  private section = 0;
  private gems: number[] = [];
  /** Number of picks so far. */
  private times = 0;
  /** Number of gems in each field, or on their way there. */
  private readonly filled = [0, 0, 0];
  private readonly touched = new Set<Node>();
  private isLocked = false;
  private timer?: ChoiceTimer;
  private over = () => {};

  /** Resolves when the game has faded. */
  play({ fish }: Prize) {
    this.section = Math.floor(platform.now()) % COLOURS; // any will do: the server has only decided the points
    this.gems = drawGems(this.section);
    const won = fish.fishStateItem.addIntegral;
    const points = promisedPoints(this.section, won);
    this.leftLabels.forEach((label, colour) => void (label.text = formatNum(points[colour]!)));
    void tellPointsWorth(won, this.worthLabel);
    this.timer = new ChoiceTimer(
      this.countDownLabel,
      () => void this.onTouchCoin(this.coinNodes.find((one) => !this.touched.has(one))!),
    );
    this.timer.start();
    return new Promise<void>((over) => {
      this.over = over;
    });
  }

  // ── picks ──

  async onTouchCoin(coin: Node) {
    if (this.isLocked || this.touched.has(coin)) return;
    this.isLocked = true;
    this.touched.add(coin);
    this.timer?.stop();
    coin.get(Button)!.interactable = false;
    const colour = this.gems[this.times++]!;
    const isLast = this.times === this.gems.length;
    this.bottomTips.active = !isLast;
    const ground = coin.find('coin/front/ground') as Sprite;
    const gem = coin.find('coin/front/gem') as Sprite;
    ground.picture = this.gemstoneBgSpriteFrames[colour]!;
    gem.picture = this.gemstoneSpriteFrames[colour]!;
    AudioManager.instance.playEffect('sound/ice/coin_turn');
    livingIn(this.snowman, (it) => it.writhe?.());
    await playClip(coin, 'turn', PACE);
    coin.run(fadeTo(0.3, USED_COIN));
    const landed = this.flyHome(gem, colour);
    if (isLast) {
      this.nearly.forEach((light, i) => void (light.active = i === colour)); // the others have lost
      return landed.then(() => this.win());
    }
    this.isLocked = false; // nobody has to wait for a gem that flies
    this.timer?.start();
  }

  /** A copy of the gem flies to its field; the coin keeps showing it. */
  private async flyHome(shown: Sprite, colour: number) {
    const from = this.node.toLocal(shown.toWorld(0, 0));
    const gem = this.node.put(new Sprite(shown.picture, [shown.width, shown.height]).at(from.x, from.y));
    const gems = ++this.filled[colour]!;
    const groove = this.grooves[colour]![gems - 1]!;
    const { x, y } = this.node.toLocal(groove.toWorld(0, 0));
    const flight = parallel(moveTo(GEM_FLIES, x, y, sineInOut), scaleTo(GEM_FLIES, GEM_SHRINKS_TO));
    await this.alive(played(gem, flight));
    gem.destroy();
    AudioManager.instance.playEffect('sound/ice/gem_slot');
    groove.get(Animation)!.play('fill');
    if (this.times < this.gems.length) this.nearly[colour]!.active = gems >= 2; // the third one wins
    livingIn(this.snowman, (it) => {
      it.glare?.();
      it.triumph?.(GLAD);
    });
  }

  // ── the end ──

  private win() {
    const winner = this.leftGroups[this.section]!;
    this.node.adopt(winner);
    winner.put(this.cheer()).zIndex = -1;
    for (const other of [this.board, ...this.leftGroups]) if (other !== winner) other.run(fadeOut(0.4));
    AudioManager.instance.playEffect('sound/ice/gem_win');
    const { x, y, size, comes, grows } = WINNER;
    winner.run(sequence(moveTo(comes, x, y, sineInOut), scaleTo(grows, size, size, backOut)));
    livingIn(this.snowman, (it) => it.triumph?.());
    this.wonLabel.place({ active: true, opacity: 0 }).run(sequence(delay(comes + grows), fadeIn(0.1), swell()));
    const over = call(() => this.over());
    this.node.run(sequence(delay(CHEERS), fadeOut(GAME_FADES), over));
  }
}
