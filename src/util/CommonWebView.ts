// A page of the web over the whole screen, with a way back.
import { Component } from '../engine/component';
import type { WebView } from '../engine/webview';

export class CommonWebView extends Component {
  readonly mWebView!: WebView;

  override onLoad() {
    this.node.on('touchstart', () => true);
  }

  setUrl(url: string) {
    this.mWebView.url = url;
  }

  backClick() {
    this.node.destroy();
  }
}
