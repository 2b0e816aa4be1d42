import { createHash, createHmac, randomBytes, randomInt } from "node:crypto";
import { jwtVerify, SignJWT } from "jose";

/** An access token counts for so long, s. */
const ACESSO = 3600;

export interface Portador {
  conta: string;
  sessao: string;
  /** s since 1970. */
  vence: number;
}

export type Segredos = ReturnType<typeof abreSegredos>;

/** All that the secret signs or hides. */
export function abreSegredos(segredo: string) {
  // One key for each purpose: what one of them signs means nothing to another.
  const chave = (uso: string) => createHmac("sha256", segredo).update(uso).digest();
  const [doToken, doCodigo, daRede, daIda, daRenovacao] = ["token", "code", "network", "provider", "renewal"].map(
    chave,
  );
  const assina = (dados: Record<string, unknown>, k: Buffer, s: number) =>
    new SignJWT(dados)
      .setProtectedHeader({ alg: "HS256" })
      .setExpirationTime(Math.floor(Date.now() / 1000) + s)
      .sign(k);
  const le = async (token: string, k: Buffer) =>
    (await jwtVerify(token, k, { algorithms: ["HS256"] }).catch(() => null))?.payload ?? null;
  return {
    acesso: (conta: string, sessao: string, s = ACESSO) => assina({ sub: conta, sid: sessao }, doToken, s),
    async leAcesso(token: string): Promise<Portador | null> {
      const p = await le(token, doToken);
      // The database trusts a call without a session: only the server itself makes those.
      return p?.sub && typeof p.sid === "string" && p.exp ? { conta: p.sub, sessao: p.sid, vence: p.exp } : null;
    },
    /** The renewal token that follows on another: the same however often it is asked for, since answers get lost. */
    seguinte: (renovacao: string) => createHmac("sha256", daRenovacao).update(renovacao).digest("base64url"),
    /** What goes along to a provider's page and has to come back unchanged. */
    ida: (dados: Record<string, unknown>) => assina(dados, daIda, 600),
    leIda: (estado: string) => le(estado, daIda),
    codigo: (email: string, tipo: string, codigo: string) =>
      createHmac("sha256", doCodigo)
        .update(JSON.stringify([email, tipo, codigo]))
        .digest("base64url"),
    /** Equal for equal network addresses, and tells nothing else. One household has a whole IPv6 network. */
    rede(ip: string): string {
      const v4 = /^(?:::ffff:)?(\d+\.\d+\.\d+\.\d+)$/.exec(ip)?.[1];
      return createHmac("sha256", daRede)
        .update(v4 ?? redeV6(ip))
        .digest("base64url")
        .slice(0, 16);
    },
  };
}

function redeV6(ip: string): string {
  const [antes, depois] = ip
    .split("%")[0]
    .split("::")
    .map((lado) => lado.split(":").filter(Boolean));
  const zeros = depois ? 8 - antes.length - depois.length : 0;
  return [...antes, ...Array(Math.max(0, zeros)).fill("0"), ...(depois ?? [])]
    .slice(0, 4)
    .map((g) => Number.parseInt(g, 16).toString(16))
    .join(":");
}

export const resumoDe = (texto: string) => createHash("sha256").update(texto).digest("base64url");
export const novoToken = () => randomBytes(32).toString("base64url");
export const novoCodigo = () => String(randomInt(100_000_000)).padStart(8, "0");
