import { OPC } from "./storage/options";
import { ganchos, RQ_CONFIG } from "../core";
import { el } from "./canvas/elements";
import { prazo } from "./deadline";
import { CHAVE_TELA_CHEIA, criaTelaCheia, type TelaCheia } from "./fullscreen";
import { guardaGestos } from "./gesture-guard";
import { type Hospedeiro, hospedeiroDaPagina, type Impacto, type OpcoesDoComputador, type Sistema } from "./host";
import { copiaNoCelular } from "./phone-copy";
import { Distribuicao } from "./store-switch";
import { armazemSome, molduraDaPagina } from "./vanishing-storage";

/** The one door to the host: phone app, desktop shell or browser. Nothing here ever throws. */
export interface PlataformaDoJogo {
  /** Resolves with the promise's value, or with nothing when it fails or takes longer than `ms`. */
  prazo: typeof prazo;
  /** Running as the phone app. */
  readonly nativo: boolean;
  readonly so: Sistema;
  readonly desktop: boolean;
  /** "neste aparelho", "neste computador" or "neste navegador". */
  readonly ondeSalva: string;
  readonly pc: OpcoesDoComputador | null;
  iniciar(): Promise<void>;
  escondeBarras(): Promise<void>;
  /** Mirrors one key of the local store into the phone's own; null removes it. */
  espelha(k: string, v: string | null): void;
  vibra(tipo?: Impacto): void;
  telaAcesa(liga: boolean): Promise<void>;
  online(): boolean;
  /** True when offline, after telling the player that `oQue` needs the network. */
  semInternet(oQue: string): boolean;
  /** The browser throws this game's storage away when the tab closes. */
  guardaSome(): boolean;
  /** Says so, once per opening. */
  avisoGuardaSome(): void;
  /** Address of the official site's browser game, or "". */
  siteJogar(): string;
  /** Opens an address outside the game. */
  abrirLink(url: string): void;
  /** The back action, installed by the shell. */
  voltar: (() => void) | null;
  readonly telaCheia: TelaCheia;
}

const PRAZO_HOSPEDEIRO = 1500;

const VIBRACAO_MS: Record<Impacto, number> = { leve: 8, medio: 18, forte: 40 };

const temDialogo = (): boolean => document.getElementById("modal") !== null;

const corpoDoAviso = (id: string, texto: string, apagado: string): HTMLElement =>
  el("div", { id }, el("p", {}, texto), el("p", { class: "mut" }, apagado));

export function criaPlataforma(hospedeiro: Hospedeiro): { Plataforma: PlataformaDoJogo; instala: () => void } {
  const nativo = hospedeiro.so === "android" || hospedeiro.so === "ios";
  const desktop = hospedeiro.so === "desktop";
  const ponteDesktop = () => (desktop ? window.rqDesktop : undefined);
  const { telaCheia, escuta } = criaTelaCheia(() => nativo, ponteDesktop);
  const copia = copiaNoCelular(hospedeiro.preferencias, () => localStorage);
  let querAcesa = false;
  let trava: WakeLockSentinel | null = null;
  let avisouGuarda = false;

  const Plataforma: PlataformaDoJogo = {
    prazo,
    nativo,
    so: hospedeiro.so,
    desktop,
    ondeSalva: hospedeiro.ondeSalva,
    pc: hospedeiro.pc,
    async iniciar() {
      await copia.restaura();
      if (nativo) await preparaCelular();
      document.body.classList.toggle("app-nativo", nativo || desktop);
      avisaPlacaDeVideo();
      restauraJanelaCheia();
    },
    escondeBarras: hospedeiro.escondeBarras,
    espelha: copia.espelha,
    vibra(tipo = "medio") {
      if (OPC.tremor === 0) return;
      hospedeiro.impacto(tipo).then((feito) => {
        if (!feito) navigator.vibrate?.(VIBRACAO_MS[tipo]);
      });
    },
    async telaAcesa(liga) {
      querAcesa = liga;
      if (!(await hospedeiro.telaAcesa(liga))) await travaDaPagina(liga);
    },
    online: () => globalThis.navigator?.onLine !== false,
    semInternet(oQue) {
      if (Plataforma.online()) return false;
      const nuvem = ganchos.Nuvem?.usuario ? " e vai para a nuvem quando a conexão voltar." : ".";
      if (temDialogo())
        ganchos.modal?.(
          "Precisa de internet",
          corpoDoAviso(
            "sem-internet",
            oQue + " precisa de internet. Conecte e tente de novo.",
            "Sem internet o jogo continua inteiro: história, oficina, dinamômetro, modo livre e corridas. O progresso fica salvo " +
              Plataforma.ondeSalva +
              nuvem,
          ),
          [{ t: "Entendi", pri: true }],
        );
      return true;
    },
    guardaSome: () => Distribuicao.loja() === "lojaweb" && !nativo && !desktop && armazemSome(molduraDaPagina()),
    avisoGuardaSome() {
      if (avisouGuarda || !Plataforma.guardaSome() || !temDialogo() || !Plataforma.siteJogar()) return;
      avisouGuarda = true;
      setTimeout(avisaGuarda, 600);
    },
    siteJogar() {
      const endereco = RQ_CONFIG.apoio?.jogar ?? "";
      return /^https:\/\//i.test(endereco) ? endereco : "";
    },
    abrirLink(url) {
      hospedeiro.abre(url).then((feito) => {
        if (!feito) window.open(url, "_blank", "noopener");
      });
    },
    voltar: null,
    telaCheia,
  };

  /** The page's own lock keeps the screen on where the host can't. */
  async function travaDaPagina(liga: boolean): Promise<void> {
    try {
      if (!liga) {
        const solta = trava;
        trava = null;
        await solta?.release();
      } else if (!trava && navigator.wakeLock) {
        const nova = await navigator.wakeLock.request("screen");
        if (!querAcesa) return await nova.release();
        trava = nova;
        nova.addEventListener("release", () => {
          if (trava === nova) trava = null;
        });
      }
    } catch {
      // The screen may sleep.
    }
  }

  function ouveApp(evento: "voltar" | "pausa" | "retorno", fn: () => void): void {
    try {
      hospedeiro.app()?.ouve(evento, fn);
    } catch {
      // The game runs without what the app lacks.
    }
  }

  async function preparaCelular(): Promise<void> {
    await prazo(hospedeiro.escondeBarras(), PRAZO_HOSPEDEIRO);
    await prazo(hospedeiro.travaDeitada(), PRAZO_HOSPEDEIRO);
    ouveApp("voltar", () => Plataforma.voltar?.());
    ouveApp("retorno", () => void hospedeiro.escondeBarras());
    ouveApp("pausa", () => {
      ganchos.somSegundoPlano?.(true);
      ganchos.Nuvem?.descarregar?.();
    });
    ouveApp("retorno", () => ganchos.somSegundoPlano?.(false));
    await prazo(hospedeiro.escondeAbertura(), PRAZO_HOSPEDEIRO);
  }

  function avisaPlacaDeVideo(): void {
    hospedeiro.pc?.info().then((info) => {
      if (!info?.avisarGpu) return;
      setTimeout(() => {
        if (!temDialogo()) return;
        ganchos.modalQuandoLivre?.(
          "Aceleração de vídeo desligada",
          "A placa de vídeo falhou e o jogo passou a desenhar sem ela. Para tentar de novo: Configurações → Tela e som → Computador.",
          [{ t: "Entendi", pri: true }],
        );
      }, 2500);
    });
  }

  function restauraJanelaCheia(): void {
    try {
      if (telaCheia.modo() === "janela" && localStorage.getItem(CHAVE_TELA_CHEIA) === "true") void telaCheia.entrar();
    } catch {
      // Without storage the window opens as it is.
    }
  }

  function avisaGuarda(): void {
    ganchos.modalQuandoLivre?.(
      "Aqui o jogo não fica salvo",
      corpoDoAviso(
        "aviso-guarda",
        "No iPhone, no iPad e no Safari, o jogo aberto dentro do " +
          Distribuicao.nome("lojaweb") +
          ` perde o save${ganchos.Nuvem ? " e o login" : ""} quando a aba fecha. É uma regra de privacidade do navegador, não dá para mudar daqui.`,
        ganchos.Nuvem
          ? "Jogue pelo site oficial: lá você entra na conta uma vez só e o jogo continua de onde parou. Com conta, o save da nuvem vai junto."
          : "Jogue pelo site oficial: lá o jogo continua de onde parou.",
      ),
      [
        { t: "Continuar aqui" },
        { t: "Abrir o site oficial", pri: true, fn: () => Plataforma.abrirLink(Plataforma.siteJogar()) },
      ],
    );
  }

  /** The listeners that live as long as the page. */
  function instala(): void {
    escuta();
    if (!nativo) guardaGestos();
    // Browsers drop the lock when the tab is hidden.
    document.addEventListener("visibilitychange", () => {
      if (!document.hidden && querAcesa && !trava) void Plataforma.telaAcesa(true);
    });
  }

  return { Plataforma, instala };
}

const daPagina = criaPlataforma(hospedeiroDaPagina());

export const Plataforma = daPagina.Plataforma;

export const instalaPlataforma = (): void => daPagina.instala();
