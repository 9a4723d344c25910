/**
 * Mends faults of the database's browser half: the length of a result is handed over in one byte, so
 * that more than 255 bytes arrive cut off; a result of more than 1 MiB does not fit and freezes the page;
 * a call that takes some 40 ms is given up; the reason of a failure gets lost; a browser that grants no
 * storage (to a second tab, in private windows) has no database at all, where memory would do; and there
 * are six files for all members, the seventh cannot be made. It does nothing once the package has changed
 * there.
 */
module.exports = ({ template, types }) => {
  const expression = (code) => template.expression(code, { syntacticPlaceholders: true });
  // One buffer serves all calls, since the page waits for each; the worker lets it grow.
  const growingBuffer = expression(
    "(globalThis.sqliteResult ??= new SharedArrayBuffer(1 << 20, { maxByteLength: 1 << 29 }))",
  );
  const wholeLength = expression(
    "(resultBuffer.byteLength < length + 4 && resultBuffer.grow(length + 4)," +
      "new Uint32Array(resultBuffer, 0, 1).set([length]))",
  );
  const calls = {
    "resultArray.set(new Uint32Array([length]), 0)": wholeLength,
    "serialize({ error })": expression("serialize({ error: String(error) })"),
    "AccessHandlePoolVFS.create(VFS_NAME_PERSISTENT, module)": expression(
      "AccessHandlePoolVFS.create(VFS_NAME_PERSISTENT, module)" +
        ".catch(() => MemoryVFS.create(VFS_NAME_PERSISTENT, module))",
    ),
  };
  const enoughFiles = expression("this.getCapacity() < this.getSize() + DEFAULT_CAPACITY");

  return {
    visitor: {
      NewExpression(path) {
        if (path.toString() !== "new SharedArrayBuffer(1024 * 1024)") return;
        path.replaceWith(growingBuffer());
        path.skip();
      },
      CallExpression(path) {
        const mended = calls[path.toString().replace(/\s+/g, " ")];
        if (!mended) return;
        path.replaceWith(mended());
        path.skip();
      },
      BinaryExpression(path) {
        const code = path.toString();
        if (code === "i > 1_000_000") path.node.right = types.numericLiteral(1_000_000_000);
        if (code === "this.getCapacity() === 0") {
          path.replaceWith(enoughFiles());
          path.skip();
        }
      },
    },
  };
};
