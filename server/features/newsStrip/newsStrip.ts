// News for everybody, on the strip at the top of the screen: great wins at other tables, and bosses that are on their way.

import { MINUTE } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NewsPlace, NewsTarget, RoomNews } from '#core/proto/enums';
import { escapeMarks } from '#engine/text/style';
import type { Caught } from '../../core/caught';
import { feature } from '../../core/feature';
import { type Language, wordsIn } from '../../core/refusal';
import type { Line, Table } from '../../core/table';
import type { World } from '../../core/world';
import { coinOf } from '../../tables/rooms';

/** A catch of so many shots is news, if it also brings that much. */
const GREAT = { shots: 100, score: 5000 };
/** Milliseconds between two such wins. */
const BETWEEN = 20_000;
/** Milliseconds for which players who come into the hall are still told. */
const IS_NEWS = { win: 20 * MINUTE, bossOnHisWay: 3 * MINUTE } as const;
/** Milliseconds between two looks for players who have come into the hall. */
const LOOK = 4000;

interface News {
  readonly message: (language: Language) => string;
  readonly contentType: number;
  readonly messagetype: number;
  readonly lasts: number;
  readonly at: number;
}

const last = new WeakMap<World, News>();
/** Who has heard which of them in this visit to the hall. */
const heard = new WeakMap<Line, News>();

const COLOURS = { name: '#7fe3ff', thing: '#ffffff', amount: '#ffd764' } as const;
const marked = (colour: keyof typeof COLOURS, words: string | number) =>
  `<color=${COLOURS[colour]}>${escapeMarks(String(words))}</color>`;

function tell(line: Line, news: News) {
  const { message, contentType, messagetype } = news;
  heard.set(line, news);
  line.push(ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE, {
    message: message(line.language),
    contentType,
    messagetype,
  });
}

/** Tells all who are here, except those at a table that has seen it happen. */
function broadcast(world: World, news: Omit<News, 'at'>, seenBy?: Table) {
  const told = { ...news, at: world.now() };
  last.set(world, told);
  for (const session of world.sessions.values()) if (!seenBy || session.place?.table !== seenBy) tell(session, told);
}

function tellWin(world: World, table: Table, winner: string, { state }: Caught) {
  const message = (language: Language) =>
    wordsIn(language, 'news_win', [
      marked('name', winner),
      marked('thing', wordsIn(language, `room_${table.roomType}`)),
      marked('thing', wordsIn(language, `fish_${state.catchFishItem.fishType}`)),
      marked('amount', state.fishScore),
      wordsIn(language, `item_${coinOf(table.roomType)}`),
    ]);
  broadcast(
    world,
    { message, contentType: NewsTarget.nowhere, messagetype: NewsPlace.everywhere, lasts: IS_NEWS.win },
    table,
  );
}

export default feature({
  start: (world) => {
    world.every(LOOK, () => {
      const news = last.get(world);
      if (!news || world.now() - news.at > news.lasts) return;
      for (const session of world.sessions.values()) {
        if (!session.place && heard.get(session) !== news) tell(session, news);
      }
    });
  },
  /** The strip of the hall begins anew. */
  left: ({ session }) => void (session && heard.delete(session)),
  /** A tap leads to its room. */
  bossComes: (room, fishType, world) => {
    const message = (language: Language) =>
      wordsIn(language, 'news_boss', [
        marked('amount', wordsIn(language, `fish_${fishType}`)),
        marked('name', wordsIn(language, `room_${room}`)),
      ]);
    const contentType = RoomNews[room] ?? NewsTarget.nowhere;
    broadcast(world, { message, contentType, messagetype: NewsPlace.hall, lasts: IS_NEWS.bossOnHisWay });
  },
  landed: ({ player, robot }, table, caught, world) => {
    const best = caught.find(({ state }) => state.fishDeadMultiple >= GREAT.shots && state.fishScore >= GREAT.score);
    if (!best || table.contest || world.now() - (last.get(world)?.at ?? 0) < BETWEEN) return;
    tellWin(world, table, player?.name ?? robot!.nickName, best);
  },
});
