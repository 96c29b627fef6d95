/** Written by the build: see `tools/packs.ts`. */
declare module 'pictures:*' {
  const pictures: Readonly<Record<string, string>>;
  export default pictures;
}
