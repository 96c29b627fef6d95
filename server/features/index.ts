// Everything that the server can do, found by its place: one file or folder a feature.
import type { Feature } from '../core/feature';

const files = import.meta.glob(['./**/*.ts', '!./index.ts'], { eager: true }) as Record<string, { default?: Feature }>;

export const FEATURES: readonly Feature[] = Object.entries(files).flatMap(([file, { default: feature }]) =>
  feature ? [{ ...feature, file }] : [],
);
