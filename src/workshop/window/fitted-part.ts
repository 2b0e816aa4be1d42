/*
 * Builds the header that shows the part fitted in a system, with its photo, effect and wear, and
 * the box that offers free colours for some engine parts. The build can name a part that the car
 * lacks, so both the text and the wear meter ask `faltaNoLugar` first. A chosen colour goes
 * straight into the build, which is saved before the page is refreshed.
 */
import { CORES_PECA, type CoresDoMotor, coresMotor } from "../../art";
import { alimInj, CARS, CAT_NOME, CATS_DO_MOTOR, part } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { el, type Filho } from "../../platform";
import { type CarroDaBancada, condDe, salvar } from "../../save";
import { refresh } from "../../shell";
import { pecasDe } from "../fit";
import { fotoDaPeca } from "../shop/part-photo";
import { botao } from "../panels/notice";
import { rotuloPneusEixos } from "../panels/tyres-per-axle";
import { medidorCond } from "../shop/stock-pane";

const nomeDe = (cat: string, id: string): string => part(cat, id)?.nome ?? "—";

/** The build names a part also while the car lacks it. */
function faltaNoLugar({ falta = [] }: Build, cat: string): boolean {
  // The gearbox goes by "caixa" as a system but by "cambio" in the list of missing parts. A
  // missing engine takes every system in `CATS_DO_MOTOR` with it.
  return falta.includes(cat === "caixa" ? "cambio" : cat) || (falta.includes("motor") && CATS_DO_MOTOR.includes(cat));
}

/** Name and effect of what is fitted; wheels and tyres may differ from axle to axle. */
function montada(id: string, b: Build, cat: string): { nome: string; ef: string } {
  // Tested first, or a part named by the build would be shown as fitted.
  if (faltaNoLugar(b, cat)) return { nome: "—", ef: "" };
  if (cat === "roda" && b.rodaL && b.rodaL !== b.roda) {
    // Which field is the front one depends on the drive: on "rwd" `roda` is at the back and
    // `rodaL` in front, and on any other kind the other way round.
    const [frente, tras] = CARS[id].kind === "rwd" ? [b.rodaL, b.roda] : [b.roda, b.rodaL];
    return {
      nome: `Frente: ${nomeDe("roda", frente)} · Trás: ${nomeDe("roda", tras)}`,
      ef: "Uma roda em cada eixo.",
    };
  }
  // Tyres get a label per axle when there is one; everything else falls through to the catalogue,
  // and an unknown part to a dash.
  const eixos = cat === "pneu" ? rotuloPneusEixos(id, b) : null;
  return eixos ?? part(cat, pecasDe(b)[cat]) ?? { nome: "—", ef: "" };
}

/** Entries of the catalogue for nothing at all: it doesn't wear. */
const SEM_PECA = ["none", "nao", "nenhum", "nenhuma"];

/** The fitted part of a system, and how worn it is; `troca` leads to what may take its place. */
export function pecaMontada({ id, b, cliente }: CarroDaBancada, cat: string, troca?: () => void): HTMLElement {
  // The wear meter is left out for an empty or missing part. A customer's car shows a full 100,
  // since `condDe` is asked just for the owner's cars.
  const { nome, ef } = montada(id, b, cat);
  return el(
    "header",
    { class: "caixa ofx-montada" },
    el("h3", null, CAT_NOME[cat]),
    el(
      "div",
      { class: "ofx-peca" },
      el("span", { class: "linha-ic" }, fotoDaPeca(cat, pecasDe(b)[cat] ?? "", id)),
      el("span", { class: "linha-txt" }, el("b", null, nome), el("small", null, ef)),
      !SEM_PECA.includes(pecasDe(b)[cat] ?? "") &&
        !faltaNoLugar(b, cat) &&
        medidorCond(cliente ? 100 : condDe(id, cat)),
      troca && botao("Trocar", troca),
    ),
  );
}

type CampoDeCor = "corTampa" | "corPolia" | "corFlauta" | "corCabo";

/**
 * `campo` is the field written in the build, `motor` the key under which `coresMotor` returns that
 * colour. Without `tem` the choice is offered on any build.
 */
interface EscolhaDeCor {
  campo: CampoDeCor;
  motor: keyof CoresDoMotor;
  nome: string;
  tem?(b: Build): boolean;
}

const CORES_LIVRES: Readonly<Record<string, EscolhaDeCor>> = {
  tampa: { campo: "corTampa", motor: "tampa", nome: "Cor da tampa" },
  polias: { campo: "corPolia", motor: "polia", nome: "Cor da anodização", tem: (b) => b.polias === "regulavel" },
  bicos: { campo: "corFlauta", motor: "flauta", nome: "Cor da flauta", tem: (b) => alimInj(b.alim) },
  ign: { campo: "corCabo", motor: "cabo", nome: "Cor dos cabos de vela" },
};

/** The free choice of an engine part's colour. */
export function coresDaPeca({ id, b }: CarroDaBancada, cat: string): Filho {
  // An own-key test, because a plain lookup would also find names inherited by every object, such
  // as "constructor".
  if (!Object.hasOwn(CORES_LIVRES, cat)) return null;
  const { campo, motor, nome, tem } = CORES_LIVRES[cat];
  if (tem && !tem(b)) return null;
  // `_car` is added to a copy, so it doesn't end up in the build that gets saved.
  const atual = coresMotor({ ...b, _car: id })[motor];
  return el(
    "section",
    { class: "caixa", role: "group", "aria-label": nome },
    el("b", null, `${nome} (sem custo)`),
    el(
      "div",
      { class: "cores-peca" },
      Object.entries(CORES_PECA).map(([cor, tinta]) =>
        el("button", {
          type: "button",
          title: cor,
          "aria-label": cor,
          "aria-pressed": String(cor === atual),
          style: { "--tinta": tinta },
          onclick: () => {
            b[campo] = cor;
            salvar();
            ganchos.somUi?.("ok");
            refresh();
          },
        }),
      ),
    ),
  );
}
