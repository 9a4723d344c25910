/**
 * The parts of a button, a field or a card are given the theme that stands around them anyway, and each
 * would merge the two: a thousand calls for every part. It does nothing once the package has changed.
 */
module.exports = ({ template }) => {
  const differ = template.expression("theme && overrides && theme !== overrides");
  return {
    visitor: {
      LogicalExpression(path) {
        if (path.toString() !== "theme && overrides") return;
        path.replaceWith(differ());
        path.skip();
      },
    },
  };
};
