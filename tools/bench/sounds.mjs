// Prints how loud the table, its great moments and its music are.
import { inNode } from './node.mjs';

/**
 * Six places with one decimal keep the columns straight: -9.5 is printed with two spaces before
 * it, -23.4 with one.
 */
const lufs = (value) => value.toFixed(1).padStart(6);

export async function measureSounds() {
  const { table, moments, music } = await inNode(async (load) =>
    (await load('/tools/bench/sounds.ts')).measureSounds(),
  );
  const print = ({ name, all, phone }, note = '') =>
    console.log(
      `  ${name.padEnd(32)}${lufs(all.whole)} LUFS, range ${all.range.toFixed(1).padStart(4)} LU, loudest ${lufs(all.peak)}; on a phone ${lufs(phone.whole)}, loudest ${lufs(phone.peak)}${note}`,
    );
  console.log('At the table:');
  for (const heard of table) print(heard);
  // Only the shots alone, which are table[0], tell about repeats: elsewhere other sounds come
  // between them.
  console.log(`  Of ${table[0].begun} shots in a row, ${table[0].twins} are just like the one before (none)`);
  console.log('Great moments, and how far they stand above the shots on a phone (at least 4 dB):');
  // Decibels are compared by subtraction: a peak of -14 against shots at -20 stands 6.0 dB above.
  for (const heard of moments) print(heard, `, ${(heard.phone.peak - table[0].phone.peak).toFixed(1)} dB above`);
  console.log('Two minutes of music:');
  for (const heard of music) print(heard);
  return { table, moments, music };
}
