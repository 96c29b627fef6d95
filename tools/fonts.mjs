// npm run fonts: cuts the Chinese fonts down to the letters of the game's own words, and writes them into the repository.
// Each comes in two: the letters that a newcomer meets up to the first shot, and all others. `npm run fonts way` plays there
// first and adds what is new on it. Whatever else players are called comes from the fonts' own slices, when it is needed.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { convert } from 'fontverter';
import { Blob, Face } from 'harfbuzzjs';
import subset from 'subset-font';
import { root, run } from './setup.mjs';

const OUT = `${root}src/ui/fonts/`;
const WORDS = ['resources', 'server', 'src'];
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i));

/** Every letter above Latin that stands in the files of these folders. */
export function lettersIn(folders, skip = /\.woff2|\/gen\/|\/fonts\//) {
  const letters = new Set();
  for (const folder of folders) {
    for (const name of readdirSync(root + folder, { recursive: true })) {
      const path = `${folder}/${name}`.replaceAll('\\', '/');
      if (skip.test(path) || !/\.(ts|json)$/.test(path)) continue;
      for (const letter of readFileSync(root + path, 'utf8').match(/[\u00a0-\uffff]/g) ?? []) letters.add(letter);
    }
  }
  return [...letters].sort();
}

/** Whether a font has a letter. */
export async function lettersOf(file) {
  const face = new Face(new Blob(await convert(readFileSync(file), 'truetype')), 0);
  const codes = new Set(face.collectUnicodes());
  return (letter) => codes.has(letter.codePointAt(0));
}

/** As CSS writes it: neighbours together. */
function rangeOf(letters) {
  const ranges = [];
  for (const code of letters.map((letter) => letter.codePointAt(0)).sort((a, b) => a - b)) {
    const last = ranges.at(-1);
    if (last && last[1] === code - 1) last[1] = code;
    else ranges.push([code, code]);
  }
  const hex = (code) => code.toString(16);
  return ranges.map(([from, to]) => `U+${hex(from)}${to > from ? `-${hex(to)}` : ''}`).join(',');
}

async function cut(name, family, source, letters) {
  const font = readFileSync(`${root}node_modules/@fontsource/${source}`);
  writeFileSync(`${OUT}${name}.woff2`, await subset(font, letters.join(''), { targetFormat: 'woff2' }));
  return `@font-face {
  font-family: "${family}";
  font-weight: 100 900;
  font-display: swap;
  src: url("./${name}.woff2") format("woff2");
  unicode-range: ${rangeOf(letters)};
}
`;
}

/** It goes wherever the letters go. */
const licenceOf = (source) =>
  readFileSync(`${root}node_modules/@fontsource/${source.split('/')[0]}/LICENSE`, 'utf8').trim();

/** The page of the online service is kept apart from the game, and so from its fonts: its letters lie in its own style. */
async function cutForPage(folder, source) {
  const font = readFileSync(`${root}node_modules/@fontsource/${source}`);
  const letters = readFileSync(`${folder}index.html`, 'utf8').split('<body>')[1];
  const data = (await subset(font, letters, { targetFormat: 'woff2' })).toString('base64');
  const face = `@font-face {\n  font-family: "Letters";\n  src: url("data:font/woff2;base64,${data}");\n}\n`;
  writeFileSync(`${folder}letters.css`, `/* Written by \`npm run fonts\`. */\n${face}`);
}

async function write() {
  const TITLE = 'zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2';
  const BODY = 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-800-normal.woff2';
  const ROUND = 'chiron-goround-tc/files/chiron-goround-tc-chinese-traditional-800-normal.woff2';
  const traditional = lettersIn(WORDS, /^(?!.*resources\/lang\/zh_tw\/)/);
  const common = lettersIn(WORDS, /zh_tw|\/gen\//);
  const rest = traditional.filter((letter) => !common.includes(letter));
  const { noteTheWay, readTheWay } = await import('./way.mjs');
  if (process.argv[2] === 'way') await noteTheWay();
  const { letters: way } = readTheWay();
  const halves = (family) => [
    common.filter((letter) => way[family].includes(letter)),
    common.filter((letter) => !way[family].includes(letter)),
  ];
  const [title, moreTitle] = halves('Game Title');
  const [text, moreText] = halves('Game Text');
  const isInBody = await lettersOf(`${root}node_modules/@fontsource/${BODY}`);
  const css = [
    await cut('title', 'Game Title', TITLE, title),
    await cut('text', 'Game Text', BODY, [...ASCII, ...text]),
    await cut('moreTitle', 'Game Title', TITLE, moreTitle),
    await cut('moreText', 'Game Text', BODY, moreText),
    await cut('traditional', 'Game Text', BODY, rest),
    await cut('round', 'Game Round', ROUND, traditional),
    // the other font of sentences lacks a few; signs that it lacks are drawn by the system
    await cut(
      'others',
      'Game Text',
      ROUND,
      [...common, ...rest].filter((one) => one > '\u3000' && !isInBody(one)),
    ),
  ];
  await cutForPage(`${root}public/submitform-fishing/`, BODY);
  writeFileSync(`${OUT}fonts.css`, `/* Written by \`npm run fonts\`. */\n${css.join('')}`);
  run('@biomejs/biome/bin/biome', 'format', '--write', `${OUT}fonts.css`);
  writeFileSync(`${OUT}LICENSE`, [TITLE, BODY, ROUND].map(licenceOf).join('\n\n'));
  console.log(`${common.length} letters, and ${rest.length} of traditional Chinese`);
}

if (process.argv[1]?.endsWith('fonts.mjs')) await write();
