/*
 * Plays random steps against a model of what may be lost. Each Celular holds one device's storage
 * and a real Sincronia, whose calls go through chama to the test database and may be cut on the
 * way. The devices share one Mundo: Historia knows which state grew from which, copias what the
 * cloud held, aceito what a player gave up. What the sync writes is judged in grava and
 * confereEnvio, which add a line to faltas when something is replaced without consent. After the
 * steps, assenta has to bring devices and cloud to the same state.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { type BancoDeTeste, bancoDeTeste } from "../../../server/banco/testing";
import type { Chama } from "../../contract";
import { rng } from "../../core";
import { leRegistro } from "./cloud-form";
import { type Donos, type Marcas, SLOTS, type Slot } from "./marks";
import { type Aparelho, type Pergunta, Sincronia } from "./sync";

/*
 * Two devices and two accounts do everything that people do with games, at random and in the middle of each other, against
 * the real tables. PASSOS=20000 plays for longer, SEMENTE=7 plays one run again.
 */

const PASSOS = Number(process.env["PASSOS"] ?? 700);
const SEMENTES = process.env["SEMENTE"] ? [Number(process.env["SEMENTE"])] : [1, 2, 3];

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

/** Every state that a game was ever saved in, and the one that it came from. */
class Historia {
  private readonly antes = new Map<number, number | null>();
  private criados = 0;

  /**
   * States are numbered from 1 and none is ever removed, so size + 1 is free. A first game is
   * state 1 with criado 1; going on from it gives state 2, still with criado 1; starting afresh
   * then gives state 3 with criado 2 and no parent.
   */
  jogo(veioDe: string | null): string {
    const pai = veioDe ? this.estado(veioDe) : null;
    const id = this.antes.size + 1;
    this.antes.set(id, pai);
    const criado = veioDe ? leRegistro(veioDe)!["criado"] : ++this.criados;
    return JSON.stringify({ piloto: { apelido: `v${id}` }, builds: {}, criado, dia: id, salvoEm: id, estado: id });
  }

  estado(texto: string): number {
    return leRegistro(texto)!["estado"] as number;
  }

  /** `novo` goes on from where `velho` stood. */
  continua(velho: string, novo: string): boolean {
    // Climbs from the newer state through its parents. If 4 came from 2 and 2 from 1, then 4 goes
    // on from 1. A state also goes on from itself, and a game begun afresh runs out at null.
    for (let e: number | null = this.estado(novo); e !== null; e = this.antes.get(e) ?? null)
      if (e === this.estado(velho)) return true;
    return false;
  }
}

class SemRede extends Error {
  readonly status = 0;
}

/** What a player agreed to lose: "cloud:account:profile:state" or "device:profile". */
class Mundo {
  readonly historia = new Historia();
  /**
   * A third form, "account:criado", is added by responde when another account's game may go up.
   */
  readonly aceito = new Set<string>();
  /** Text of every copy that the cloud ever had, by account, profile and time. */
  readonly copias = new Map<string, string>();
  readonly donos = new Map<unknown, string>();
  readonly faltas: string[] = [];
  servidorNoAr = true;
  constructor(public rnd: () => number) {}

  sorte<T>(lista: readonly T[]): T {
    return lista[Math.floor(this.rnd() * lista.length)];
  }
}

class Celular {
  readonly guardado = new Map<Slot, string>();
  private marcas: Marcas = {};
  private donos: Donos = {};
  online = true;
  conta: string | null = null;
  pergunta: Pergunta | null = null;
  /** The page that is open; a new one knows only what was stored. */
  pagina = {};
  sinc!: Sincronia;

  constructor(
    readonly nome: string,
    readonly mundo: Mundo,
    private readonly contas: Map<string, Chama>,
  ) {
    this.abre();
  }

  /**
   * The closures made here remember their own page object. A Sincronia from an earlier page may
   * still be running, but viva is false for it, so its games, marks and questions are dropped.
   * Stored games, marks and owners outlive the page; an open question doesn't.
   */
  abre(): void {
    const pagina = {};
    this.pagina = pagina;
    this.pergunta = null;
    const viva = (): boolean => this.pagina === pagina;
    const aparelho: Aparelho = {
      le: (slot) => this.guardado.get(slot) ?? null,
      grava: (slot, texto) => {
        if (!viva()) return false;
        if (this.guardado.has(slot) && !this.mundo.aceito.has(`${this.nome}:${slot}`))
          this.mundo.faltas.push(`${this.nome} ${slot}: o jogo daqui foi trocado sem perguntar`);
        this.guardado.set(slot, texto);
        return true;
      },
      marcas: () => structuredClone(this.marcas),
      poeMarcas: (m) => void (viva() && (this.marcas = m)),
      donos: () => structuredClone(this.donos),
      poeDonos: (d) => void (viva() && (this.donos = d)),
      ...{ versao: "2.0.0", nome: this.nome, beta: false, serve: () => true, chegou: () => {} },
      pergunta: (q) => void (viva() && (this.pergunta = q)),
      conta: (n) => {
        if (n.e === "falhou") this.mundo.faltas.push(`${this.nome}: ${String(n.erro)}`);
      },
    };
    this.sinc = new Sincronia(aparelho, this.chama(viva));
    if (this.conta) this.entra(this.conta);
  }

  entra(conta: string): void {
    this.conta = conta;
    this.sinc.entra(conta);
    void this.sinc.sincroniza();
  }

  /** The way to the server: it may be cut before a request or before its answer, and a closed page hears nothing. */
  private chama(viva: () => boolean): Chama {
    const { mundo } = this;
    return async (nome, args) => {
      if (!viva()) return new Promise(() => {});
      const conta = this.conta!;
      // Asked once before the request and once before the answer: with everything up, 1 - 0.96 *
      // 0.96, about 8% of calls, still fail.
      const cai = (): boolean => !this.online || !mundo.servidorNoAr || mundo.rnd() < 0.04;
      if (cai()) throw new SemRede("sem rede");
      const r = await this.contas.get(conta)!(nome, args);
      // Has to come before the second cut: the tables have saved by now, and copias must know the
      // copy even if the device never hears of it.
      if (nome === "saves_grava") this.confereEnvio(conta, args as never, r as never);
      if (!viva()) return new Promise(() => {});
      if (cai()) throw new SemRede("sem rede");
      return r;
    };
  }

  /**
   * An upload names in base the time of the copy that it replaces. If that copy held state 5, the
   * new game has to descend from 5, or aceito has to hold "account:slot:5". A game whose criado
   * another account uploaded first needs "account:criado", unless it replaces a known copy.
   */
  private confereEnvio(
    conta: string,
    { p_saves }: { p_saves: { slot: Slot; dados: string; base: string | null }[] },
    gravados: { slot: Slot; atualizado_em: string }[],
  ): void {
    const { historia, copias, aceito, donos, faltas } = this.mundo;
    for (const { slot, dados, base } of p_saves) {
      const lugar = `${conta}:${slot}`;
      const velho = base && copias.get(`${lugar}:${base}`);
      if (velho && !historia.continua(velho, dados) && !aceito.has(`${lugar}:${historia.estado(velho)}`))
        faltas.push(`${this.nome} ${slot}: a cópia da nuvem foi trocada sem perguntar`);
      const { criado } = leRegistro(dados)!;
      if ((donos.get(criado) ?? conta) !== conta && !aceito.has(`${conta}:${criado}`) && !velho)
        faltas.push(`${this.nome} ${slot}: o jogo de outra conta subiu sem perguntar`);
      if (!donos.has(criado)) donos.set(criado, conta);
      const { atualizado_em } = gravados.find((g) => g.slot === slot)!;
      copias.set(`${lugar}:${atualizado_em}`, dados);
    }
  }

  /**
   * Consent is noted before the sync is told, because grava and confereEnvio look it up while the
   * answer is carried out. Keeping this device's game gives up the cloud's state; taking the
   * cloud's gives up the slot here. A question without linhas is about other accounts' games.
   */
  responde(daqui: boolean): void {
    const q = this.pergunta;
    if (!q) return;
    this.pergunta = null;
    const { historia, copias, aceito } = this.mundo;
    if (!q.linhas.length) {
      for (const slot of q.alheios)
        if (daqui) aceito.add(`${q.uid}:${leRegistro(this.guardado.get(slot) ?? null)?.["criado"]}`);
      void this.sinc.respondeAlheios(q, daqui);
      return;
    }
    for (const l of q.linhas) {
      const copia = copias.get(`${q.uid}:${l.slot}:${l.atualizado_em}`);
      if (daqui && copia) aceito.add(`${q.uid}:${l.slot}:${historia.estado(copia)}`);
      if (!daqui) aceito.add(`${this.nome}:${l.slot}`);
    }
    if (daqui) void this.sinc.ficaDaqui(q);
    else void this.sinc.vemDaNuvem(q).catch(() => {});
  }

  joga(slot: Slot, doZero: boolean): void {
    // Consent covered the game that stood here until now; the new one needs its own.
    this.mundo.aceito.delete(`${this.nome}:${slot}`);
    const texto = this.mundo.historia.jogo(doZero ? null : (this.guardado.get(slot) ?? null));
    this.guardado.set(slot, texto);
    this.sinc.salvou(slot, leRegistro(texto)!["criado"] as number);
  }
}

const espera = (ms: number): Promise<void> => new Promise((pronto) => setTimeout(pronto, ms));

/** One thing that somebody does. */
function passo(m: Mundo, c: Celular, contas: readonly string[]): void {
  const slot = m.sorte(SLOTS.slice(0, 2));
  const que = Math.floor(m.rnd() * 100);
  if (que < 40) c.joga(slot, que < 3);
  else if (que < 65) void c.sinc.subir(que < 60 ? [slot] : SLOTS);
  else if (que < 69) c.online = !c.online;
  else if (que < 73) {
    c.online = true;
    void c.sinc.sincroniza();
  } else if (que < 83) c.responde(m.rnd() < 0.5);
  else if (que < 87) c.abre();
  else if (que < 90) {
    // The games stay in guardado, so whoever signs in next meets those of the account before.
    c.conta = null;
    c.pergunta = null;
    c.sinc.sai();
  } else if (que < 95) {
    if (!c.conta) c.entra(m.sorte(contas));
  } else if (que < 96) c.guardado.delete(slot);
  else if (que < 97) m.servidorNoAr = !m.servidorNoAr;
  else m.servidorNoAr = true;
}

/** What stands in every profile: of both devices, then of the cloud. */
async function estados(m: Mundo, celulares: readonly Celular[], chama: Chama): Promise<(number | null)[][]> {
  const naNuvem = await chama("saves_le", { p_dados: true });
  return SLOTS.map((slot) => {
    const textos = [...celulares.map((c) => c.guardado.get(slot)), naNuvem.find((l) => l.slot === slot)?.dados];
    return textos.map((texto) => (texto ? m.historia.estado(texto) : null));
  });
}

/**
 * A profile that is empty everywhere is null in each column and counts as equal.
 */
const iguais = (todos: readonly (number | null)[][]): boolean =>
  todos.every(([um, ...outros]) => outros.every((e) => e === um));

/** Everybody is online, and one device gives way to the other: soon the same has to stand everywhere. */
async function assenta(m: Mundo, celulares: readonly Celular[], conta: string, chama: Chama): Promise<boolean> {
  m.servidorNoAr = true;
  // 0.5 is never below the 0.04 in chama, so no call is cut by chance from here on.
  m.rnd = () => 0.5;
  for (const c of celulares) {
    c.online = true;
    c.conta = conta;
    c.abre();
  }
  for (let i = 0; i < 60; i++) {
    for (const c of celulares) {
      // The first device keeps its own game and the other takes the cloud's; a question without
      // linhas gets a yes from both.
      if (c.pergunta) c.responde(c === celulares[0] || !c.pergunta.linhas.length);
      else {
        c.sinc.esqueceRecusas();
        await c.sinc.sincroniza();
        await c.sinc.subir(SLOTS);
      }
      // responde doesn't wait for the sync that it starts, so this pause gives it time to finish.
      await espera(5);
    }
    if (celulares.every((c) => !c.pergunta) && iguais(await estados(m, celulares, chama))) return true;
  }
  return false;
}

it.each(SEMENTES)(
  "no game is lost, overwritten or mixed with another account's (%i)",
  async (semente) => {
    const m = new Mundo(rng(semente));
    const contas = new Map<string, Chama>();
    for (const nome of ["Ana", "Bia"]) {
      const quem = await b.piloto(nome);
      contas.set(quem.conta, b.como(quem));
    }
    const celulares = [new Celular("celular", m, contas), new Celular("tablet", m, contas)];
    for (let i = 0; i < PASSOS && !m.faltas.length; i++) {
      passo(m, m.sorte(celulares), [...contas.keys()]);
      if (m.rnd() < 0.3) await espera(m.rnd() < 0.2 ? 15 : 1);
    }
    await espera(100);
    expect(m.faltas).toEqual([]);
    // The second account is settled on devices that come straight from the first one, so games of
    // another account are met here too. If that fails, comparing the table with a string prints
    // it.
    for (const [id, chama] of contas) {
      if (!(await assenta(m, celulares, id, chama)))
        expect(await estados(m, celulares, chama)).toBe("the same everywhere");
    }
    expect(m.faltas).toEqual([]);
  },
  20_000 + PASSOS * 50,
);

it("a device alone meets no conflict with itself, whatever answers get lost", async () => {
  const m = new Mundo(rng(5));
  const ana = await b.piloto("Ana");
  const c = new Celular("celular", m, new Map([[ana.conta, b.como(ana)]]));
  c.entra(ana.conta);
  // With one device and one account nobody else changes the cloud, so a question would mean that
  // the sync took its own save for somebody else's.
  for (let i = 0; i < PASSOS && !c.pergunta; i++) {
    const que = Math.floor(m.rnd() * 10);
    if (que < 4) c.joga(m.sorte(SLOTS), false);
    else if (que < 6) void c.sinc.subir(SLOTS);
    else if (que < 7) void c.sinc.sincroniza();
    else if (que < 8) c.abre();
    else if (que < 9) c.online = !c.online;
    else {
      c.sinc.sai();
      c.entra(ana.conta);
    }
    if (m.rnd() < 0.4) await espera(2);
  }
  expect([c.pergunta, m.faltas]).toEqual([null, []]);
});
