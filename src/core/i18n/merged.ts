import { joined } from '#engine/twins';

/** One table from those of all features. */
export const merged = (features: Record<string, Record<string, string>>) =>
  joined(Object.entries(features), (key) => `have words for ${key}`);
