// The skills of the tables: what a use costs, how long it lasts, and who may use it where.
import type { SkillInfo } from '../../src/proto/schema';
import { ITEM, keyed } from './ids';
import { WARHEADS } from './warheads';

export type SkillRow = Omit<SkillInfo, `$${string}`>;

const CONTESTS = [9, 10, 11];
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

export const SKILLS: readonly SkillRow[] = [
  skill('101', ITEM.lock, { cd: 20, itemSecondCost: diamonds(2), openCanon: 10 }),
  skill('102', ITEM.freeze, { cd: 10, gcd: 20, itemSecondCost: diamonds(3), openCanon: 10 }),
  skill('103', ITEM.rage, { cd: 15, gcd: 20, itemSecondCost: diamonds(10), openCanon: 100, vip: 3 }),
  skill('104', ITEM.lamp, { gcd: 30, itemSecondCost: diamonds(10), openCanon: 30, hiddenPoses: `${CONTESTS}` }),
  // the piranhas live in room 4 only
  skill('105', ITEM.horn, {
    gcd: 60,
    itemSecondCost: diamonds(50),
    openCanon: 300,
    vip: 4,
    hiddenPoses: `1,2,3,${CONTESTS},12,13,14,15`,
  }),
  skill('110', ITEM.nuke, {
    gcd: 60,
    itemSecondCost: diamonds(1000),
    openCanon: 500,
    vip: 2,
    hiddenPoses: `1,${CONTESTS},13`,
  }),
  ...WARHEADS.map(({ skill: id, item }) => skill(id, item, { gcd: 5, skillGroup: 2 })),
];

const byId = keyed(SKILLS, 'id');
export const skillRow = (id: string): SkillRow | undefined => byId[id];
