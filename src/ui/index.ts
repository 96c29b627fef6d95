// The look, as ready pieces: what a prefab imports.

export { column, grid, pinned, row } from '../engine/layout';
export * from './bars';
export * from './basics';
export * from './buttons';
export * from './letters';
export * from './marks';
export * from './pictures';
export * from './press';
export * from './switches';
export * from './windows';
