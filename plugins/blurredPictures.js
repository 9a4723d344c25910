/**
 * A browser would work out the blurred picture that stands for a film or a photo each time one is drawn,
 * three times for every film that somebody swipes to. Here it does so once for each and keeps the last
 * hundred. It does nothing once the package has changed there.
 */
module.exports = ({ template }) => {
  const once = template.statements(
    `
    if (!blurhash?.uri || !isBlurhashString(blurhash.uri)) return [null, false];
    const { uri } = blurhash;
    const width = blurhash.width ?? DEFAULT_SIZE.width;
    const height = blurhash.height ?? DEFAULT_SIZE.height;
    const pictures = (useBlurhash.pictures ??= new Map());
    const name = [uri, width, height, punch].join(" ");
    let picture = pictures.get(name);
    if (!picture) {
      const canvas = document.createElement("canvas");
      Object.assign(canvas, { width, height });
      const context = canvas.getContext("2d");
      const image = context.createImageData(width, height);
      image.data.set(decode(uri.replace(/blurhash:\\//, ""), width, height, punch));
      context.putImageData(image, 0, 0);
      picture = { uri: canvas.toDataURL() };
      if (pictures.size >= 100) pictures.delete(pictures.keys().next().value);
      pictures.set(name, picture);
    }
    return [picture, true];
  `,
    { placeholderPattern: false },
  );
  return {
    visitor: {
      FunctionDeclaration(path) {
        const { id, body } = path.node;
        if (id?.name === "useBlurhash") body.body = once();
      },
    },
  };
};
