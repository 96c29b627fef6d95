// The look, as ready pieces: what a prefab imports. Each part below names what is found where.

// ── to build with: pictures, words, places, windows, light and marks ──

export { column, grid, pinned, row } from '../engine/layout';
export * from './basics';
export * from './bubbles';
export * from './letters';
export * from './marks';
export * from './pictures';
export * from './scrolls';
export * from './windows';

// ── to touch, to write in, to read off ──

export * from './bars';
export * from './buttons';
export * from './dials';
export * from './fields';
export * from './press';
export * from './rooms/roomCard';
export type { RoomKind } from './rooms/roomLooks';
export * from './toggles';

// ── how things move ──

export * from './moves';

// ── at the table: cannons, what they fire and what that does ──

export * from './blasts';
export * from './cannons';
export * from './gatlingGun';
export * from './shots';
export * from './tableSigns';

// ── the sea, and who lives in it ──

export * from './sea/characters';
export * from './sea/distantSchools';
export type { MoodName } from './sea/moods';
export * from './sea/sea';
export * from './sea/swimming';

// ── what is won, and how that is celebrated ──

export * from './prizes/bigWin';
export * from './prizes/cards';
export * from './prizes/chests';
export * from './prizes/coins';
export * from './prizes/flyers';
export * from './prizes/honours';
export * from './prizes/rollers';
export * from './prizes/showers';
export * from './prizes/wheel';
