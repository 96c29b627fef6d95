// Buttons of outside channels, as the phone's host offers them.

import { loadUrlTexture } from '../../core/base/webPictures';
import { thirdRegister } from '../../core/line/road';
import { Sprite } from '../../engine/sprite';
import { group, pressable, row } from '../../ui';

interface Channel {
  /** Address of the button's picture. */
  resPath: string;
  channel: string;
}

const SPACING = 150;
const SIZE = 84;

/** Each channel comes as JSON. */
export function channelButtons(channels: readonly string[]) {
  const buttons = channels.map((text) => {
    const { resPath, channel } = JSON.parse(text) as Channel;
    const picture = new Sprite(undefined, [SIZE, SIZE]);
    loadUrlTexture(resPath, picture);
    return pressable(group([SIZE, SIZE], picture), () => thirdRegister(channel)).node.place({ name: channel });
  });
  return row(SPACING - SIZE, buttons);
}
