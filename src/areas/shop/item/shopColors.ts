/** The shop's own colours, which stand on light and dark grounds alike. */
export const shopColors = {
  price: "#FF3B30",
  gold: "#B78016",
  tag: "#F34602",
  discount: "#F56A00",
  addToCart: "#FF4F00",
  buyNow: "#FFC107",
  onAmber: "#785528",
};
