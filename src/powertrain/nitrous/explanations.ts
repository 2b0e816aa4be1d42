/*
 * Builds the two explanatory boxes of the workshop, one for nitrous oxide and one for
 * nitromethane, as static text under three fixed labels. Nothing here reads the car or its tune.
 */
import { el } from "../../platform";
import { caixaDePainel } from "../panel-rows";

/** What it is, what it needs and what can go wrong. */
function explica3(titulo: string, ...textos: [oQueE: string, precisa: string, risco: string]): HTMLElement {
  // Labels and texts are paired by position, so the tuple type of `textos` is what keeps their
  // number and order in step.
  const rotulos = ["O que é.", "O que precisa.", "O risco."];
  return caixaDePainel(
    titulo,
    textos.map((texto, i) => el("p", null, el("b", null, rotulos[i]), " ", el("span", { class: "mut" }, texto))),
  );
}

/**
 * The kit rules told here also live in code: the kit panel turns a dry kit away without injection,
 * and the engine plumbing draws a nozzle per cylinder for the direct one.
 */
export const caixaNitroExplica = (): HTMLElement =>
  explica3(
    "Óxido nitroso",
    'Uma garrafa de N2O que, aberta, joga oxigênio a mais na admissão: com o combustível junto, o motor faz o "shot" (50, 100, 150 cv…) na hora, sem turbina. Feito para o aspirado (no turbo também vale, com cuidado).',
    "O kit (seco usa os bicos da injeção; úmido tem o próprio solenoide de combustível; direto põe um bico em cada cilindro), bomba que dê conta do combustível a mais, ponto atrasado (o Módulo atrasa sozinho; sem ele, tire do ponto inicial) e, para shot alto, pistões e bielas forjados. Recarga da garrafa na Oficina.",
    "Mistura pobre ou ponto adiantado com o nitro aberto furam pistão e queimam a junta em segundos. Abrir em giro baixo dá um torque enorme: quebra biela.",
  );

/**
 * The percentages and lambdas are plain text and don't follow a change of the simulation's
 * constants.
 */
export const caixaNitrometanoExplica = (): HTMLElement =>
  explica3(
    "Nitrometano",
    "Combustível que leva o próprio oxigênio, misturado no metanol (de 10% a 90%). Com o mesmo ar, queima muito mais: ≈ +40% de força com 30% e ≈ 2,2× com 90%, no aspirado e no compressor.",
    "Muito mais combustível (bomba, bicos ou gicleur bem maiores), lambda bem rica (≈ 0,75 com 30%, ≈ 0,5 com 90%) e ponto bem menor. Cada mudança de % pede o acerto refeito.",
    "Pobre derrete pistão; rico demais enche o cilindro de líquido (calço hidráulico, biela torta); ponto adiantado detona. Cada passada custa caro e gasta vela e junta.",
  );
