// A page of the web that slides over the scene from below.

import { sineInOut } from '../../engine/ease';
import { hide, moveTo, sequence } from '../../engine/motion';
import { Node } from '../../engine/node';
import { prefab } from '../../engine/prefab';
import { HEIGHT } from '../../engine/stage';
import type { WebView } from '../../engine/webview';
import { button, face, group, webPage } from '../../ui';
import { panelFace } from '../../ui/surfaces';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { getScaleX } from '../base/window';

declare module '../../engine/events' {
  interface Payloads {
    SHOW_WEBVIEW: [address: string];
  }
}

const SLIDES = 0.5;

class WebPanel extends MyComponent {
  readonly agreementNode!: Node;
  readonly mWebView!: WebView;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SHOW_WEBVIEW, this.showWebView);
  }

  private showWebView(address: string) {
    const { agreementNode, mWebView } = this;
    mWebView.url = address;
    agreementNode.active = true;
    agreementNode.stop();
    agreementNode.run(moveTo(SLIDES, 0, 0, sineInOut));
  }

  backWebView() {
    const { agreementNode, mWebView } = this;
    mWebView.url = '';
    agreementNode.stop();
    agreementNode.run(sequence(moveTo(SLIDES, 0, -HEIGHT, sineInOut), hide()));
  }
}

export const webPanel = prefab(WebPanel, (panel) => {
  const [width, height] = [1116 * getScaleX(), 630];
  const mWebView = webPage([width - 40, height - 90]);
  const agreementNode = group(
    [width, height],
    face(panelFace(height), [width, height]),
    button('blue', 'common_back', () => panel.backWebView()).at(80 - width / 2, height / 2 - 38),
    mWebView.at(0, -28),
  );
  agreementNode.on('touchstart', () => true);
  return { node: new Node().add(agreementNode.at(0, -HEIGHT, { active: false })), agreementNode, mWebView };
});
