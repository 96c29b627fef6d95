// What nobody needs at once comes when the table is there, one after the other: the wave of the tides, closed eyes, the gun that a
// turtle brings, the pictures of golden fish and of the great ones, before anybody announces them, and the seas that tides bring.

import { LOOKS } from '../../../core/fish/looks';
import { backgroundsOf, moodOf } from '../../../core/fish/roomSeas';
import { TableConfig } from '../../../core/fish/TableConfig';
import type { Component } from '../../../engine/component';
import { pause } from '../../../engine/frame';
import { resources } from '../../../engine/resources';
import { sea } from '../../../ui';
import { fetchCannon, fetchFigure, fetchLids } from '../../../ui/table';

/** Seconds in which the player finds his way around. */
const QUIET = 3;

export async function fetchFiguresOf(room: number, table: Component) {
  await pause(QUIET, table);
  await table.alive(resources.load('game/fish_coming/fish_coming'));
  await table.alive(fetchLids());
  fetchCannon('gatling');
  for (const type of Object.keys(TableConfig.zIndexes[room] ?? {})) {
    await table.alive(fetchFigure(LOOKS[Number(type)]?.skin ?? ''));
  }
  for (const mood of new Set(backgroundsOf(room).map(moodOf))) sea(mood).destroy(); // painted ahead, one at a time
}
