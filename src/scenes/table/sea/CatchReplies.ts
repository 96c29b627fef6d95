// Shows the catches that the server has decided: the bullet disappears, the seat's balance changes, the fish die, and
// their gold flies to the seat. The balance on the screen leaves out this gold until it has landed.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { isOwn } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { GOLDEN } from '#features/guide/GameSceneGuide';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '#features/guide/guideEvents';
import { bossOf } from '../bosses/bosses';
import { MOST } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import { prizeRoad } from '../effects/prizeRoad';
import { rankOf, shareOf, timesNow } from '../rank';
import { isCounting } from '../seats/runningSums';
import { BulletLayer } from '../shots/BulletLayer';
import { hasBadgeFor, isOnBadge, showBadge, showsOwnBadge } from './catchBadges';
import {
  byLeaps,
  type CaughtFish,
  caughtId,
  describe,
  hasPrizeGame,
  holdGain,
  isFeast,
  isKilled,
  LAYER_BREAKS,
  ScoreType,
  typeOf,
} from './caught';
import { COINS_AFTER } from './deaths';
import { type CatchReply, Fish, fishOf } from './Fish';
import type { FishLayer } from './FishLayer';
import { afterStage, diesOnStage, placeToDie, Spotlight } from './Spotlight';

type ChainReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;
type Balances = Pick<CatchReply, 'chairId' | 'fishscore' | 'integral' | 'magicStone' | 'countedAt'>;
type States = readonly FishStateItem[];

interface Catch {
  readonly reply?: CatchReply;
  /** Keep the gain of each fish out of the shown balance until its coins have landed. */
  readonly holds?: boolean;
  /** The first fish has taken all others along. */
  readonly isChain?: boolean;
  /** A nuclear bomb pays one sum for all fish. */
  readonly isBomb?: boolean;
  /** Where the gold comes from if the fish has left the sea. */
  readonly from?: Point;
}

const { boomFish } = FishConfig.fishType;
const { REMOVE_BOSS_COUNTDOWN } = ConstantVals;

/** Event with the fish of one reply, before anything is shown. */
export const FISH_CAUGHT = 'FISH_CAUGHT';
/** Event with the same fish, when their gold flies. */
export const FISH_PAID = 'FISH_PAID';
declare module '#engine/events' {
  interface Payloads {
    REMOVE_BULLET_BY_ID: [bulletId: number, chairId: number];
    SPECIAL_SERVER_MSG: [reply: ChainReply];
    FISH_CAUGHT: [caught: readonly CaughtFish[]];
    FISH_PAID: [caught: readonly CaughtFish[]];
    /** Offers the sum of a huge chain to a room that celebrates it in its own way. */
    showEnergyBigWin: [score: number, then?: () => void];
  }
}

/** Seconds until the coins fly of what a weapon strikes: its sum counts at once, and the coins belong to the blow. */
const STRUCK_COINS_AFTER = 0.2;
/** Seconds in which lightning leaps from one fish to the next, or less: it has met all of them when their coins burst out. */
const LEAPS = 0.09;
const ALL_STRUCK = COINS_AFTER;
/** Seconds from the reply until the sum of a chain is shown. */
const SUM_AFTER = 1;
/** Seconds in which it is read. */
const SUM_READ = 2.5;
/** A catch that pays at least so many times the shot is huge: pop-ups wait until the player has seen it. */
const HUGE = 300;
/** Seconds in which the coins of a huge catch fly to the seat and are counted into the balance. */
const COUNTED = 4;

/** The step of the tour that waits for the first catch. */
const FIRST_CATCH = 5;

export class CatchReplies extends MyComponent {
  constructor(private readonly sea: FishLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
    const { GAMESERVER_CATCH_SPE_FISH, GAMESERVER_CATCH_SPE_FISH_OTHER } = ClientCmd;
    this.regCmd(GAMESERVER_CATCH_FISH, (reply) => this.catchFish(reply));
    this.regCmd(GAMESERVER_CATCH_FISH_OTHER, (reply) => this.catchFish(reply));
    this.regCmd(GAMESERVER_CATCH_SPE_FISH, (reply) => this.catchSpecialFish(reply));
    this.regCmd(GAMESERVER_CATCH_SPE_FISH_OTHER, (reply) => this.catchSpecialFish(reply));
  }

  private catchFish(reply: CatchReply) {
    const { bulletId, chairId, gameServerFishFishState: states } = reply;
    console.debug('catchFish : ', reply);
    bus.emit(ConstantVals.REMOVE_BULLET_BY_ID, bulletId, chairId);
    showBalances(reply);
    if (LoginManager.isBackground) this.takeUnseen(states, chairId);
    else this.handleCatchFish(states, chairId, { reply, holds: true });
    keepBalances(reply);
  }

  /** A special fish was hit, which takes other fish along. */
  private catchSpecialFish(reply: ChainReply) {
    const { bulletId, chairId, speFishState: special, catchFishItems } = reply;
    showBalances(reply);
    if (bulletId < 0 || !special) return; // a bomb, which `BombResults` shows, or a miss
    console.debug('catchSpecialFish : ', reply);
    bus.emit(ConstantVals.SPECIAL_SERVER_MSG, reply); // Spare: nobody listens
    bus.emit(ConstantVals.REMOVE_BULLET_BY_ID, bulletId, chairId);
    const states = [special, ...catchFishItems];
    if (LoginManager.isBackground) {
      this.takeUnseen(states, chairId);
    } else {
      this.handleCatchFish(states, chairId, { holds: true, isChain: true });
    }
    keepBalances(reply);
  }

  /**
   * Lightning runs from the special fish through all others, which die one after the other as it meets them; the player's own also runs
   * back. If the first one dies on the stage, they do, too.
   */
  private strike([special, ...others]: readonly CaughtFish[]) {
    const { instance: stage } = Spotlight;
    const hasStage = !!special!.node && stage?.has(special!.node);
    const isMine = isOwn(special!.chairId);
    const isStaged = diesOnStage(special!.fishType, isMine);
    if (stage?.isOn && !hasStage && !isStaged) return; // somebody else has it, and keeps it: no lightning across him
    if (isStaged) for (const { node } of others) if (node) stage?.enter(node, { isDying: true });
    const take = bossOf(special!.fishType)?.takes;
    if (take) return take(special!, others);
    const from = isStaged ? placeToDie(special!.fishPos, special!.fishType) : special!.fishPos;
    // a bolt that leaves the sea would strike nobody
    const seen = others.filter(({ node }) => node && !fishOf(node).isFishAnchorOutScreen());
    const struck = byLeaps([{ ...special!, fishPos: from }, ...seen].filter(({ node }) => node));
    const leap = Math.min(LEAPS, ALL_STRUCK / struck.length);
    const isRed = special!.fishType === boomFish;
    struck.forEach(({ fishPos, node }, i) => {
      fishOf(node!).struckIn = i * leap;
      const next = struck[i + 1] ?? (isMine && struck.length > 2 ? struck[0] : undefined);
      const strikes = () => bus.emit('addLighting', fishPos, next!.fishPos, false, isRed, shareOf(isMine));
      if (next) this.scheduleOnce(strikes, i * leap);
    });
  }

  /** Tells what the player's chain has paid, where it began. Offers wait until it has been read; the panels of the table stay. */
  private tellChain({ fishType, fishPos }: CaughtFish, sum: number) {
    turns.keepCalm(SUM_AFTER + SUM_READ);
    this.scheduleOnce(() => {
      const isGreater = room.checkEnergyGame() && timesNow(sum) >= HUGE && bus.offer('showEnergyBigWin', sum);
      if (!isGreater) bus.emit('CHAIN_PAID', fishType, fishPos, sum);
    }, SUM_AFTER);
  }

  /** Shows what has happened to each fish, and lets its gold fly. */
  handleCatchFish(
    states: States,
    chairId: number,
    { reply, holds, isChain = false, isBomb = false, from }: Catch = {},
  ) {
    if (!states.length) return;
    const sum = states.reduce((all, { fishScore, addToDrawPool }) => all + fishScore + addToDrawPool, 0);
    const isHeld = !!holds && isWaitedFor(states, chairId);
    const isOnePrize = isChain && hasPrizeGame(states[0]!);
    // a neighbour's chain pays from one place
    const isHeap = isChain && !isOwn(chairId);
    const paid = isOnePrize || isHeap ? [states] : states.map((state) => [state]);
    const caught = states.map((state, i) => {
      const hold = isHeld ? holdGain(paid[i] ?? [], chairId) : undefined;
      return describe(state, chairId, this.find(state), hold, from);
    });
    if (isChain) {
      if (caught.length > 1)
        caught[0] = { ...caught[0]!, chainScore: sum, chain: caught.map(({ fishPos }) => fishPos) };
      this.strike(caught);
    }
    bus.emit(FISH_CAUGHT, caught);
    if (isOwn(chairId) && caught.some(isHuge)) frame.after(COINS_AFTER, turns.takeScreen(COUNTED));
    // While a gun, hammer, drill or lightning works, its running sum is what counts, also beside what the cannon had fired before; only who
    // dies on the stage, and what the player's free gun catches of worth, has a sum of its own. A chain is told by one, too.
    const isCounted = isChain || isCounting(chairId);
    for (const fish of caught) this.showHit(fish, reply, isBomb, isCounted);
    if (isBomb) for (const { fishPos } of caught) bus.emit(ConstantVals.BOMB_FISH, fishPos);
    const isTold = (fish: CaughtFish) => isOnStage(fish) || isWorthTelling(fish);
    const isSummed = (fish: CaughtFish) => isCounted && !isHeap && (isChain || !isTold(fish));
    const coinsAfter = isCounted && !isChain ? STRUCK_COINS_AFTER : COINS_AFTER;
    this.scheduleOnce(() => this.payOut(caught, isBomb, isSummed, isHeap), coinsAfter);
    if (!isChain || isOnePrize) return;
    this.tellByBadge(heapOf(caught));
    if (!isHeap) this.tellChain(caught[0]!, sum);
  }

  private showHit(fish: CaughtFish, reply: CatchReply | undefined, isBomb: boolean, isCounted: boolean) {
    const { fishStateItem: state, node } = fish;
    if (isKilled(state)) this.kill(fish, reply, isBomb, isCounted);
    else if (isShieldHit(state)) loseLayer(state, node, fish.chairId);
    if (isPaidLayer(state)) flyGold(fish, isCounted);
  }

  private kill(fish: CaughtFish, reply: CatchReply | undefined, isBomb: boolean, isCounted: boolean) {
    const { fishId, fishType, chairId, node, fishStateItem: state } = fish;
    this.sea.fishById.delete(fishId);
    this.sea.dieAndRemoveFish(node, chairId, state, reply, isBomb);
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishId}`);
    if (isBomb) return;
    if (!isCounted) this.tellByBadge(fish);
    bossOf(fishType)?.caught?.(fish);
    if (hasPrizeGame(state)) prizeRoad.start(fish);
  }

  /** A badge tells what a neighbour has caught; the player's own sum stands where the fish was. */
  private tellByBadge(fish: CaughtFish) {
    const { chairId } = fish;
    if (!(isOwn(chairId) ? hasBadgeFor(fish) : isOnBadge(fish))) return;
    const { CoinLightMove, CoinLightMove_o } = AudioManager;
    AudioManager.instance.playEffect(isOwn(chairId) ? CoinLightMove : CoinLightMove_o);
    if (isOwn(chairId)) return;
    const hasFace = showsOwnBadge(fish);
    // if it would cover a boss, or a prize that he plays for, the flying coins alone show what he has won
    const isFree = () => hasFace || !(prizeRoad.isWonBy(chairId) || this.sea.isBossNear(badgeAt(chairId), MOST.height));
    afterStage(() => isFree() && showBadge(fish));
  }

  /** The page is hidden: the fish are removed and the gold is paid without any show. */
  private takeUnseen(states: States, chairId: number) {
    for (const state of states) {
      const node = this.find(state);
      if (isShieldHit(state)) loseLayer(state, node, chairId);
      if (!isKilled(state)) continue;
      const fishId = caughtId(state);
      this.sea.fishById.delete(fishId);
      bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishId}`);
      if (hasPrizeGame(state)) prizeRoad.skip({ chairId, fishId, fishType: typeOf(state) });
      const fish = node?.get(Fish);
      if (fish) fish.isDie = true;
      if (node) this.sea.backgroundEnd(node);
    }
  }

  /** The player has seen the fish die: now their gold flies, for `isHeap` from one place. */
  private payOut(
    caught: readonly CaughtFish[],
    isBomb: boolean,
    isSummed: (fish: CaughtFish) => boolean,
    isHeap: boolean,
  ) {
    if (isOwn(caught[0]!.chairId)) this.guide(caught);
    if (isBomb) bus.emit(ConstantVals.SHAKE_BG_ANIM, 'screen_shake_down');
    const paying =
      isBomb || paysForAll(caught[0]!) ? [] : caught.filter(paysAtOnce).map((fish) => this.whereItIs(fish));
    for (const fish of isHeap && paying.length ? [heapOf(paying)] : paying)
      flyGold(fish, isSummed(fish) || isOnBadge(fish) || bossOf(fish.fishType)?.isSummed?.(fish));
    bus.emit(FISH_PAID, caught);
  }

  /** The shot may have knocked the fish back since: its gold bursts out of it, and not beside it. */
  private whereItIs(fish: CaughtFish): CaughtFish {
    const { node } = fish;
    return node?.live ? { ...fish, fishPos: this.sea.node.toLocal(node.toWorld(0, 0)) } : fish;
  }

  private guide(caught: readonly CaughtFish[]) {
    if (PlayerData.checkGuideById(FIRST_CATCH)) {
      const { guideNode } = this.sea;
      const goFunc = () => {
        guideEventClose(FIRST_CATCH);
        void sendOpenTask('XS_10001', FIRST_CATCH + 1);
      };
      guideEventTrigger({ id: FIRST_CATCH, highlightNode: guideNode, parentNode: guideNode, goFunc });
    }
    if (caught.some(({ fishStateItem: state }) => state.addToDrawPool)) guideEventClose(GOLDEN);
  }

  private find({ catchFishItem: fish }: FishStateItem) {
    return fish ? this.sea.getFishByMainID(fish.mainId, fish.subId) : null;
  }
}

const isShieldHit = ({ scoreType }: FishStateItem) => scoreType === ScoreType.shieldHit;
/** Whether the fish pays for each layer of its shield that breaks. */
const isPaidLayer = (state: FishStateItem) => isShieldHit(state) && !!bossOf(typeOf(state))?.paidLayer;

/** Whether the fish dies on the stage. */
const isOnStage = ({ fishStateItem: state, fishType, chairId }: CaughtFish) =>
  isKilled(state) && diesOnStage(fishType, isOwn(chairId));

/** The free gun fires for long: its winner sees which of his catches were worth most, unless a boss has the stage meanwhile. */
const isWorthTelling = ({ chairId, fishDeadMultiple }: CaughtFish) =>
  isOwn(chairId) && BulletLayer.instance.isFreeBullet && rankOf(fishDeadMultiple) > 0 && !Spotlight.instance?.isOn;

/**
 * Whether the balance waits for the coins: it would tell how a prize game ends, or a boss who pays by himself. Small catches of the
 * neighbours are in theirs at once.
 */
const isWaitedFor = (states: States, chairId: number) =>
  isOwn(chairId) ||
  states.some((state) => hasPrizeGame(state) || (isKilled(state) && !!bossOf(typeOf(state))?.paysItself));

/** A boss with a prize game blocks pop-ups by itself. */
const isHuge = ({ fishDeadMultiple, fishType }: CaughtFish) => fishDeadMultiple >= HUGE && !bossOf(fishType)?.prize;

/** What a chain has won, as if its first fish had paid all of it. */
function heapOf(caught: readonly CaughtFish[]): CaughtFish {
  const [first] = caught as readonly [CaughtFish];
  const sum = (amount: (fish: CaughtFish) => number) => caught.reduce((all, fish) => all + amount(fish), 0);
  const fishStateItem = {
    ...first.fishStateItem,
    fishScore: sum((fish) => fish.fishStateItem.fishScore),
    addToDrawPool: sum((fish) => fish.fishStateItem.addToDrawPool),
  };
  const fishScore = sum((fish) => fish.fishScore);
  const fishDeadMultiple = sum((fish) => fish.fishDeadMultiple);
  return { ...first, fishStateItem, fishScore, fishDeadMultiple };
}

/** A fish with a prize game pays at the end of the game, and some bosses pay by themselves. */
const paysAtOnce = (fish: CaughtFish) => {
  const { fishStateItem: state, fishType } = fish;
  return !hasPrizeGame(state) && !isPaidLayer(state) && !bossOf(fishType)?.paysItself?.(fish);
};

/** Whether the prize game of this fish pays for all that it has taken along, too. */
const paysForAll = ({ chainScore, fishStateItem }: CaughtFish) => !!chainScore && hasPrizeGame(fishStateItem);

/** The fish lives on, and shows how much of its shield is left. */
function loseLayer({ curShield }: FishStateItem, node: Node | null, chairId: number) {
  const fish = node?.get(Fish);
  if (!fish) return;
  fish.isFought ||= isOwn(chairId);
  fish.loseLayer(curShield, chairId);
}

/** Shows the seat's balances as the server gave them, less the winnings that are still flying. */
const showBalances = ({ chairId, fishscore: gold, integral, magicStone }: Balances) =>
  bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { gold, integral, magicStone });

/**
 * Stores the player's own balances. Call it last: winnings that have yet to fly are then held back, and none shows too
 * early.
 */
export function keepBalances({ chairId, fishscore: score, magicStone, countedAt }: Omit<Balances, 'integral'>) {
  if (!isOwn(chairId)) return;
  const toolsChange = magicStone ? [{ id: ITEM.magicStone, count: magicStone }] : [];
  PlayerData.decode({ score, isSelf: 1, countedAt, toolsChange });
}

/** Seconds that the coins and the sum of a fish wait, so that the player sees it die first. */
function getFishDeadDelayTime({ fishType, chairId, node, fishStateItem }: CaughtFish) {
  if (!node) return 0;
  if (isPaidLayer(fishStateItem)) return LAYER_BREAKS;
  const { fishAnimationTypes, coinsLate } = TableConfig;
  const { gameTypeId } = room;
  if (diesOnStage(fishType, isOwn(chairId))) return 0.7;
  if (fishAnimationTypes[gameTypeId]?.[fishType] === 'spinning') return 0.25;
  return coinsLate[gameTypeId]?.includes(fishType) ? 0.2 : 0;
}

/** Lets the gold fly from the fish to its catcher, whose balance grows when it lands. */
export function flyGold(fish: CaughtFish, isSilent = false) {
  const { fishPos, chairId, fishScore, fishDeadMultiple: multiple, fishStateItem, hold } = fish;
  const look = {
    addToDrawPool: fishStateItem.addToDrawPool,
    multiple,
    hold,
    payer: isKilled(fishStateItem) ? fish.fishType : undefined, // who only loses a shield has not been caught
    sign: isPaidLayer(fishStateItem) ? bossOf(fish.fishType)?.paidLayer : undefined,
    isGreat: isFeast(fish),
    isStar: isOnStage(fish),
    isSilent,
    dying: isOwn(chairId) ? undefined : fish.chain,
  };
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, fishPos, chairId, fishScore, look, getFishDeadDelayTime(fish));
}
