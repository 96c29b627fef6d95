// Shows the catches that the server has decided: the bullet disappears, the seat's balance changes, the fish die, and
// their gold flies to the seat. The balance on the screen leaves out this gold until it has landed.

import { ConstantVals } from '#core/base/ConstantVals';
import { randomArray } from '#core/base/chance';
import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { ITEM } from '#core/items/ids';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { GOLDEN } from '#features/guide/GameSceneGuide';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '#features/guide/guideEvents';
import { bossOf } from '../bosses/bosses';
import { BADGE, badgeAt } from '../effects/badges';
import { prizeRoad } from '../effects/prizeRoad';
import { type CaughtFish, caughtId, describe, hasPrizeGame, holdGain, isKilled, isOwn, typeOf } from './caught';
import { type CatchReply, Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';

type ChainReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;
type Balances = Pick<CatchReply, 'chairId' | 'fishscore' | 'integral' | 'magicStone' | 'countedAt'>;
type States = readonly FishStateItem[];

interface Catch {
  /** Keep the gain of each fish out of the shown balance until its coins have landed. */
  readonly holds?: boolean;
  /** The first fish has taken all others along. */
  readonly isChain?: boolean;
  /** A nuclear bomb pays one sum for all fish: each fish only shows what it was worth. */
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
    /** Offers the sum of a chain to a room that celebrates it in its own way. */
    showEnergyBigWin: [score: number, then?: () => void];
  }
}

/** Seconds from the reply until the coins fly. */
const COINS_AFTER = 0.7;
/** Seconds from the reply until the sum of a chain is shown. */
const SUM_AFTER = 2;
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
    else this.handleCatchFish(states, chairId, { holds: true });
    keepBalances(reply);
  }

  /** A special fish was hit, which takes other fish along. */
  private catchSpecialFish(reply: ChainReply) {
    const { bulletId, chairId, speFishState: special, catchFishItems } = reply;
    showBalances(reply);
    if (bulletId < 0 || !special) return; // a bomb, which `BombResults` shows, or a miss
    console.debug('catchSpecialFish : ', reply);
    bus.emit(ConstantVals.SPECIAL_SERVER_MSG, reply);
    bus.emit(ConstantVals.REMOVE_BULLET_BY_ID, bulletId, chairId);
    const states = [special, ...catchFishItems];
    if (LoginManager.isBackground) {
      this.takeUnseen(states, chairId);
    } else {
      const sum = this.handleCatchFish(states, chairId, { holds: true, isChain: true });
      if (isOwn(chairId)) this.scheduleOnce(() => this.showSum(sum), SUM_AFTER);
    }
    keepBalances(reply);
  }

  private showSum(sum: number) {
    const isGreater = room.checkEnergyGame() && bus.offer('showEnergyBigWin', sum);
    if (!isGreater) bus.emit(ConstantVals.PLAY_EXCELLENT, sum);
  }

  /**
   * Shows what has happened to each fish, and lets its gold fly. Returns the sum of all, including what has gone into
   * the prize pool.
   */
  handleCatchFish(states: States, chairId: number, { holds, isChain = false, isBomb = false, from }: Catch = {}) {
    if (!states.length) return 0;
    // ordinary catches of the neighbours are in their balances at once
    const isHeld = holds && (isOwn(chairId) || states.some(hasPrizeGame));
    const caught = states.map((state) => {
      const hold = isHeld ? holdGain(state, chairId) : undefined;
      return describe(state, chairId, this.find(state), hold, from);
    });
    if (isChain) this.strike(caught);
    bus.emit(FISH_CAUGHT, caught);
    for (const fish of caught) {
      const { fishStateItem: state } = fish;
      if (isKilled(state)) this.kill(fish, isBomb);
      else if (isShieldHit(state)) loseLayer(state, fish.node);
      if (!isPaidLayer(state)) continue;
      showWinnersBadge(fish, null, BADGE.layer);
      flyGold(fish);
    }
    if (isBomb) for (const { fishPos } of caught) bus.emit(ConstantVals.BOMB_FISH, fishPos);
    this.scheduleOnce(() => this.payOut(caught, isBomb), COINS_AFTER);
    return states.reduce((all, { fishScore, addToDrawPool }) => all + fishScore + addToDrawPool, 0);
  }

  /** Lightning runs from the special fish through all others, and back. */
  private strike([special, ...others]: readonly CaughtFish[]) {
    const struck = [special!, ...randomArray(others)].filter(({ node }) => node);
    struck.forEach(({ fishPos }, i) => {
      const next = struck[i + 1] ?? (struck.length > 2 ? struck[0] : undefined);
      const isRed = special!.fishType === boomFish;
      if (next) bus.emit('addLighting', fishPos, next.fishPos, false, isRed);
    });
  }

  private kill(fish: CaughtFish, isBomb: boolean) {
    const { fishId, fishType, chairId, node, fishStateItem: state } = fish;
    this.sea.fishById.delete(fishId);
    this.sea.dieAndRemoveFish(node, chairId, state, isBomb);
    if (isBomb) return;
    tellByBadge(fish);
    bossOf(fishType)?.caught?.(fish);
    if (!hasPrizeGame(state)) return;
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishId}`);
    prizeRoad.start(fish);
  }

  /** The page is hidden: the fish are removed and the gold is paid without any show. */
  private takeUnseen(states: States, chairId: number) {
    for (const state of states) {
      const node = this.find(state);
      if (isShieldHit(state)) loseLayer(state, node);
      if (!isKilled(state)) continue;
      const fishId = caughtId(state);
      this.sea.fishById.delete(fishId);
      bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishId}`);
      if (hasPrizeGame(state)) prizeRoad.skip({ chairId, fishId, fishType: typeOf(state) });
      if (node) this.sea.backgroundEnd(node);
    }
  }

  /** The player has seen the fish die: now their gold flies. A fish with a prize game pays at the end of the game. */
  private payOut(caught: readonly CaughtFish[], isBomb: boolean) {
    this.guide(caught);
    if (isBomb) bus.emit(ConstantVals.SHAKE_BG_ANIM, 'screen_shake_down');
    for (const fish of caught) {
      const { fishPos, fishScore, chairId, fishStateItem: state } = fish;
      const isPaid = hasPrizeGame(state) || isPaidLayer(state);
      if (isBomb) bus.emit(ConstantVals.SHOW_GOLD_NUMS, fishPos, fishScore, isOwn(chairId));
      else if (!isPaid) flyGold(fish);
    }
    bus.emit(FISH_PAID, caught);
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
    const isTarget = caught.some(({ fishType }) => FishUtil.isTarget(fishType));
    if (isTarget && PlayerData.checkGuideById(GOLDEN)) PlayerData.setGuideData({ id: GOLDEN + 1 });
  }

  private find({ catchFishItem: fish }: FishStateItem) {
    return fish ? this.sea.getFishByMainID(fish.mainId, fish.subId) : null;
  }
}

const isShieldHit = ({ scoreType }: FishStateItem) => scoreType === ScoreType.shieldHit;
/** Whether the fish pays for each layer of its shield that breaks. */
const isPaidLayer = (state: FishStateItem) => isShieldHit(state) && !!bossOf(typeOf(state))?.isPaidByLayer;

/** The fish lives on, and shows how much of its shield is left. */
const loseLayer = ({ curShield }: FishStateItem, node: Node | null) => node?.get(Fish)?.loseLayer(curShield);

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

/** Path of the picture of a fish's name, if its badge shows one. */
export function fishNamePath(fishType: number) {
  const path = TableConfig.lotteryFishes[room.gameTypeId]?.[fishType];
  return path ? i18nMgr._getResPath(path) : null;
}

/** Many small fish have a plain badge, and others one with their name. */
function tellByBadge(fish: CaughtFish) {
  const { fishType, chairId } = fish;
  const isSmall = TableConfig.turntableFishesSmall.has(fishType);
  const name = fishNamePath(fishType);
  if (!isSmall && !name) return;
  const { CoinLightMove, CoinLightMove_o } = AudioManager;
  AudioManager.instance.playEffect(isOwn(chairId) ? CoinLightMove : CoinLightMove_o);
  showWinnersBadge(fish, name, isSmall ? BADGE.small : undefined);
}

/** The badge above the winner's seat. */
export function showWinnersBadge(fish: CaughtFish, name: string | null, kind?: number) {
  const { chairId, fishScore, fishStateItem } = fish;
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), fishScore + fishStateItem.addToDrawPool, name, kind);
}

/** Seconds that the coins and the sum of a fish wait, so that the player sees it die first. */
function getFishDeadDelayTime(fishType: number) {
  const { fishAnimationTypes, coinsLate } = TableConfig;
  const { gameTypeId } = room;
  if (fishAnimationTypes[gameTypeId]?.[fishType] === 'spinning') return 0.25;
  return coinsLate[gameTypeId]?.includes(fishType) ? 0.2 : 0;
}

/** Lets the gold fly from the fish to its catcher, whose balance grows when it lands. */
function flyGold(fish: CaughtFish) {
  const { fishPos, chairId, fishScore, fishType, fishDeadMultiple: multiple, fishStateItem, hold } = fish;
  const look = { addToDrawPool: fishStateItem.addToDrawPool, multiple, hold };
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, fishPos, chairId, fishScore, look, getFishDeadDelayTime(fishType));
}
