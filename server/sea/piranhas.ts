// The big piranha's company. Small ones take their places before the seats and bite gold away; one that has got some turns
// golden and sits on it. Whoever catches it has that gold, and whoever catches the big one has all of it. When its time is
// over, or somebody leaves, each owner has his own back.

import { FishConfig } from '#core/fish/FishConfig';
import { isInOpenField } from '#core/fish/openField';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import type { AnswerFields } from '#core/proto/messages';
import type { Caught } from '../core/caught';
import type { Seat, Table } from '../core/table';
import type { World } from '../core/world';
import { PIRANHA } from '../tables/skills';
import { AT_SEATS, COMPANY_PAYS } from './plan';
import { balancesOf, trade } from './purse';
import { seaOf } from './sea';
import type { Swimmer } from './shoal';

// types of fish
const SMALL = 6;
const GOLDEN = 101;

/** Places before each seat. */
const PLACES = [0, 1, 2];
/** Frames from the coming of the big one until it calls the others. */
const SILENT = 13 * FishConfig.FramesPerSecond;
/** Milliseconds between two that come. */
const BETWEEN = 2500;
/** The least milliseconds between two bites; a little less than on the screen, since requests may come early. */
const BITES: Readonly<Record<number, number>> = { [SMALL]: 6500, [GOLDEN]: 16_000 };
/** The part of all bites that miss. */
const MISSES = 0.4;
/** What a bite takes, in shots. */
const BITE = 5;
/** The most that it takes, as a part of a purse. */
const MOST_OF_PURSE = 0.01;
/** Milliseconds from the catch of the big one to the end of its company. */
const DIES_AFTER = 1200;
/** `isSelf` of a balance that is shown at its seat, and is not the receiver's own. */
const OTHERS = 2;

/** The gold comes back to everybody who has lost some. */
const TO_OWNER = 1;
/** All of it goes to one. */
const TO_CATCHER = 2;

interface Biter {
  readonly mainId: number;
  readonly seat: Seat;
  gold: number;
  /** When it can bite again. */
  ready: number;
}

type Return = AnswerFields<typeof ClientCmd.GOLDPIRANHA_RETURN_SCORE>;

class Company {
  /** By place: chair * 10 + slot. */
  private readonly biters = new Map<number, Biter>();
  private nextComes = 0;
  /** What the last big one has given back when it was caught. */
  private returned?: Return;
  /** Who has caught it, and is paid as its company dies. */
  private fallen?: { readonly catcher: Seat; readonly pay: () => void };

  constructor(
    private readonly table: Table,
    private readonly world: World,
  ) {}

  private get sea() {
    return seaOf(this.table, this.world);
  }

  tick() {
    const { biters, sea, table, world } = this;
    const big = sea.swimmers.find(({ fishType }) => fishType === PIRANHA);
    if (!big || this.swimsOff(big)) return this.disperse();
    big.gold = 0;
    for (const [place, { mainId, gold }] of biters) {
      const fish = sea.known(mainId, 0);
      if (!fish || fish.dead) biters.delete(place);
      else big.gold += fish.gold = gold;
    }
    const now = world.now();
    for (const { seat, mainId, ready } of biters.values()) {
      if (seat.robot && now >= ready) this.bite(seat, mainId); // it has no client that could tell
    }
    if (sea.frame < big.start + SILENT || now < this.nextComes) return;
    const seats = table.seats.flatMap((seat) => PLACES.map((slot) => ({ seat, place: seat.chairId * 10 + slot })));
    const free = seats.filter(({ place }) => !biters.has(place));
    if (!free.length) return;
    const { seat, place } = world.pick(free);
    this.nextComes = now + BETWEEN;
    this.come(SMALL, place, seat);
  }

  /** Snaps at the gold of its seat. All at the table see what it gets. */
  bite(seat: Seat, mainId: number): AnswerFields<typeof ClientCmd.FISH_ATTACK_PLAYER> {
    const { table, world } = this;
    const { chairId, player, session } = seat;
    const [place, biter] = [...this.biters].find(([, one]) => one.mainId === mainId && one.seat === seat) ?? [];
    const now = world.now();
    const gold = balancesOf(seat).fishscore;
    const eatScore = Math.min(BITE * seat.multiple, Math.floor(gold * MOST_OF_PURSE));
    if (!biter || now < biter.ready || !this.sea.find(mainId, 0)) return { chairId, miss: true };
    biter.ready = now + BITES[biter.gold ? GOLDEN : SMALL]!;
    if (!eatScore || world.random() < MISSES) return { chairId, miss: true };
    const treasure = trade(seat, table.roomType, { [ITEM.gold]: -eatScore }) ?? { score: gold - eatScore };
    if (player) owedTo(player).gold += eatScore;
    session?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, treasure);
    const isFirst = !biter.gold;
    biter.gold += eatScore;
    const news = { chairId, eatScore, treasure: { score: treasure.score, isSelf: OTHERS } };
    table.tell(ClientCmd.FISH_ATTACK_PLAYER, news, seat);
    if (isFirst) {
      this.sea.release(mainId);
      this.come(GOLDEN, place!, seat, biter.gold);
    }
    return news;
  }

  /** One of them has been caught by itself: gives what it sat on. */
  takeFrom(mainId: number) {
    const [place, biter] = [...this.biters].find(([, one]) => one.mainId === mainId) ?? [];
    if (!biter) return 0;
    this.biters.delete(place!);
    return this.lose(biter);
  }

  /** The big one has been caught: its company dies with it, and leaves all to the catcher. */
  fall(catcher: Seat, cost: number) {
    const { biters, sea, table, world } = this;
    const retScore = [...biters.values()].reduce((sum, biter) => sum + this.lose(biter), 0);
    this.returned = { retType: TO_CATCHER, ownerid: catcher.chairId, retScore };
    this.pay(catcher, retScore);
    biters.clear();
    const company = sea.swimmers.filter(({ fishType }) => AT_SEATS[fishType]);
    if (!company.length) return;
    for (const fish of company) sea.strike(fish, true);
    const fishDeadMultiple = Math.floor(COMPANY_PAYS / company.length);
    const gameServerFishFishState = company.map(({ mainId, subId, fishType }) => ({
      catchFishItem: { mainId, subId, fishType },
      scoreType: ScoreType.killed,
      fishDeadMultiple,
      fishScore: fishDeadMultiple * cost,
    }));
    const pay = world.payAfter(DIES_AFTER, () => {
      trade(catcher, table.roomType, { [ITEM.gold]: fishDeadMultiple * cost * company.length });
      const news = { bulletId: -1, chairId: catcher.chairId, ...balancesOf(catcher), gameServerFishFishState };
      table.tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, news);
    });
    this.fallen = { catcher, pay };
  }

  /** The answer to a client that has seen the big one die. */
  returnedTo({ chairId }: Seat): Return {
    return this.returned ?? { retType: TO_OWNER, ownerid: chairId, retScore: 0 };
  }

  /** Somebody gets up: his company goes, and leaves him his gold. Later, his chair may be another's. */
  leave(seat: Seat) {
    if (this.fallen?.catcher === seat) this.fallen.pay();
    const own = [...this.biters].filter(([, biter]) => biter.seat === seat);
    for (const [place, { mainId }] of own) {
      this.biters.delete(place);
      this.sea.release(mainId);
    }
    const gold = own.reduce((sum, [, biter]) => sum + this.lose(biter), 0);
    this.pay(seat, gold);
    return gold;
  }

  /** Its time is over: until then, it swims to and fro in the open field. */
  private swimsOff(big: Swimmer) {
    if (this.sea.frame < big.start + SILENT) return false;
    const place = this.sea.whereabouts(big);
    return !place || !isInOpenField(place.x, place.y);
  }

  /** The big one has got away. */
  private disperse() {
    for (const seat of new Set([...this.biters.values()].map(({ seat }) => seat))) {
      const returned = { retType: TO_OWNER, ownerid: seat.chairId, retScore: this.leave(seat) };
      this.table.tell(ClientCmd.GOLDPIRANHA_RETURN_SCORE, returned);
    }
  }

  private come(iFishType: number, position: number, seat: Seat, gold = 0) {
    const mainId = this.sea.bring({ iFishType, position });
    this.biters.set(position, { mainId, seat, gold, ready: this.world.now() + BITES[iFishType]! });
  }

  private lose({ seat: { player }, gold }: Biter) {
    if (player) owedTo(player).gold -= gold;
    return gold;
  }

  private pay(seat: Seat, gold: number) {
    if (!gold) return;
    const treasure = trade(seat, this.table.roomType, { [ITEM.gold]: gold });
    if (treasure) seat.session?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, treasure);
  }
}

/** What piranhas hold of a player's gold. It is saved, so that he gets it back if the server stops meanwhile. */
export const owedTo = (player: NonNullable<Seat['player']>) => player.keep('bitten', () => ({ gold: 0 }));

const companies = new WeakMap<Table, Company>();

export function companyOf(table: Table, world: World) {
  let company = companies.get(table);
  if (!company) companies.set(table, (company = new Company(table, world)));
  return company;
}

/** A catch at the table: golden ones add what they sat on, and the big one takes its company along. */
export function plunder(world: World, table: Table, seat: Seat, { state }: Caught) {
  const { mainId, fishType } = state.catchFishItem;
  if (fishType === GOLDEN) state.fishScore += companyOf(table, world).takeFrom(mainId);
  if (fishType === PIRANHA) companyOf(table, world).fall(seat, state.fishScore / state.fishDeadMultiple);
}
