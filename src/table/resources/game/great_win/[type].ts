// What a boss has brought, with himself above it.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { text } from '../../../../ui';
import { GreatWin } from '../../../bosses/GreatWin';
import { fishBust } from '../table/fishArt';

/** What is said of the greatest sums; of all others, that they are great. */
const TITLES: Readonly<Record<number, string>> = { 17: 'bigWin_rich' };

const figure = (type: number) =>
  new Node().add(
    fishBust(type, 300)!.at(0, 116),
    text(TITLES[type] ?? 'bigWin_super', 60, { style: 'banner', maxWidth: 620 }).at(0, -48),
  );

export default (type: string) => prefab(GreatWin, () => ({ node: new Node(), figure: () => figure(Number(type)) }));
