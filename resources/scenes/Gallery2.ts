// For developers: the painted world, all of it moving. `&page=` opens one of its pages, `&mood=` another sea.
import { Component } from '#engine/component';
import { row } from '#engine/layout';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { plainPrefab } from '#engine/prefab';
import * as look from '#ui';
import * as tableLook from '#ui/table';

const ui = { ...look, ...tableLook };

/** Swims across the screen and comes back at the other side. */
class Crossing extends Component {
  override update(dt: number) {
    const { node } = this;
    node.x -= dt * 40 * node.scaleX;
    if (Math.abs(node.x) > 700) node.x = -Math.sign(node.x) * 690;
  }
}

const across = (fish: Node, x: number, y: number) => {
  fish.addComponent(new Crossing());
  return fish.at(x, y);
};

const SWIMMERS = [
  ['spoutingWhale', 230],
  ['shark', 260],
  ['turtle', 100],
  ['mermaid', 108],
  ['dolphin', 104],
  ['blowfish', 76],
  ['squid', 92],
  ['shrimp', 50],
  ['jellyfish', 84],
  ['lobster', 74],
] as const;

function life() {
  // scattered over the sea, but alike each time
  const fish = SWIMMERS.map(([name, size], i) =>
    across(ui.fish(name, size), ((i * 337) % 1100) - 550, ((i * 211) % 480) - 220),
  );
  return [
    ...fish,
    ui.distantSchools(),
    across(ui.fish('octopus', 170, { glow: '255,170,60' }), 320, 40),
    across(ui.fish('butterflyfish', 60), -100, 150),
    across(ui.fish('fish', 60, { shield: true }), 100, -160),
    across(ui.fish('turtle', 110).place({ scale: [-1, 1] }), -300, 220),
  ];
}

function things() {
  const cannons = ui.CANNONS.map((name, i) => {
    const gun = ui.cannon(name, 0.9).at(-510 + i * 92, -250);
    gun.aim = 12 - i * 3;
    const timer = gun.addComponent(new Clock());
    timer.schedule(() => gun.fire(), 0.4);
    return [gun, ui.bullet(name).at(-510 + i * 92, -70), ui.net(name, 40).at(-510 + i * 92, 10)];
  });
  return [
    ...cannons.flat(),
    ...(['wood', 'blue', 'violet'] as const).flatMap((colour, i) =>
      (['closed', 'open', 'full'] as const).map((state, k) =>
        ui.chest(84, colour, state).at(-510 + (i * 3 + k) * 100, 265),
      ),
    ),
    ...[0, 1, 2].map((i) => ui.coin(44, 0.6 + i * 0.4).at(400 + i * 56, 265)),
    ui.coinHeap('few', 100).at(-510, 170),
    ui.coinHeap('some', 110).at(-400, 170),
    ui.coinHeap('many', 130).at(-275, 170),
    ui.coinHeap('bag', 120).at(-140, 170),
    ui.shield(46).at(90, 170),
    ui.targetRing(80).at(280, 170),
    ui.landingRing(80).at(370, 170),
    ui.lightning([490, 220], [560, 110]),
    ...Array.from({ length: 9 }, (_, i) => ui.medal(i + 1, 46).at(-520 + i * 74, 86)),
    ui.cardBack(100).at(340, 90),
  ];
}

function characters() {
  return ui.PUPPETS.map((name, i) => ui.puppet(name, 104).at(-500 + (i % 8) * 142, 236 - Math.floor(i / 8) * 148));
}

function rooms() {
  const others = ['bomb', 'glacier', 'war', 'novice', 'reefs', 'depths', 'palace'] as const;
  const names = ['炸弹房', '冰川秘境', '部落征战', '新手海湾', '珊瑚花园', '深海秘境', '东海龙宫'];
  if (platform.query.has('more')) {
    return others.map((kind, i) =>
      ui.roomCard(kind, [200, 270], names[i]!, '1-1000').node.at(-448 + (i % 5) * 224, 150 - Math.floor(i / 5) * 290),
    );
  }
  return [
    ui.roomCard('classic', [342, 372], '经典渔场', '四大海域 尽情开炮').node.at(-285, -24),
    ui.roomCard('tribe', [268, 372], '疯狂部落', '原始冰川 部落征战').node.at(36, -24),
    ui.roomCard('hunt', [272, 179], '夺宝奇兵').node.at(322, 72.5),
    ui.roomCard('contest', [272, 179], '大奖赛').node.at(322, -120.5),
  ];
}

const OUTER = [400, 60, 200, 80, 300, 50, 250, 100, 350, 70, 150, 120];
const INNER = ['×5.9', '×1.0', '×2.5', '×1.5', '×3.8', '×1.2', '×4.6', '×2.0', '×3.0', '×1.8'];

function feast() {
  const wheel = ui.wheel(176, [OUTER, INNER]);
  wheel.rings[0]!.spinTo(0, 2);
  wheel.rings[1]!.spinTo(0, 2.4);
  wheel.hub.add(ui.amount('2360', 26));
  return [ui.bigWin(2360000, { above: wheel.at(0, 40) })];
}

function games() {
  const one = ui.wheel(150, [[...OUTER.slice(0, 7), ui.icon('gem', 40)]]).at(-380, 40);
  const again = () => one.rings[0]!.spinTo(Math.floor(Math.random() * 8), 3, again);
  again();
  const slot = ui.rollers(7, 84).at(60, 150);
  const roll = () => slot.rollTo(Math.floor(Math.random() * 1e7), 1.2, roll);
  roll();
  const blasts = new Node().at(0, -100);
  const timer = blasts.addComponent(new Clock());
  const kinds = ['fire', 'water', 'gold', 'ice', 'dark'] as const;
  timer.schedule(() => kinds.forEach((kind, i) => blasts.add(ui.explosion(50, kind).at(-120 + i * 150, 0))), 0.8);
  return [one, slot, blasts];
}

/** For timers alone. */
class Clock extends Component {}

const PAGES: Record<string, () => Node[]> = { life, things, characters, rooms, feast, games };

export default plainPrefab(() => {
  const mood = (platform.query.get('mood') ?? 'blue') as look.MoodName;
  const page = new Node();
  const open = (name: string) => {
    page.clear();
    page.add(...(PAGES[name]?.() ?? []));
  };
  open(platform.query.get('page') ?? 'life');
  const buttons = Object.keys(PAGES).map((name) => ui.button('blue', name, () => open(name), [84, 28, 14]));
  return new Node().add(ui.sea(mood), page, row(6, buttons).at(0, -300));
});
