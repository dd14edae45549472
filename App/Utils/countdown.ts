interface CountdownEvents {
  onTimeout: () => void;
  /** With so many seconds left `onPreTimeout` is called; a countdown that starts below it passes it over. */
  preTimeoutValue?: number;
  onPreTimeout?: () => void;
}

/**
 * Counts seconds down. It goes by the clock, because a machine that sleeps runs no timers. The tick that finds nothing
 * left ends it, one second after the last one has gone: started at 240 it times out after 241 seconds.
 */
export function createCountdown({ onTimeout, preTimeoutValue = -1, onPreTimeout }: CountdownEvents) {
  let left = 0;
  let lastTick = 0;
  let timer: ReturnType<typeof setInterval> | undefined;

  function stop(): void {
    clearInterval(timer);
    timer = undefined;
    left = 0;
  }

  function tick(): void {
    const now = Date.now();
    // Also when the clock has been set back, a tick is a second.
    const missed = Math.max(Math.round((now - lastTick) / 1000) - 1, 0);
    const before = left;
    const found = left - missed;
    lastTick = now;
    left = found - 1;
    if (found <= 0) {
      stop();
      onTimeout();
    } else if (found <= preTimeoutValue && before >= preTimeoutValue) {
      onPreTimeout?.();
    }
  }

  return {
    start(seconds: number): void {
      left = seconds;
      if (timer !== undefined) return;
      lastTick = Date.now();
      timer = setInterval(tick, 1000);
    },
    stop,
    /** Sets the count of a countdown that runs, and leaves one that has stopped alone. */
    restart(seconds: number): void {
      if (timer !== undefined) left = seconds;
    },
    timeLeft: () => left,
  };
}
