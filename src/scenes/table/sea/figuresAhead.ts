// Loads, after the table has opened, what is not needed at once: the wave of the tides, closed eyes, the free gun, and
// the pictures of golden fish, bosses and backgrounds. One after the other, so that the game doesn't stutter.

import { LOOKS } from '#core/fish/looks';
import { backgroundsOf, moodOf } from '#core/fish/roomSeas';
import { isBoss } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import type { Component } from '#engine/component';
import { pause } from '#engine/frame';
import { resources } from '#engine/resources';
import { prepareSea } from '#ui';
import { fetchCannon, fetchFigure, fetchLids } from '#ui/table';

/** Seconds before the loading begins, while the player looks around. */
const QUIET = 3;
/** The wave of the tides, the banners of special fish and bosses, and the sum that follows a boss's game at once. */
const AHEAD = [
  'game/fish_coming/fish_coming',
  'game/boss_arrival/small_boss_arrival',
  'game/boss_arrival/boss_arrival',
  'game/egyptQueen/big_mega_super_win',
];

export async function fetchFiguresOf(room: number, table: Component) {
  await pause(QUIET, table);
  for (const path of AHEAD) await table.alive(resources.load(path));
  await table.alive(fetchLids());
  fetchCannon('gatling');
  const types = Object.keys(TableConfig.zIndexes[room] ?? {});
  types.sort((one, other) => Number(isBoss(+other)) - Number(isBoss(+one))); // a banner needs its boss at once
  for (const type of types) await table.alive(fetchFigure(LOOKS[Number(type)]?.skin ?? ''));
  for (const mood of new Set(backgroundsOf(room).map(moodOf))) prepareSea(mood); // before a tide shows them
}
