/*
 * Builds the weather page of the engine module: a table of readings, buttons for the compensation,
 * and notes explaining the outcome. The engine state passed in is first put through today's dyno
 * climate, and every row is worked out from that result. The buttons change the tune object
 * directly, then save, then refresh, in that order.
 */
import { type Build, milhar, type Tune } from "../../core";
import { comSentido } from "../../i18n";
import { salvar, climaDinamometro } from "../../save";
import { refresh, toast } from "../../shell";
import {
  aplicaClima,
  COMP_T,
  COMP_T_PADRAO,
  type E,
  fatorCompModulo,
  pontoClimaModulo,
  type RecursosModulo,
} from "../../sim";
import { explicaClimaModulo, textoRecursos } from "./climate-text";
import { fmtGrau, fmtPct } from "./module-formats";
import { botaoEcu, type DadoEcu, dadosEcu, filaEcu, notaEcu } from "./page-parts";

/** Today's air at the dyno, what the module makes of it, and why. */
export function paginaClima(id: string, b: Build, t: Tune, R: RecursosModulo | null, E: E): HTMLElement[] {
  const e = aplicaClima(E, climaDinamometro());
  // A tune without this field counts as switched on; only an explicit false turns the correction
  // off.
  const corrige = t.compAr !== false;
  const ouNada = (texto: string): string => (corrige ? texto : "—");
  const dados: DadoEcu[] = [
    ["Ar hoje", `${Math.round(e.tAr)} °C`],
    [comSentido("Pressão (do ar)"), `${milhar(Math.round(e.pressao))} hPa`],
    ["Umidade", `${Math.round(e.umid)}%`],
    ["Motor", `${Math.round(e.tMotor)} °C`],
    ["Ar no motor", fmtPct(100 * (e.dens - 1))],
  ];
  // The factor is a multiplier around 1, so 1.03 becomes 3 percent more fuel.
  if (e.injecao) dados.push(["Combustível", ouNada(fmtPct(100 * (fatorCompModulo(e, t) - 1)))]);
  if (R?.pontoClima) dados.push(["Ponto", ouNada(fmtGrau(pontoClimaModulo(e, t)))]);

  const curva = COMP_T.map((graus, i) => `${graus} °C ${fmtPct(COMP_T_PADRAO[i])}`).join(" · ");
  return [
    dadosEcu(dados),
    filaEcu(
      botaoEcu(
        `CORREÇÃO PELO CLIMA: ${corrige ? "LIGADA" : "DESLIGADA"}`,
        () => {
          // Stores the opposite of the state the button was drawn with.
          t.compAr = !corrige;
          salvar();
          refresh();
        },
        { ligado: corrige },
      ),
      R?.compTemp === "tabela" &&
        e.injecao &&
        botaoEcu("TABELA DE FÁBRICA", () => {
          // Copied, because COMP_T_PADRAO is shared: editing the tune's table must not alter the
          // factory curve.
          t.compTemp = [...COMP_T_PADRAO];
          salvar();
          refresh();
          toast("Tabela de compensação de fábrica", "ok");
        }),
    ),
    ...(R ? [notaEcu(`${R.nome}: ${textoRecursos(R)}.`)] : []),
    ...(R?.compTemp === "fixa" && e.injecao
      ? [notaEcu(`Curva de fábrica (não muda): ${curva}. A tabela editável vem no Módulo 2 e no 3.`)]
      : []),
    ...explicaClimaModulo(id, b, t).map((frase) => notaEcu(frase)),
  ];
}
