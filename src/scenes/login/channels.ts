// Buttons to log in with outside channels, as the phone's app offers them.

import { loadUrlTexture } from '#core/base/webPictures';
import { thirdRegister } from '#core/line/road';
import { Sprite } from '#engine/sprite';
import { group, pressable, row } from '#ui';

interface Channel {
  /** The address of the picture on the button. */
  resPath: string;
  channel: string;
}

/** From the middle of a button to that of the next. */
const APART = 150;
/** Width and height of a button. */
const SIZE = 84;

/** Each channel is described as JSON. What can't be read is left out. */
function read(text: string): Channel[] {
  try {
    const { resPath, channel } = JSON.parse(text) as Channel;
    return [{ resPath, channel }];
  } catch {
    console.warn('A channel to log in with cannot be read');
    return [];
  }
}

/** Nothing where there is no channel. */
export function channelButtons(channels: readonly string[]) {
  const buttons = channels.flatMap(read).map(({ resPath, channel }) => {
    const picture = new Sprite(undefined, [SIZE, SIZE]);
    loadUrlTexture(resPath, picture);
    return pressable(group([SIZE, SIZE], picture), () => thirdRegister(channel)).node.place({ name: channel });
  });
  return buttons.length ? row(APART - SIZE, buttons) : undefined;
}
