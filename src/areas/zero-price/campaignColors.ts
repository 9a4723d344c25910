/** The campaign keeps its colours in both schemes; the texts on them are those of the light one. */
export const campaignColors = {
  ground: "#C8483A",
  deep: "#8E2A20",
  warm: "#FFF0CF",
  card: "#FFFBF5",
  /** For amounts. */
  accent: "#C8281E",
  onGround: "#FFFBF5",
};
