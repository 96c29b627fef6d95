// The packs that pay out step by step are claimed like the prizes of activities.
import { growthPack } from './growthPack';
import { investments } from './investments';

export const activities = [growthPack, investments];
