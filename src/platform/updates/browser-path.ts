import { prazo } from "../deadline";
import type { CaminhoDaAtualizacao, QuadroDaAtualizacao } from "./path";
import type { SituacaoOta } from "./status";
import { daVisita, naVisita } from "./visit";

/** When the last hand-over at an opening was asked, for this visit. */
const CHAVE_PULOU = "rq_sw_pulou";
/** A build that fails at its opening reloads the page no more often than this, ms. */
const ENTRE_TROCAS = 20_000;
const PROCURA_MS = 3_600_000;
/** The first visit's own files and its first minutes go ahead of the copy for later, ms. */
const DEPOIS_DO_TITULO = 8_000;
/** A waiting build takes over once the former one has sent what it was asked for, ms. */
const ENTREGA_MS = 4_000;
const RESPOSTA_MS = 1_500;

export interface DoNavegador {
  /** Absent where the browser keeps no files, and in development, where they change at any time. */
  trabalhadores?: ServiceWorkerContainer;
  versao: string;
  janela: EventTarget;
  recarrega(): void;
  online(): boolean;
}

/** Asks a build's worker for its version; null without an answer. */
async function versaoEsperando(trabalhador: ServiceWorker | null): Promise<string | null> {
  if (!trabalhador || typeof MessageChannel === "undefined") return null;
  const { port1, port2 } = new MessageChannel();
  const resposta = new Promise<string | null>((responde) => {
    port1.onmessage = ({ data }) => responde((data as { versao?: string | null } | null)?.versao ?? null);
  });
  try {
    trabalhador.postMessage({ tipo: "versao" }, [port2]);
    return (await prazo(resposta, RESPOSTA_MS)) ?? null;
  } catch {
    return null;
  } finally {
    port1.close();
  }
}

/** Notes the hand-over; false when the last one is too near, or can't be noted. */
function podePular(): boolean {
  const agora = Date.now();
  if (Math.abs(agora - (Number(daVisita(CHAVE_PULOU)) || 0)) < ENTRE_TROCAS) return false;
  return naVisita(CHAVE_PULOU, String(agora));
}

/** The browser: the cache worker keeps each build whole, and the page says when the next one may take over. */
export function caminhoDoNavegador(quadro: QuadroDaAtualizacao, o: DoNavegador): CaminhoDaAtualizacao {
  const { trabalhadores } = o;
  let registro: ServiceWorkerRegistration | null = null;
  let noTitulo = false;
  /** A build that took over, here or in another tab, while this page went on with its own. */
  let assumiu: ServiceWorker | null = null;
  /** The next change of the controlling worker opens the page anew. */
  let trocando = false;

  let recarregou = false;
  function recarrega(): void {
    if (!recarregou) o.recarrega();
    recarregou = true;
  }

  async function avisaPronta(trabalhador: ServiceWorker | null): Promise<void> {
    const versao = await versaoEsperando(trabalhador);
    quadro.muda({ fase: "pronta", versao: versao && versao !== o.versao ? versao : "" });
  }

  const confereEspera = async ({ waiting }: ServiceWorkerRegistration): Promise<void> => {
    if (waiting && trabalhadores?.controller) await avisaPronta(waiting);
  };

  function segue(novo: ServiceWorker, r: ServiceWorkerRegistration): void {
    if (quadro.situacao.fase !== "pronta") quadro.muda({ fase: "baixando" });
    novo.addEventListener("statechange", () => {
      if (novo.state === "installed") void confereEspera(r);
      else if (novo.state === "redundant" && quadro.situacao.fase === "baixando")
        quadro.muda({ fase: "erro", msg: "a versão nova não veio inteira; o jogo tenta de novo depois" });
    });
  }

  /** Looks for new builds for as long as the page lives. */
  function acompanha(r: ServiceWorkerRegistration): void {
    registro = r;
    void confereEspera(r);
    r.addEventListener("updatefound", () => {
      // The very first build is no news.
      if (r.installing && trabalhadores?.controller) segue(r.installing, r);
    });
    const procura = (): void => void r.update().catch(() => {});
    setInterval(() => o.online() && procura(), PROCURA_MS);
    o.janela.addEventListener("online", procura);
  }

  let registrando: Promise<void> | null = null;
  const bootWeb = (): Promise<void> =>
    (registrando ??= (async () => {
      try {
        if (trabalhadores) acompanha(await trabalhadores.register("sw.js"));
      } catch (e) {
        console.warn("[atualização] o jogo não fica guardado para jogar sem internet", e);
      }
    })());

  /** A build that came during an earlier visit takes over now, before anything is played. */
  async function aplicaEsperando(): Promise<void> {
    // The whole start waits for this.
    const r = await prazo(trabalhadores?.getRegistration(), RESPOSTA_MS);
    if (!r?.waiting || noTitulo || !podePular()) return;
    trocando = true;
    r.waiting.postMessage("pular");
    await new Promise((segue) => setTimeout(segue, ENTREGA_MS));
  }

  function ouveAsTrocas(container: ServiceWorkerContainer): void {
    let antes = container.controller;
    container.addEventListener("controllerchange", () => {
      // The first build takes over the page that brought it.
      if (trocando) recarrega();
      else if (antes) void avisaPronta((assumiu = container.controller));
      antes = container.controller;
    });
  }

  let entrega = Promise.resolve();
  if (trabalhadores) {
    ouveAsTrocas(trabalhadores);
    if (trabalhadores.controller) entrega = aplicaEsperando().catch(() => {});
  }

  async function procurarWeb(): Promise<SituacaoOta> {
    await bootWeb();
    if (!registro) return { fase: "desligado", motivo: "semSw" };
    if (!o.online()) return { fase: "sem_internet" };
    quadro.muda({ fase: "procurando" });
    try {
      await registro.update();
    } catch {
      return o.online() ? { fase: "erro", msg: "o servidor não respondeu" } : { fase: "sem_internet" };
    }
    const outra = registro.waiting ?? assumiu;
    if (outra) return { fase: "pronta", versao: (await versaoEsperando(outra)) ?? "" };
    // Without a former build it is the running one that is being kept.
    return { fase: registro.installing && trabalhadores?.controller ? "baixando" : "em_dia" };
  }

  return {
    plataforma: "web",
    motivoDesligado: () => null,
    antesDeAbrir: () => entrega,
    procura: procurarWeb,
    async chegou(): Promise<SituacaoOta | null> {
      noTitulo = true;
      // From now on a build that takes over waits for the player.
      trocando = false;
      if (trabalhadores?.controller) void bootWeb();
      else if (trabalhadores) setTimeout(bootWeb, DEPOIS_DO_TITULO);
      return null;
    },
    falhou() {},
    troca() {
      const espera = registro?.waiting;
      if (!espera) return recarrega();
      naVisita(CHAVE_PULOU, null);
      trocando = true;
      try {
        espera.postMessage("pular");
        setTimeout(recarrega, ENTREGA_MS);
      } catch {
        recarrega();
      }
    },
  };
}
