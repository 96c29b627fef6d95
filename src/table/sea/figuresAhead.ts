// The pictures of the great ones come once the table is there, one after the other: before anybody announces them.
import type { Component } from '../../engine/component';
import { LOOKS } from '../../fish/looks';
import { TableConfig } from '../../fish/TableConfig';
import { fetchFigure } from '../../ui/table';

/** Seconds in which the player finds his way around. */
const QUIET = 3;

export async function fetchFiguresOf(room: number, table: Component) {
  await table.alive(new Promise<void>((done) => table.scheduleOnce(() => done(), QUIET)));
  for (const type of Object.keys(TableConfig.zIndexes[room] ?? {})) {
    await table.alive(fetchFigure(LOOKS[Number(type)]?.skin ?? ''));
  }
}
