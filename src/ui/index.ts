// The look, as ready pieces: what a prefab imports. Each part below names what is found where. What only the table and its
// prizes need is in `table.ts`, so that no first screen waits for it.

// ── to build with: pictures, words, places, windows, light and marks ──

export { column, grid, pinned, row } from '#engine/layout';
export * from './basics';
export * from './bubbles';
export * from './emblems';
export * from './letters';
export * from './marks';
export * from './pictures';
export * from './scrolls';
export * from './windows';

// ── to touch, to write in, to read off ──

export * from './bars';
export * from './buttons';
export * from './fields';
export * from './press';
export * from './rooms/roomCard';
export type { RoomKind } from './rooms/roomLooks';
export * from './toggles';

// ── how things move ──

export * from './moves';

// ── the sea, and who lives in it ──

export * from './sea/distantSchools';
export * from './sea/living';
export type { MoodName } from './sea/moods';
export * from './sea/sea';
export * from './sea/swimming';
