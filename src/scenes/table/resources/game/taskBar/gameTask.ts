// What is shown at the upper edge of the sea: the player's task, and the bounty for the whole table.
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { plainPrefab, prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import { CookTask } from '#scenes/table/contest/CookTask';
import { GameTask } from '#scenes/table/contest/GameTask';
import { onRim } from '#scenes/table/rim';
import { Announcement } from '#scenes/table/taskBar/Announcement';
import { GivesWay } from '#scenes/table/taskBar/GivesWay';
import { GoldTask } from '#scenes/table/taskBar/GoldTask';
import { NormalTask } from '#scenes/table/taskBar/NormalTask';
import {
  amount,
  aura,
  bar,
  besideDigits,
  bounce,
  clip,
  dropIn,
  glow,
  glowing,
  group,
  icon,
  moving,
  pictureOf,
  pill,
  pressable,
  pulse,
  styled,
  text,
} from '#ui';
import { chest, Hint, headOf } from '#ui/table';
import countDown from '../countDown';

/** y of the upper edge of the sea. */
const TOP = HEIGHT / 2;
/** Size of the task bar: it fits between the cannons of the upper seats, which may turn towards it. */
const BAR = [244, 46] as const;
/** Size of the pirate's bounty, which fits there, too. */
const PANEL = [316, 86] as const;
/** Size of the chef's bounty, beside the signs of empty seats. */
const CHEF = [348, 76] as const;
/** Size of the sign with the name of a contest, and what can be won. */
const TITLE = [300, 66] as const;
const GROUND = { fill: 'rgba(8,44,100,.82)', line: '#ffd764', radius: 18 };

/** An announcement waits until the bar of the task has faded, whose place it takes, and then stays long enough to be read. */
const READ = {
  opacity: [
    [0, 0],
    [0.45, 0],
    [0.6, 1],
    [2.2, 1],
    [2.4, 0],
  ],
} as const;

/** It is not wider than the space between the cannons of the upper seats. */
const announcement = prefab(Announcement, () => {
  const title = text('', 26, { style: 'banner', maxWidth: 300 });
  const subtitle = text('', 20, { style: 'white', maxWidth: 300 });
  const ground = pill([PANEL[0], 60], GROUND);
  const node = group([0, 0], ground, title, subtitle.at(0, -14)).at(0, TOP - 36, { active: false });
  return { node, ground, title, subtitle, clip: node.addComponent(new Animation({ read: clip(READ) })) };
});

/**
 * The bar with the player's task: what to catch, how many, and the reward. For a while, the full text is in their place.
 */
export const taskBar = prefab(NormalTask, (it) => {
  const picture = new Sprite(undefined, [36, 36]).at(-100, 0);
  const fishPlace = new Node().at(-100, 0);
  // the number stands above the bar: on it, it would hide how far that is
  const progress = bar([92, 12], 0).at(-27, -12);
  const numLabel = progress.put(text('', 20, { style: 'white', maxWidth: 92 }).at(0, 19));
  const claimLabel = moving(
    text('gameTask_claim', 20, { style: besideDigits('gold', 20), maxWidth: 92 }).at(-27, 0),
    pulse(1.06),
  );
  const awardSprite = new Sprite(undefined, [26, 26]).at(33, 0);
  const awardNumLabel = amount('', 20, { align: 0, maxWidth: 61 }).at(49, 0);
  const lightNode = moving(aura(BAR[0], BAR[1], 16), glowing(1.2));
  lightNode.tint = 0xffd764;
  const handNode = moving(icon('pointer', 46).at(60, -36, { active: false }), bounce(10, 0.9));
  const panel = group(
    BAR,
    lightNode,
    pill(BAR, { ...GROUND, radius: 16 }),
    pill([46, 38], { fill: 'rgba(150,226,255,.9)', radius: 12 }).at(-97, 0), // many fish are as dark as the bar
    picture,
    fishPlace,
    progress,
    claimLabel,
    awardSprite,
    awardNumLabel,
    handNode,
  );
  pressable(panel, () => void it.sendListener());
  // in place of the count and the reward: below the bar, it would lie on fish
  const desLabel = text('', 20, { style: { ...styled('white', 20), lineHeight: 1 }, maxWidth: 182, least: 18 });
  const counts = [progress, claimLabel, awardSprite, awardNumLabel];
  const sentence = panel.addComponent(new Hint(desLabel, { right: -69 }, undefined, counts));
  const enters = panel.addComponent(new Animation({ enters: clip(dropIn(90, 0.45)) }));
  const place = onRim(group(BAR, panel).at(0, TOP - BAR[1] / 2 - 6));
  return {
    node: new Node().add(place),
    bar: panel,
    givesWay: place.addComponent(new GivesWay(panel, () => it.isForLesson())),
    enters,
    picture,
    fishPlace,
    target: pictureOf('tasks'),
    desLabel,
    sentence,
    progress,
    numLabel,
    awardSprite,
    awardNumLabel,
    lightNode,
    claimLabel,
    handNode,
  };
});

/** `size`: of the picture, as a part of the usual one. */
function preySlot(size = 1, [picture, number] = [14, -30]) {
  const fish = new Node().at(0, picture, { scale: size });
  const count = text('', 24, { style: 'white', maxWidth: 88 }).at(0, number, { name: 'count' });
  const blink = count.addComponent(new Animation({ blink: clip(pulse(1.5, 0.4)) }));
  return { node: group([96, 84], fish, count), fish, count, blink };
}

export const bounty = prefab(GoldTask, () => {
  const slots = Array.from({ length: 3 }, () => preySlot());
  const leftTimeLabel = text('', 22, { style: 'gold', maxWidth: 72 });
  const time = new Node().add(leftTimeLabel);
  const panel = group(
    PANEL,
    pill(PANEL, GROUND),
    icon('pirateFlag', 50).at(-120, 14),
    time.at(-120, -26),
    ...slots.map(({ node }, i) => node.at(-46 + i * 78, 0, { name: `prey${i}`, scale: 0.85 })),
  );
  // in place of the counts, which are zero when it is read: below the panel may be a world boss's bar
  const desLabel = text('', 20, { style: 'white', maxWidth: PANEL[0] - 36 });
  const counts = [time, ...slots.map(({ count }) => count)];
  const sentence = panel.addComponent(new Hint(desLabel, { above: -26 }, undefined, counts));
  const words = announcement();
  const enters = panel.addComponent(new Animation({ enters: clip(dropIn(110, 0.5)) }));
  const place = onRim(group(PANEL, panel).at(0, TOP - PANEL[1] / 2 - 6));
  return {
    node: new Node().add(place, words.node),
    panel,
    givesWay: place.addComponent(new GivesWay(panel)),
    enters,
    slots,
    leftTimeLabel,
    desLabel,
    sentence,
    announcement: words,
    countDown,
    chest: plainPrefab(() => chest(110, 'violet', 'full')),
  };
});

/** The name of the contest, for as long as it is read. */
export const contestTitle = prefab(GameTask, () => {
  const titleLabel = text('', 24, { style: besideDigits('banner', 24), maxWidth: TITLE[0] - 40 }).at(0, 14);
  const prizeLabel = text('', 22, { style: besideDigits('white', 22), maxWidth: TITLE[0] - 30 }).at(0, -15);
  const titleNode = group(TITLE, pill(TITLE, GROUND), titleLabel, prizeLabel);
  const sea = group([WIDTH, HEIGHT], titleNode.at(0, TOP + TITLE[1] / 2));
  sea.clips = true;
  return { node: sea, titleNode, titleLabel, prizeLabel };
});

/** The bar with the player's task in a contest, below the contest's name until that has gone. */
export const contestTaskBar = () => new Node().add(taskBar()).at(0, -TITLE[1]);

/** The chef's bounty. It waits above the sea until there is one. */
export const chefBounty = prefab(CookTask, () => {
  const slots = Array.from({ length: 3 }, () => preySlot(0.74, [12, -23]));
  const leftTimeLabel = text('', 22, { style: 'white', maxWidth: 70 });
  const timeLabel = amount('', 26, { maxWidth: 56 });
  const time = new Node().add(leftTimeLabel); // the label itself blinks
  const panel = group(
    CHEF,
    pill(CHEF, { ...GROUND, fill: 'rgba(8,44,100,.94)' }), // who swims behind the small pictures would be taken for one of them
    headOf('chef', 56).at(-140, 0),
    ...slots.map(({ node }, i) => node.at(-77 + i * 63, 0, { name: `prey${i}` })),
    icon('trophy', 28).at(96, 13),
    timeLabel.at(136, 12),
    time.at(122, -23),
  );
  const place = new Node().add(panel.at(0, TOP + CHEF[1] + 12, { opacity: 0 }));
  place.addComponent(new GivesWay(panel));
  const hunt = text('chefTask_hunt', 22, { style: besideDigits('white', 22), maxWidth: CHEF[0] - 28 });
  const sentence = panel.addComponent(new Hint(hunt, { above: -CHEF[1] / 2 - 21 }));
  const words = announcement();
  const paidLabel = text('', 46, { style: 'bigWin' }).at(0, -60);
  const completeNode = group([96, 96], glow(60), headOf('chef', 84), paidLabel).place({ active: false });
  return {
    node: new Node().add(place, words.node, completeNode),
    panel,
    slots,
    leftTimeLabel,
    timeLabel,
    sentence,
    completeNode,
    paidLabel,
    announcement: words,
  };
});
