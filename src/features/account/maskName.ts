// Hides a part of players' names where strangers read them.

/** Keeps the first two letters and those from the sixth on, so that friends recognise each other and strangers don't. */
export function maskName(name: string) {
  const letters = [...name];
  return `${letters.slice(0, 2).join('')}***${letters.slice(5).join('')}`;
}
