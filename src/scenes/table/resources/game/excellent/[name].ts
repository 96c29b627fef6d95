// The banners for big wins: for the bombs of the bag, the dragon king, and the totem.

import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';
import { icon } from '#ui';
import { character } from '#ui/table';

const TOTEM = 205;

const BANNERS = {
  excellent: bannerPrefab('skill_bullet', () => icon('warheadGold', 110)),
  excellent3: bannerPrefab('fish_17', () => character('dragonKing', 200)),
  excellent3_ice: tribalWinPrefab(TOTEM, gladFigure),
};

export default (name: keyof typeof BANNERS) => BANNERS[name];
