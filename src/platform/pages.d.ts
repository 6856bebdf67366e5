/** On phones, a page of `public` with all that it needs: see `tools/bundler/page-texts.cjs`. */
declare module "*.html" {
  const text: string;
  export default text;
}
