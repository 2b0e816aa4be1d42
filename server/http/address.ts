import type { IncomingMessage, Server } from "node:http";
import { BlockList, isIP, type Socket } from "node:net";

/** Connections of one network address, also those that never ask for anything: a server has only so many to give. */
const POR_REDE = 1_000;

const familia = (ip: string) => (isIP(ip) === 6 ? "ipv6" : "ipv4");
const semPrefixo = (ip: string) => ip.replace(/^::ffff:(?=\d+\.)/, "");

/** Only the proxies that the settings name are believed when they say where a request comes from. */
export function abreEnderecos(proxies: string | null) {
  const confiaveis = new BlockList();
  for (const p of proxies?.split(/[\s,]+/).filter(Boolean) ?? []) {
    const [ip, bits] = p.split("/");
    if (!isIP(ip)) throw new Error("TRUST_PROXY leva endereços, como 10.0.0.2 ou 10.0.0.0/8.");
    confiaveis.addSubnet(ip, Number(bits ?? (isIP(ip) === 6 ? 128 : 32)), familia(ip));
  }
  const ehProxy = (ip: string) => !!isIP(ip) && confiaveis.check(ip, familia(ip));
  const enderecoDe = (req: IncomingMessage): string => {
    const caminho = String(req.headers["x-forwarded-for"] ?? "").split(",");
    let ip = semPrefixo(req.socket.remoteAddress ?? "");
    while (ehProxy(ip)) {
      const antes = semPrefixo(caminho.pop()?.trim() ?? "");
      if (!isIP(antes)) break;
      ip = antes;
    }
    return ip;
  };

  /** `redeDe`: mark of a network address. */
  function limitaConexoes(http: Server, redeDe: (ip: string) => string): void {
    const abertas = new Map<string, number>();
    http.on("connection", (fio: Socket) => {
      const ip = semPrefixo(fio.remoteAddress ?? "");
      if (ehProxy(ip)) return;
      const rede = redeDe(ip);
      const estas = (abertas.get(rede) ?? 0) + 1;
      if (estas > POR_REDE) return void fio.destroy();
      abertas.set(rede, estas);
      fio.on("close", () => {
        const restam = abertas.get(rede)! - 1;
        if (restam) abertas.set(rede, restam);
        else abertas.delete(rede);
      });
    });
  }
  return { enderecoDe, limitaConexoes };
}
