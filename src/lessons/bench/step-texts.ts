/*
 * Turns the state of a job into what the mentor says at each of its six steps, with a short and a
 * long version. A dispatcher picks the builder by step id; mixture and timing go to their own
 * modules, while diagnosis, reading, checking and delivery are worded here. Simulated values feed
 * the reading, whereas the power reported when checking and delivering comes from the stored pull,
 * so the two can differ. Nothing here changes the job.
 */
import { efRoda } from "../../sim";
import { picoCv, faixaRpm, grau, minuscula, piorLam, rpmTxt, DUTY_LIMITE } from "../../dyno";
import { frase, maiuscula } from "../../i18n";
import type { Encomenda } from "../../save";
import { brl, fmt2 } from "../../core";
import { dutyTxt, type TextoPasso, textoMistura, verdeTxt } from "./mixture-texts";
import type { EstadoServico, IdPasso } from "./service-steps";
import { textoPonto } from "./timing-texts";

const meta = ({ alvo }: Encomenda): string =>
  `${Math.round(alvo.cv)} cv no motor${alvo.limpo ? ", sem detonação e sem mistura pobre" : ""}`;

/**
 * Peak power of the stored pull, rounded, or 0 when there is none.
 */
const puxou = ({ px }: EstadoServico): number => Math.round(px ? picoCv(px).cv : 0);

function textoDiag(c: Encomenda): TextoPasso {
  // The target is engine power but the big display shows wheel power, so it is scaled by the
  // drivetrain's efficiency: 200 cv at 0.85 is announced as 170.
  const naRoda = Math.round(c.alvo.cv * efRoda(c.car, c.b));
  const queixa = c.sintoma ? " O cliente conta o sintoma; a puxada mostra a causa." : "";
  return {
    curto: `Puxe o carro como ${c.nome} trouxe: é a puxada de diagnóstico.`,
    longo: `Escuta: antes de mexer, mede. Aperte PUXAR com o carro do jeito que chegou.${queixa} A meta é ${meta(c)}: ${naRoda} na roda, o número grande do telão.`,
  };
}

/** What the pull says, piece by piece. */
function leitura({ mis, pon, s }: EstadoServico): string {
  const { ln, kn, bo, lamPk, duty, advPk, E } = s;
  const { F } = mis;
  const noPico = `λ ${fmt2(lamPk)} no pico`;
  // Lean stretches win over the peak value, so a pull with a good peak is still called lean if
  // `ln` has points. Only an empty `ln` lets the peak be compared with `F.lo` and `F.hi`.
  const mistura = ln.length
    ? `pobre: λ até ${fmt2(piorLam(ln))} de ${faixaRpm(ln)}`
    : lamPk < F.lo
      ? `rica: ${noPico}`
      : lamPk > F.hi
        ? `um pouco pobre: ${noPico}`
        : `no lugar: ${noPico}`;
  const bate = kn.length ? `detona de ${faixaRpm(kn)}` : "sem detonação";
  const extra = bo.length
    ? ` A bomba não dá conta a partir de ${rpmTxt(bo[0].rpm)} rpm.`
    : E.injecao && duty > DUTY_LIMITE
      ? ` Bicos com duty de ${dutyTxt(duty)}: no limite.`
      : "";
  const { j, atual } = pon;
  // With a window of 24 to 28, a setting of 20 reads as late and 31 as past the best. The second
  // remark is held back when there is knock, which the sentence already reports. Without a window
  // nothing is said about timing.
  const ponto =
    j && atual < j.lo
      ? ` Ponto ${grau(advPk)} no pico: atrasado.`
      : j && atual > j.hi && !kn.length
        ? ` Ponto ${grau(advPk)} no pico: passou do melhor.`
        : "";
  // `extra` and `ponto` bring their own leading space and full stop, so either can be empty
  // without leaving a gap.
  return frase("mistura {0}, {1}.{2}{3}", mistura, bate, extra, ponto);
}

function textoLer(st: EstadoServico): TextoPasso {
  const lida = leitura(st);
  const verde = verdeTxt(st.mis.F);
  const alvo = st.E.turbo ? `Com pressão, o alvo é a faixa verde (${verde}).` : `O alvo é a faixa verde (${verde}).`;
  return {
    curto: `Leia a puxada: ${lida}`,
    longo: `A linha verde é a lambda, a mistura de ar e combustível. ${alvo} No gráfico, acima dela sobra combustível: não quebra, mas amarra. Abaixo falta: esquenta e fura pistão. Marca vermelha é detonação. Essa deu ${lida} Primeiro a mistura, depois o ponto.`,
  };
}

function textoConfirma(c: Encomenda, st: EstadoServico): TextoPasso {
  const { falha, num } = st;
  const cv = Math.round(c.alvo.cv);
  // Comes first because a changed setup has no valid result: `falha` is null then, and the closing
  // text would quote the target without saying that the old pull no longer counts.
  if (st.cego) {
    const curto = "Você mexeu no acerto: puxe de novo para ver como ficou.";
    return { curto, longo: `${curto} Sem puxada nova, ninguém sabe se melhorou.` };
  }
  if (falha?.pr) {
    const { txt, acao } = falha.pr;
    return {
      curto: `Puxada não bateu: ${minuscula(txt)}.`,
      longo: `A puxada não bateu a meta (${meta(c)}): ${txt}. ${maiuscula(acao)}.`,
    };
  }
  if (falha) {
    const { fino, leitura: rumo, onde } = falha;
    // Without numbers the player gets only the direction, never the exact settings.
    const txt = num ? fino : rumo;
    const chegue = `Chegue no melhor que o simulador acha: ${fino}, e puxe de novo.`;
    // A null `onde` means no setting can reach the target, so the long text gives the plain
    // verdict instead of asking for another pull.
    return {
      curto: `Ficou em ${puxou(st)} de ${cv} cv: ${txt}.`,
      longo:
        num && onde
          ? `Mistura e ponto estão na faixa, mas ficou em ${puxou(st)} de ${cv} cv. ${chegue}`
          : `Mistura e ponto estão na faixa, mas ficou em ${puxou(st)} de ${cv} cv: ${txt}.`,
    };
  }
  // Reached when no failure is recorded: the pull is absent or outdated, or the diagnosis found
  // the setup good enough although the stored pull fell short.
  return {
    curto: `Puxe de novo para conferir: meta de ${cv} cv limpos.`,
    longo: `Acerto feito: puxe de novo para conferir. Só entrega com a puxada batendo a meta (${meta(c)}).`,
  };
}

function textoEntrega(c: Encomenda, st: EstadoServico): TextoPasso {
  const cv = puxou(st);
  const alvo = Math.round(c.alvo.cv);
  return c.revisao
    ? {
        curto: `Bateu ${cv} cv limpos: aula concluída. Feche a aula no dinamômetro.`,
        longo: `Puxada aprovada: ${cv} cv limpos (meta ${alvo}). Foi diagnóstico, leitura, mistura, ponto e conferir, nessa ordem. Aperte Concluir a aula. Dá para rever quando quiser.`,
      }
    : {
        curto: `Bateu ${cv} cv limpos: entregue o carro e receba ${brl(c.premio)}.`,
        longo: `Puxada aprovada: ${cv} cv limpos (meta ${alvo}). Entregue no dinamômetro e receba ${brl(c.premio)}.`,
      };
}

/** What the mentor says to a step of a job. Whoever does what it says reaches the target. */
export function textoPasso(c: Encomenda, st: EstadoServico, id: IdPasso): TextoPasso {
  switch (id) {
    case "diag":
      return textoDiag(c);
    case "ler":
      return textoLer(st);
    case "mistura":
      return textoMistura(c, st);
    case "ponto":
      return textoPonto(c, st);
    case "confirma":
      return textoConfirma(c, st);
    case "entrega":
      return textoEntrega(c, st);
  }
}
