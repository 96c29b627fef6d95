// Slides an empty page of the web over the scene.
// Spare: nothing in the game uses it at present. Pages come with the event SHOW_WEBVIEW.
import { contentNode } from '#core/base/notices';
import { webPanel } from '#core/popups/WebPanel';
import { sineInOut } from '#engine/ease';
import { moveTo } from '#engine/motion';
import { HEIGHT } from '#engine/stage';

export function openWebView() {
  const panel = webPanel();
  contentNode()?.put(panel);
  panel.agreementNode.at(0, -HEIGHT, { active: true }).run(moveTo(0.5, 0, 0, sineInOut));
  return panel.node;
}
