// The order and the places of the skills in the bar.

import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Point } from '#engine/geometry';

type Skill = Answer<ClientCmd.SKILL_STATUS_LIST>['items'][number];

/** Ids of the skills in the bar. */
const BAR_SKILLS = ['101', '102', '103', '104', '105', '110'] as const;
export type BarSkill = (typeof BAR_SKILLS)[number];

const isHidden = ({ hiddenPoses }: Skill, room: number) =>
  hiddenPoses.split(',').some((kind) => Number.parseInt(kind, 10) === room);

/** The skills of the room, as the server sorts them, then all others. */
export function skillOrder(skills: readonly Skill[], room: number) {
  const shown = skills.filter((skill) => !isHidden(skill, room)).sort((a, b) => a.sort - b.sort);
  const ids = shown.map(({ id }) => id as BarSkill).filter((id) => BAR_SKILLS.includes(id));
  return [...new Set([...ids, ...BAR_SKILLS])];
}

/** So many buttons are in each of the two rows. */
export const IN_A_ROW = 4;
/** From the middle of a button to that of its neighbour. */
export const APART = 70;
/** y of the lower row, and of the upper one. */
const ROWS = [0, 72] as const;
/** The player's own seat is left of the bar. */
export const LEFT_SEAT = 1;

/** The place of a button. The first ones are nearest to the player's own cannon. */
export function slotPlace(slot: number, seat: number): Point {
  const x = ((slot % IN_A_ROW) - (IN_A_ROW - 1) / 2) * APART;
  return { x: seat === LEFT_SEAT ? x : -x, y: ROWS[slot < IN_A_ROW ? 0 : 1] };
}
