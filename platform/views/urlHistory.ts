/** Records an iframe's history. Not all browsers reveal the position in the history, so pages are recognized by URL. */
export function createUrlHistory() {
  let urls: string[] = [];
  let index = -1;

  function push(url: string) {
    urls = [...urls.slice(0, ++index), url];
  }

  return {
    push,
    replace(url: string) {
      index = Math.max(index, 0);
      urls[index] = url;
    },
    /** Call it when the iframe is about to go back. */
    goBack() {
      index--;
    },
    /** Finds the page that the browser has moved to. Returns the number of steps, which is negative for steps back. */
    moveTo(url: string): number {
      const distances = urls.flatMap((known, position) => (known === url ? [position - index] : []));
      const [nearest] = distances.sort((a, b) => Math.abs(a) - Math.abs(b) || a - b);
      if (nearest === undefined) {
        push(url);
        return 1;
      }
      index += nearest;
      return nearest;
    },
    current: () => urls[index],
    /** The number of pages before the current one. */
    stepsBack: () => Math.max(index, 0),
  };
}
