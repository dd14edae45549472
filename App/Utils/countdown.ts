interface CountdownEvents {
  onTimeout: () => void;
  /** Calls `onPreTimeout` this many seconds before the end, except if the countdown starts with fewer seconds. */
  preTimeoutValue?: number;
  onPreTimeout?: () => void;
}

/**
 * Counts seconds down. Compares the clock at each tick, because timers don't run while the phone sleeps. Calls
 * `onTimeout` one second after the count reaches 0: a countdown of 240 seconds ends after 241.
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
    // If the phone's clock has been set back, the tick still counts as one second.
    const missedSeconds = Math.max(Math.round((now - lastTick) / 1000) - 1, 0);
    const previousLeft = left;
    const secondsLeft = left - missedSeconds;
    lastTick = now;
    left = secondsLeft - 1;
    if (secondsLeft <= 0) {
      stop();
      onTimeout();
    } else if (secondsLeft <= preTimeoutValue && previousLeft >= preTimeoutValue) {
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
    /** Changes the remaining seconds of a running countdown. Does nothing if the countdown is stopped. */
    restart(seconds: number): void {
      if (timer !== undefined) left = seconds;
    },
    timeLeft: () => left,
  };
}
