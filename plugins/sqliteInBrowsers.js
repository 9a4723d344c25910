/**
 * Mends two faults of the database's browser half: the length of a result is handed over in one byte,
 * so that more than 255 bytes arrive cut off, and a call that takes some 40 ms is given up. It does
 * nothing once the package has changed there.
 */
module.exports = ({ template, types }) => {
  const wholeLength = template.expression("new Uint32Array(resultBuffer, 0, 1).set([length])");
  return {
    visitor: {
      CallExpression(path) {
        if (path.toString() !== "resultArray.set(new Uint32Array([length]), 0)") return;
        path.replaceWith(wholeLength());
        path.skip();
      },
      BinaryExpression(path) {
        if (path.toString() === "i > 1_000_000") {
          path.node.right = types.numericLiteral(1_000_000_000);
        }
      },
    },
  };
};
