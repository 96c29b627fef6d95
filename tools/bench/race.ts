// Two ways to the same picture, measured in turns, so that whatever else the machine does hits both alike.
import type { Container } from 'pixi.js';
import { stage } from '#engine/stage';

export interface Contestant {
  /** All that it draws. */
  readonly view: Container;
  /** What it does before a frame is drawn. */
  step(dt: number): void;
}

/** Frames of a round. */
const FRAMES = 12;
/** The first ones of them don't count: they still suffer from the change. */
const CHANGE = 2;
/** Seconds of a frame. */
const DT = 1 / 60;
/** The first ones of them don't count: the browser still learns the code. */
const LEARNING = 1 / 3;

/** What a round takes when nothing comes between: whatever else the machine does can only add to it. */
const undisturbed = (rounds: number[]) => rounds.sort((a, b) => a - b)[Math.floor(rounds.length / 4)]!;

/** Milliseconds of script for a frame, drawing included, after so many rounds. */
export async function race(ours: Contestant, bare: Contestant, rounds: number) {
  const times = new Map([ours, bare].map((one) => [one, [] as number[]]));
  for (const { view } of times.keys()) view.visible = false;
  for (let round = 0; round < rounds; round++) {
    for (const [one, taken] of times) {
      one.view.visible = true;
      let from = 0;
      for (let i = 0; i < FRAMES; i++) {
        if (i === CHANGE) from = performance.now();
        one.step(DT);
        stage.draw();
      }
      if (round >= rounds * LEARNING) taken.push((performance.now() - from) / (FRAMES - CHANGE));
      one.view.visible = false;
      await new Promise(requestAnimationFrame);
    }
  }
  return { ours: undisturbed(times.get(ours)!), bare: undisturbed(times.get(bare)!) };
}
