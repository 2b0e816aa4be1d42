import { prazo } from "../deadline";
import type { PonteCelular } from "../phone-bridge";
import { type ErroNaAbertura, ouveErrosDaAbertura } from "./opening-errors";
import type { EstadoOta, MemoriaOta, VersaoBaixada } from "./phone-state";
import type { SituacaoOta } from "./status";
import { comparaVersao, ehVersao } from "./versions";
import { marcaVolta, voltouNaVisita } from "./visit";

export interface AberturaNoCelular {
  /** Settles when the page knows that it stays. */
  readonly bootPronto: Promise<void>;
  /** The title was reached: from here on this version isn't taken back. */
  chegou(): void;
  /** Makes the running version the one that opens; the status that follows, if any. */
  confirmarNativo(): Promise<SituacaoOta | null>;
  /** Back to the former version; a fatal reason keeps this one from being tried again. */
  reverter(motivo: string, fatal: boolean): Promise<void>;
  /** Null while the app doesn't tell. */
  versaoDoApp(): Promise<string | null>;
  /** Old versions are being removed. */
  readonly limpeza: Promise<void>;
}

export interface DaAbertura {
  ponte: PonteCelular;
  /** The running version. */
  versao: string;
  /** The app may serve downloaded versions. */
  ligada: boolean;
  /** Longest way to the title, ms. */
  prazoTitulo?: number;
  janela: EventTarget;
  memoria: MemoriaOta;
  muda(s: SituacaoOta): void;
  /** A search is at work on the folders. */
  procurando(): boolean;
}

const PRAZO_TITULO = 30_000;
const TENTATIVAS = 2;
const SEM_TITULO = 5;
/** After an error the title may still come: so long after the start, and so long after the error. */
const ESPERA_DO_ERRO = 12_000;
const ESPERA_MINIMA = 6_000;
const ERRO_RECENTE = 120_000;

const PRAZO_CURTO = 2_000;
const PRAZO = 3_000;
const PRAZO_LISTA = 4_000;
const PRAZO_APAGA = 15_000;

const PASTA_OTA = /\/ota\/\d+\.\d+\.\d+\/?$/;

function marcaRuim(e: EstadoOta, versao: string, motivo: string): void {
  if (!e.ruins.includes(versao)) e.ruins.push(versao);
  e.ultimoErro = { versao, motivo: motivo.slice(0, 200), quando: Date.now() };
  if (e.atual?.versao === versao) e.atual = null;
  if (e.pendente?.versao === versao) e.pendente = null;
  delete e.falhas[versao];
}

/** Picks the downloaded version that the phone serves, and leaves the one that doesn't reach its title. */
export function abreNoCelular(o: DaAbertura): AberturaNoCelular {
  const { ponte, versao, memoria } = o;
  const carregou = Date.now();
  const erros: ErroNaAbertura[] = [];
  let servida = "";
  let baixada = false;
  let noTitulo = false;
  /** Another folder was asked for: this page is about to go. */
  let deSaida = false;
  let armada = false;
  let relogio: ReturnType<typeof setTimeout> | undefined;
  let relogioDoErro: ReturnType<typeof setTimeout> | undefined;
  let app: string | null = null;
  let limpeza = Promise.resolve();

  const pede = <T>(chama: () => Promise<T> | undefined, ms: number): Promise<T | undefined> =>
    prazo(
      Promise.resolve().then(() => chama()),
      ms,
    );

  async function versaoDoApp(): Promise<string | null> {
    const lida = app ?? (await pede(() => ponte.app?.versao?.(), PRAZO_CURTO));
    app = ehVersao(lida) ? lida : null;
    return app;
  }

  /** Null when the phone didn't tell: such a version is neither served nor forgotten. */
  async function serve(v: VersaoBaixada, embutida: string, ruins: readonly string[]): Promise<boolean | null> {
    if (comparaVersao(v.versao, embutida) <= 0 || ruins.includes(v.versao) || !v.pasta) return false;
    if (comparaVersao(v.nativoMinimo, "0.0.0") > 0) {
      const doApp = await versaoDoApp();
      if (!doApp) return null;
      if (comparaVersao(doApp, v.nativoMinimo) < 0) return false;
    }
    return (await pede(() => ponte.dados?.existe(`${v.rel}/index.html`), PRAZO)) ?? null;
  }

  async function vaiPara(v: VersaoBaixada | null): Promise<void> {
    deSaida = true;
    await pede(() => (v ? ponte.paginas?.serve(v.pasta) : ponte.paginas?.serveEmbutida()), PRAZO);
  }

  /** The downloaded version to go to, if any; its attempt is counted ahead. */
  function escolhe(e: EstadoOta, servem: ReadonlySet<string>): VersaoBaixada | null {
    const candidatas = [e.pendente, e.atual]
      .filter((v) => v !== null)
      .sort((a, b) => comparaVersao(b.versao, a.versao));
    for (const v of candidatas) {
      if (comparaVersao(v.versao, versao) <= 0) return null;
      if (!servem.has(v.versao) || e.ruins.includes(v.versao) || voltouNaVisita(v.versao)) continue;
      const tentativa = (e.falhas[v.versao] ?? 0) + 1;
      if (tentativa > TENTATIVAS) {
        marcaRuim(e, v.versao, "não abriu em duas tentativas");
        continue;
      }
      e.falhas[v.versao] = tentativa;
      return v;
    }
    return null;
  }

  async function bootNativo(): Promise<void> {
    if (!ponte.paginas || !ponte.preferencias) return;
    servida = (await pede(() => ponte.paginas?.pasta(), PRAZO_CURTO)) ?? "";
    baixada = PASTA_OTA.test(servida);
    const antes = await memoria.lerEstado();
    if (baixada && antes.ruins.includes(versao)) return volta(antes);

    const embutida = (baixada ? antes.embutida : versao) ?? (await versaoDoApp()) ?? versao;
    const servem = new Set<string>();
    const naoServem = new Set<string>();
    for (const v of [antes.atual, antes.pendente]) {
      const resposta = v && (await serve(v, embutida, antes.ruins));
      if (v && resposta !== null) (resposta ? servem : naoServem).add(v.versao);
    }

    let destino: VersaoBaixada | null = null;
    const e = await memoria.muda((e) => {
      if (!baixada) e.embutida = versao;
      if (e.atual && naoServem.has(e.atual.versao)) e.atual = null;
      if (e.pendente && naoServem.has(e.pendente.versao)) e.pendente = null;
      const veioDaTroca = e.trocou === versao;
      if (o.ligada) destino = escolhe(e, servem);
      e.trocou = destino?.versao ?? null;
      if (!destino && baixada && !veioDaTroca) e.falhas[versao] = (e.falhas[versao] ?? 0) + 1;
    });
    if (destino) return vaiPara(destino);
    if (!baixada) return;
    if ((e.falhas[versao] ?? 0) > SEM_TITULO) return reverter("não chegou no título em 5 aberturas seguidas", true);
    if (e.confirmada !== versao) arma();
  }

  function arma(): void {
    if (noTitulo) return;
    armada = true;
    const ms = o.prazoTitulo && o.prazoTitulo > 0 ? o.prazoTitulo : PRAZO_TITULO;
    relogio = setTimeout(() => void reverter(`não chegou no título em ${Math.round(ms / 1000)} s`, false), ms);
    esperaDepoisDoErro();
  }

  function esperaDepoisDoErro(): void {
    if (!armada || !erros.length || relogioDoErro !== undefined) return;
    const ms = Math.max(ESPERA_MINIMA, ESPERA_DO_ERRO - (Date.now() - carregou));
    relogioDoErro = setTimeout(
      () =>
        void reverter(
          `erro na abertura: ${erros[0].msg}`,
          erros.some((e) => e.fatal),
        ),
      ms,
    );
  }

  function desarma(): void {
    armada = false;
    clearTimeout(relogio);
    clearTimeout(relogioDoErro);
    naoOuve();
  }

  async function reverter(motivo: string, fatal: boolean): Promise<void> {
    if (deSaida || noTitulo || !baixada) return;
    deSaida = true;
    desarma();
    console.warn(`[atualização] a versão ${versao} não abriu (${motivo}): voltando para a anterior`);
    const e = await memoria.muda((e) => {
      if (fatal || (e.falhas[versao] ?? 0) >= TENTATIVAS) marcaRuim(e, versao, motivo);
      else e.ultimoErro = { versao, motivo: motivo.slice(0, 200), quando: Date.now() };
    });
    await volta(e);
  }

  /** Leaves the running version: for the current one when it is another and serves, else for the app's own files. */
  async function volta(e: EstadoOta): Promise<void> {
    const outra = e.atual?.versao === versao ? null : e.atual;
    const embutida = e.embutida ?? (await versaoDoApp()) ?? "0.0.0";
    const destino = outra && (await serve(outra, embutida, e.ruins)) ? outra : null;
    await memoria.muda((e) => {
      if (e.atual?.versao === versao) e.atual = null;
      e.trocou = destino?.versao ?? null;
    });
    marcaVolta(versao, true);
    o.muda({ fase: "voltou", versao });
    await vaiPara(destino);
  }

  async function confirmarNativo(): Promise<SituacaoOta | null> {
    await bootPronto;
    if (deSaida || !ponte.paginas || !ponte.preferencias) return null;
    const e = await memoria.muda((e) => {
      const [pendente, atual] = [e.pendente, e.atual];
      for (const v of Object.keys(e.falhas))
        if (v === versao || (v !== pendente?.versao && v !== atual?.versao)) delete e.falhas[v];
      if (!baixada) {
        e.embutida = versao;
        return;
      }
      const nativoMinimo = (pendente?.versao === versao ? pendente : atual)?.nativoMinimo ?? null;
      e.atual = { versao, pasta: servida, rel: `ota/${versao}`, nativoMinimo };
      e.confirmada = versao;
      if (pendente && comparaVersao(pendente.versao, versao) <= 0) e.pendente = null;
    });
    const mantida = await pede(async () => {
      await ponte.paginas?.mantem();
      return true;
    }, PRAZO);
    // Else the phone may open a former folder the next time: it has to be there.
    if (mantida && !o.procurando()) limpeza = limparNativo(e);
    if (e.pendente) return { fase: "pronta", versao: e.pendente.versao };
    const { ultimoErro } = e;
    const recente = ultimoErro && ultimoErro.versao !== versao && Date.now() - ultimoErro.quando < ERRO_RECENTE;
    return recente ? { fase: "voltou", versao: ultimoErro.versao } : null;
  }

  /** Removes what neither runs nor waits, downloads that were cut short among it. */
  async function limparNativo(e: EstadoOta): Promise<void> {
    const { dados } = ponte;
    if (!dados) return;
    const ficam = [e.atual?.versao, e.pendente?.versao, baixada && versao];
    for (const { nome, pasta } of (await pede(() => dados.lista("ota"), PRAZO_LISTA)) ?? [])
      if (!ficam.includes(nome))
        await pede(() => (pasta ? dados.apagaPasta(`ota/${nome}`) : dados.apaga(`ota/${nome}`)), PRAZO_APAGA);
  }

  const naoOuve = ouveErrosDaAbertura(o.janela, (erro) => {
    erros.push(erro);
    esperaDepoisDoErro();
  });
  const bootPronto = bootNativo().catch((e) => console.warn("[atualização]", e));

  return {
    bootPronto,
    chegou() {
      noTitulo = true;
      desarma();
    },
    confirmarNativo,
    async reverter(motivo, fatal) {
      await bootPronto;
      await reverter(motivo, fatal);
    },
    versaoDoApp,
    get limpeza() {
      return limpeza;
    },
  };
}
