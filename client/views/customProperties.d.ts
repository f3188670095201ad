import 'react';

declare module 'react' {
  /** Style sheets take values from components under names of their own. */
  interface CSSProperties {
    [name: `--${string}`]: string | number | undefined;
  }
}
