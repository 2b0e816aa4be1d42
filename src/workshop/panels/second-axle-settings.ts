/*
 * Shows and changes the size and pressure of the second axle's tyres when that axle has tyres of
 * its own; otherwise it only adds a note on how to choose them. A new size reaches `b.medL` after
 * passing the height check, and a new pressure goes to `t.psiL`. Both kinds of control are handed
 * the same follow-up, which saves, refreshes the panel and then tells the caller.
 */
import { condDe, salvar, calibrarPneu } from "../../save";
import {
  CARS,
  calcMed,
  ladoDoEixo,
  MED_FAIXA,
  MED_PAD,
  medDe,
  part,
  pneuDoEixo,
  pneuSeparado,
  POLEGADA,
  type TamanhoEscolhido,
} from "../../catalogue";
import { arredonda, type Build, fmt1 } from "../../core";
import { el, type Filho } from "../../platform";
import { barraCond, refresh, stepper, toast } from "../../shell";
import { compostoDe, diamMaxPneu, ESCALA, psiEixoL } from "../../sim";
import { caixa, nota } from "./notice";
import { doLado, naLado } from "./second-axle";
import { type CampoMedida, passosDeMedida, polegadas } from "./tyre-limits";
import type { ContextoOficina } from "../../powertrain";

/** The chosen size of the second compound, made from the compound's usual one on the first change. */
function medidaL(id: string, b: Build): TamanhoEscolhido {
  const comp = pneuDoEixo(b, "L");
  // A stored size counts only while its `c` matches the axle's present compound; after a change of
  // compound its numbers are ignored. A copy is returned, so changing the result leaves the build
  // alone.
  if (b.medL?.c === comp) return { ...b.medL };
  return { ...MED_PAD[CARS[id].kind][comp], c: comp };
}

/** Size controls of the second compound; a tyre too tall for the arch springs back. */
function medidas(id: string, b: Build, depois: () => void): Filho {
  const comp = pneuDoEixo(b, "L");
  const muda = (campo: CampoMedida, v: number): void => {
    // The candidate is built apart from `b.medL`, so a refused size leaves the build as it was.
    // The check uses the calculated diameter because width, profile and rim can each change the
    // height; a tyre exactly at the limit still fits.
    const nova = { ...medidaL(id, b), [campo]: v };
    if (calcMed(nova, comp).diam <= diamMaxPneu(id, b)) {
      b.medL = nova;
      return;
    }
    toast("Não cabe no para-lama: pneu alto demais.", "pe");
    // The old value is shown again at once, and a held button stops.
    refresh();
  };
  const passo = passosDeMedida(MED_FAIXA[comp], () => medidaL(id, b), muda, depois);
  const aro = passo("Aro", "Aro maior pesa mais e deixa menos flanco.", "aro", (v) => `${v}"`);
  // Slicks are sized by overall diameter. Their width is stored in millimetres and divided only
  // for display: 355.6 mm is shown as 14 inches.
  if (comp === "slick") {
    return [
      passo("Diâmetro", "Mais alto põe mais borracha no chão.", "diam", polegadas, 1),
      passo("Largura", "Mais largo agarra mais, mas pesa.", "larg", (v) => polegadas(v / POLEGADA), 2),
      aro,
    ];
  }
  // Other compounds have no diameter control: their height follows from width, sidewall percentage
  // and rim.
  return [
    passo("Largura", null, "larg", (v) => `${v} mm`),
    passo("Perfil (altura do flanco)", "Em % da largura.", "perfil", (v) => `${v}%`),
    aro,
  ];
}

/** Controls of the other axle's tyres in the workshop, for four-wheel-drive cars. */
export function ajustesPneuEixoL(
  { id, b, t }: ContextoOficina,
  add: (...filhos: Filho[]) => void,
  depoisDeMudar: () => void,
): void {
  const L = ladoDoEixo(id, "L");
  // The drive type isn't checked here, and the note speaks of a 4x4, so callers should pass only
  // four-wheel-drive cars.
  if (!pneuSeparado(b)) {
    add(
      nota(
        `4x4 com o mesmo pneu nos dois eixos: a medida e a calibragem acima valem para os quatro. Para pôr outro pneu só ${naLado(L)} (ou só ${naLado(ladoDoEixo(id, "T"))}), escolha o eixo nas opções de pneus.`,
      ),
    );
    return;
  }
  const comp = pneuDoEixo(b, "L");
  const med = medDe(id, b, "L");
  const depois = (): void => {
    salvar();
    refresh();
    depoisDeMudar();
  };
  const vida = condDe(id, "pneuL");
  add(
    el("h3", null, `Pneu ${doLado(L)}`),
    caixa(
      "",
      med.txt,
      `${part("pneu", comp)?.nome ?? comp} · diâmetro ${Math.round(med.diam)} mm (${fmt1(med.diam / POLEGADA)}") · flanco ${Math.round(med.flanco)} mm.`,
    ),
    comp === "rua"
      ? nota("Pneu de rua na medida de série (o aro desse eixo se troca em Rodas).")
      : medidas(id, b, depois),
    stepper(
      `Calibragem ${doLado(L)}`,
      `Ideal para esse pneu: ≈ ${compostoDe(comp).ideal} psi.`,
      () => psiEixoL(b, t),
      (v) => {
        t.psiL = arredonda(v);
        calibrarPneu(id, true);
      },
      { ...ESCALA.psi, fmt: (v) => `${v} psi`, depois },
    ),
    el(
      "div",
      { class: "linha" },
      el("div", { class: "linha-txt" }, `Condição do pneu ${doLado(L)}`),
      barraCond(vida),
      el("b", { class: "num" }, `${Math.round(vida)}%`),
    ),
  );
}
