// Pictures that the game asks for by path. A feature adds its own with `addPictures`, at the top of its prefab.
import { addPictures } from '../engine/picture';
import { itemFace } from './items';

/** Makes the pictures known that every screen may ask for. */
export const namePictures = () => addPictures({ 'common/propicon/icon_*': itemFace });
