/**
 * Minifies a module as Metro does, but hands out short names in the same order everywhere, also those of the parameters
 * that Metro gives each module. So the modules of a file resemble each other, and it is packed smaller.
 */
const minify = require("metro-minify-terser");

const FIRST = "etnroiaspcudlfmhgbvyxwkjqzSTCEAPLRDMINOFBUVHGWKXYJQZ$_";
const NEXT = `${FIRST}0123456789`;

function nameOf(index) {
  let name = FIRST[index % FIRST.length];
  let rest = Math.floor(index / FIRST.length);
  while (rest > 0) {
    rest -= 1;
    name += NEXT[rest % NEXT.length];
    rest = Math.floor(rest / NEXT.length);
  }
  return name;
}

module.exports = ({ config, ...module }) =>
  minify({
    ...module,
    reserved: [],
    config: { ...config, mangle: { ...config.mangle, nth_identifier: { get: nameOf } } },
  });
