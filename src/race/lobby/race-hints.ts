/*
 * Picks at most one hint for the lobby and hands it to the `ensina` hook. The choice runs from the
 * most pressing case down: a lesson race, then a car with a converter gearbox, then the touch
 * controls, and the first that fits wins. The gearbox hint is looked up in the save's `vistas`
 * first, because it would otherwise keep the touch hints from ever getting their turn. Nothing
 * here marks a hint as seen.
 */
import { buildOf } from "../../save";
import { OPC } from "../../platform";
import { caixaCambio, caixaConv, CAIXAS } from "../../catalogue";
import { ganchos, S } from "../../core";
import { temToque } from "../../shell";
import { usaPedais } from "../input";
import { corrida } from "../state";

/**
 * Adds the field to the shared Save type by declaration merging. It is optional, so a save without
 * it is valid and readers need `?.`.
 */
declare module "../../core/records" {
  interface Save {
    /** Hints already seen. */
    vistas?: Record<string, 1>;
  }
}

/**
 * The order matters: the tuple is spread straight into the hook's parameters.
 */
type Ensino = readonly [id: string, alvo: string | null, titulo: string, texto: string];

const AULA: Ensino = [
  "aula_pre",
  "#pre-burnout",
  "Aula de pista",
  "Primeiro o burnout: ele esquenta o pneu para agarrar na largada. Toque em BURNOUT ▶ e siga o quadro do Seu Zé no alto da tela.",
];
const ABERTURA: Ensino = [
  "abertura_pre",
  "#pre-burnout",
  "Primeira vez na rua",
  "Primeiro o burnout: ele esquenta o pneu para agarrar na largada. Toque em BURNOUT ▶ e siga o quadro do Senhor BLACK no alto da tela.",
];
const TRAVA: Ensino = [
  "cambio_trava",
  null,
  "Trava de largada",
  "O Estilingue não tem embreagem: no stage, segure a TRAVA (o botão vermelho; no teclado, a tecla da embreagem), pise no FUNDO e solte a trava no verde. Ele troca sozinho em D; ▲/▼ passa para o modo manual.",
];
const AUTOMATICO: Ensino = [
  "cambio_auto",
  null,
  "Câmbio automático",
  "Sem embreagem: no stage, segure o FREIO, pise no FUNDO (o conversor segura o motor no stall) e solte o freio no verde. Ele troca sozinho em D; ▲/▼ passa para o modo manual.",
];
const BARRA: Ensino = [
  "tps_barra",
  null,
  "Acelerador com barra",
  "O ACELERADOR, à direita, agora é uma barra: a altura do dedo é quanto você pisa, e a barra mostra a porcentagem. Da faixa FUNDO para cima é pé no fundo (100%); mais embaixo é meio pedal, para segurar a patinação. Prefere o jeito antigo (qualquer toque = 100%)? Em Configurações → Acelerador de toque.",
];

/**
 * Built on demand, unlike the fixed hints above, because the sentence about full throttle depends
 * on the option at that moment.
 */
const pedais = (): Ensino => [
  "pedais180",
  null,
  "Pedais e alavanca",
  "EMBREAGEM e FREIO ficam à esquerda, junto da alavanca de câmbio: arraste a alavanca para cima (ou toque nela, ou na seta ▲) para subir a marcha e para baixo (ou ▼) para reduzir. O ACELERADOR é o pedal da direita: a altura do dedo é quanto você pisa" +
    (OPC.acelToque === "botao" ? "." : " (da faixa FUNDO para cima, 100%).") +
    " Prefere os botões de antes? Em Configurações → Controles de toque.",
];

/** The one hint that the lobby has for this car and these controls. */
function ensinoDoLobby(): Ensino | null {
  // A lesson beats the gearbox and touch hints, seen or not.
  if (corrida?.aula) return corrida.abertura ? ABERTURA : AULA;
  const b = buildOf(S.cur);
  if (caixaConv(b)) {
    const cambio = CAIXAS[caixaCambio(b)].trava ? TRAVA : AUTOMATICO;
    // Once seen it makes room for the hints on the touch controls.
    if (!S.vistas?.[cambio[0]]) return cambio;
  }
  if (!temToque()) return null;
  // With pedals off and the throttle set to a plain button there is no bar to explain, so no hint
  // comes.
  return usaPedais() ? pedais() : OPC.acelToque === "botao" ? null : BARRA;
}

export function ensinaNoLobby(): void {
  const ensino = ensinoDoLobby();
  if (ensino) ganchos.ensina?.(...ensino);
}
