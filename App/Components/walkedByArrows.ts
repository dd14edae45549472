interface KeyPress {
  key: string;
  currentTarget: Pick<HTMLElement, 'querySelectorAll'>;
  preventDefault(): void;
}

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/**
 * For a group of options or tabs: in the browser the arrow keys go from one to the next, and round. Only the focus moves,
 * since a choice can close the sheet that it stands in.
 */
export const walkedByArrows: object = {
  onKeyDown(event: KeyPress) {
    const step = steps[event.key];
    const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="radio"], [role="tab"]')];
    const at = options.findIndex((option) => option === document.activeElement);
    if (!step || at < 0) return;
    event.preventDefault();
    options[(at + step + options.length) % options.length]?.focus();
  },
};
