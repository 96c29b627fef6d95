// The skills of the tables: what a use costs, how long it lasts, and who may use it where.

import { ROOMS } from '#core/fish/byRoom';
import { livesIn } from '#core/fish/fishOfRooms';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { Skill } from '#core/proto/enums';
import type { SkillInfo } from '#core/proto/schema';
import { keyed } from './keyed';
import { WARHEADS } from './warheads';

export type SkillRow = Omit<SkillInfo, `$${string}`>;

/** Whom the horn calls. */
export const PIRANHA = 3;

const CONTESTS = [GameTypeId.allPeopleArena, GameTypeId.bigAwardArena, GameTypeId.otherArena];
/** Rooms without a piranha, where the horn is hidden. */
const NO_PIRANHA = ROOMS.filter((room) => !livesIn(PIRANHA, room));
const one = (item: number) => `${item},1`;
const diamonds = (count: number) => `${ITEM.diamond},${count}`;

const skill = (id: string, item: number, rest: Partial<SkillRow>): SkillRow => ({
  id,
  cd: 0,
  gcd: 0,
  itemCosts: one(item),
  itemSecondCost: '0',
  vip: 0,
  openCanon: 0,
  hiddenPoses: '',
  sort: Number(id),
  skillGroup: 0,
  ...rest,
});

// `cd` is both how long a lock, a freeze or crazy fire lasts and how long until it can be used again
export const SKILLS: readonly SkillRow[] = [
  skill(Skill.lock, ITEM.lock, { cd: 20, itemSecondCost: diamonds(2), openCanon: 10 }),
  skill(Skill.freeze, ITEM.freeze, { cd: 10, itemSecondCost: diamonds(3), openCanon: 10 }),
  skill(Skill.crazy, ITEM.rage, {
    cd: 15,
    itemSecondCost: diamonds(10),
    openCanon: 100,
    vip: 3,
    hiddenPoses: String(GameTypeId.otherArena),
  }),
  skill(Skill.lamp, ITEM.lamp, { gcd: 30, itemSecondCost: diamonds(10), openCanon: 30, hiddenPoses: CONTESTS.join() }),
  skill(Skill.horn, ITEM.horn, {
    gcd: 60,
    itemSecondCost: diamonds(50),
    openCanon: 300,
    vip: 4,
    hiddenPoses: NO_PIRANHA.join(),
  }),
  skill(Skill.nuke, ITEM.nuke, {
    gcd: 60,
    itemSecondCost: diamonds(1000),
    openCanon: 500,
    vip: 2,
    hiddenPoses: [GameTypeId.novice, ...CONTESTS, GameTypeId.energy].join(),
  }),
  ...WARHEADS.map(({ skill: id, item }) => skill(id, item, { gcd: 5, skillGroup: 2, hiddenPoses: CONTESTS.join() })),
];

const byId = keyed(SKILLS, 'id');
export const skillRow = (id: string): SkillRow | undefined => byId[id];
