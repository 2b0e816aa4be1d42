import { rng } from "../../src/core";
import { expulsar } from "../../src/multiplayer/group/owner";
import { Convidado, type Festa } from "./party-driver";
import { ServidorDaFesta } from "./party-server";
import { SalaVirtual } from "./virtual-line";
import { TempoVirtual } from "./virtual-time";

const PESSOAS = 16;
/** Between two looks at the party, ms. */
const OLHA = 5000;
/** ms after a result by which everybody must have seen it, and that a guest must have been there for. */
const VIRAM = { 8: 40_000, 16: 190_000 };
const PRESENTE = 60_000;
/** A race that takes longer never ends, ms. */
const PRESO = 240_000;

export interface Balanco {
  /** Runs with a result, and those on which two devices don't agree. */
  passadas: number;
  discordam: number;
  /** Share of the awake guests who saw the results of races that they weren't in. */
  viram: number;
  /** Longest time in which somebody awake waited and the queue stood still, s; guests in a race that never ended. */
  filaParada: number;
  presos: number;
  /** Owners who vanished, and the longest until every awake guest knew the next one, s. */
  donos: number;
  semDono: number;
  /** Requests to the server. */
  chamadas: number;
}

/** A result, when it was first seen, whether it was looked for on every device, and who saw another one. */
interface Visto {
  vencedor: string | null;
  em: number;
  visto: boolean;
  outros: Set<Convidado>;
}

/** Follows what the guests see. */
class Vigia {
  readonly balanco: Balanco = {
    ...{ passadas: 0, discordam: 0, viram: 0, filaParada: 0, presos: 0 },
    ...{ donos: 0, semDono: 0, chamadas: 0 },
  };
  private readonly resultados = new Map<string, Visto>();
  /** Since when a guest has been in this room, awake. */
  private readonly desde = new Map<Convidado, { st: object; em: number }>();
  private readonly corridas = new Map<Convidado, { rodada: string; em: number }>();
  private andou = 0;
  private rodada = 0;
  private semDonoDesde: number | null = null;
  private devem = 0;
  private sabem = 0;

  constructor(
    private readonly f: Festa,
    private readonly convidados: Map<string, Convidado>,
    private readonly vagas: 8 | 16,
  ) {}

  private get acordados(): Convidado[] {
    return [...this.convidados.values()].filter((c) => c.st && c.corridas.visivel());
  }

  private resultadosDe(c: Convidado): void {
    if (c.st) c.anotaTV(c.st);
    for (const [chave, vencedor] of c.venceram) {
      const r = this.resultados.get(chave);
      if (!r) {
        this.balanco.passadas++;
        this.resultados.set(chave, { em: this.f.tempo.agora, vencedor, visto: false, outros: new Set() });
      } else if (r.vencedor !== vencedor && !r.outros.has(c)) {
        r.outros.add(c);
        this.balanco.discordam++;
      }
    }
  }

  private quemViu(): void {
    const { agora } = this.f.tempo;
    for (const [chave, r] of this.resultados) {
      if (r.visto || agora - r.em < VIRAM[this.vagas]) continue;
      r.visto = true;
      for (const c of this.acordados) {
        if ((this.desde.get(c)?.em ?? agora) > r.em - PRESENTE) continue;
        const [d] = chave.split(":");
        // Who was on the track and left knows enough.
        if (c.st!.minhas.has(d)) continue;
        this.devem++;
        if (c.st!.contados.has(chave)) this.sabem++;
      }
    }
    this.balanco.viram = this.devem ? this.sabem / this.devem : 1;
  }

  private quemEsta(): void {
    const { agora } = this.f.tempo;
    for (const c of this.convidados.values()) {
      if (!c.st || !c.corridas.visivel()) this.desde.delete(c);
      else if (this.desde.get(c)?.st !== c.st) this.desde.set(c, { st: c.st, em: agora });
      const { st } = c.corridas;
      const antes = this.corridas.get(c);
      if (!st || !c.corridas.visivel()) this.corridas.delete(c);
      else if (antes?.rodada !== `${st.d}:${st.rodada}`)
        this.corridas.set(c, { rodada: `${st.d}:${st.rodada}`, em: agora });
      else if (agora - antes.em > PRESO) {
        this.balanco.presos++;
        antes.em = Number.POSITIVE_INFINITY;
      }
    }
  }

  private async fila(): Promise<void> {
    const { agora } = this.f.tempo;
    const { esperam, rodada } = await this.f.servidor.fila();
    const alguem = esperam.some((id) => this.convidados.get(id)?.corridas.visivel());
    if (!alguem || rodada > this.rodada) this.andou = agora;
    this.rodada = Math.max(this.rodada, rodada);
    this.balanco.filaParada = Math.max(this.balanco.filaParada, (agora - this.andou) / 1000);
  }

  private dono(): void {
    const { agora } = this.f.tempo;
    const perdidos = this.acordados.filter((c) => this.convidados.get(c.st!.dono)?.corridas.fechada !== false);
    if (!perdidos.length) this.semDonoDesde = null;
    else this.semDonoDesde ??= agora;
    if (this.semDonoDesde !== null)
      this.balanco.semDono = Math.max(this.balanco.semDono, (agora - this.semDonoDesde) / 1000);
  }

  async olha(): Promise<void> {
    this.quemEsta();
    for (const c of this.convidados.values()) this.resultadosDe(c);
    this.quemViu();
    await this.fila();
    this.dono();
    this.balanco.chamadas = this.f.servidor.chamadas;
  }
}

/** Sixteen guests in one room for `minutos`, whose phones fall asleep, who leave, come back, get kicked and vanish. */
export async function festa(semente: number, minutos: number, vagas: 8 | 16): Promise<Balanco> {
  const sorte = rng(semente * 7919 + 3);
  const tempo = new TempoVirtual();
  const salas = new Map<string, SalaVirtual>();
  const convidados = new Map<string, Convidado>();
  const servidor = await ServidorDaFesta.abre(tempo, (nome, conta) => {
    for (const c of convidados.values()) if (!conta || c.id === conta) c.perdeDireito(nome);
  });
  const f: Festa = {
    ...{ tempo, sorte, servidor },
    canal(nome) {
      if (!salas.has(nome)) salas.set(nome, new SalaVirtual(tempo, sorte));
      return salas.get(nome)!;
    },
  };
  const codigo = (): string => servidor.foto?.sala.codigo ?? "";
  const chega = async (): Promise<Convidado> => {
    const nome = `Piloto ${convidados.size}`;
    const linha = {
      atraso: 20 + 80 * sorte(),
      jitter: 15,
      perde: 0,
      entreQuedas: 120_000,
      queda: 4000,
      recupera: true,
    };
    const c = new Convidado(await servidor.piloto(convidados.size), nome, f, linha);
    convidados.set(c.id, c);
    return c;
  };
  const vigia = new Vigia(f, convidados, vagas);

  const primeiro = await chega();
  void primeiro.abreSala(vagas);
  await tempo.corre(3000);
  primeiro.vive(codigo);
  for (let i = 1; i < PESSOAS; i++) (await chega()).vive(codigo);

  const aqui = (): Convidado[] => [...convidados.values()].filter((c) => c.st && c.corridas.visivel());
  const alguem = (): Convidado => aqui()[Math.floor(aqui().length * sorte())];
  const dono = (): Convidado | undefined => aqui().find((c) => c.st!.dono === c.id);
  for (let t = tempo.agora + OLHA; t < minutos * 60_000; t += OLHA) {
    await tempo.corre(t);
    await vigia.olha();
    const acaso = sorte();
    if (acaso < 0.12) alguem()?.dorme(1000 * (3 + 200 * sorte() ** 2));
    else if (acaso < 0.13) {
      const quem = alguem();
      if (dono() && quem !== dono()) {
        void expulsar(dono()!.st!, quem.id);
        quem.corridas.depois(30_000, () => quem.some());
        (await chega()).vive(codigo);
      }
    } else if (acaso < 0.14 && dono()) {
      dono()!.some();
      vigia.balanco.donos++;
      (await chega()).vive(codigo);
    }
  }
  await servidor.fecha();
  return vigia.balanco;
}
