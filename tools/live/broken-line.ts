import { type AddressInfo, connect, createServer, type Socket } from "node:net";

/** How a line breaks: nothing comes through until it is back, or every connection ends and none begins. */
export type Queda = "para" | "fecha";

export interface LinhaQuebrada {
  /** The server, as it is seen through this line. */
  endereco: string;
  /** Breaks the line for so long, ms. */
  cai(como: Queda, ms: number): Promise<void>;
  fecha(): void;
}

/** One player's line to a server of this machine, late by `atraso` ms each way. */
export async function linhaPara(endereco: string, atraso = 0): Promise<LinhaQuebrada> {
  const { port, hostname } = new URL(endereco);
  const pontas = new Set<Socket>();
  let queda: Queda | null = null;

  /** Passes on what comes, in its order, as soon as the line lets it. */
  function liga(de: Socket, para: Socket): void {
    pontas.add(de);
    de.on("data", (dados) => void setTimeout(() => para.writable && para.write(dados), atraso));
    de.on("end", () => void setTimeout(() => para.end(), atraso));
    de.on("error", () => para.destroy());
    de.on("close", () => {
      pontas.delete(de);
      setTimeout(() => para.destroy(), atraso);
    });
    if (queda) de.pause();
  }

  const porta = createServer((cliente) => {
    if (queda === "fecha") {
      cliente.destroy();
      return;
    }
    const servidor = connect(Number(port), hostname);
    liga(cliente, servidor);
    liga(servidor, cliente);
  });
  await new Promise<void>((pronto) => porta.listen(0, "127.0.0.1", pronto));
  return {
    endereco: `http://127.0.0.1:${(porta.address() as AddressInfo).port}`,
    async cai(como, ms) {
      queda = como;
      for (const p of pontas)
        if (como === "fecha") p.destroy();
        else p.pause();
      await new Promise((pronto) => setTimeout(pronto, ms));
      queda = null;
      for (const p of pontas) p.resume();
    },
    fecha() {
      porta.close();
      for (const p of pontas) p.destroy();
    },
  };
}
