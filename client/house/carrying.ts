import { type KeyboardEvent, type MouseEvent, type PointerEvent, useMemo, useRef } from 'react';
import type { HouseObject } from '../../protocol/records.ts';
import { fits } from '../../rules/house/furnishing.ts';
import { between } from '../../rules/numbers.ts';
import { catalogues, houseLayoutAt, houseObjectAt } from '../catalogue/tables.ts';
import { swallowNextClick } from '../views/longPress.ts';
import { useNotScrolling } from '../views/notScrolling.ts';
import { SLOP } from '../views/slop.ts';
import { carryTo, houseState, pickUp, putBack, putDown, selectObject } from './houseState.ts';

/** Until then, a finger may also want to scroll or to push the house around. */
const HOLD = 100;
/** How far above the finger it is carried, in cells, so that the finger doesn't cover it. */
const LIFT = 0.4;

interface Thing {
  object: number;
  flipped: boolean;
  from?: HouseObject;
}

/** What moves with the finger is moved here and now, without drawing anything anew. */
export const carryingStage = {
  house: null as HTMLElement | null,
  /** The picture under the finger. */
  picture: null as HTMLElement | null,
};

/** Moves the picture to a finger, and tells the house over which cell it is. */
const followFinger = ({ clientX, clientY }: { clientX: number; clientY: number }): void => {
  const { house, picture } = carryingStage;
  const { carried } = houseState;
  if (!house || !carried) return;
  const { left, top, width } = house.getBoundingClientRect();
  const cell = width / houseLayoutAt(houseState.house.layout).columns;
  const { footprintColumns, footprintRows } = houseObjectAt(carried.object);
  const x = clientX - (cell * footprintColumns) / 2;
  const y = clientY - cell * (footprintRows + LIFT);
  if (picture) {
    picture.style.setProperty('--cell', `${cell}px`);
    picture.style.transform = `translate(${x}px, ${y}px)`;
  }
  carryTo({ x: Math.round((x - left) / cell), y: Math.round((y - top) / cell) });
};

/** Where something from the list first appears when the keyboard takes it. */
const firstPlaceFor = (object: number) => {
  const { layout, objects } = houseState.house;
  const plan = houseLayoutAt(layout);
  const cells = plan.rows.flatMap((_, y) => Array.from({ length: plan.columns }, (_, x) => ({ x, y })));
  return cells.find((cell) => fits(plan, catalogues.houseObjects, objects, { object, ...cell })) ?? { x: 0, y: 0 };
};

const steps: Record<string, readonly [x: number, y: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

const stepWith = (thing: Thing, [right, down]: readonly [number, number]): void => {
  const { carried } = houseState;
  if (!carried) {
    const { object, flipped, from } = thing;
    if (!pickUp({ object, flipped, from }, from ?? firstPlaceFor(object)) || !from) return;
  }
  const { x, y } = houseState.carried!.cell!;
  const { columns, rows } = houseLayoutAt(houseState.house.layout);
  carryTo({ x: between(0, x + right, columns - 1), y: between(0, y + down, rows.length - 1) });
};

/** A finger that only rested on something was a slow tap. */
const leaveThere = (): void => {
  const { carriedFrom } = houseState;
  putBack();
  selectObject(carriedFrom);
};

const carrying = (thing: () => Thing | undefined) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let start: { clientX: number; clientY: number } | undefined;
  let holds = false;
  let hasMoved = false;

  const end = (act: () => void) => {
    clearTimeout(timer);
    start = undefined;
    if (!holds) return;
    holds = false;
    act();
  };

  return {
    isHolding: () => holds,
    handlers: {
      onPointerDown: ({ currentTarget, pointerId, isPrimary, clientX, clientY }: PointerEvent<HTMLElement>) => {
        const taken = thing();
        if (!taken || !isPrimary) return;
        start = { clientX, clientY };
        hasMoved = false;
        timer = setTimeout(() => {
          const { object, flipped, from } = taken;
          if (!pickUp({ object, flipped, from })) return;
          holds = true;
          currentTarget.setPointerCapture(pointerId);
          swallowNextClick();
          // The picture is there with the next frame.
          requestAnimationFrame(() => start && followFinger(start));
        }, HOLD);
      },
      onPointerMove: (event: PointerEvent<HTMLElement>) => {
        if (!start) return;
        const isFar = Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY) > SLOP;
        if (holds) {
          event.stopPropagation();
          hasMoved ||= isFar;
          if (!hasMoved) return;
          start = { clientX: event.clientX, clientY: event.clientY };
          followFinger(start);
        } else if (isFar) {
          end(() => {});
        }
      },
      onPointerUp: () => end(hasMoved ? putDown : leaveThere),
      onPointerCancel: () => end(putBack),
      onContextMenu: (event: MouseEvent) => event.preventDefault(),
      onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
        const taken = thing();
        if (!taken) return;
        const step = steps[event.key];
        const isCarried = houseState.carried !== undefined;
        if (step) stepWith(taken, step);
        else if (isCarried && event.key === 'Enter') putDown();
        else if (isCarried && event.key === 'Escape') putBack();
        else return;
        event.preventDefault();
        event.stopPropagation();
      },
      onBlur: () => houseState.carried && !holds && putBack(),
    },
  };
};

/**
 * Makes a button something to carry through the house: a finger that rests on it takes it along, and so do the arrow keys
 * until Enter puts it down. `thing` says what it is, or nothing when it can't be moved.
 */
export const useCarrying = <E extends HTMLElement>(thing: () => Thing | undefined) => {
  const button = useRef<E>(null);
  const latest = useRef(thing);
  latest.current = thing;
  const { handlers, isHolding } = useMemo(() => carrying(() => latest.current()), []);
  useNotScrolling(button, isHolding);
  return { ref: button, ...handlers };
};
