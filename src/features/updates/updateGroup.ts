// Builds the progress of an update, which is shown in place of the login's buttons.
import { bar, group, text, waitingSign } from '#ui';

export function updateGroup() {
  const totalLabel = text('fileCheckVer', 20, { style: 'white', maxWidth: 460 });
  const totalProgressBar = bar([420, 24], 0, undefined, 'gold').place({ active: false });
  const node = group([480, 160], waitingSign(56).at(0, 24), totalLabel.at(0, -32), totalProgressBar.at(0, -64));
  return { node, totalLabel, totalProgressBar };
}
