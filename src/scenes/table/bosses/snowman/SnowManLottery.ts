// The snowman's prize game: icy coins hide gems in three colours. The first colour with three gems wins the points that
// are written beside it.

import { countDownFor } from '#core/player/countDown';
import { BulletPause } from '#core/popups/BulletPause';
import { Button } from '#engine/button';
import { Animation } from '#engine/clips';
import { backOut, sineIn, sineInOut } from '#engine/ease';
import { call, delay, fadeOut, moveTo, parallel, played, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { platform } from '#engine/platform';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { Prize } from '../../effects/Prize';
import { playClip } from '../icePieces';
import { COLOURS, drawGems, promisedPoints } from './gemPicks';

/** Seconds from the opening until the rules are shown. */
const RULES_AFTER = 2;
/** Seconds from the opening until the first count-down begins. */
const COUNTS_AFTER = 5;
/** Seconds of the count-down. After that, a coin turns by itself. */
const COUNTS_FROM = 10;
/** Seconds in which a gem flies from its coin to its row. */
const GEM_FLIES = 0.5;
/** Scale of a gem as it lands in its row. */
const GEM_SHRINKS_TO = 0.55;
/** Seconds for which the winning row is shown. */
const CHEERS = 3;
/** Seconds in which the game then shrinks. */
const SHRINKS = 0.3;

export class SnowManLottery extends BulletPause {
  /** The coins. Each has a clip "turn", and the nodes "coin/front/ground" and "coin/front/gem". */
  readonly coinNodes!: readonly Node[];
  readonly gemstoneSpriteFrames!: readonly Picture[];
  readonly gemstoneBgSpriteFrames!: readonly Picture[];
  /** By colour, like the next three: the places for gems in its row, with a clip "fill". */
  readonly grooves!: readonly (readonly Node[])[];
  /** The light of a row that lacks only one gem. */
  readonly nearly!: readonly Node[];
  /** The points that a row promises. */
  readonly leftLabels!: readonly Label[];
  /** The whole row. */
  readonly leftGroups!: readonly Node[];
  readonly countDownLabel!: Label;
  /** The rules. */
  readonly descNode!: Node;
  readonly bottomTips!: Node;
  /** Everything that fades when a row has won. */
  readonly board!: Node;
  /** Creates the light behind the winning row. */
  readonly cheer!: () => Node;
  /** The colour that wins. */
  private section = 0;
  private gems: number[] = [];
  /** Number of picks so far. */
  private times = 0;
  /** Number of gems in each row. */
  private readonly filled = [0, 0, 0];
  private readonly touched = new Set<Node>();
  private isLocked = false;
  private stopTimer = () => {};
  private over = () => {};

  /** Resolves when the game has disappeared. */
  play({ fish }: Prize) {
    this.section = Math.floor(platform.now()) % COLOURS;
    this.gems = drawGems(this.section);
    const points = promisedPoints(this.section, fish.fishStateItem.addIntegral);
    this.leftLabels.forEach((label, colour) => void (label.text = points[colour]!));
    this.scheduleOnce(() => this.showRules(true), RULES_AFTER);
    this.scheduleOnce(this.startCountDown, COUNTS_AFTER);
    return new Promise<void>((over) => {
      this.over = over;
    });
  }

  showRules(isShown = !this.descNode.active) {
    this.descNode.active = isShown;
  }

  // ── if the player hesitates ──

  startCountDown() {
    this.showRules(false);
    this.countDownLabel.active = true;
    const pick = () => void this.onTouchCoin(this.coinNodes.find((one) => !this.touched.has(one))!);
    this.stopTimer = countDownFor(this.countDownLabel, COUNTS_FROM, pick);
  }

  private stopCountDown() {
    this.unschedule(this.startCountDown);
    this.stopTimer();
    this.countDownLabel.active = false;
  }

  // ── picks ──

  async onTouchCoin(coin: Node) {
    if (this.isLocked || this.touched.has(coin)) return;
    this.isLocked = true;
    this.touched.add(coin);
    this.stopCountDown();
    this.showRules(false);
    this.bottomTips.active = false;
    coin.get(Button)!.interactable = false;
    const colour = this.gems[this.times++]!;
    const ground = coin.find('coin/front/ground') as Sprite;
    const gem = coin.find('coin/front/gem') as Sprite;
    ground.picture = this.gemstoneBgSpriteFrames[colour]!;
    gem.picture = this.gemstoneSpriteFrames[colour]!;
    await playClip(coin, 'turn');
    await this.flyHome(gem, colour);
    if (this.times === this.gems.length) return this.win();
    this.isLocked = false;
    this.startCountDown();
  }

  /** The gem flies to its row. */
  private async flyHome(gem: Sprite, colour: number) {
    this.node.adopt(gem);
    const groove = this.grooves[colour]![this.filled[colour]!]!;
    const { x, y } = this.node.toLocal(groove.toWorld(0, 0));
    const flight = parallel(moveTo(GEM_FLIES, x, y, sineInOut), scaleTo(GEM_FLIES, GEM_SHRINKS_TO));
    await this.alive(played(gem, flight));
    gem.destroy();
    groove.get(Animation)!.play('fill');
    const gems = ++this.filled[colour]!;
    this.nearly[colour]!.active = gems >= 2; // the third one wins
  }

  // ── the end ──

  private win() {
    const winner = this.leftGroups[this.section]!;
    this.node.adopt(winner);
    winner.put(this.cheer()).zIndex = -1;
    for (const other of [this.board, ...this.leftGroups]) if (other !== winner) other.run(fadeOut(0.4));
    winner.run(parallel(moveTo(0.5, 0, -44, sineInOut), scaleTo(0.6, 1.9, 1.9, backOut)));
    const over = call(() => this.over());
    this.node.run(sequence(delay(CHEERS), scaleTo(SHRINKS, 0.1, 0.1, sineIn), over));
  }
}
