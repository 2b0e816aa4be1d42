/*
 * Turns the last pull into advice under the lambda target map. A suggestion worked out elsewhere
 * is put into words only while the pull still belongs to the current parts and tune, and the page
 * adds mixture dangers, the closed loop's work and the climate. The buttons appear only for
 * modules that can use them; they change the tune, save and refresh. Applying the suggestion
 * corrects the tune by engine speed, and a new pull is then needed to check it.
 */
import { nivelDoModulo } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { frase } from "../../i18n";
import { type PontoPuxada, salvar, puxadaAtual } from "../../save";
import { perigosDoAcerto } from "../../powertrain";
import { refresh, toast } from "../../shell";
import { type RecursosModulo, RPM_BANDS } from "../../sim";
import { aplicarAutoAcerto, type SugestaoAcerto } from "./auto-tune";
import { explicaClimaModulo } from "./climate-text";
import { faixaRpmTxt, fmtPct, semZero } from "./module-formats";
import { botaoEcu, filaEcu, notaEcu } from "./page-parts";
import { guardaMapas } from "./reference-copies";

function aplica(id: string, b: Build, t: Tune): void {
  // Keeps the maps as they were before the correction writes into the same tune.
  guardaMapas(t);
  const n = aplicarAutoAcerto(id, b, t).mudou.length;
  salvar();
  refresh();
  toast(`Auto-acerto: ${n} ${n === 1 ? "faixa corrigida" : "faixas corrigidas"}. Puxe de novo para conferir.`, "ok");
}

function botoes(id: string, b: Build, t: Tune, atual: boolean, sug: SugestaoAcerto | null, R: RecursosModulo) {
  const limite = Math.round(100 * R.malha);
  // The auto-tune button is marked as useful only if the pull is current and at least one band
  // would change.
  return filaEcu(
    R.auto === "aplica" &&
      botaoEcu("AUTO-ACERTO PELA PUXADA", () => aplica(id, b, t), { serve: atual && !!sug?.mudou.length, pri: true }),
    R.malha > 0 &&
      botaoEcu(
        `MALHA FECHADA ±${limite}%: ${t.malha ? "LIGADA" : "DESLIGADA"}`,
        () => {
          t.malha = !t.malha;
          salvar();
          refresh();
        },
        { ligado: !!t.malha },
      ),
  );
}

/** What the pull says about the mixture, in words. */
export function textosDaPuxada(
  t: Tune,
  temPuxada: boolean,
  atual: boolean,
  sug: SugestaoAcerto | null,
  R: RecursosModulo | null,
): string[] {
  // The checks go from no pull, to an outdated one, to no suggestion. Each ends the text, so
  // advice is never drawn from a reading that no longer fits the tune.
  if (!temPuxada) return ["Faça uma puxada no dinamômetro: o auto-acerto lê a sonda dela."];
  if (!atual)
    return ["O mapa ou o comando mudou depois da puxada: puxe de novo para ler a sonda com o acerto de agora."];
  if (!sug) return [];
  const { injRpm, mudou, limitado } = sug;
  // Both lists must be empty. Bands held back by the injectors or the pump may need no change in
  // the table and still have to be reported.
  if (!mudou.length && !limitado.length) return ["A lambda lida já está no alvo em todas as faixas."];
  const textos: string[] = [];
  if (mudou.length) {
    const comeco =
      R?.auto === "aplica"
        ? "O auto-acerto mexe na CORREÇÃO POR ROTAÇÃO: "
        : "Sugestão para a CORREÇÃO POR ROTAÇÃO (o Módulo 1 não aplica sozinho: digite em INJEÇÃO): ";
    // The numbers in mudou are positions shared by RPM_BANDS and both correction tables: a band of
    // 3000 rpm is labelled 3 mil, followed by its present and its proposed correction.
    const trocas = mudou.map(
      (i) => `${semZero(RPM_BANDS[i] / 1000)} mil ${fmtPct(t.injRpm[i])} → ${fmtPct(injRpm[i])}`,
    );
    textos.push(frase("{0}{1}.", comeco, trocas.join(" · ")));
  }
  if (limitado.length)
    textos.push(
      `Bico ou bomba no limite em ${faixaRpmTxt(limitado)} rpm: ali mais tempo de injeção não põe combustível. ` +
        "Bico ou bomba maior, ou menos pressão.",
    );
  return textos;
}

/** Under the target map: what to do with the last pull, and what the closed loop makes of it. */
export function paginaLambda(
  id: string,
  b: Build,
  t: Tune,
  px: readonly PontoPuxada[] | null,
  sug: SugestaoAcerto | null,
  R: RecursosModulo | null,
): HTMLElement[] {
  // Without a pull this is false and pico below is undefined, which the later steps rely on.
  const atual = !!px && puxadaAtual(b, t);
  const pico = px?.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
  const textos = textosDaPuxada(t, !!px, atual, sug, R);
  // A mixture may be on its target, and the target wrong.
  for (const { k, txt } of perigosDoAcerto(id, b, t)) if (k === "puxada") textos.push(txt);
  // Compared with undefined because a correction of 0 is a valid reading and should be shown.
  if (R?.malha && t.malha && pico?.malha !== undefined)
    textos.push(`Na última puxada a malha corrigia ${fmtPct(100 * pico.malha)} no pico de potência.`);
  if (nivelDoModulo(b.ecu) === 1)
    textos.push("O Módulo 1 só lê a sonda: a malha fechada vem no Módulo 2 (±6%) e no 3 (±15%).");
  // Sentences are dropped by their wording, ignoring case: the description of today's air, knock,
  // and the closed loop, which this page words itself. Only "Hoje" must stand at the start; the
  // other two match anywhere.
  const clima = explicaClimaModulo(id, b, t).filter((f) => !/^Hoje|detona|malha fechada/i.test(f));
  textos.push(
    ["Você escolhe o alvo de cada pressão (aspirado ≈ 0,86 a 0,90; turbo com pressão ≈ 0,78 a 0,82).", ...clima].join(
      " ",
    ),
  );
  // Avoids an empty button row for a module that neither applies corrections nor has a closed
  // loop.
  const comBotoes = R && (R.auto === "aplica" || R.malha > 0);
  return [...(comBotoes ? [botoes(id, b, t, atual, sug, R)] : []), ...textos.map((texto) => notaEcu(texto))];
}
