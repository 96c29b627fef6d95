// The prize of a reached goal: words and prize appear together in the middle of the sea, where the sums of catches keep clear of them.
// Then the prize flies to the player's balance, which counts it as it lands.
import { AudioManager } from '#core/sound/AudioManager';
import { sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { call, delay, fadeOut, fadeTo, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { swell } from '#ui';

export interface GoalArt {
  /** Holds all. */
  readonly node: Node;
  /** What flies; its count stays, and fades with the words. */
  readonly prize: Node;
}

/** Seconds for which both are read, and of the flight. */
export const GOAL_READ = 1.8;
const FLIES = 0.6;
/** A match that is over shows it for a shorter time: it lands before the result opens. */
const READ_AT_END = 0.9;
/** Seconds in which the sums of catches make room for both, and in which they appear then. */
const NUMBERS_LEAVE = 0.2;
const COMES = 0.08;
/** Seconds in which the words fade meanwhile. */
const FADES = 0.3;
/** How large the prize is as it lands: no larger than its sign there, or it would cover the count. */
const LANDS_AT = 0.27;

/** `home` is where it lands. Call the result to let it fly at once. */
export function showGoalPrize(
  { node, prize }: GoalArt,
  layer: Node,
  home: () => Node | undefined,
  landed: () => void,
  isAtEnd = false,
) {
  const fly = () => {
    if (!prize.isValid || prize.parent === layer) return; // it flies already
    layer.adopt(prize);
    node.stop();
    node.run(sequence(fadeOut(FADES), leave()));
    const target = home();
    const { x, y } = target ? layer.toLocal(target.toWorld(0, 0)) : prize;
    AudioManager.instance.playEffect(AudioManager.prop_fly);
    const lands = call(() => {
      AudioManager.instance.playEffect(AudioManager.diamondChange);
      landed();
    });
    prize.run(sequence(parallel(moveTo(FLIES, x, y, sineInOut), scaleTo(FLIES, LANDS_AT)), lands, leave()));
  };
  layer.put(node.place({ opacity: 0 }));
  bus.emit('titleComes', node);
  AudioManager.instance.playEffect(AudioManager.ARENA_ACHIEVEGOAL);
  node.run(
    sequence(
      delay(isAtEnd ? 0 : NUMBERS_LEAVE),
      fadeTo(COMES, 255),
      swell(),
      delay(isAtEnd ? READ_AT_END : GOAL_READ),
      call(fly),
    ),
  );
  return fly;
}
