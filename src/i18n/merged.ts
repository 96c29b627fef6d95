/** One table from those of all features. Two that use the same key would hide each other's words. */
export function merged(features: Record<string, Record<string, string>>) {
  const words: Record<string, string> = {};
  for (const [file, table] of Object.entries(features)) {
    for (const [key, text] of Object.entries(table)) {
      if (key in words) console.error(`${file}: the words of ${key} stand in another file already`);
      words[key] = text;
    }
  }
  return words;
}
