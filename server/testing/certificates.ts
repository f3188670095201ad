import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Encryption } from '../web/encryption.ts';

/**
 * Certificates with their keys, for tests alone. Nobody trusts them. Made with
 * `openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:prime256v1 -nodes -days 36500 -subj /CN=first.example`.
 */
export const certificates = {
  first: {
    certificate: `-----BEGIN CERTIFICATE-----
MIIBhzCCAS2gAwIBAgIUR3xXDRlknRnlJXUnhhd93qU8eOEwCgYIKoZIzj0EAwIw
GDEWMBQGA1UEAwwNZmlyc3QuZXhhbXBsZTAgFw0yNzAxMDEwODE0MThaGA8yMTI2
MTIwODA4MTQxOFowGDEWMBQGA1UEAwwNZmlyc3QuZXhhbXBsZTBZMBMGByqGSM49
AgEGCCqGSM49AwEHA0IABJRdCjOg146QOOYDD/8ewk4jx73xvlED23zQOEkFRxJt
rnch1QxVuSsotJD2rjEJjJSlEyAWuvb/w16xWUivcBCjUzBRMB0GA1UdDgQWBBRh
DRa1MEdx7Pe4YAWekARoqQ3upDAfBgNVHSMEGDAWgBRhDRa1MEdx7Pe4YAWekARo
qQ3upDAPBgNVHRMBAf8EBTADAQH/MAoGCCqGSM49BAMCA0gAMEUCIQDRNZaTydsX
ZoOnosCyoLzk8BEH9y0uIcIRBc0FpZTenwIgLO8mMIjFud2Ies+9jiPdGaU5ioAw
FtqMoEFfyO2XMkw=
-----END CERTIFICATE-----
`,
    key: `-----BEGIN PRIVATE KEY-----
MIGHAgEAMBMGByqGSM49AgEGCCqGSM49AwEHBG0wawIBAQQgCA2jfgGj+sZTjivF
p8fgFYqSA0V0qqzmATIOFHI8ETehRANCAASUXQozoNeOkDjmAw//HsJOI8e98b5R
A9t80DhJBUcSba53IdUMVbkrKLSQ9q4xCYyUpRMgFrr2/8NesVlIr3AQ
-----END PRIVATE KEY-----
`,
  },
  renewed: {
    certificate: `-----BEGIN CERTIFICATE-----
MIIBjDCCATGgAwIBAgIUVkteH2I3rWO6QoEoLK5BvxSbK7kwCgYIKoZIzj0EAwIw
GjEYMBYGA1UEAwwPcmVuZXdlZC5leGFtcGxlMCAXDTI3MDEwMTA4MTQxOFoYDzIx
MjYxMjA4MDgxNDE4WjAaMRgwFgYDVQQDDA9yZW5ld2VkLmV4YW1wbGUwWTATBgcq
hkjOPQIBBggqhkjOPQMBBwNCAARnj9qBfOepEqDvy/0ABiOBdyel3fR5g2GUfAx2
4/RZwFsLOmyCuw37HnX5lPufsKQ5Tft1bMmU8YZlr77v9Puso1MwUTAdBgNVHQ4E
FgQUxL0M/HRacez7GiM2U7IF7s2eLbMwHwYDVR0jBBgwFoAUxL0M/HRacez7GiM2
U7IF7s2eLbMwDwYDVR0TAQH/BAUwAwEB/zAKBggqhkjOPQQDAgNJADBGAiEA3r/y
7AZ9DfI4V2/YX+XLvfead6ehG66kiS2WLI6VzoACIQDK92PCUgOAylwx84et1PPC
7DjGloe5ajEpL5kmxsctvA==
-----END CERTIFICATE-----
`,
    key: `-----BEGIN PRIVATE KEY-----
MIGHAgEAMBMGByqGSM49AgEGCCqGSM49AwEHBG0wawIBAQQgacEyKQoX6SmqIn3G
A3YiNlmJUy/232u71WhKeSoszoOhRANCAARnj9qBfOepEqDvy/0ABiOBdyel3fR5
g2GUfAx24/RZwFsLOmyCuw37HnX5lPufsKQ5Tft1bMmU8YZlr77v9Pus
-----END PRIVATE KEY-----
`,
  },
};

/** Puts a certificate into a folder, in the place of an earlier one. */
export const layCertificate = (folder: string, { certificate, key } = certificates.first): Encryption => {
  const files = { certificate: join(folder, 'certificate.pem'), key: join(folder, 'key.pem') };
  writeFileSync(files.certificate, certificate);
  writeFileSync(files.key, key);
  return files;
};
