// The player's hand of cards, from a golden flower that he has caught: one card rises from the fish and flies to the middle of the dark
// stage, where she turns three over. Above them stands what they can be, and what they are lights up there. What they pay is told
// once, and never after what they count for the day's ranking: below them, or by the great win that follows at once.
import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import {
  call,
  delay,
  fadeOut,
  fadeTo,
  leave,
  moveBy,
  moveTo,
  parallel,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
} from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { floating, livingIn, moving, row, wordsOf } from '#ui';
import type { Shower } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import { type CardNode, shade } from '../../hands/card';
import { type Card, decidingCards, type HandRow, handName } from '../../hands/hand';
import { GREAT, rankOf } from '../../rank';
import { fishArt } from '../../resources/game/table/fishArt';
import type { CaughtFish } from '../../sea/caught';
import { fishWins } from '../../sea/fishName';
import { caughtTitle, caughtWords } from '../caughtTitle';
import { comeFrom } from '../comeFrom';
import { curtain } from '../curtain';
import { USUAL } from '../greatFigure';
import { CARD_APPEARS } from './GoldenFlowerFish';

/** Seconds from the catch until the card that rises from the fish has been seen. */
const FIRST_CARD_READ = 2;
/** Seconds in which it flies to the middle. Meanwhile, the other two come out from behind it. */
const FLIES = 0.3;
/** Size of a card until then. */
const RISES = 0.7;
/** Seconds between two cards that are turned over. */
const TURNS_EVERY = 0.5;
/** Seconds of the three steps in which a card is turned over: it comes closer, shows its face, and goes back. */
const TURN = { comes: 0.13, opens: 0.16, goes: 0.12 };
/** How far down it comes: above it, one reads what is still to be hoped for. */
const COMES_DOWN = 18;
/** She stands beside the cards, so wide, and so far from their middle; before that, so far from the first one. */
const DEALER = { size: 220, aside: 428, besideFirst: 184 };
/** She hops at every card, and when the hand has its name. */
const HOPS = sequence(moveBy(0.12, 0, 20, quadOut), moveBy(0.16, 0, -20, sineIn));
/** If it is a good one, she leaps so high for joy, and turns a somersault in so many seconds. */
const LEAP = { high: 30, seconds: 0.56 };
/** So many coins burst out behind a good hand for each time the shot that it pays. */
const COINS = 0.5;
/** Seconds from the last card until the hand is named. */
const BEFORE_NAME = 0.6;
/** Space between what it can be. */
const KINDS_APART = 16;
/** Opacity of the light behind a good hand, and of what it could have been. */
const SHINES = 150;
const IDLE = 90;
/** Seconds for which its name is read, what it pays, and what it counts; and its name alone, if a great win tells the rest. */
const HAND_READ = 2.5;
const NAME_READ = 1;
/** Seconds in which all of it then shrinks, as the gold bursts out. */
const CARDS_GO = 0.5;
/** Seconds from the catch until the hand is named. */
const NAMED_AFTER = FIRST_CARD_READ + FLIES + 3 * TURNS_EVERY + BEFORE_NAME;
/** The least rank of a hand that is celebrated like the great win of any boss. */
const CELEBRATED = 2;

export class BombardGoldenFlower extends MyComponent {
  /** The card that rises from the fish. */
  readonly animPart1Node!: Node;
  /** The fish that deals them. */
  readonly dealerNode!: Node;
  /** The three cards, and all that is told beside them. */
  readonly animPart2Node!: Node;
  /** Light behind all cards, when a good hand has its name. */
  readonly shineNode!: Node;
  /** Coins behind the cards. */
  readonly gold!: Shower;
  /** Light behind each card, in their order. */
  readonly lights!: readonly Node[];
  /** What is told when all cards are open: what the hand is called, what it pays, and what it counts for the day's ranking. */
  readonly told!: readonly Node[];
  /** What the hand can be, side by side. */
  readonly kindsNode!: Node;
  /** One of these, with what it pays. */
  readonly kindSign!: (name: string, multiple: number) => Node;
  /** What it is, over its sign there. */
  readonly hitNode!: Node;
  /** The name of the hand. */
  readonly typeLabel!: Label;
  /** Its multiple. */
  readonly timeLabel!: Label;
  readonly sumLabel!: Label;
  readonly pointsLabel!: Label;
  readonly cardNodes!: readonly CardNode[];
  /** Whom the player has caught, until his cards lie there. */
  private title!: Node;
  private dying: Node | null = null;
  /** The side of the cards on which she stands, the one where she was caught: 1 is right. */
  private side = 1;
  /** The places of cards that don't make the hand what it is. */
  private idle: readonly number[] = [];
  private points = 0;
  /** How many times the shot they pay. */
  private times = 0;
  /** The sum is celebrated after the cards. */
  isGreat = false;
  /** The points of the player's best hand of today: only that one counts. */
  private best = 0;
  private pay: (from: Point) => void = () => {};
  private over = () => {};

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TRIBAL_WAR_RANK, ({ integral }) => (this.best = integral));
  }

  override start() {
    tell(ClientCmd.GAME_TRIBAL_WAR_RANK);
  }

  /** `from`: where she dies. The first card rises before her, towards the middle: there, no button covers it. */
  init({ fishType, fishStateItem, node }: CaughtFish, from: Readonly<Point>) {
    const { fishScore, fishExtraMul, fishDeadMultiple, addIntegral } = fishStateItem;
    this.times = fishDeadMultiple;
    this.isGreat = rankOf(fishDeadMultiple) >= CELEBRATED;
    const [x, y] = [from.x - CENTRE.x, from.y - CENTRE.y];
    this.side = x > 0 ? 1 : -1;
    this.animPart1Node.at(x - this.side * DEALER.besideFirst, y, { active: false });
    this.dying = node;
    const dealer = fishArt(fishType, USUAL)!;
    livingIn(dealer, (it) => void (it.lit = 1)); // her shadow would turn over with her
    this.dealerNode.add(moving(dealer, floating(6, 1.8)));
    const scale = DEALER.size / USUAL;
    this.dealerNode.at(x, y, { scale: [this.side * scale, scale], active: false });
    this.title = caughtTitle(this.node, caughtWords(fishType, fishWins(fishType)));
    this.node.put(this.title.at(0, this.title.y - CENTRE.y));
    this.sumLabel.text = `+${formatNum(fishScore)}`;
    this.timeLabel.text = `x${fishExtraMul}`;
    this.points = addIntegral;
  }

  /** `kinds`: what the hand could have been. */
  setHand(hand: HandRow, cards: readonly Card[], kinds: readonly HandRow[]) {
    this.typeLabel.text = handName(hand);
    const signs = kinds.map((kind) => this.kindSign(handName(kind), kind.multiple));
    this.kindsNode.add(row(KINDS_APART, signs));
    this.hitNode.x = signs[kinds.findIndex(({ cardType }) => cardType === hand.cardType)]?.x ?? 0;
    const deciding = decidingCards(hand, cards);
    this.idle = cards.filter((card) => !deciding.includes(card)).map(({ site }) => site);
    for (const card of cards) this.cardNodes[card.site]!.show(card);
  }

  /** Seconds from the catch until the cards have been read. */
  lasts() {
    return NAMED_AFTER + (this.isGreat ? NAME_READ : HAND_READ);
  }

  /** What the hand counts for the day's ranking. */
  rankingWords() {
    const { points, best } = this;
    return best > points ? wordsOf('hand_points', [points, best]) : wordsOf('hand_best', [points]);
  }

  /** Calls `pay` with the place of the cards when they have been read. Resolves when they have gone. */
  play(pay: (from: Point) => void) {
    this.pay = pay;
    this.node.run(
      sequence(
        delay(CARD_APPEARS),
        call(() => this.showFirst()),
        delay(FIRST_CARD_READ - CARD_APPEARS),
        call(() => this.playAnimPart2()),
      ),
    );
    return new Promise<void>((over) => (this.over = over));
  }

  /** The first card appears, and she turns to it. */
  private showFirst() {
    const { animPart1Node, dealerNode, dying } = this;
    animPart1Node.active = true;
    dealerNode.active = true;
    if (dying?.isValid) comeFrom(dying, dealerNode, DEALER.size);
  }

  /** The table steps back, also the cannons. The three cards fly to their places, and are turned over, one after the other. */
  private playAnimPart2() {
    const { node, animPart1Node, animPart2Node, cardNodes, dealerNode, isGreat } = this;
    const dark = node.put(curtain()).place({ z: -1 });
    this.title.destroy();
    animPart1Node.active = false;
    animPart2Node.active = true;
    dealerNode.run(moveTo(FLIES, this.side * DEALER.aside, 0, sineInOut));
    const from = animPart2Node.toLocal(animPart1Node.toWorld(0, 0));
    for (const { node: one } of cardNodes) {
      const fly = parallel(moveTo(FLIES, one.x, one.y, sineInOut), scaleTo(FLIES, 1));
      one.at(from.x, from.y, { scale: RISES }).run(fly);
    }
    node.run(
      sequence(
        delay(FLIES),
        ...cardNodes.flatMap((_, i) => [delay(TURNS_EVERY), call(() => this.turn(i))]),
        delay(BEFORE_NAME),
        call(() => this.nameHand()),
        delay(this.lasts() - NAMED_AFTER),
        call(() => {
          this.pay(cardNodes[1]!.node.toWorld(0, 0));
          dark.run(fadeOut(CARDS_GO));
          animPart2Node.run(scaleTo(CARDS_GO, 0.1, 0.1, sineIn));
          if (!isGreat) dealerNode.run(fadeOut(CARDS_GO));
        }),
        delay(CARDS_GO),
        call(() => this.over()),
        leave(),
      ),
    );
  }

  private turn(i: number) {
    AudioManager.instance.playEffect(AudioManager.BOMBARD_GOLDEN_FLOWER);
    const { node, back } = this.cardNodes[i]!;
    const light = this.lights[i]!;
    this.dealerNode.run(HOPS);
    node.run(
      sequence(
        parallel(moveBy(TURN.comes, 0, -COMES_DOWN, quadOut), scaleTo(TURN.comes, 0, 1.12, sineIn)),
        call(() => {
          back.active = false;
          light.place({ active: true, opacity: 0 }).run(sequence(fadeTo(TURN.opens, 255), fadeTo(0.5, 120)));
        }),
        scaleTo(TURN.opens, 1.14, 1.14, quadOut),
        parallel(moveBy(TURN.goes, 0, COMES_DOWN, sineIn), scaleTo(TURN.goes, 1.04, 0.96, sineIn)),
        scaleTo(0.2, 1, 1, backOut),
      ),
    );
  }

  /** The hand is a good one. */
  private cheer() {
    const { high, seconds } = LEAP;
    const leap = sequence(moveBy(seconds / 2, 0, high, quadOut), moveBy(seconds / 2, 0, -high, sineIn));
    return sequence(parallel(leap, rotateBy(seconds, this.side * 360, sineInOut)), repeat(2, HOPS));
  }

  private nameHand() {
    const { kindsNode, idle, lights, cardNodes, times, isGreat } = this;
    const isGood = times >= GREAT;
    this.dealerNode.run(isGood ? this.cheer() : HOPS);
    if (isGood && !isGreat) this.gold.burst(times * COINS); // a great win has its own
    kindsNode.run(fadeTo(0.3, IDLE));
    for (const site of idle) {
      lights[site]!.active = false;
      shade(cardNodes[site]!);
    }
    this.pointsLabel.text = this.rankingWords();
    const told = isGreat ? [this.hitNode] : this.told;
    for (const one of told) one.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
    if (isGood) this.shineNode.place({ active: true, scale: 0.3, opacity: SHINES }).run(scaleTo(0.4, 1, 1, backOut));
  }
}
