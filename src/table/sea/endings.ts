// How a fish goes whose time is over. Great ones take their leave; while nobody looks, they are simply gone.

import { ConstantVals } from '../../base/ConstantVals';
import { bus } from '../../engine/events';
import { BossWarning, FishConfig } from '../../fish/FishConfig';
import { tell } from '../../net/requests';
import { ClientCmd } from '../../proto/ClientCmd';
import { AudioManager } from '../../sound/AudioManager';
import { Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { showEffect } from './seaEffects';

/**
 * Picks a farewell by the type of the fish and by whether the player is looking, runs it, and then
 * removes the fish unless the farewell has taken that over. The two tables hold the farewells, and
 * endFish is the one way in. Only an ending that returns true keeps the node from being removed at
 * once, which is why the others return nothing or discard their result with void.
 */
const { fishType } = FishConfig;
const { FIRE_FORBID, REMOVE_BOSS_COUNTDOWN, REMOVE_BOSS_PROGRESSBAR, REMOVE_RED_LIGHT_EFFECT } = ConstantVals;

/** True when the fish sees to its own removal. */
type Ending = (sea: FishLayer, fish: Fish) => unknown;

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

const endCountDown: Ending = (_, fish) => void bus.emit(REMOVE_BOSS_COUNTDOWN + fish.getFishId());
const offScreen: Ending = () => void tell(ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN);

const bigPiranha: Ending = (sea) => {
  // Lifts the ban that the arrival of the piranha imposed, even if the timer set there has not run
  // out yet.
  bus.emit(FIRE_FORBID, false);
  void sea.smallPirnahaLeave();
};

const worldBoss =
  (isSeen: boolean): Ending =>
  (sea, fish) => {
    const { iFishType: type, iMainID, warnType } = fish.fishData;
    // The music and the countdown end only on the pass marked as the leaving one. After any other
    // pass the world boss's music plays on, and just the progress bar and the red light go.
    if (warnType === BossWarning.leaving) {
      // Has to come before playGameBgm, which returns at once while this flag is up.
      sea.isPlayWorldBgm = false;
      sea.playGameBgm();
      if (isSeen) showEffect(sea.effectLayer, 'worldBossAppear', true, type === fishType.haiShen ? 0 : 2);
      bus.emit(REMOVE_BOSS_COUNTDOWN + type);
    }
    bus.emit(REMOVE_BOSS_PROGRESSBAR + iMainID);
    bus.emit(REMOVE_RED_LIGHT_EFFECT);
  };

/** What bosses can do, beyond an ordinary fish. */
interface Boss {
  disappear?(): void;
}

/** A boss with a class of its own knows how to go. */
const itself =
  (go: (fish: Fish) => void, before?: Ending): Ending =>
  (sea, fish) => {
    // Runs for a plain Fish too, so the farewell sounds and effects do not depend on the class.
    before?.(sea, fish);
    // Compares the exact class: a subclass gets past this line, while a plain Fish returns false
    // and is left for endFish to remove.
    if (fish.constructor === Fish) return false;
    go(fish);
    return true;
  };

const leaves = itself((fish) => fish.leave());
const leavesUnseen = itself((fish) => fish.backGroundLeave());
const disappears = (before?: Ending) => itself((fish) => (fish as Boss).disappear?.(), before);

const SEEN: Readonly<Record<number, Ending>> = {
  [fishType.longWang]: disappears(() => void sound(AudioManager.room12_quit_17)),
  [fishType.meiRenYu]: itself(
    () => bus.emit('mryDisappear'),
    () => {
      sound(AudioManager.mer_ds);
      sound(AudioManager.mer_chat_ds);
    },
  ),
  [fishType.Goblin]: offScreen,
  [fishType.baiBaoLu]: (sea) => {
    sound(AudioManager.bbl_ds);
    showEffect(sea.effectLayer, 'showBaiBaoLuleave');
  },
  [fishType.duJiaoShou]: (sea) => void showEffect(sea.effectLayer, 'showSealleave'),
  [fishType.piranha]: bigPiranha,
  [fishType.egyptQuene]: leaves,
  [fishType.ThunderBear]: leaves,
  [fishType.chief]: leaves,
  [fishType.bulletFish]: leaves,
  [fishType.shuangTouLong]: endCountDown,
  [fishType.haiShen]: worldBoss(true),
  [fishType.haiDaoChuan]: worldBoss(true),
  [fishType.snakeKing]: disappears((sea) => void showEffect(sea.effectLayer, 'showSnakeLeave')),
  [fishType.orangutan]: disappears(),
  [fishType.snowMan]: disappears(),
};

/**
 * Types that are only in the other table, such as longWang, get no farewell here and are removed
 * without sound or effect.
 */
const UNSEEN: Readonly<Record<number, Ending>> = {
  [fishType.Goblin]: offScreen,
  [fishType.piranha]: bigPiranha,
  [fishType.shuangTouLong]: endCountDown,
  [fishType.egyptQuene]: itself(
    (fish) => fish.backGroundLeave(),
    (sea, fish) => {
      endCountDown(sea, fish);
      showEffect(sea.effectLayer, 'recyEgyptQueneBossLeave', fishType.egyptQuene, true);
    },
  ),
  [fishType.ThunderBear]: leavesUnseen,
  [fishType.chief]: leavesUnseen,
  [fishType.bulletFish]: leavesUnseen,
  [fishType.haiShen]: worldBoss(false),
  [fishType.haiDaoChuan]: worldBoss(false),
};

export function endFish(sea: FishLayer, fish: Fish, isSeen: boolean) {
  // Hidden first, because a boss that sees to itself is not removed below.
  if (!isSeen) fish.node.opacity = 0;
  // A type without an entry gives undefined, which counts as not seeing to itself, so ordinary
  // fish go straight to removeFish.
  const seesToItself = (isSeen ? SEEN : UNSEEN)[fish.fishData.iFishType]?.(sea, fish) === true;
  if (!seesToItself) FishUtil.removeFish(fish.node);
}
