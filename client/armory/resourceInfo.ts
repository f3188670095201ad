/*
 * Opens the panel of a resource once the player has seen it.
 */
import { floorsForLevel } from '../../rules/levels.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { openPanel } from '../app/overlays.ts';
import { merchant } from '../app/speakers.ts';
import { catalogues, resourceAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';

declare module '../app/panels.tsx' {
  // Adds the panel's values to the shared interface, so that openPanel checks them by name.
  interface PanelValues {
    resource: { resource: number };
  }
}

/** Tells what the player knows about a resource. False when there is nothing to show. */
export const showResourceInfo = (resource: number): boolean => {
  // Number 0 is no resource, and the table's length is already past its end.
  if (resource < 1 || resource >= catalogues.resources.length) return false;
  const { hidden, floor } = resourceAt(resource);
  // These stay silent, while an unseen resource on an open floor gets the merchant's excuse.
  if (hidden || floor > floorsForLevel(currentLevel())) return false;
  if (!dataStore.read('resourceData')[resource]?.seen) {
    showNpcMessage(merchant("I don't have any information on this item currently"));
    return false;
  }
  openPanel('resource', { resource });
  return true;
};
