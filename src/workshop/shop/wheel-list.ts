/*
 * Lists the wheels for one car and gives each the single action that applies now: worn, fit,
 * unlock, on its way, or buy. The rows depend on `ofEixo`, the axle choice kept in buy-part, where
 * "T" is the axle of `b.roda`, "L" that of `b.rodaL`, and "ambos" means both. Changing the choice
 * or fitting a wheel ends in a refresh, which works out the rows again.
 */
import { CARS, ehAwd, NIVEIS, PARTS, type Peca } from "../../catalogue";
import { el } from "../../platform";
import { ganchos, brl } from "../../core";
import { liberadaNv, rodasTidas } from "../../save";
import { refresh, segmentado, toast } from "../../shell";
import { colocarRoda } from "../fit";
import type { AlvoPneu } from "../panels/tyres-per-axle";
import type { ContextoOficina } from "../../powertrain";
import { comprarPeca, ofEixo, poeOfEixo, posInstalar } from "./buy-part";
import { botaoLiberar } from "./locked-part";
import { aCaminho } from "./orders";
import { fotoDaPeca } from "./part-photo";

/** Wheels are bought once and worn by any car, axle by axle. */
export function listaRodas(c: ContextoOficina): HTMLElement {
  const { id: car, b } = c;
  // Which end "T" means depends on the car: on "rwd" it is the rear, otherwise the front. With two
  // driven wheels a "rwd" car reads "Traseira (tração)" and "Dianteira (livre)"; with four the
  // additions go, as neither axle is free.
  const tras = CARS[car].kind === "rwd";
  const awd = ehAwd(b);
  const nomeT = (tras ? "Traseira" : "Dianteira") + (awd ? "" : " (tração)");
  const nomeL = (tras ? "Dianteira" : "Traseira") + (awd ? "" : " (livre)");
  const naT = b.roda;
  const naL = b.rodaL ?? b.roda;

  // Tells where the car wears the wheel, whatever axle is chosen. Without a `rodaL` both axles
  // count as wearing `b.roda`, hence "Nas quatro".
  const lugarDe = (id: string): string | null => {
    if (id === naT && id === naL) return "Nas quatro";
    if (id === naT) return tras ? "Atrás" : "Na frente";
    return id === naL ? (tras ? "Na frente" : "Atrás") : null;
  };
  // Each half checks one axle and is waved through when only the other is chosen. With "T" just
  // `naT` counts; with "ambos" both must match, so a wheel worn on one axle can still be put on
  // the other.
  const noEixo = (id: string): boolean => (ofEixo === "L" || id === naT) && (ofEixo === "T" || id === naL);
  const coloca = ({ id, nome }: Peca): void => {
    // Sound and message need a successful fitting; the redraw and `posInstalar` follow either way.
    if (colocarRoda(car, id, ofEixo)) {
      ganchos.somUi?.("ok");
      toast(`${nome}: ${ofEixo === "ambos" ? "nas quatro" : (ofEixo === "T" ? nomeT : nomeL).toLowerCase()}`, "ok");
    }
    refresh();
    posInstalar();
  };
  const botao = (texto: string, faz: () => void): HTMLElement =>
    el("button", { class: "btn", type: "button", onclick: faz }, texto);

  // The order matters. Ownership comes before the level, so a wheel already bought can be fitted
  // even if its level is locked, and a pending order comes before the price, so it isn't offered
  // for sale again.
  const acao = (p: Peca): HTMLElement => {
    if (noEixo(p.id)) return el("span", { class: "chip ok" }, lugarDe(p.id));
    if (rodasTidas().includes(p.id)) return botao("Colocar", () => coloca(p));
    if (!liberadaNv("roda", p)) return botaoLiberar("roda", p);
    if (aCaminho("roda", p.id)) return el("span", { class: "chip" }, "Pedido a caminho");
    return botao(brl(p.preco), () => comprarPeca("roda", p, c));
  };
  // The chip beside the name tells of a place outside the chosen axle, or of a wheel owned but not
  // worn here. When the chosen axle wears it, `acao` shows the place instead.
  const linha = (p: Peca): HTMLElement => {
    const tida = rodasTidas().includes(p.id);
    const lugar = lugarDe(p.id);
    // Follows the same rule as `acao`: an owned wheel shows no lock. A level without an entry in
    // `NIVEIS` is shown by its number.
    const tranca = !tida && !liberadaNv("roda", p) && ` · libera no nível de garagem “${NIVEIS[p.nv]?.nome ?? p.nv}”`;
    return el(
      "div",
      { class: noEixo(p.id) ? "linha montada" : "linha", "data-peca": p.id },
      el("span", { class: "linha-ic" }, fotoDaPeca("roda", p.id, car)),
      el(
        "span",
        { class: "linha-txt" },
        el(
          "b",
          null,
          p.nome,
          lugar ? !noEixo(p.id) && el("span", { class: "chip" }, lugar) : tida && el("span", { class: "chip" }, "Sua"),
        ),
        el("small", null, p.ef, tranca),
      ),
      acao(p),
    );
  };

  return el(
    "section",
    { class: "caixa pecas" },
    el("h3", null, "Rodas"),
    el(
      "p",
      { class: "mut" },
      "Comprou, é sua: dá para usar uma roda na frente e outra atrás, e levar para qualquer carro sem pagar de novo.",
    ),
    el(
      "div",
      { class: "fila" },
      el("span", null, "Trocar a roda de qual eixo?"),
      segmentado<AlvoPneu>(
        [
          ["ambos", "As quatro"],
          ["T", nomeT],
          ["L", nomeL],
        ],
        ofEixo,
        (eixo) => {
          // Stored before the redraw, since `noEixo` and the control itself read it while drawing.
          poeOfEixo(eixo);
          refresh();
        },
      ),
    ),
    el("div", { class: "lista" }, PARTS.roda.map(linha)),
  );
}
