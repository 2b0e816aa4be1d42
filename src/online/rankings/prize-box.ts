/*
 * Draws the prize box above the ranking from what the server told about the week, stored in `PR`,
 * and from the class and filters now in view. It only reads; the one action is a button that
 * switches to the featured class.
 */
import type { RespostaDe } from "../../contract";
import { frase } from "../../i18n";
import { el, type Filho } from "../../platform";
import { linha } from "../../core";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { bt } from "../window/pieces";
import { diaMes, nomeAdesivo, PR } from "./prizes";
import { classeVista, escolhe, RK } from "./times";

type Info = RespostaDe<"premio_info">;

/**
 * Three cases: no featured class gives nothing, the class in view gets the bonus spelled out, and
 * any other gets a pointer to the featured one.
 */
function destaque({ destaque: semana, valores }: Info, cat: string): Filho {
  if (!semana) return null;
  const { categoria } = semana;
  const { diamantes, adesivo } = valores.destaque;
  if (categoria === cat)
    return el(
      "p",
      null,
      `Categoria em destaque: o pódio da ${cat} ganha mais ${diamantes} 💎 e o adesivo ${nomeAdesivo(adesivo)}.`,
    );
  return [
    el("p", null, `Categoria em destaque da semana: ${categoria} (o pódio dela ganha mais ${diamantes} 💎). `),
    bt(`Ver a ${categoria}`, () => escolhe({ cat: categoria })),
  ];
}

/**
 * Left out when there was no last week or when this class had no podium in it.
 */
function semanaPassada({ ultima }: Info, cat: string): Filho {
  const podio = ultima?.podio.filter((p) => p.categoria === cat) ?? [];
  if (!ultima || !podio.length) return null;
  const nomes = podio.map((p) => `${p.pos}º ${limpaApelido(p.apelido)} #${limpaNumero(p.numero)}`);
  return el("p", { class: "mut" }, `Semana de ${diaMes(ultima.semana)}: ${nomes.join(" · ")}`);
}

/** What the chosen class pays this week. */
export function caixaPremio(): HTMLElement | null {
  const { dados } = PR;
  const cat = classeVista();
  // No box before the data has come, nor for the street, for a view without a span of days, or for
  // the runs from before the categories.
  if (!dados || RK.local !== "pista" || !RK.dias || cat === "sem") return null;
  const { valores, pilotos, minimo = 10 } = dados;
  // Places without a value are skipped, so the line names only those that pay.
  const podio = (["1", "2", "3"] as const).filter((k) => valores[k]).map((k) => `${k}º ${valores[k].diamantes} 💎`);
  // A class missing from the counts has 0 drivers. With a minimum of 10, a count of 7 shows the
  // notice below and a count of 10 doesn't.
  const n = linha(pilotos, cat) ?? 0;
  return el(
    "section",
    { class: "caixa rk-premio" },
    el("span", { class: "chip al" }, "Prêmio da semana"),
    el(
      "p",
      null,
      frase("Top 3 da {0} nesta semana: {1} e o adesivo do pódio. Fecha domingo à meia-noite.", cat, podio.join(" · ")),
    ),
    n < minimo &&
      el("p", null, `A categoria paga com ${minimo} pilotos ou mais na semana: a ${cat} tem ${n} até agora.`),
    destaque(dados, cat),
    semanaPassada(dados, cat),
    el("p", { class: "mut" }, "Vale do Normal para cima, nos 201 m da pista, e uma categoria premiada por conta."),
  );
}
