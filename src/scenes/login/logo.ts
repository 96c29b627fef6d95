// The title of the game in the player's language, between two cannons and some of the fish.
import type { LanguageName } from '#core/base/Language';
import { loadUrlTexture } from '#core/base/webPictures';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { FollowsLanguage } from '#core/i18n/localized';
import { MySdk } from '#core/phone/MySdk';
import { sineInOut } from '#engine/ease';
import { forever, moveBy, rotateBy, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';
import { fish, glow, icon, moving, pulse, rays, ribbonTitle, sparkle, TITLE_FONT, text } from '#ui';

/** The width of the ribbon. */
const RIBBON = 416;

/** The painted title, and the name in the other language on the ribbon below. */
const TITLES: Record<LanguageName, readonly [words: string, look: TextStyle, ribbon: string]> = {
  zh: ['深海炮手', titleStyle(148, 8), 'DEEP SEA GUNNERS'],
  zh_tw: ['深海炮手', titleStyle(148, 8), 'DEEP SEA GUNNERS'],
  en: ['DEEP SEA\nGUNNERS', { ...titleStyle(98, 5), gloss: 0 }, '深 海 炮 手'],
};

/**
 * The style of the title: four outlines, each wider than the one above it, a dark block below them, and letters that stand on
 * an arch.
 */
function titleStyle(size: number, lift: number): TextStyle {
  return {
    size,
    font: TITLE_FONT,
    spacing: size * 0.027,
    lineHeight: 0.9,
    fill: ['#fffbd0', '#ffe14d', '#ff9a1f', '#ff7a1a'],
    bold: size * 0.047,
    gloss: 0.35,
    strokes: [
      ['#0a2c5c', size * 0.365],
      ['#ffffff', size * 0.257],
      ['#1e86e0', size * 0.19],
      ['#7a2200', size * 0.122],
    ],
    depth: ['#061d42', size * 0.08],
    shadow: ['rgba(3,20,56,.5)', 10, 10],
    place(index, count) {
      const aside = (index / Math.max(1, count - 1)) * 2 - 1;
      return { y: lift * (2.2 * aside * aside - 1), angle: -7 * aside, scale: 1.11 - 0.11 * aside * aside };
    },
  };
}

class Title extends FollowsLanguage {
  constructor(
    private readonly words: Label,
    private readonly ribbon: Label,
  ) {
    super();
  }

  applyLanguage() {
    const [words, look, ribbon] = TITLES[i18nMgr.language || 'zh'];
    this.words.style = look;
    this.words.text = words;
    this.ribbon.text = ribbon;
  }
}

const twinkle = (radius: number, seconds: number) => moving(sparkle(radius), pulse(0.3, seconds * 2));

/**
 * The logo, placed by the middle of the title. The phone's app may bring a logo of its own; this one is shown if that can't be
 * loaded.
 */
export function logo() {
  const node = new Node().place({ name: 'logo_login' });
  const address = MySdk.ins.getLogoUrl();
  if (!address) return paintLogo(node);
  const picture = new Sprite(undefined, [600, 290]);
  void loadUrlTexture(address, picture).then((isThere) => !isThere && node.isValid && paintLogo(node));
  return node.add(picture);
}

function paintLogo(node: Node) {
  const words = text('', 0, { style: TITLES.zh[1] });
  const ribbon = ribbonTitle(' ', 32);
  const ribbonWords = ribbon.find(1) as Label;
  // the ribbon reaches from one cannon to the other, however long its words are
  ribbonWords.on('sizechange', () => ribbon.find(0)!.setSize(RIBBON, 54));
  const halo = glow(330, '255,250,210', 0.75).place({ scale: [1.35, 0.75] });
  const light = rays(380, 18, '#fffbe0 #fff3b0 #fff', 0.42);
  light.glowing = true;
  light.run(forever(rotateBy(60, 360)));

  const king = fish('octopusKing', 176).at(-352, 26, { angle: 8 });
  king.run(forever(sequence(moveBy(1.6, 0, 9, sineInOut), moveBy(1.6, 0, -9, sineInOut))));
  const shark = fish('sharkFace', 210).at(348, 38, { angle: 10 });
  shark.run(forever(sequence(moveBy(2.1, 6, -8, sineInOut), moveBy(2.1, -6, 8, sineInOut))));

  node.add(halo, light, king, words, shark);
  for (const side of [-1, 1]) {
    const cannon = icon(side < 0 ? 'cannonStarter' : 'cannonWave', 128).at(side * 262, -92, { angle: side * -62 });
    node.add(cannon, glow(46, '255,220,120', 1).at(side * 322, -62), twinkle(26, 1.1).at(side * 322, -62));
  }
  node.add(ribbon.at(0, -108));
  node.add(
    twinkle(22, 0.9).at(-214, 70),
    twinkle(16, 1.3).at(90, 82),
    twinkle(20, 1.1).at(246, -40),
    twinkle(13, 0.8).at(-60, -58),
  );
  moving(words, pulse(1.015, 3.6));
  node.addComponent(new Title(words, ribbonWords));
  return node;
}
