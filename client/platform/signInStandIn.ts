import { settings } from './settings.ts';

/** Stands in for both services where the game is tried out: its local server believes any name. */
export const signInAtStandIn = async (service: string): Promise<string | null> => {
  const name = window.prompt(`This stands in for signing in with ${service}.\nAny name will do:`, 'Ana');
  if (!name) return null;
  const answer = await fetch(settings.signInStandInUrl, { method: 'POST', body: JSON.stringify({ service, name }) });
  if (!answer.ok) throw new Error(`The stand-in answers ${answer.status}`);
  return (await answer.json()).token;
};
