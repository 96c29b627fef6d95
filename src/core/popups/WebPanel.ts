// A page of the web that slides over the scene from below, and covers it whole.

import { sineInOut } from '#engine/ease';
import { hide, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT, RESIZE, stage } from '#engine/stage';
import type { WebView } from '#engine/webview';
import { button, face, group, pinned, ribbonTitle, webPage, well } from '#ui';
import { panelFace } from '#ui/surfaces';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';

declare module '#engine/events' {
  interface Payloads {
    SHOW_WEBVIEW: [address: string];
  }
}

const SLIDES = 0.5;
/** The distance from the edges of the window. */
const EDGE = 6;

class WebPanel extends MyComponent {
  readonly agreementNode!: Node;
  readonly mWebView!: WebView;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SHOW_WEBVIEW, this.showWebView);
    this.regEvent(RESIZE, this.fit);
    this.fit();
  }

  private fit() {
    const { visibleWidth, visibleHeight, notch } = stage;
    this.agreementNode.setSize(visibleWidth - (notch + EDGE) * 2, visibleHeight - EDGE * 2);
  }

  private showWebView(address: string) {
    const { agreementNode, mWebView } = this;
    mWebView.url = address;
    agreementNode.stop();
    agreementNode.at(0, -stage.visibleHeight, { active: true });
    agreementNode.run(moveTo(SLIDES, 0, 0, sineInOut));
  }

  backWebView() {
    const { agreementNode, mWebView } = this;
    mWebView.url = '';
    agreementNode.stop();
    agreementNode.run(sequence(moveTo(SLIDES, 0, -stage.visibleHeight, sineInOut), hide()));
  }
}

export const webPanel = prefab(WebPanel, (panel) => {
  const mWebView = webPage([100, 100]);
  const agreementNode = group(
    [100, 100],
    pinned(face(panelFace(HEIGHT)), { left: 0, right: 0, top: 0, bottom: 0 }),
    pinned(
      button('blue', 'common_back', () => panel.backWebView()),
      { left: 22, top: 14 },
    ),
    pinned(ribbonTitle('service_online'), { top: 10 }),
    pinned(well([100, 100]), { left: 18, right: 18, top: 78, bottom: 18 }),
    pinned(mWebView, { left: 21, right: 21, top: 81, bottom: 21 }),
  ).blocks();
  return { node: new Node().add(agreementNode.place({ active: false })), agreementNode, mWebView };
});
