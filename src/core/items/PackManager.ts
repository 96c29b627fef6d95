// Names and pictures of items, also of those that the item table lacks.

import { hasPicture, type Picture, pictureAt } from '#engine/picture';
import { Language } from '../base/Language';
import { KIND } from './ids';
import { type ItemRow, Packs } from './Packs';

type Id = number | string;

const UNKNOWN = 'icon_00';

export const PackManager = {
  /** Folder of the item pictures. */
  propIconPath: 'common/propicon/',
  getItem: (id: Id): ItemRow | undefined => Packs.data[id],
  getItemIcon: (id: Id) => Packs.data[id]?.icon ?? UNKNOWN,
  /** In the player's language, where there are words for it. */
  getItemName(id: Id) {
    const row = Packs.data[id];
    return row ? Language.lang(`item_${id}`, row.name) : Language.lang('unknowItem');
  },
  /** Whether the item is counted at the top of the screen, and not kept in the bag. */
  isCurrency: (id: Id) => Packs.data[id]?.type === KIND.currency,
  getDes: (id: Id) => Packs.data[id]?.description ?? '',

  /** The item's picture, or the one for unknown things. */
  loadPropSpriteFrame(id: Id): Picture {
    const path = PackManager.propIconPath + PackManager.getItemIcon(id);
    return hasPicture(path) ? pictureAt(path) : PackManager.loadPropDefaultSpriteFrame();
  },
  loadPropDefaultSpriteFrame: () => pictureAt(PackManager.propIconPath + UNKNOWN),
};
