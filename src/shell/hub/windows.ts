import { ganchos, linha } from "../../core";
import { REGRAS } from "../../rules";
import { janelaArgs } from "../screens";

/** A hub window: what it is called and who fills it. */
export interface JanelaDef {
  /** A function is asked again at every rebuild, so that the title follows the game. */
  tit: string | (() => string);
  /** Fills the body, or the whole region of a stage window. */
  render: (onde: HTMLElement) => void;
  /** Small padding, for windows that lay out their own panels. */
  semPad?: boolean;
  /** A further style class. */
  cls?: string;
  /** No frame and no close button: the contents lie over the whole scene. */
  palco?: boolean;
  /** Brings its own frame and bar: `render` gets the whole layer. */
  propria?: boolean;
  /** Docked to the right: the place stays visible on the left. */
  lado?: boolean;
}

/** Every hub window by its id. A room adds its own while it installs itself. */
export const JANELAS: Record<string, JanelaDef> = {};

export const janelaDe = (id: string | null): JanelaDef | null => linha(JANELAS, id) ?? null;

export const temJanela = (id: string): boolean => janelaDe(id) !== null;

const TITULO_DO_QUADRO: ReadonlyMap<unknown, string> = new Map([
  ["pista", "Secretaria de prova"],
  ["rua", "Galera do racha"],
  ["servico", "Serviços do Vorara"],
]);

const tituloDoQuadro = (): string => TITULO_DO_QUADRO.get(janelaArgs["filtro"]) ?? "Calendário de desafios";

function tituloDaEtapa(): string {
  const regra = linha(REGRAS, ganchos.etapaCat?.());
  return "Brasileiro de Arrancada" + (regra ? ` · ${regra.nome}` : "");
}

type Desenhista = (onde: HTMLElement) => void;

/** The windows that the city itself lists, with the room that fills each: one that nobody fills isn't offered. */
const DO_HUB: Readonly<Record<string, Omit<JanelaDef, "render"> & { quem: () => Desenhista | undefined }>> = {
  quadro: { tit: tituloDoQuadro, quem: () => ganchos.renderQuadro },
  internet: { tit: "Computador · Internet", quem: () => ganchos.renderInternet, semPad: true, cls: "pc" },
  oficina: { tit: "Oficina · peças e acerto", quem: () => ganchos.renderOficina, semPad: true, cls: "ofj" },
  premium: { tit: "Diamantes, VIP e conquistas", quem: () => ganchos.renderPremium },
  modulo: { tit: "Módulo de injeção", quem: () => ganchos.renderModulo, semPad: true, cls: "modulo" },
  dyno: { tit: "Dinamômetro da Pistarra", quem: () => ganchos.renderDyno, cls: "dino", palco: true },
  etapa: { tit: tituloDaEtapa, quem: () => ganchos.renderEtapa, cls: "etapa" },
  desmanche: { tit: "Desmanche do Giovani", quem: () => ganchos.renderDesmanche, lado: true },
  carros: { tit: "Meus carros", quem: () => ganchos.renderGaragem, cls: "garj" },
  concessionaria: { tit: "Concessionária Pedra Alta", quem: () => ganchos.renderConcessionaria },
  carreira: { tit: "Carreira", quem: () => ganchos.renderCarreira },
  missoes: { tit: "Missões", quem: () => ganchos.renderMissoes, cls: "misj" },
  circuito: { tit: "Circuito de Pedra Alta", quem: () => ganchos.renderCircuito, cls: "circj" },
  guia: { tit: "Guia do jogo", quem: () => ganchos.renderGuia, cls: "circj" },
  galeria: { tit: "Galeria", quem: () => ganchos.renderGaleria },
  config: { tit: "Configurações", quem: () => ganchos.renderConfig },
  visual: { tit: "Visual do piloto", quem: () => ganchos.renderVisualPiloto, cls: "visualj" },
};

/** Once every room has installed itself. */
export function instalaJanelas(): void {
  for (const [id, { quem, ...def }] of Object.entries(DO_HUB)) {
    const render = quem();
    if (render) JANELAS[id] = { ...def, render };
  }
}
