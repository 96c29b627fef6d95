// For developers: every piece of the look and every motion at once. A screenshot of it is the quickest check of a
// change. Gallery2 shows the sea and what lives in it. Features add what the game itself does not open yet, in files
// `gallery/<name>.ts` of their resources: a button each, or `&page=<name>`.
import { ToggleGroup } from '#engine/button';
import { column, grid, row } from '#engine/layout';
import { call, delay, forever, sequence } from '#engine/motion';
import { type Item, Node, nodeOf } from '#engine/node';
import { platform } from '#engine/platform';
import { type Prefab, plainPrefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { WIDTH } from '#engine/stage';
import * as ui from '#ui';
import { amount, icon, text } from '#ui';

const COLOURS = ['yellow', 'green', 'blue', 'red', 'grey'] as const;

/** Buttons in every colour and size. */
const buttons = () =>
  column(
    14,
    (['large', 'middle', 'small'] as const).map((size) =>
      row(
        14,
        COLOURS.map((colour) => ui.button(colour, '确定', () => {}, size)),
      ),
    ),
  );

/** What stands at the end of a row. */
const ANSWERS = {
  ready: () => ui.button('green', '领取').at(269, 2),
  open: () => ui.button('blue', '前往').at(269, 2),
  done: () => ui.tick(38).at(269, 0),
};

/** Rows in every state, in a window that is too small for them. */
function list() {
  const rows = (['ready', 'open', 'done', 'open', 'ready'] as const).map((state, i) =>
    ui.group(
      [682, 75],
      ui.rowGround([682, 75], state),
      icon('tropicalFish', 52).at(-297, 0),
      text('捕获 30 条热带鱼', 19, { style: 'ink', align: 0 }).at(-255, 15),
      ui.bar([270, 19], i / 4, `${i * 7}/30`).at(-120, -15),
      icon('coin', 40).at(71, 0),
      amount('5000', 22, { align: 0 }).at(95, 0),
      ANSWERS[state](),
    ),
  );
  return ui.scroll([712, 196], column(8, rows));
}

function tabs() {
  const all = ['每日', '每周', '成就'].map((words) => ui.tab(words));
  new ToggleGroup(all);
  all[0]!.isChecked = true;
  return column(6, all);
}

const bars = () =>
  column(5, [
    ui.bar([190, 19], 0.9, '90%', 'green'),
    ui.bar([190, 19], 0.7, '70%', 'gold'),
    ui.bar([190, 19], 0.5, '50%', 'red'),
    ui.bar([190, 19], 0.3, '30%', 'blue'),
  ]);

const marks = () =>
  row(13, [
    ui.balance('coin', 12845600, 176, () => {}),
    ui.balance('gem', 3280, 120),
    ui.redTag(3),
    ui.redTag('12'),
    ui.tick(),
    ui.checkBox('同意', undefined, true),
    ui.switcher(undefined, true),
    ui.switcher(),
  ]);

const plates = () =>
  row(16, [
    ui.plateButton('letter', '邮件', undefined, 54),
    ui.plate('snowflake', 54),
    ui.group([62, 62], ui.rays(46), ui.glow(34), icon('gift', 44)),
    ui.sparkle(20),
    ui.closeButton(() => {}),
  ]);

const fields = () =>
  column(8, [
    ui.field(212, '请输入账号', { height: 38 }),
    ui.field(212, '请输入密码', { height: 38, password: true }),
    ui.field(212, '请输入您的建议', { height: 62, lines: true }),
  ]);

const texts = () =>
  grid(
    3,
    [22, 5],
    (Object.keys(ui.STYLES) as ui.StyleName[]).map((style) => {
      const words = { gold: '+8800', silver: '+360', ice: '128', bigWin: '+120000' }[style as string];
      const label = text(words ?? `${style} 深海`, style === 'bigWin' ? 30 : 21, { style });
      if (style !== 'ink') return label;
      return ui.group([134, 28], ui.pill([134, 28], { fill: '#e9f7ff', line: '#fff' }), label);
    }),
  );

/** All motions, each over its name. */
function motions() {
  const once = { length: 1.8 };
  const thing = (name: ui.PictureName) => icon(name, 46);
  const home = thing('bag').at(26, 18, { scale: 0.6 });
  const flying = thing('coin').at(-24, -14, { scale: 0.6 });
  const flight = () => {
    flying.at(-24, -14, { scale: 0.6 }).run(ui.flyHome(home, 0.9));
  };
  flying.run(forever(sequence(call(flight), delay(1.8))), 1);
  const count = amount(0, 19);
  const recount = () => {
    count.text = 0;
    count.run(ui.countUp(128000, 1.2));
  };
  count.run(forever(sequence(call(recount), delay(1.8))), 1);
  const all: Record<string, Item> = {
    popIn: ui.moving(thing('gift'), ui.popIn(), once),
    popOut: ui.moving(thing('gift'), ui.later(0.8, ui.popOut()), once),
    dropIn: ui.moving(thing('crown'), ui.dropIn(30), once),
    bounce: ui.moving(thing('octopus'), ui.bounce(16), once),
    wobble: ui.moving(thing('target'), ui.wobble(), once),
    shake: ui.moving(thing('bomb'), ui.shake(7), once),
    pulse: ui.moving(thing('gem'), ui.pulse()),
    glowing: new Node().add(ui.moving(ui.glow(38), ui.glowing()), thing('lamp')),
    floating: ui.moving(thing('turtle'), ui.floating()),
    spin: ui.moving(thing('wheel'), ui.spin()),
    flip: ui.moving(thing('coin'), ui.flip()),
    flyHome: new Node().add(home, flying),
    countUp: count,
  };
  return row(
    4,
    Object.entries(all).map(([name, item]) => ui.group([78, 78], text(name, 12).at(0, -33), nodeOf(item).at(0, 8))),
  );
}

/** The pieces of the features, one at a time. */
function pieces() {
  const place = new Node();
  const open = async (name: string) => {
    const create = await resources.load<Prefab>(`gallery/${name}`);
    place.clear();
    if (create) place.put(create());
  };
  const names = resources.in('gallery').map((path) => path.replace('gallery/', ''));
  const page = platform.query.get('page');
  if (page) void open(page);
  const width = Math.min(84, WIDTH / names.length - 4);
  const buttons = names.map((name) => ui.button('blue', name, () => void open(name), [width, 24, 13]));
  return new Node().add(place, row(4, buttons).at(0, 304));
}

export default plainPrefab(() =>
  ui.group(
    [1136, 640],
    ui
      .panel(
        '画廊',
        [1096, 592],
        [
          tabs().at(-460, 147),
          list().at(-36, 140),
          fields().at(422, 164),
          bars().at(422, 32),
          buttons().place({ scale: 0.53 }).at(-240, -62),
          texts().at(290, -72),
          marks().at(-170, -154),
          plates().at(372, -154),
          motions().at(0, -232),
        ],
        () => {},
      )
      .at(0, -12),
    pieces(),
  ),
);
