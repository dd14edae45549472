/** In the browser the space bar presses buttons only; choices answer to it as well. */
export const chosenBySpace = (choose: (() => void) | undefined): object => ({
  onKeyDown(event: { key: string; preventDefault(): void }) {
    if (event.key !== ' ' || !choose) return;
    event.preventDefault();
    choose();
  },
});
