// Clips move nodes, call methods at certain times, and report their end, which much of the game waits for.
import { expect, test, vi } from 'vitest';
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { Skeleton } from '#engine/skeleton';
import { playFrames, show } from './stage';

class Wheel {
  readonly log: string[] = [];
  animation!: Animation;
  go() {
    this.log.push('go');
  }
  land() {
    this.log.push('land');
  }
  again() {
    this.log.push('again');
    if (this.log.length < 3) this.animation.play('replaying');
  }
  leave() {
    this.log.push('leave');
    this.animation.node.destroy();
  }
}

const CLIPS = {
  round: {
    length: 1,
    tracks: { '': { x: [[0, 0] as const, [1, 100] as const] } },
    events: [[0, 'go'] as const, [0.5, 'go'] as const, [1, 'land'] as const],
  },
  looping: { length: 0.5, loop: true, events: [[0, 'go'] as const, [0.5, 'land'] as const] },
  replaying: { length: 1, events: [[0, 'again'] as const, [0, 'go'] as const] },
  leaving: { length: 1, events: [[0.5, 'leave'] as const, [0.5, 'go'] as const] },
} as const;

function arrange() {
  const wheel = new Wheel();
  const animation = show(new Node()).addComponent(new Animation(CLIPS, wheel));
  wheel.animation = animation;
  for (const name of ['finished', 'looped'] as const)
    animation.on(name, (clip: string) => wheel.log.push(`${name}:${clip}`));
  playFrames(1 / 60); // the first frame starts the clip
  return { animation, node: animation.node, log: wheel.log };
}

test.each<[string, keyof typeof CLIPS | 'missing', number, number, string]>([
  ['events come in order, and the end once', 'round', 0, 3, 'go go land finished:round'],
  ['from a time, earlier events are skipped', 'round', 0.5, 3, 'go land finished:round'],
  ['a loop tells of its rounds', 'looping', 0, 0.75, 'go land looped:looping go'],
  ['a loop does not make up for a long pause', 'looping', 0, 600, 'go land looped:looping go land looped:looping'],
  ['an event may play its clip anew', 'replaying', 0, 3, 'again again again go finished:replaying'],
  ['an event may destroy the node', 'leaving', 0, 3, 'leave'],
  ['a missing clip is finished on the next frame', 'missing', 0, 0.75, 'finished:missing'],
])('%s', (_, clip, from, seconds, told) => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { animation, log } = arrange();
  animation.play(clip, from);
  expect(log).toEqual([]);
  playFrames(seconds, seconds > 100 ? seconds : 0.25);
  expect(log.join(' ')).toBe(told);
  expect(warning).toHaveBeenCalledTimes(clip === 'missing' ? 1 : 0);
});

test('a clip stopped in time never finishes', () => {
  const { animation, log } = arrange();
  animation.play('round');
  playFrames(0.25, 0.25);
  animation.stop();
  playFrames(2, 0.25);
  expect(log).toEqual(['go']);
});

test('a clip moves from where the node rests, also when the node has been moved since', () => {
  const { animation, node } = arrange();
  node.x = 7;
  animation.play('round');
  playFrames(0.5, 0.25);
  expect(node.x).toBe(57);
  animation.reset();
  expect(node.x).toBe(7);
  animation.play('round');
  playFrames(2, 0.25);
  node.x = 300;
  animation.play('round');
  expect(node.x).toBe(300);
});

test('a clip that hides its own node still comes to its end', () => {
  const node = show(new Node());
  const animation = node.addComponent(new Animation());
  animation.clips = {
    vanish: {
      length: 1,
      tracks: {
        '': {
          on: [
            [0, 1],
            [0.2, 0],
          ],
        },
      },
    },
  };
  const finished = vi.fn();
  animation.on('finished', finished);
  animation.play();
  playFrames(1.2, 0.1);
  expect([node.opacity, node.active, finished.mock.calls]).toEqual([0, true, [['vanish']]]);
});

test('a node that rests unseen is there for as long as its clip shows it', () => {
  const node = show(new Node()).place({ opacity: 0 });
  const shown = {
    opacity: [
      [0, 1],
      [1, 0],
    ],
  } as const;
  const animation = node.addComponent(new Animation({ flash: { length: 1, tracks: { '': shown } } }));
  for (const _ of ['once', 'again']) {
    animation.play();
    expect(node.opacity).toBe(255);
    playFrames(1.1, 0.1);
    expect(node.opacity).toBe(0);
  }
});

test('a skeleton completes every animation, whether it has it or not', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const skeleton = show(new Skeleton({ build: () => new Node(), animations: { idle: { length: 0.5 } } }));
  const told: string[] = [];
  skeleton.onComplete = (name) => told.push(name);
  skeleton.setAnimation('idle', true);
  playFrames(1.1, 0.1);
  skeleton.setAnimation('unknown');
  playFrames(0.1);
  expect(told).toEqual(['idle', 'idle', 'unknown']);
});

test('the compiler knows the events of a clip', () => {
  new Animation({ turn: { length: 1, events: [[0, 'go']] } }, new Wheel());
  // @ts-expect-error there is no such method
  new Animation({ turn: { length: 1, events: [[0, 'gone']] } }, new Wheel());
});
