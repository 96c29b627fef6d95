// Two ways to the same picture, measured in turns, so that whatever else the machine does hits both alike.
import type { Container } from 'pixi.js';
import { stage } from '../../src/engine/stage';

export interface Contestant {
  /** All that it draws. */
  readonly view: Container;
  /** What it does before a frame is drawn. */
  step(dt: number): void;
}

const [FRAMES, DT] = [10, 1 / 60];
/** In the first rounds, the browser still learns the code. */
const [ROUNDS, LEARNING] = [60, 30];

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Milliseconds of script for a frame, drawing included. */
export async function race(ours: Contestant, bare: Contestant) {
  const times = new Map([ours, bare].map((one) => [one, [] as number[]]));
  for (const { view } of times.keys()) view.visible = false;
  for (let round = 0; round < ROUNDS; round++) {
    for (const [one, taken] of times) {
      one.view.visible = true;
      for (let i = 0; i < FRAMES; i++) {
        const from = performance.now();
        one.step(DT);
        stage.draw();
        if (round >= LEARNING && i > 1) taken.push(performance.now() - from);
      }
      one.view.visible = false;
      await new Promise(requestAnimationFrame);
    }
  }
  return { ours: median(times.get(ours)!), bare: median(times.get(bare)!) };
}
