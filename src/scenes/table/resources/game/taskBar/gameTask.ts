// What is shown at the upper edge of the sea: the player's task, and the bounty for the whole table.
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { plainPrefab, prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import { CookTask } from '#scenes/table/contest/CookTask';
import { GameTask } from '#scenes/table/contest/GameTask';
import { passing } from '#scenes/table/effects/passing';
import { Announcement } from '#scenes/table/taskBar/Announcement';
import { GoldTask } from '#scenes/table/taskBar/GoldTask';
import { LEAVES, NormalTask } from '#scenes/table/taskBar/NormalTask';
import {
  amount,
  aura,
  bar,
  bounce,
  clip,
  column,
  dropIn,
  glow,
  glowing,
  group,
  icon,
  moving,
  pictureOf,
  pill,
  popIn,
  popOut,
  pressable,
  text,
} from '#ui';
import { chest, headOf } from '#ui/table';
import countDown from '../countDown';

/** y of the upper edge of the sea. */
const TOP = HEIGHT / 2;
/** Size of the task bar: it fits between the cannons of the upper seats, which may turn towards it. */
const BAR = [316, 70] as const;
/** y of its two lines: the text of the task, and how far it is. */
const LINES = { text: 16, count: -14 };
/** How far below the middle of the sea it is said that there is a task: in the middle, fish and bosses are announced. */
const TOLD_BELOW = 100;
/** Size of the pirate's bounty, which fits there, too. */
const PANEL = [316, 86] as const;
/** Size of the chef's bounty, beside the signs of empty seats. */
const CHEF = [340, 80] as const;
/** Size of the chef's banners. */
const BANNER = [560, 124] as const;
/** Size of the sign with the name of a contest. */
const TITLE = [260, 46] as const;
const GROUND = { fill: 'rgba(8,44,100,.82)', line: '#ffd764', radius: 18 };

/** How an announcement pops up, stays long enough to be read, and fades. */
const READ = {
  scale: [
    [0, 0.4],
    [0.25, 1.06],
    [0.35, 1],
    [2.4, 1],
  ],
  opacity: [
    [0, 0],
    [0.15, 1],
    [2.15, 1],
    [2.4, 0],
  ],
} as const;

const announcement = prefab(Announcement, () => {
  const title = text('', 36, { style: 'banner', maxWidth: 460 });
  const subtitle = text('', 24, { style: 'white', maxWidth: 460 });
  const ground = pill([520, 124], { fill: 'rgba(6,30,78,.72)', line: 'rgba(255,215,100,.8)', radius: 30 });
  const node = group([520, 124], group([520, 124], ground, title, subtitle.at(0, -26)));
  return {
    node: node.place({ active: false }),
    ground,
    title,
    subtitle,
    clip: node.addComponent(new Animation({ read: clip(READ) })),
  };
});

/** The bar with the player's task: what to do, how far he is, and the reward. */
export const taskBar = prefab(NormalTask, (it) => {
  const { count: y } = LINES;
  const desLabel = text('', 20, { style: 'white', maxWidth: BAR[0] - 20 }).at(0, LINES.text);
  const picture = new Sprite(undefined, [34, 34]).at(-126, y);
  const fishPlace = new Node().at(-126, y);
  const progress = bar([120, 24], 0, '').at(-40, y);
  const awardSprite = new Sprite(undefined, [26, 26]).at(48, y);
  const awardNumLabel = amount('', 20, { align: 0, maxWidth: 78 }).at(66, y);
  const lightNode = moving(aura(BAR[0], BAR[1], 16), glowing(1.2));
  lightNode.tint = 0xffd764;
  const handNode = moving(icon('pointer', 46).at(60, -48, { active: false }), bounce(10, 0.9));
  const panel = group(
    BAR,
    lightNode,
    pill(BAR, { ...GROUND, radius: 16 }),
    desLabel,
    picture,
    fishPlace,
    progress,
    awardSprite,
    awardNumLabel,
    handNode,
  );
  pressable(panel, () => void it.sendListener());
  const words = announcement();
  words.below = TOLD_BELOW;
  // not the panel itself: a clip that begins while that is pressed would keep it flat
  const whole = group(BAR, panel).at(0, TOP - BAR[1] / 2 - 6);
  const moves = whole.addComponent(new Animation({ enters: clip(dropIn(90, 0.45)), leaves: clip(popOut(LEAVES)) }));
  return {
    node: new Node().add(whole, words.node),
    bar: whole,
    moves,
    picture,
    fishPlace,
    target: pictureOf('tasks'),
    desLabel,
    progress,
    numLabel: progress.label!,
    awardSprite,
    awardNumLabel,
    lightNode,
    handNode,
    announcement: words,
  };
});

/** A count that has grown blinks: once slowly, then three times. */
const BLINKS = {
  opacity: [
    [0, 1],
    [0.3, 0],
    [0.6, 1],
    ...[0.6, 1, 1.4].flatMap((from) => [[from + 0.2, 0] as const, [from + 0.4, 1] as const]),
  ],
} as const;

function preySlot() {
  const fish = new Node().at(0, 10);
  const count = text('', 22, { style: 'white', maxWidth: 88 }).at(0, -28, { name: 'count' });
  const blink = count.addComponent(new Animation({ blink: clip(BLINKS) }));
  return { node: group([96, 84], fish, count), fish, count, blink };
}

export const bounty = prefab(GoldTask, () => {
  const slots = Array.from({ length: 3 }, preySlot);
  const leftTimeLabel = text('', 22, { style: 'gold', maxWidth: 72 });
  const panel = group(
    PANEL,
    pill(PANEL, { ...GROUND, fill: 'rgba(110,26,34,.86)' }),
    icon('pirateFlag', 50).at(-120, 14),
    leftTimeLabel.at(-120, -26),
    ...slots.map(({ node }, i) => node.at(-46 + i * 78, 0, { name: `prey${i}`, scale: 0.85 })),
  );
  const words = announcement();
  return {
    node: new Node().add(panel.at(0, TOP + PANEL[1] + 15), words.node),
    panel,
    slots,
    leftTimeLabel,
    announcement: words,
    countDown,
    chest: plainPrefab(() => {
      const won = chest(110, 'violet', 'full');
      won.addComponent(new Animation({ shows: clip(popIn(), { length: 1 }) }));
      return won;
    }),
  };
});

/** The name of the contest. The chef's bounty takes its place for a while. */
export const contestTitle = prefab(GameTask, () => {
  const titleLabel = text('', 24, { style: 'banner', maxWidth: TITLE[0] - 40 });
  const titleNode = group(TITLE, pill(TITLE, GROUND), titleLabel);
  const sea = group([WIDTH, HEIGHT], titleNode.at(0, TOP + TITLE[1] / 2));
  sea.clips = true;
  return { node: sea, titleNode, titleLabel };
});

/** The bar with the player's task in a contest, below the contest's name. */
export const contestTaskBar = () => new Node().add(taskBar()).at(0, -TITLE[1]);

/** A banner in the middle of the sea: the chef has a bounty, or it has ended. */
const chefBanner = (title: string, more = '') =>
  plainPrefab(() => {
    const words = column(4, [text(title, 40, { style: 'banner', maxWidth: 400 }), text(more, 22, { maxWidth: 400 })]);
    const ground = pill(BANNER, { ...GROUND, fill: 'rgba(122,58,10,.88)', radius: 30 });
    return passing(group(BANNER, ground, headOf('chef', 116).at(-210, 8), words.at(60, 0)), 2.4);
  });

/** The chef's bounty. It waits above the sea until there is one. */
export const chefBounty = prefab(CookTask, () => {
  const slots = Array.from({ length: 3 }, preySlot);
  const leftTimeLabel = text('', 20, { style: 'white', maxWidth: 58 });
  const timeLabel = amount('', 22, { maxWidth: 54 });
  const panel = group(
    CHEF,
    pill(CHEF, { ...GROUND, fill: 'rgba(122,58,10,.88)' }),
    headOf('chef', 46).at(-138, 13),
    leftTimeLabel.at(-138, -23),
    ...slots.map(({ node }, i) => node.at(-74 + i * 74, 0, { name: `prey${i}`, scale: 0.85 })),
    icon('trophy', 34).at(138, 13),
    timeLabel.at(138, -22),
  );
  const completeNode = group([96, 96], glow(60), headOf('chef', 84)).place({ active: false });
  return {
    node: new Node().add(panel.at(0, TOP + CHEF[1] + 12, { opacity: 0 }), completeNode),
    panel,
    slots,
    leftTimeLabel,
    timeLabel,
    completeNode,
    banners: {
      start: chefBanner('chefTask_title', 'chefTask_hunt'),
      failed: chefBanner('chefTask_failed'),
      done: chefBanner('chefTask_done'),
    },
  };
});
