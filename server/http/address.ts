import type { IncomingMessage } from "node:http";
import { BlockList, isIP } from "node:net";

const familia = (ip: string) => (isIP(ip) === 6 ? "ipv6" : "ipv4");
const semPrefixo = (ip: string) => ip.replace(/^::ffff:(?=\d+\.)/, "");

/** Where a request comes from. Only the proxies that the settings name are believed when they say so. */
export function abreEnderecos(proxies: string | null): (req: IncomingMessage) => string {
  const confiaveis = new BlockList();
  for (const p of proxies?.split(/[\s,]+/).filter(Boolean) ?? []) {
    const [ip, bits] = p.split("/");
    if (!isIP(ip)) throw new Error("TRUST_PROXY leva endereços, como 10.0.0.2 ou 10.0.0.0/8.");
    confiaveis.addSubnet(ip, Number(bits ?? (isIP(ip) === 6 ? 128 : 32)), familia(ip));
  }
  return (req) => {
    const caminho = String(req.headers["x-forwarded-for"] ?? "").split(",");
    let ip = semPrefixo(req.socket.remoteAddress ?? "");
    while (isIP(ip) && confiaveis.check(ip, familia(ip))) {
      const antes = semPrefixo(caminho.pop()?.trim() ?? "");
      if (!isIP(antes)) break;
      ip = antes;
    }
    return ip;
  };
}
