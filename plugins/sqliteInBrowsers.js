/**
 * Mends three faults of the database's browser half: the length of a result is handed over in one byte,
 * so that more than 255 bytes arrive cut off; a result of more than 1 MiB does not fit and freezes the
 * page; and a call that takes some 40 ms is given up. It does nothing once the package has changed there.
 */
module.exports = ({ template, types }) => {
  // One buffer serves all calls, since the page waits for each; the worker lets it grow.
  const growingBuffer = template.expression(
    "(globalThis.sqliteResult ??= new SharedArrayBuffer(1 << 20, { maxByteLength: 1 << 29 }))",
    { syntacticPlaceholders: true },
  );
  const wholeLength = template.expression(
    "(resultBuffer.byteLength < length + 4 && resultBuffer.grow(length + 4)," +
      "new Uint32Array(resultBuffer, 0, 1).set([length]))",
  );
  return {
    visitor: {
      NewExpression(path) {
        if (path.toString() !== "new SharedArrayBuffer(1024 * 1024)") return;
        path.replaceWith(growingBuffer());
        path.skip();
      },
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
