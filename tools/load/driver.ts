import { WebSocket } from "ws";
import { canalDe, type MensagemDeSala } from "../../src/contract";

/** One simulated driver, in as few steps as the protocol of the channels allows: many of them share a process. */
export interface Piloto {
  conta: string;
  token: string;
  sala: string;
  /** Address on the loopback net: the server lets only so many in from one. */
  rede: string;
}

/** What a process of drivers has seen, added up. */
export interface Ouvido {
  enviadas: number;
  /** Positions of others that arrived, and how long each took, ms. */
  atrasos: number[];
  /** Other messages that should have arrived, and those that did, once and in order. */
  esperadas: number;
  certas: number;
}

const POR_SEGUNDO = 4;
/** Between two messages that must not be lost, ms. */
const ENTRE_AVISOS = 2_000;

/** The same clock in every process of the machine. */
const agora = () => performance.timeOrigin + performance.now();

const amostra = (x: number) => ({ x, v: 41.27, rpm: 6_480, g: 3, ww: 131.4, f: 8, cg: 1, bo: 1.12, zf: 2.1, zr: -1.4 });

type Evento = [nome: string, canal: string, ...resto: unknown[]];

export class Motorista {
  private readonly ws: WebSocket;
  private readonly canal: string;
  private r = 0;
  private enviadas = 0;
  private readonly atrasos: number[] = [];
  private readonly ultimo = new Map<string, number>();
  private certas = 0;
  private relogios: NodeJS.Timeout[] = [];
  readonly pronto: Promise<void>;

  constructor(
    url: string,
    private readonly eu: Piloto,
  ) {
    this.canal = canalDe.sala(eu.sala);
    this.ws = new WebSocket(`${url.replace("http", "ws")}/vivo/?EIO=4&transport=websocket`, {
      localAddress: eu.rede,
    });
    this.pronto = new Promise((entrou, falhou) => {
      this.ws.on("error", falhou);
      this.ws.on("close", () => falhou(new Error("a conexão caiu")));
      this.ws.on("message", (m) => this.recebe(m.toString(), entrou, falhou));
    });
  }

  private recebe(m: string, entrou: () => void, falhou: (e: Error) => void): void {
    if (m.startsWith("42")) this.ouve(JSON.parse(m.slice(2)));
    else if (m === "2") this.ws.send("3");
    else if (m.startsWith("0")) this.ws.send(`40${JSON.stringify({ token: this.eu.token })}`);
    else if (m.startsWith("40")) this.ws.send(`420${JSON.stringify(["entra", this.canal, null])}`);
    else if (m.startsWith('430[{"ok"')) entrou();
    else if (m.startsWith("44") || m.startsWith("430")) falhou(new Error(m));
  }

  private ouve([nome, , a, b]: Evento): void {
    if (nome === "pos") {
      const chegou = agora();
      for (const p of a as { de: string; ms: number }[]) if (p.de !== this.eu.conta) this.atrasos.push(chegou - p.ms);
    } else if (nome === "msg") {
      const { de, r } = b as { de: string; r: number };
      if (r === (this.ultimo.get(de) ?? 0) + 1) this.certas++;
      this.ultimo.set(de, r);
    }
  }

  private envia(m: MensagemDeSala, id = ""): void {
    this.ws.send(`42${id}${JSON.stringify(["envia", this.canal, "m", m])}`);
  }

  corre(): void {
    const de = this.eu.conta;
    const cada = (ms: number, fn: () => void) => {
      // Nobody starts at the same moment as the others.
      this.relogios.push(setTimeout(() => this.relogios.push(setInterval(fn, ms)), Math.random() * ms));
    };
    cada(1_000 / POR_SEGUNDO, () => {
      this.enviadas++;
      this.envia({ k: "pos", de, r: 1, t: 1.234, ms: agora(), ...amostra(this.enviadas) });
    });
    cada(ENTRE_AVISOS, () => this.envia({ k: "pista", de, r: ++this.r }, "9"));
  }

  para(): void {
    for (const r of this.relogios) clearTimeout(r);
  }

  fecha(): void {
    this.ws.removeAllListeners("close").close();
  }

  /** `outros`: how many share the room. */
  ouvido(outros: number): Ouvido {
    const { enviadas, atrasos, certas, r } = this;
    return { enviadas, atrasos, certas, esperadas: r * outros };
  }
}
