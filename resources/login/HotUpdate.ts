import { prefab } from '../../src/engine/prefab';
import { bar, group, text, waitingSign } from '../../src/ui';
import { HotUpdate } from '../../src/updates/HotUpdate';

export default prefab(HotUpdate, () => {
  const totalLabel = text('', 20, { style: 'white', maxWidth: 460 });
  const totalProgressBar = bar([420, 24], 0, undefined, 'gold').place({ active: false });
  const parts = [waitingSign(56).at(0, 24), totalLabel.at(0, -32), totalProgressBar.at(0, -64)];
  return { node: group([480, 160], ...parts), totalLabel, totalProgressBar };
});
