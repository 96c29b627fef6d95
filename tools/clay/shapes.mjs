// Shapes that figures are made of. Places are x (right), y (down), z (towards the viewer); angles are radians from the right, clockwise.

export { mix } from './modeller/numbers.mjs';
export { along } from './modeller/ways.mjs';
export * from './shapes/faces.mjs';
export * from './shapes/limbs.mjs';
export * from './shapes/lumps.mjs';
export * from './shapes/ornaments.mjs';
export * from './shapes/wholes.mjs';
