/**
 * The browser's database hands the length of a result over in one byte, so a result of more than 255
 * bytes arrives cut off. This writes the whole number. It does nothing once the package does so itself.
 */
module.exports = ({ template }) => {
  const wholeLength = template.expression("new Uint32Array(resultBuffer, 0, 1).set([length])");
  return {
    visitor: {
      CallExpression(path) {
        if (path.toString() !== "resultArray.set(new Uint32Array([length]), 0)") return;
        path.replaceWith(wholeLength());
        path.skip();
      },
    },
  };
};
