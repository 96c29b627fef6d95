// The life of components: when they load, start, are hidden and end.
import { beforeEach, expect, test } from 'vitest';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { call, delay, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { errors, playFrames, show, tap } from './stage';

declare module '#engine/events' {
  interface Payloads {
    news: [];
    end: [];
  }
}

const log: string[] = [];
const taken = () => log.splice(0).join(' ');
beforeEach(() => void taken());

class Talker extends Component {
  constructor(readonly name: string) {
    super();
  }
  override onLoad() {
    log.push(`load:${this.name}`);
  }
  override onEnable() {
    log.push(`enable:${this.name}`);
  }
  override start() {
    log.push(`start:${this.name}`);
  }
  override update() {
    log.push(`update:${this.name}`);
  }
  override onDisable() {
    log.push(`disable:${this.name}`);
  }
  override onDestroy() {
    log.push(`destroy:${this.name}`);
  }
}

const talking = (name: string, ...children: Node[]) => {
  const node = new Node().place({ name }).add(...children);
  node.addComponent(new Talker(name));
  return node;
};

test('parents load first, everything loads before anything starts, and updates follow starts', () => {
  show(talking('a', talking('b', talking('c')), talking('d')));
  expect(taken()).toBe('load:a load:b load:c load:d enable:a enable:b enable:c enable:d');
  playFrames(1 / 60);
  expect(taken()).toBe('start:a start:b start:c start:d update:a update:b update:c update:d');
});

test('a hidden component loads when it is first shown; a disabled one loads, but does not start', () => {
  const hidden = talking('hidden').place({ active: false });
  const disabled = talking('disabled');
  disabled.get(Talker)!.enabled = false;
  show(new Node().add(hidden, disabled));
  playFrames(1 / 60);
  expect(taken()).toBe('load:disabled');
  hidden.active = true;
  disabled.get(Talker)!.enabled = true;
  expect(taken()).toBe('load:hidden enable:hidden enable:disabled');
});

test('a pooled node loads once, and moving over to another parent is no pause', () => {
  const node = show(talking('coin'));
  node.detach();
  playFrames(1 / 60);
  expect(taken()).toBe('load:coin enable:coin disable:coin');
  const home = show(new Node());
  home.put(node);
  playFrames(1 / 60);
  expect(taken()).toBe('enable:coin start:coin update:coin');
  show(new Node()).put(node);
  expect(taken()).toBe('');
});

test.each<[string, (node: Node) => void]>([
  ['hides', (node) => (node.active = false)],
  ['detaches', (node) => node.detach()],
  ['destroys', (node) => node.destroy()],
])('a node that %s itself while it loads never comes to life', (_, leave) => {
  for (const spoils of ['parent', 'parent/first']) {
    const parent = new Node().add(talking('first'), talking('second'));
    const top = new Node().add(parent.place({ name: 'parent' }));
    top.find(spoils)!.addComponent(new Talker('spoiler')).onLoad = () => leave(parent);
    const nodes = [parent, ...parent.children];
    show(top);
    playFrames(1 / 60);
    expect(nodes.map((node) => node.live)).toEqual([false, false, false]);
  }
});

test('a hook may add and remove others', () => {
  const parent = talking('parent', talking('victim'));
  parent.get(Talker)!.onLoad = () => {
    parent.find('victim')!.destroy();
    parent.put(talking('newcomer'));
  };
  show(parent);
  playFrames(1 / 60);
  expect(taken()).toBe(
    'load:newcomer enable:newcomer enable:parent start:newcomer start:parent update:newcomer update:parent',
  );
});

test.each<[string, (node: Node, end: () => void) => void]>([
  ['an update', (node, end) => (node.get(Talker)!.update = end)],
  ['a timer', (node, end) => node.get(Talker)!.scheduleOnce(end)],
  ['an alarm', (node, end) => frame.after(0, end, node)],
  [
    'a motion',
    (node, end) =>
      node.run(
        sequence(
          delay(0),
          call(end),
          call(() => log.push('too late')),
        ),
      ),
  ],
  [
    'a touch',
    (node, end) => {
      node.on('touchend', end);
      tap(node);
    },
  ],
  [
    'an event',
    (_, end) => {
      bus.once('end', end);
      bus.emit('end');
    },
  ],
])('a node may be destroyed in %s, and its neighbours go on', (_, arrange) => {
  const node = talking('victim', talking('child'));
  node.setSize(100, 100);
  show(new Node().add(node, talking('neighbour')));
  taken();
  arrange(node, () => node.destroy());
  playFrames(2 / 60);
  const told = taken();
  expect(node.isValid).toBe(false);
  expect(told).toContain('disable:victim destroy:victim disable:child destroy:child');
  expect(told).not.toContain('too late');
  expect(told.match(/update:neighbour/g)).toHaveLength(2);
});

test('a destroyed node is invalid at once, and setting its fields does no harm', () => {
  const label = new Label('3', { size: 20 });
  const node = show(new Node().add(label));
  node.destroy();
  expect([node.isValid, label.isValid]).toEqual([false, false]);
  label.text = 4;
  label.at(1, 2, { z: 3, opacity: 4, active: false });
  label.clips = true;
  label.put(new Node());
  label.run(delay(1));
  expect(label.children).toEqual([]);
});

test('a component that has ended hears no events, and nothing that it was waiting for runs', async () => {
  const node = show(talking('a'));
  const it = node.get(Talker)!;
  bus.on('news', () => log.push('news'), it);
  node.on('click', () => log.push('click'), it);
  it.schedule(() => log.push('tick'));
  void it.alive(Promise.resolve()).then(() => log.push('went on'));
  node.removeComponent(it);
  taken();
  await Promise.resolve();
  bus.emit('news');
  node.emit('click');
  playFrames(0.1);
  expect(taken()).toBe('');
});

test('listeners may come and go during an event', () => {
  const [first, second, newcomer] = [{}, {}, {}];
  bus.on(
    'news',
    () => {
      log.push('first');
      bus.offTarget(second);
      bus.once('news', () => log.push('newcomer'), newcomer);
    },
    first,
  );
  bus.on('news', () => log.push('second'), second);
  bus.emit('news');
  expect(taken()).toBe('first');
  bus.offTarget(first);
  bus.emit('news');
  bus.emit('news');
  expect(taken()).toBe('newcomer');
});

test('a failing hook is reported, and everything else goes on', () => {
  const node = talking('bad', talking('good'));
  node.get(Talker)!.onLoad = () => {
    throw new Error('broken screen');
  };
  show(node);
  expect(taken()).toBe('load:good enable:bad enable:good');
  expect(errors.splice(0)).toEqual([new Error('broken screen')]);
});

test('a listener that fails is reported, and keeps the event from nobody else', () => {
  const [bad, good] = [{}, {}];
  const error = new Error('broken screen');
  bus.on(
    'news',
    () => {
      throw error;
    },
    bad,
  );
  bus.on('news', () => log.push('good'), good);
  expect(bus.offer('news')).toBe(true);
  expect(taken()).toBe('good');
  expect(errors.splice(0)).toContain(error);
  for (const listener of [bad, good]) bus.offTarget(listener);
});

test('building and destroying leaves nothing behind', () => {
  const held = () => [
    frame.updating.size,
    frame.ticking.size,
    frame.moving.size,
    bus.size,
    stage.world.children.length,
  ];
  playFrames(1 / 60);
  const before = held();
  for (let i = 0; i < 100; i++) {
    const tree = talking('a', ...Array.from({ length: 20 }, (_, n) => talking(`b${n}`)));
    show(tree).walk((node) => {
      node.run(delay(9));
      const it = node.get(Talker)!;
      it.schedule(() => {}, 9);
      bus.on('news', () => {}, it);
    });
    playFrames(1 / 60);
    tree.destroy();
  }
  expect(held()).toEqual(before);
});
