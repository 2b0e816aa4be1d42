/*
 * Turns the state of a burnout into the one line of advice shown to the driver. The checks run
 * from the states that leave the driver nothing to do, through a pressed clutch, to the burn
 * itself, and the first match wins, so their order is the priority of the messages. Nothing is
 * stored here: each call reads the race, the throttle and the car's tyre heat afresh.
 */
import { type Race, S } from "../../core";
import { giroBurnoutLimitado, type Sim } from "../../sim";
import { BURN, naoFrita } from "../run/burnout";
import { tpsPedido } from "../input";

function alinhando({ bf, xPara }: Race): string {
  if (bf === "re") return "Voltando de ré nas próprias marcas…";
  if (bf !== "parando") return "Entrando no stage…";
  // A stopping place up to 0.1 m past the line still counts as the line itself.
  return xPara > BURN.linha + 0.1 ? "Burnout feito: passando da linha…" : "Indo para a linha…";
}

function naEmbreagem({ burnFez, embCorte }: Race): string {
  if (tpsPedido() <= 0.005) {
    return burnFez
      ? "Embreagem apertada: o burnout espera. Acelere e solte a EMBREAGEM para fritar de novo, ou solte a embreagem sem acelerar e o carro alinha."
      : "Solte a EMBREAGEM para fritar: com ela apertada o motor só gira, e acelerar e soltar o pé não acaba o burnout.";
  }
  return embCorte
    ? "No corte! Solte a EMBREAGEM (o acelerador continua no fundo) e o carro sai fritando."
    : "Acelerador no fundo… o giro sobe até o corte. Aí solte a EMBREAGEM!";
}

function comoFritar({ cx, c, b }: Sim): string {
  if (!cx.conv) {
    return "EMBREAGEM e ACELERADOR no fundo: o giro bate no corte. Solte a EMBREAGEM e o carro sai fritando. Segure o acelerador até o pneu chegar no verde: soltou o acelerador, acabou, e o carro alinha sozinho.";
  }
  // Goes in front of the converter advice only; a clutch car has already returned.
  const semTrava =
    c.kind === "rwd" && b.freio !== "linelock"
      ? "Sem trava de linha o freio segura as quatro rodas: esquenta mais devagar. "
      : "";
  return `${semTrava}Segure o ACELERADOR uma vez só: o carro sai fritando. Mantenha o giro entre 4.000 e 5.000 rpm e solte com o pneu no verde: soltou, acabou, e o carro alinha sozinho. FREIO + ACELERADOR frita parado.`;
}

function fritando(R: Race): string {
  const { s, noCorte } = R;
  // A car with no stored heat counts as cold.
  const temp = S.temp[s.id] ?? 0;
  const [de, ate] = BURN.tempIdeal;
  // Comes before the heat checks, which would otherwise hide the warning on a hot tyre.
  if (s.pn?.avisouRisco && !s.pn.estourou) return "O pneu vai estourar! Solte o acelerador agora.";
  // Both ends belong to the band: with 0.8 to 1.2, a heat of 1.2 still reads as right and 1.21 as
  // too hot.
  if (temp > ate) return "Pneu quente demais: perde aderência. Solte o acelerador!";
  if (temp >= de) return "Pneu na temperatura certa: SOLTE o acelerador!";
  if (naoFrita(R)) return "O motor não tem força para fritar o pneu: solte o acelerador, e o carro alinha sozinho.";
  return noCorte && !giroBurnoutLimitado(s.E, s.t)
    ? "Batendo no corte: esquenta e gasta rápido demais. Alivie o pé até 4.000 a 5.000 rpm."
    : "Segure! Giro entre 4.000 e 5.000 rpm esquenta na medida. Se soltar, o burnout acaba.";
}

/** What to do now in the burnout. */
export function dicaBurnout(R: Race): string {
  // The instruments tell of a burst tyre, and the car drives nowhere.
  if (R.pneuFora) return "";
  if (R.alinhando) return alinhando(R);
  if (R.bf === "entrando") {
    return R.local === "pista" ? "Entrando na caixa d'água…" : "Chegando ao ponto do burnout…";
  }
  // Tested before burnFez, so pressing the clutch in mid-burnout changes the advice too.
  if (R.embAnt) return naEmbreagem(R);
  return R.burnFez ? fritando(R) : comoFritar(R.s);
}
