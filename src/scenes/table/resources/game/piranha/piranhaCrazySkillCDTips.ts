// Tells the player that crazy fire is limited to double shots while the piranha is coming.
import { plainPrefab } from '#engine/prefab';
import { group, moving, pill, popIn, text } from '#ui';

export default plainPrefab(() => {
  const words = text('prianha_popUp9', 18, { maxWidth: 300 });
  const size = [words.width + 36, 44] as const;
  return moving(group(size, pill(size), words), popIn(), { loop: false });
});
