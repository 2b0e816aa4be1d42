import { type Build, S, fmt2 } from "../../core";
import { telaoPequeno } from "../../dyno";
import { type DynoPoint, engineSpec, lamEquiv } from "../../sim";
import { faixaLam } from "../../save";
import { ensina, viuDica } from "./hint-queue";

/** The mixture is plainly off its band from here on. */
const LONGE = 0.015;

/** Where the peak lies on the chart, which has rich at the top. */
export function vereditoMistura(lam: number, [lo, hi]: readonly [number, number]): string {
  if (lam < lo - LONGE) return "rica: sobra combustível (seguro, mas fraco e soltando fumaça)";
  if (lam > hi + LONGE) return "pobre: falta combustível (esquenta e pode quebrar)";
  if (lam < lo) return "um pouco acima da faixa (levemente rica)";
  return lam > hi ? "um pouco abaixo da faixa (levemente pobre)" : "na faixa certa";
}

/** After a pull of the player's own car: the result first, on later ones how to read it. */
export function dicasPuxada(
  unidade: string,
  b: Build,
  pico: Pick<DynoPoint, "cv" | "lam">,
  ef: number,
  aviso: boolean,
): void {
  const E = engineSpec(unidade, b);
  const primeira = !viuDica("dino_res");
  ensina(
    "dino_res",
    ".dino-rel-celas",
    "O resultado",
    `${Math.round(pico.cv * ef)} cv na roda, ≈ ${Math.round(pico.cv)} no motor: as missões contam o do motor.`,
  );
  if (primeira) return;
  // A diesel runs lean by nature: there is no band to read.
  if (!viuDica("dino_graf") && Object.hasOwn(S.mis, "p3") && !E.diesel) {
    const { verde } = faixaLam(E);
    const lam = lamEquiv(E, pico.lam);
    ensina(
      "dino_graf",
      telaoPequeno() ? ".dino-rel-curva" : ".dino-telao",
      "Como ler o gráfico do telão",
      `Laranja é a potência, azul o torque e verde a lambda (a mistura de ar e combustível). A faixa verde do fundo é a mistura certa (${fmt2(verde[0])} a ${fmt2(verde[1])}): acima dela é rica, abaixo é pobre. Marca vermelha é detonação. A sua ficou em λ ${fmt2(lam)} no pico: ${vereditoMistura(lam, verde)}.`,
    );
  } else if (aviso)
    ensina(
      "dino_avisos",
      ".dino-conselhos",
      "O que mexer",
      "No relatório, embaixo do resultado, fica o que pode melhorar: o que está errado e onde acertar (gicleur, ponto, módulo). Os botões de baixo levam direto para o ajuste.",
    );
}
