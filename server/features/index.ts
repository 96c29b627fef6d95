// Everything that the server can do, found by its place: one file or folder a feature.
import type { Feature } from '../feature';

const files = import.meta.glob<{ default?: Feature }>(['./**/*.ts', '!./index.ts'], { eager: true });

export const FEATURES = Object.values(files).flatMap(({ default: feature }) => (feature ? [feature] : []));
