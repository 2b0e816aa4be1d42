import { type Configuracao, ganchos } from "../../core";
import { prazo } from "../deadline";
import type { PonteDesktop } from "../desktop-bridge";
import type { PonteCelular } from "../phone-bridge";
import { Distribuicao } from "../store-switch";
import { caminhoDoNavegador } from "./browser-path";
import { caminhoDoComputador } from "./desktop-path";
import type { CaminhoDaAtualizacao, QuadroDaAtualizacao } from "./path";
import { caminhoDoCelular } from "./phone-path";
import { FalhaDeAtualizacao, MSG } from "./refusals";
import { type MotivoDesligado, type SituacaoOta, textoDaSituacao } from "./status";

/** New versions of the game's files: searched in the background, opened when the player wants to. */
export interface AtualizacaoDoJogo {
  /** Listeners hear every change, in the order added, as long as the page lives. */
  aoMudar(fn: (s: SituacaoOta) => void): void;
  situacao(): SituacaoOta;
  plataforma(): CaminhoDaAtualizacao["plataforma"];
  ligada(): boolean;
  /** The long text of a status. */
  texto(s?: SituacaoOta): string;
  /** The same where the title has something to tell, else "". */
  avisoTitulo(): string;
  /** One search at a time: whoever asks meanwhile gets its result. */
  procurar(o?: { manual?: boolean; auto?: boolean }): Promise<SituacaoOta>;
  /** Settles when no other version may take over any more, so that the start loads nothing in vain. */
  antesDeAbrir(): Promise<void>;
  chegouNoTitulo(): void;
  falhouAbertura(motivo?: string): void;
  /** On this screen the game may be closed and opened anew. */
  livre(): boolean;
  podeTrocar(): boolean;
  /** Saves the game and opens the ready version. False when it was refused, or the game couldn't be saved. */
  trocarAgora(o?: { espera?: number }): Promise<boolean>;
  /** The running version. */
  readonly versao: string;
}

/** What the engine is built on; a test brings its own. */
export interface OndeAtualiza {
  config: Configuracao;
  celular?: PonteCelular;
  desktop?: PonteDesktop;
  trabalhadores?: ServiceWorkerContainer;
  /** Hears the page's errors and its network. */
  janela: EventTarget;
  recarrega(): void;
}

const TELAS_LIVRES = ["titulo", "hub", "opcoes", "creditos"];
/** After the title, ms. */
const PRIMEIRA_BUSCA = 8_000;
const ESPERA_TROCA = 700;
const PRAZO_NUVEM = 3_000;

const avisa = (e: unknown): void => console.warn("[atualização]", e);

/** A search's failure as the player sees it. */
function situacaoDaFalha(e: unknown): SituacaoOta {
  const { erro, rede } = e instanceof FalhaDeAtualizacao ? e : {};
  if (rede) return { fase: "sem_internet" };
  const msg = erro ? MSG[erro].replace(/\.$/, "").toLowerCase() : "tente de novo mais tarde";
  return { fase: "erro", erro: erro ?? "erro", msg };
}

export function criaAtualizacao(o: OndeAtualiza): AtualizacaoDoJogo {
  const { config, celular, desktop, janela, recarrega } = o;
  const versao = config.versao ?? "0.0.0";
  const ouvintes: ((s: SituacaoOta) => void)[] = [];
  let situacao: SituacaoOta = { fase: "parado" };
  let busca: Promise<SituacaoOta> | null = null;
  let noTitulo = false;
  let trocando = false;

  const online = (): boolean => globalThis.navigator?.onLine !== false;
  const modo = (): string | undefined => ganchos.modoDaTela?.();

  function muda(nova: SituacaoOta): SituacaoOta {
    situacao = nova;
    for (const fn of ouvintes) {
      try {
        fn(nova);
      } catch (e) {
        console.error(e);
      }
    }
    return nova;
  }

  const quadro: QuadroDaAtualizacao = {
    get situacao() {
      return situacao;
    },
    muda: (s) => void muda(s),
  };

  function escolheCaminho(): CaminhoDaAtualizacao {
    if (desktop?.ota) return caminhoDoComputador(desktop, quadro, { versao, recarrega });
    if (!celular)
      return caminhoDoNavegador(quadro, { trabalhadores: o.trabalhadores, versao, janela, recarrega, online });
    return caminhoDoCelular(celular, quadro, {
      config,
      versao,
      janela,
      recarrega,
      online,
      emCorrida: () => modo() === "corrida",
      procurando: () => busca !== null,
    });
  }

  const caminho = escolheCaminho();
  const motivoDesligado = (): MotivoDesligado | null =>
    Distribuicao.loja() === "steam" ? "steam" : caminho.motivoDesligado();

  const motivo = motivoDesligado();
  if (motivo) muda({ fase: "desligado", motivo });

  async function procura(manual: boolean): Promise<SituacaoOta> {
    try {
      const nova = await caminho.procura(manual);
      if (nova) muda(nova);
    } catch (e) {
      avisa(e);
      muda(situacaoDaFalha(e));
    } finally {
      busca = null;
    }
    return situacao;
  }

  /** Phones and computers search by themselves; browsers look after their cache worker. */
  function procuraSozinha(): void {
    if (caminho.plataforma === "web" || motivoDesligado()) return;
    const procurar = (): void => void Atualizacao.procurar({ auto: true });
    setTimeout(procurar, PRIMEIRA_BUSCA);
    janela.addEventListener("online", () => {
      if (situacao.fase === "sem_internet" || situacao.fase === "parado") procurar();
    });
  }

  /** On the device, and in the cloud for who has an account. */
  async function guardaOJogo(): Promise<boolean> {
    try {
      if (ganchos.guardaJogo?.() === false) return false;
    } catch (e) {
      console.warn("[atualização] salvar antes da troca:", e);
      return false;
    }
    if (ganchos.Nuvem?.usuario) await prazo(ganchos.Nuvem.salvarJa?.(), PRAZO_NUVEM);
    return true;
  }

  const Atualizacao: AtualizacaoDoJogo = {
    aoMudar: (fn) => void ouvintes.push(fn),
    situacao: () => situacao,
    plataforma: () => caminho.plataforma,
    ligada: () => !motivoDesligado(),
    texto: (s = situacao) =>
      textoDaSituacao(s, { versao, navegador: caminho.plataforma === "web", play: Distribuicao.loja() === "play" }),
    avisoTitulo: () => (["pronta", "loja", "voltou"].includes(situacao.fase) ? Atualizacao.texto() : ""),
    procurar: ({ manual = false } = {}) => (busca ??= procura(manual)),
    antesDeAbrir: caminho.antesDeAbrir,
    chegouNoTitulo() {
      if (noTitulo) return;
      noTitulo = true;
      caminho.chegou().then((s) => s && muda(s), avisa);
      procuraSozinha();
    },
    falhouAbertura(porque) {
      if (!noTitulo) caminho.falhou(porque || "a abertura falhou");
    },
    livre: () => TELAS_LIVRES.includes(modo() ?? TELAS_LIVRES[0]),
    podeTrocar: () => situacao.fase === "pronta" && !trocando,
    async trocarAgora({ espera = ESPERA_TROCA } = {}) {
      if (!Atualizacao.podeTrocar() || !Atualizacao.livre()) return false;
      trocando = true;
      muda({ ...situacao, trocando: true });
      if (!(await guardaOJogo())) {
        trocando = false;
        muda({ ...situacao, trocando: false });
        return false;
      }
      await new Promise((segue) => setTimeout(segue, espera));
      caminho.troca();
      return true;
    },
    versao,
  };
  return Atualizacao;
}
