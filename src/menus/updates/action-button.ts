import { ganchos, RQ_CONFIG } from "../../core";
import { Distribuicao, el, Plataforma, type SituacaoOta } from "../../platform";
import { trocar } from "./switch";

/** What can be done about a status. */
export interface AcaoDaAtualizacao {
  rotulo: string;
  faz: () => void;
  /** The one that matters most. */
  principal?: boolean;
}

export const procurar = (): void => void ganchos.Atualizacao?.procurar({ manual: true });

/** Where a newer app is found; null while the build names no address. */
function baixarApp(): AcaoDaAtualizacao | null {
  const { site, jogar, googlePlay } = RQ_CONFIG.apoio ?? {};
  const naPlay = Distribuicao.loja() === "play";
  const endereco = naPlay ? googlePlay : site || jogar;
  if (!endereco) return null;
  return {
    rotulo: naPlay ? "ATUALIZAR NA GOOGLE PLAY" : "BAIXAR NO SITE",
    faz: () => Plataforma.abrirLink(endereco),
    principal: true,
  };
}

const OCUPADA = ["desligado", "procurando", "baixando", "abrindo"];

export function acaoDe(s: SituacaoOta, comBusca = false): AcaoDaAtualizacao | null {
  if (s.fase === "pronta" && !s.trocando)
    return { rotulo: "VERDE! ATUALIZAR", faz: () => void trocar(), principal: true };
  if (s.fase === "loja") return baixarApp();
  if (!comBusca || OCUPADA.includes(s.fase)) return null;
  return { rotulo: s.fase === "erro" ? "TENTAR DE NOVO" : "PROCURAR", faz: procurar };
}

/** The button for a status, or nothing. Its press doesn't reach what it lies on. */
export function botao(s: SituacaoOta, o: { pequeno?: boolean; busca?: boolean } = {}): HTMLElement | null {
  const acao = acaoDe(s, o.busca);
  if (!acao) return null;
  const classes = ["btn", acao.principal && "pri", o.pequeno && "ota-pequeno"].filter(Boolean);
  return el(
    "button",
    {
      class: classes.join(" "),
      type: "button",
      onclick: (e: Event) => {
        e.stopPropagation();
        acao.faz();
      },
    },
    acao.rotulo,
  );
}
