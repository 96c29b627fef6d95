// Shows the pay table of a room on one board in the gallery.
import { GameTypeId, room } from '#core/player/room';
import { plainPrefab } from '#engine/prefab';
import board from '../game/fish_list/FishList';

export default plainPrefab(() => {
  room.gameTypeId = GameTypeId.abyss;
  return board().node;
});
