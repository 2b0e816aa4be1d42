import type { Chama, RespostaDe, SaveEnviado, SlotNaNuvem } from "../../contract";
import { ehNumero, ehRegistro, ehTexto } from "../../core/kinds";
import { codigoDoErro, redeErro } from "../account/error-texts";
import { primeiros } from "../account/typed-texts";
import { conteudo, criadoEm, juntaLocal, leRegistro } from "./cloud-form";
import { type Donos, type Marca, type Marcas, marcaDe, pronto, SLOTS, type Slot } from "./marks";
import { type Passo, passoDe, type Situacao } from "./sync-rules";
import { cmpVersao } from "./versions";

/** One profile as the cloud knows it, under this device's name of it. */
export interface LinhaDaNuvem extends Omit<RespostaDe<"saves_le">[number], "slot" | "dados"> {
  slot: Slot;
  /** Missing until it was read, null when it couldn't be. */
  dados?: string | null;
}

/** What only the player can decide. It belongs to the account that was signed in. */
export interface Pergunta {
  readonly uid: string;
  /** Profiles whose copy in the cloud would come here. */
  readonly linhas: readonly LinhaDaNuvem[];
  /** Profiles that hold the game of another account. */
  readonly alheios: readonly Slot[];
  /** Profiles that go up once it is answered. */
  readonly sobe: readonly Slot[];
}

/** What the sync says of itself. */
export type Noticia =
  | { e: "salvando" | "salvo" | "em dia" | "sem internet" | "nao leu" }
  | { e: "falhou"; erro: unknown }
  | { e: "mais nova"; versao: string | null };

/** The device that the games are stored on. */
export interface Aparelho {
  /** The stored text of a profile. */
  le(slot: Slot): string | null;
  grava(slot: Slot, texto: string): boolean;
  marcas(): Marcas;
  poeMarcas(m: Marcas): void;
  donos(): Donos;
  poeDonos(d: Donos): void;
  /** This game's version, and what the device is called. */
  versao: string;
  nome: string;
  beta: boolean;
  /** A game that this version can play. */
  serve(texto: string): boolean;
  pergunta(q: Pergunta): void;
  /** The player is in the middle of nothing that a downloaded game would end. */
  livre?(): Promise<void>;
  /** Downloaded games stand in the profiles: what is loaded is out of date. */
  chegou(r: Baixados): void;
  conta(n: Noticia): void;
  /** Time of the server, with every upload. */
  horaDoServidor?(iso: string): void;
}

interface Conta {
  readonly uid: string;
}

const PREFIXO_BETA = "beta_";

/** A question that can't show the cloud's games by then is asked without them, ms. */
const ESPERA_LEITURA = 6_000;

/** How many unanswered uploads of a profile are remembered. */
const INDO_MAX = 12;

/** The server keeps what a newer game wrote. */
const versaoVelha = (e: unknown): boolean => codigoDoErro(e) === "PT409";

/** What a download brought: profiles written, and how many only a newer game can read. */
export interface Baixados {
  escritos: Slot[];
  maisNovos: number;
  /** Profiles in which the player went on meanwhile: they stay. */
  mudaram: number;
  /** Games that the device had no room for. */
  naoCouberam: number;
}

/** Keeps the profiles of one device and one account alike. Uploads, comparisons and downloads run one after the other. */
export class Sincronia {
  /** Waits for the player: until the answer nothing goes up. */
  decidindo: Pergunta | null = null;
  /** Profiles that a newer game wrote, with its version. */
  nuvemMaisNova: Partial<Record<Slot, string>> = {};
  ultimoEnvio = 0;

  private conta: Conta | null = null;
  /** What stands here and in the cloud has been compared since the sign-in. */
  private decidida = false;
  private fila: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly aparelho: Aparelho,
    private readonly chama: Chama,
  ) {}

  /** Works for this account from now on. */
  entra(uid: string): void {
    if (this.conta?.uid === uid) return;
    this.sai();
    this.conta = { uid };
  }

  sai(): void {
    this.conta = null;
    this.decidindo = null;
    this.decidida = false;
    this.nuvemMaisNova = {};
  }

  /** Every wait may end in another account. */
  private vale(c: Conta): boolean {
    return this.conta === c;
  }

  private naFila<T>(fn: (c: Conta) => Promise<T>, senao: T): Promise<T> {
    const c = this.conta;
    if (!c) return Promise.resolve(senao);
    const feito = this.fila.then(async () => {
      if (!this.vale(c)) return senao;
      try {
        return await fn(c);
      } catch (e) {
        if (this.vale(c)) this.aparelho.conta({ e: "falhou", erro: e });
        return senao;
      }
    });
    this.fila = feito;
    return feito;
  }

  // ── what is remembered ──

  private marcas(c: Conta): Marcas {
    const m = this.aparelho.marcas();
    return m.uid === c.uid ? m : { uid: c.uid };
  }

  private marca(c: Conta, slot: Slot): Marca | null {
    return this.marcas(c).slots?.[slot] ?? null;
  }

  /** The profile and the cloud's copy `em` hold the same game, which thereby is this account's. */
  private combina(c: Conta, slot: Slot, marca: Marca): void {
    const m = this.marcas(c);
    this.aparelho.poeMarcas({
      ...m,
      slots: { ...m.slots, [slot]: marca },
      indo: { ...m.indo, [slot]: undefined },
    });
    this.aparelho.poeDonos({ ...this.aparelho.donos(), [slot]: { uid: c.uid, criado: marca.criado } });
  }

  /** The cloud has no copy of these profiles, whatever was agreed on: its database may be older than that. */
  private esquece(c: Conta, slots: readonly Slot[]): void {
    const m = this.marcas(c);
    if (!slots.some((s) => m.slots?.[s])) return;
    const ficam = Object.entries(m.slots!).filter(([s]) => !slots.includes(s as Slot));
    this.aparelho.poeMarcas({ ...m, slots: Object.fromEntries(ficam) });
  }

  private indo(c: Conta, slot: Slot): string[] {
    return this.marcas(c).indo?.[slot] ?? [];
  }

  private poeIndo(c: Conta, slot: Slot, somas: string[]): void {
    const m = this.marcas(c);
    this.aparelho.poeMarcas({ ...m, indo: { ...m.indo, [slot]: somas.slice(-INDO_MAX) } });
  }

  private alheia(c: Conta, slot: Slot, texto: string | null): Situacao["alheia"] {
    const dono = this.aparelho.donos()[slot];
    if (!texto || !dono || dono.uid === c.uid || dono.criado !== pronto(texto).criado) return "nao";
    return dono.recusa === c.uid ? "recusada" : "sim";
  }

  // ── the cloud's side ──

  private naNuvem(slot: Slot): SlotNaNuvem {
    return this.aparelho.beta ? `${PREFIXO_BETA}${slot}` : slot;
  }

  private async leNuvem(dados: boolean, slots?: readonly Slot[]): Promise<LinhaDaNuvem[]> {
    const linhas = await this.chama("saves_le", {
      p_dados: dados,
      ...(slots && { p_slots: slots.map((s) => this.naNuvem(s)) }),
    });
    return linhas.flatMap((l) => {
      const slot = SLOTS.find((s) => this.naNuvem(s) === l.slot);
      return slot ? [{ ...l, slot, dados: dados ? l.dados : undefined }] : [];
    });
  }

  private notaVersoes(linhas: readonly LinhaDaNuvem[]): void {
    const novas = linhas.filter((l) => cmpVersao(l.versao, this.aparelho.versao) === 1);
    this.nuvemMaisNova = Object.fromEntries(novas.map((l) => [l.slot, l.versao]));
  }

  private avisaMaisNova(): void {
    this.aparelho.conta({ e: "mais nova", versao: Object.values(this.nuvemMaisNova)[0] ?? null });
  }

  // ── comparing ──

  /** Compares every profile with its copy; what is clear happens, the rest is asked. */
  async sincroniza(): Promise<void> {
    if (this.decidindo) return;
    const sobe = await this.naFila((c) => this.compara(c), [] as Slot[]);
    if (sobe.length) await this.subir(sobe);
  }

  private async compara(c: Conta): Promise<Slot[]> {
    if (this.decidindo) return [];
    let linhas: LinhaDaNuvem[];
    try {
      linhas = await this.leNuvem(false);
    } catch (e) {
      if (this.vale(c)) this.aparelho.conta({ e: redeErro(e) ? "sem internet" : "nao leu" });
      return [];
    }
    if (!this.vale(c)) return [];
    this.notaVersoes(linhas);
    const passo = (slot: Slot): Passo => this.passo(c, slot, linhas);
    const le = SLOTS.filter((slot) => passo(slot) === "le");
    if (le.length) {
      const tarde = new Promise<null>((pronto) => setTimeout(pronto, ESPERA_LEITURA, null));
      const lidas = await Promise.race([this.leNuvem(true, le).catch(() => null), tarde]);
      if (!this.vale(c)) return [];
      linhas = linhas.map((l) =>
        le.includes(l.slot) ? (lidas?.find(({ slot }) => slot === l.slot) ?? { ...l, dados: null }) : l,
      );
    }
    return this.decide(c, linhas, (p) => SLOTS.filter((slot) => passo(slot) === p));
  }

  private passo(c: Conta, slot: Slot, linhas: readonly LinhaDaNuvem[]): Passo {
    if (slot in this.nuvemMaisNova) return "nada";
    const daqui = this.aparelho.le(slot);
    return passoDe({
      nuvem: linhas.find((l) => l.slot === slot) ?? null,
      daqui,
      marca: this.marca(c, slot),
      indo: this.indo(c, slot),
      alheia: this.alheia(c, slot, daqui),
    });
  }

  private decide(c: Conta, linhas: readonly LinhaDaNuvem[], com: (p: Passo) => Slot[]): Slot[] {
    const linha = (slot: Slot): LinhaDaNuvem => linhas.find((l) => l.slot === slot)!;
    if (com("depois").length) {
      this.aparelho.conta({ e: "sem internet" });
      return [];
    }
    const [iguais, sobe, alheios] = [com("marca"), com("sobe"), com("alheio")];
    this.esquece(
      c,
      SLOTS.filter((s) => !linhas.some((l) => l.slot === s)),
    );
    const perguntas = com("pergunta").map(linha);
    // These may go up from the copy that stands there now.
    for (const slot of sobe.filter((s) => linhas.some((l) => l.slot === s))) this.baseia(c, linha(slot));
    for (const slot of iguais) this.combina(c, slot, marcaDe(this.aparelho.le(slot)!, linha(slot).atualizado_em));
    if (Object.keys(this.nuvemMaisNova).length) this.avisaMaisNova();
    if (perguntas.length || alheios.length) {
      this.decidindo = { uid: c.uid, linhas: perguntas, alheios, sobe };
      this.aparelho.pergunta(this.decidindo);
      return [];
    }
    this.decidida = true;
    if (!sobe.length && !Object.keys(this.nuvemMaisNova).length) this.aparelho.conta({ e: "em dia" });
    return sobe;
  }

  /** The game of this device may replace the copy that `linha` names, and no other. */
  private baseia(c: Conta, linha: LinhaDaNuvem): void {
    const { criado } = pronto(this.aparelho.le(linha.slot)!);
    const m = this.marcas(c);
    const marca: Marca = { em: linha.atualizado_em, criado, soma: "" };
    this.aparelho.poeMarcas({ ...m, slots: { ...m.slots, [linha.slot]: marca } });
  }

  // ── the player's answer ──

  /** What is stored here, for the question to show. */
  texto(slot: Slot): string | null {
    return this.aparelho.le(slot);
  }

  /** The question is still the one that waits, and its account still signed in. */
  espera(q: Pergunta): boolean {
    return this.decidindo === q && this.conta?.uid === q.uid;
  }

  private fechaPergunta(q: Pergunta): boolean {
    if (!this.espera(q)) return false;
    this.decidindo = null;
    this.decidida = true;
    return true;
  }

  /** The games of this device stay, and replace the copies that were shown. */
  async ficaDaqui(q: Pergunta): Promise<boolean> {
    if (!this.fechaPergunta(q)) return false;
    for (const linha of q.linhas) if (this.aparelho.le(linha.slot)) this.baseia(this.conta!, linha);
    return this.depoisDaPergunta(q, SLOTS);
  }

  /** The cloud's games come here. */
  async vemDaNuvem(q: Pergunta): Promise<boolean> {
    if (!this.fechaPergunta(q)) return false;
    const r = await this.baixa(q.linhas.map(({ slot }) => slot));
    if (r?.mudaram) await this.sincroniza();
    else if (r?.escritos.length) await this.depoisDaPergunta(q, q.sobe);
    return !!r?.escritos.length;
  }

  /** Then the next question, or what had to wait for the answer. */
  private async depoisDaPergunta(q: Pergunta, slots: readonly Slot[]): Promise<boolean> {
    if (this.conta?.uid !== q.uid) return false;
    if (!q.alheios.length) return this.subir(slots);
    this.decidindo = { ...q, linhas: [], sobe: slots.filter((s) => !q.alheios.includes(s)) };
    this.aparelho.pergunta(this.decidindo);
    return true;
  }

  /** Whether the games that another account left here go into this one's cloud. */
  async respondeAlheios(q: Pergunta, quer: boolean): Promise<boolean> {
    if (!this.fechaPergunta(q)) return false;
    const donos = { ...this.aparelho.donos() };
    for (const slot of q.alheios) {
      const criado = criadoEm(leRegistro(this.aparelho.le(slot)));
      donos[slot] = quer ? { uid: q.uid, criado } : { uid: donos[slot]!.uid, criado, recusa: q.uid };
    }
    this.aparelho.poeDonos(donos);
    return this.subir(quer ? [...q.sobe, ...q.alheios] : q.sobe);
  }

  /** Games that the account didn't want in its cloud are asked about once more. */
  esqueceRecusas(): void {
    const donos = Object.entries(this.aparelho.donos()).map(([slot, d]) => [slot, { ...d, recusa: undefined }]);
    this.aparelho.poeDonos(Object.fromEntries(donos) as Donos);
  }

  // ── uploading ──

  /** The signed-in player saved a game here: it is theirs, unless it was somebody's before. */
  salvou(slot: Slot, criado: number): void {
    const donos = this.aparelho.donos();
    if (this.conta && donos[slot]?.criado !== criado)
      this.aparelho.poeDonos({ ...donos, [slot]: { uid: this.conta.uid, criado } });
  }

  /** This game's content is what the cloud holds. */
  jaFoi(slot: Slot): boolean {
    const [c, texto] = [this.conta, this.aparelho.le(slot)];
    if (!c || !texto) return !texto;
    return this.marca(c, slot)?.soma === pronto(texto).soma || this.alheia(c, slot, texto) === "recusada";
  }

  /** The player wants to know every game in the cloud: what stands there is looked at, not remembered. */
  async subirTudo(): Promise<boolean> {
    if (!this.decidindo) this.decidida = false;
    return this.subir(SLOTS);
  }

  /** Sends profiles up. True when everything that was asked for is there. */
  async subir(slots: readonly Slot[]): Promise<boolean> {
    if (!this.conta || this.decidindo) return false;
    // Nothing goes up before the account's own games were looked at.
    if (!this.decidida) {
      await this.sincroniza();
      if (!this.decidida) return false;
    }
    const faltam = slots.filter((s) => !this.jaFoi(s));
    if (!faltam.length) return true;
    const r = await this.naFila((c) => this.subirAgora(c, faltam), "erro" as const);
    if (r !== "mudou") return r === "ok";
    await this.sincroniza();
    return !this.decidindo && slots.every((s) => this.jaFoi(s));
  }

  private async subirAgora(c: Conta, slots: readonly Slot[]): Promise<"ok" | "erro" | "mudou"> {
    if (this.decidindo || !this.decidida) return "erro";
    const vao = slots.filter((s) => !(s in this.nuvemMaisNova) && this.aparelho.le(s));
    if (vao.some((s) => this.trocouDeJogo(c, s))) return "mudou";
    if (!vao.length) {
      if (!slots.some((s) => s in this.nuvemMaisNova)) return "ok";
      this.avisaMaisNova();
      return "erro";
    }
    const textos = new Map(vao.map((slot) => [slot, this.aparelho.le(slot)!]));
    const linhas = [...textos].map(([slot, texto]) => this.linha(c, slot, texto));
    for (const [slot, texto] of textos) this.poeIndo(c, slot, [...this.indo(c, slot), pronto(texto).soma]);
    this.aparelho.conta({ e: "salvando" });
    let gravadas: RespostaDe<"saves_grava">;
    try {
      gravadas = await this.chama("saves_grava", {
        p_saves: linhas.map((l): SaveEnviado => ({ ...l, slot: this.naNuvem(l.slot) })),
      });
    } catch (e) {
      return this.vale(c) ? this.naoSubiu(c, [...textos.keys()], e) : "erro";
    }
    // Who has just left keeps the marks; another account has marks of its own.
    if (!this.vale(c) && this.aparelho.marcas().uid !== c.uid) return "erro";
    for (const { slot: naNuvem, atualizado_em } of gravadas) {
      const slot = SLOTS.find((s) => this.naNuvem(s) === naNuvem);
      if (slot && textos.has(slot)) this.combina(c, slot, marcaDe(textos.get(slot)!, atualizado_em));
    }
    if (!this.vale(c)) return "erro";
    if (gravadas.length) this.aparelho.horaDoServidor?.(gravadas[0].atualizado_em);
    this.ultimoEnvio = Date.now();
    this.aparelho.conta({ e: "salvo" });
    return "ok";
  }

  /** Another game took the profile since the last agreement, or one that isn't this account's. */
  private trocouDeJogo(c: Conta, slot: Slot): boolean {
    const texto = this.aparelho.le(slot)!;
    const marca = this.marca(c, slot);
    return marca ? marca.criado !== pronto(texto).criado : this.alheia(c, slot, texto) !== "nao";
  }

  private linha(c: Conta, slot: Slot, texto: string): Omit<SaveEnviado, "slot"> & { slot: Slot } {
    const s = leRegistro(texto);
    const piloto = ehRegistro(s?.["piloto"]) ? s["piloto"] : {};
    const [apelido, dia] = [piloto["apelido"], s?.["dia"]];
    return {
      slot,
      dados: pronto(texto).dados,
      apelido: ehTexto(apelido) ? primeiros(apelido, 40) || null : null,
      dia: ehNumero(dia) ? Math.min(1_000_000, Math.max(0, Math.round(dia))) : null,
      versao: this.aparelho.versao.slice(0, 20),
      dispositivo: this.aparelho.nome.slice(0, 40),
      base: this.marca(c, slot)?.em ?? null,
    };
  }

  private async naoSubiu(c: Conta, slots: readonly Slot[], e: unknown): Promise<"ok" | "erro" | "mudou"> {
    if (redeErro(e)) {
      this.aparelho.conta({ e: "sem internet" });
      return "erro";
    }
    // Refused: nothing was written.
    for (const slot of slots) this.poeIndo(c, slot, this.indo(c, slot).slice(0, -1));
    if (codigoDoErro(e) === "PT412") return "mudou";
    if (!versaoVelha(e)) {
      this.aparelho.conta({ e: "falhou", erro: e });
      return "erro";
    }
    const linhas = await this.leNuvem(false).catch(() => null);
    if (!linhas || !this.vale(c)) return "erro";
    this.notaVersoes(linhas);
    this.avisaMaisNova();
    const resto = slots.filter((s) => !(s in this.nuvemMaisNova));
    return resto.length && resto.length < slots.length ? this.subirAgora(c, resto) : "erro";
  }

  // ── downloading ──

  /** Puts the cloud's games into the profiles. Throws when they can't be read; null when the account changed. */
  async baixa(slots: readonly Slot[] = SLOTS): Promise<Baixados | null> {
    let falha: unknown;
    const antes = new Map(SLOTS.map((slot) => [slot, conteudo(this.aparelho.le(slot))]));
    const r = await this.naFila(async (c) => {
      try {
        return await this.baixaAgora(c, slots, antes);
      } catch (e) {
        falha = e;
        return null;
      }
    }, null);
    if (falha) throw falha;
    return r;
  }

  private async baixaAgora(
    c: Conta,
    slots: readonly Slot[],
    antes: ReadonlyMap<Slot, string>,
  ): Promise<Baixados | null> {
    const linhas = await this.leNuvem(true, slots);
    await this.aparelho.livre?.();
    if (!this.vale(c)) return null;
    const r: Baixados = { escritos: [], maisNovos: 0, mudaram: 0, naoCouberam: 0 };
    for (const { slot, dados, versao, atualizado_em } of linhas) {
      if (!dados || !leRegistro(dados)?.["piloto"]) continue;
      if (cmpVersao(versao, this.aparelho.versao) === 1) {
        this.nuvemMaisNova[slot] = versao;
        r.maisNovos++;
      } else if (!this.aparelho.serve(dados)) r.maisNovos++;
      else if (conteudo(this.aparelho.le(slot)) !== antes.get(slot)) r.mudaram++;
      else {
        const texto = juntaLocal(dados, this.aparelho.le(slot));
        if (!this.aparelho.grava(slot, texto)) {
          r.naoCouberam++;
          continue;
        }
        this.combina(c, slot, marcaDe(texto, atualizado_em));
        r.escritos.push(slot);
      }
    }
    this.aparelho.chegou(r);
    return r;
  }

  /** The games of the normal version as the beginning of an empty beta; how many came. */
  async copiaParaBeta(): Promise<number> {
    if (!this.aparelho.beta || !this.conta || SLOTS.some((s) => this.aparelho.le(s))) return 0;
    const c = this.conta;
    const linhas = await this.chama("saves_le", { p_dados: true });
    if (!this.vale(c) || linhas.some((l) => l.slot.startsWith(PREFIXO_BETA))) return 0;
    // A game may have begun meanwhile.
    if (SLOTS.some((s) => this.aparelho.le(s))) return 0;
    return SLOTS.filter((slot) => {
      const dados = linhas.find((l) => l.slot === slot)?.dados;
      if (!dados || !leRegistro(dados)?.["piloto"] || !this.aparelho.serve(dados)) return false;
      return this.aparelho.grava(slot, juntaLocal(dados, null));
    }).length;
  }
}
