/**
 * Opens a page by what bears this name, and tells after how many milliseconds the page shows a text.
 * It is text, since the page knows nothing of the helpers that a compiled function calls.
 */
export const timeToOpen = (name: string, text: string) => `new Promise((resolve) => {
  const find = (words) => [...document.querySelectorAll("[dir=auto], [aria-label]")].find(
    (view) =>
      (view.textContent === words || view.ariaLabel === words) &&
      view.getBoundingClientRect().height &&
      view.checkVisibility({ opacityProperty: true }));
  const start = performance.now();
  find(${JSON.stringify(name)}).closest("button, [tabindex]").click();
  const look = () => find(${JSON.stringify(text)})
    ? resolve(performance.now() - start)
    : requestAnimationFrame(look);
  look();
})`;
