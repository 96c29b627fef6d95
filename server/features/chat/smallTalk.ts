// Robots talk, so that nobody sits at a silent table: they say hello, are glad about great catches, thank for flowers and
// answer now and then. They speak each listener's language, and not much.
import { isBoss } from '#core/fish/species';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ChatChannelType, ChatContentType } from '#core/proto/enums';
import { feature } from '../../core/feature';
import { wordsIn } from '../../core/refusal';
import type { Seat, Table } from '../../core/table';
import type { World } from '../../core/world';
import { gamesOf } from '../../sea/plan';

const { Content_TEXT, Content_EMOJI } = ChatContentType;

/** Lines of the language tables, `talk_<occasion><number>` from 1 on; and faces, by their numbers. */
const OCCASIONS = {
  hello: { lines: 5, faces: [0] },
  great: { lines: 5, faces: [2, 6] },
  answer: { lines: 4, faces: [0, 6] },
  thanks: { lines: 3, faces: [7] },
  ouch: { lines: 3, faces: [4, 5] },
} as const;
type Occasion = keyof typeof OCCASIONS;

/** What was thrown: a kiss, a rose, a beer and a thumb are kind. */
const KIND_THROWS = new Set(['2', '3', '5', '7']);

/** Part of what they say that is a face. */
const FACE = 0.3;
/** How likely a robot says something. */
const CHANCE = 0.6;
/** Milliseconds that must have passed since the last words. */
const QUIET = 20_000;
/** Milliseconds in which a person would have typed. */
const TYPES = [1500, 4000] as const;
/** A catch of so many shots is worth a word. */
const GREAT = 80;

interface Talk {
  /** Until then enough has been said. */
  quietUntil: number;
  readonly greeted: WeakSet<Seat>;
  readonly since: WeakMap<Seat, number>;
}
const talks = new WeakMap<Table, Talk>();

function talkOf(table: Table) {
  let talk = talks.get(table);
  if (!talk) talks.set(table, (talk = { quietUntil: 0, greeted: new WeakSet(), since: new WeakMap() }));
  return talk;
}

/** A robot says something that suits, after the time that it takes to type it. */
function speak(world: World, table: Table, robot: Seat, occasion: Occasion) {
  talkOf(table).quietUntil = world.now() + QUIET;
  const { lines, faces } = OCCASIONS[occasion];
  const emojiId = world.random() < FACE ? String(world.pick(faces)) : '';
  const key = `talk_${occasion}${world.dice(1, lines)}`;
  world.after(world.dice(...TYPES), () => {
    if (!table.seats.includes(robot)) return;
    for (const { session } of table.seats) {
      session?.push(ClientCmd.SEND_CHAT_MESSAGE, {
        fromid: robot.robot!.userId,
        fromName: robot.robot!.nickName,
        tableid: table.id,
        channel: ChatChannelType.Channel_TABLE,
        contentType: emojiId ? Content_EMOJI : Content_TEXT,
        emojiId,
        content: emojiId ? '' : wordsIn(session.language, key),
      });
    }
  });
}

/** One of the robots speaks up, if the table has been quiet and it feels like it. */
function remark(world: World, table: Table, occasion: Occasion, except?: Seat) {
  const robots = table.seats.filter((seat) => seat.robot && seat !== except);
  if (!robots.length || world.now() < talkOf(table).quietUntil || world.random() > CHANCE) return;
  speak(world, table, world.pick(robots), occasion);
}

/** Somebody has said something to the whole table. */
export const hearWords = (world: World, table: Table) => remark(world, table, 'answer');

/** Something has been thrown at somebody. A robot always answers. */
export function hearThrow(world: World, table: Table, userId: number, kind: string) {
  const robot = table.seats.find((seat) => seat.robot?.userId === userId);
  if (robot) speak(world, table, robot, KIND_THROWS.has(kind) ? 'thanks' : 'ouch');
}

/** Each person is greeted once, by a robot that has sat there for a moment, or comes later. */
function greet(world: World, table: Table) {
  const { greeted, since } = talkOf(table);
  const now = world.now();
  const settled = table.seats.filter((seat) => {
    if (!since.has(seat)) since.set(seat, now);
    return now - since.get(seat)! > TYPES[0];
  });
  const newcomer = settled.find((seat) => seat.player && !greeted.has(seat));
  const robots = settled.filter(({ robot }) => robot);
  if (!newcomer || !robots.length) return;
  greeted.add(newcomer);
  speak(world, table, world.pick(robots), 'hello');
}

export default feature({
  start: (world) => {
    world.every(1000, () => {
      for (const table of world.rooms.tables) if (table.seats.some(({ player }) => player)) greet(world, table);
    });
  },
  /** The client shows its table only now. */
  seated: (seat, table, world) => void talkOf(table).since.set(seat, world.now()),
  landed: (seat, table, caught, world) => {
    const great = caught.filter(({ state }) => state.fishDeadMultiple >= GREAT);
    if (!great.length) return;
    // nobody knows what a boss brings until the games for its prize have been played; they may type meanwhile
    const games = great
      .map(({ state }) => state.catchFishItem.fishType)
      .filter(isBoss)
      .flatMap(gamesOf);
    world.after(Math.max(TYPES[0], ...games) - TYPES[0], () => remark(world, table, 'great', seat));
  },
});
