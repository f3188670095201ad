import { createServer } from 'node:http';
import { exportJWK, generateKeyPair, type JWTPayload, SignJWT } from 'jose';
import { SECOND } from '../../rules/numbers.ts';
import { borrowPort } from './borrow.ts';

/** Under which the services know the game of a test. */
export const CLIENT_ID = 'the game of a test';

/** Keys of a test's own in the place of those of Google and Apple, until it ends. */
export const startSignInService = async () => {
  const published: object[] = [];
  const service = createServer((_request, response) => {
    response.writeHead(signInService.isAway ? 500 : 200).end(JSON.stringify({ keys: published }));
  });
  const port = await borrowPort(service);

  const signInService = {
    keys: `http://127.0.0.1:${port}/keys`,
    isAway: false,
    /** Signs with another key from now on, published or not. Gives back what says who somebody is. */
    newKey: async ({ isPublished = true } = {}) => {
      const { privateKey, publicKey } = await generateKeyPair('RS256');
      const kid = String(published.length);
      if (isPublished) published.push({ ...(await exportJWK(publicKey)), kid, alg: 'RS256', use: 'sig' });
      return (claims: JWTPayload = {}): Promise<string> => {
        const now = Math.floor(Date.now() / SECOND);
        const usual = { iss: 'https://accounts.google.com', aud: CLIENT_ID, sub: '1234', iat: now, exp: now + 3600 };
        return new SignJWT({ ...usual, ...claims }).setProtectedHeader({ alg: 'RS256', kid }).sign(privateKey);
      };
    },
  };
  return signInService;
};
