import type { Milliseconds } from '../rules/numbers.ts';

interface Appointment {
  time: Milliseconds;
  keep: () => void;
}

/** The longest wait that a timer of the system can take. */
const LONGEST_WAIT = 2 ** 31 - 1;

/**
 * The server's time. Tests may move it forward: whatever waits for a time in between then happens in its order, each at
 * its own moment.
 */
export class Clock {
  private ahead: Milliseconds;
  /** The next one first. */
  private appointments: Appointment[] = [];
  private timer: NodeJS.Timeout | undefined;
  private isStopped = false;

  /** `attempt` calls a function and deals with its failure. */
  constructor(
    private readonly attempt: (act: () => void) => void,
    start = Date.now(),
  ) {
    this.ahead = start - Date.now();
  }

  now = (): Milliseconds => Date.now() + this.ahead;

  /** Calls at that time, or at once when it has passed. The result takes the appointment back. */
  at = (time: Milliseconds, keep: () => void): (() => void) => {
    const appointment = { time, keep };
    const later = this.appointments.findIndex((other) => other.time > time);
    this.appointments.splice(later < 0 ? this.appointments.length : later, 0, appointment);
    this.wait();
    return () => {
      this.appointments = this.appointments.filter((other) => other !== appointment);
    };
  };

  after = (pause: Milliseconds, keep: () => void): (() => void) => this.at(this.now() + pause, keep);

  move = (forward: Milliseconds): void => {
    const target = this.now() + forward;
    while (this.appointments[0] && this.appointments[0].time <= target) {
      this.ahead += Math.max(0, this.appointments[0].time - this.now());
      this.keepNext();
    }
    this.ahead += Math.max(0, target - this.now());
    this.wait();
  };

  /** For good: players who leave a server that ends make appointments for later, and nobody waits for those. */
  stop = (): void => {
    this.isStopped = true;
    clearTimeout(this.timer);
  };

  private keepNext(): void {
    const next = this.appointments.shift();
    if (next) this.attempt(next.keep);
  }

  private wait(): void {
    clearTimeout(this.timer);
    const [next] = this.appointments;
    if (!next || this.isStopped) return;
    this.timer = setTimeout(
      () => {
        while (this.appointments[0] && this.appointments[0].time <= this.now()) this.keepNext();
        this.wait();
      },
      Math.min(LONGEST_WAIT, Math.max(0, next.time - this.now())),
    );
  }
}
