/** Films may be as bright as what lies over them: behind grey letters it leaves a contrast of 4.5. */
export const FILM_SHADE = "rgba(0, 0, 0, 0.75)";
