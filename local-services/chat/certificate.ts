/*
 * Provides a self-signed certificate and its private key as PEM text, kept on disk between runs.
 * When the final directory is missing, the pair is written into a draft directory that is then
 * renamed, so other programs never see a half-written pair under the final name. Every call ends
 * by reading both files from there, whoever made them.
 */
import { randomBytes } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

import forge from "node-forge";

const data = fileURLToPath(new URL("../.data/", import.meta.url));
const home = join(data, "broker");

export interface Certificate {
  cert: string;
  key: string;
}

/** Good for this machine, also as an emulated phone sees it. */
function makeCertificate(): Certificate {
  const keys = forge.pki.rsa.generateKeyPair(2048);
  const certificate = forge.pki.createCertificate();
  certificate.publicKey = keys.publicKey;
  certificate.serialNumber = `01${randomBytes(8).toString("hex")}`;
  // Starting a day back keeps the certificate valid for a device whose clock runs behind.
  certificate.validity.notBefore = new Date(Date.now() - 86_400_000);
  certificate.validity.notAfter = new Date(Date.now() + 3650 * 86_400_000);
  const name = [{ name: "commonName", value: "Lumora local chat broker" }];
  certificate.setSubject(name);
  certificate.setIssuer(name);
  // Clients compare the host they dialled with subjectAltName, so each name needs an entry: type 2
  // is a DNS name, type 7 an IP address.
  certificate.setExtensions([
    { name: "basicConstraints", cA: true },
    { name: "keyUsage", keyCertSign: true, digitalSignature: true, keyEncipherment: true },
    {
      name: "subjectAltName",
      altNames: [
        { type: 2, value: "localhost" },
        { type: 7, ip: "127.0.0.1" },
        { type: 7, ip: "10.0.2.2" },
      ],
    },
  ]);
  certificate.sign(keys.privateKey, forge.md.sha256.create());
  return {
    cert: forge.pki.certificateToPem(certificate),
    key: forge.pki.privateKeyToPem(keys.privateKey),
  };
}

/** Made once for each checkout; the app pins it, so it has to stay. */
export function localCertificate(): Certificate {
  if (!existsSync(home)) {
    mkdirSync(data, { recursive: true });
    const made = makeCertificate();
    // The draft lies beside its target, because a rename cannot cross file systems.
    const draft = mkdtempSync(join(data, "draft-"));
    writeFileSync(join(draft, "certificate.pem"), made.cert);
    writeFileSync(join(draft, "key.pem"), made.key, { mode: 0o600 });
    try {
      renameSync(draft, home);
    } catch {
      // Another program was faster; its certificate is the one.
      rmSync(draft, { recursive: true });
    }
  }
  return {
    cert: readFileSync(join(home, "certificate.pem"), "utf8"),
    key: readFileSync(join(home, "key.pem"), "utf8"),
  };
}
