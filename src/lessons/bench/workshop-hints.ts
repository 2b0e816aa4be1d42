/*
 * Builds the mentor's hints beside the main jets and the distributor's timing. Each hint first
 * drops out with null where the setting doesn't apply, then zeDaNumero picks one of two ways. With
 * figures, the present tune is simulated and neighbouring values are worked out; without them, the
 * last pull is put into words, provided it still matches the car. Lesson text is added only on the
 * player's own car while the tuning lesson is active.
 */
import { el, type Filho } from "../../platform";
import { S, fmt2 } from "../../core";
import { type CarroDaBancada, avisoPonto, faixaLam, puxadaConfere, type ResumoPuxada, simAula } from "../../save";
import { fotoDoRosto } from "../../characters";
import { frase, tr } from "../../i18n";
import { engineSpec, mbtAdv } from "../../sim";
import { faixaRpm, gicleurs, grau, piorLam, refAcerto, rpmTxt } from "../../dyno";
import { pedirReverAula } from "./lesson-replay";
import { gicleursBancada } from "./service-action";
import { aulaAcertoAtiva, zeDaNumero } from "./service-steps";

/** Knock is near from this many degrees on. */
const NO_LIMITE = 2;
/** Neighbouring jets differ by this much. */
const VIZINHO = 5;

/** The last pull of the car, as long as it still describes it. */
export function leituraPuxada({ id, b, t, cliente }: CarroDaBancada): ResumoPuxada | null {
  // Pulls of a customer's car are stored under the job's key, not the car's id, so they don't mix
  // with those of the player's own car of the same model.
  const chave = cliente && S.cliente ? `cliente:${S.cliente.key}` : id;
  // The own-property test keeps a name inherited from Object.prototype from passing for a stored
  // pull.
  const px = Object.hasOwn(S.puxada, chave) ? S.puxada[chave] : null;
  // The stored pull only proves that this build and tune were pulled; the figures returned come
  // from a new simulation. A changed tune gives null, and the callers then ask for another pull.
  return puxadaConfere(id, b, t, px) ? simAula(id, b, t) : null;
}

export type LeituraPonto = "detona" | "margem" | "passou" | "limite" | "lugar";

/**
 * Knock outranks the warning from avisoPonto, and that outranks the distance to knock. With knock
 * from 30°, a spark at 28° leaves 2° and reads "limite"; at 27° it leaves 3° and reads "lugar".
 */
export function leituraPonto({ kn, pk }: ResumoPuxada): LeituraPonto {
  if (kn.length) return "detona";
  const aviso = avisoPonto(pk)?.k;
  if (aviso) return aviso === "atrasado" ? "margem" : "passou";
  return pk.kl - pk.adv <= NO_LIMITE ? "limite" : "lugar";
}

const caixa = (texto: Filho, mais?: Filho): HTMLElement =>
  el(
    "div",
    { class: "aviso dica-ze", "data-aula": "ze" },
    fotoDoRosto("seu_ze"),
    el("div", { class: "linha-txt" }, el("span", null, texto), mais),
  );

/** What the mentor reads in the last pull. */
export const dicaLeitura = ({ cliente }: CarroDaBancada, texto: string): HTMLElement =>
  caixa(
    texto,
    !cliente && el("button", { class: "btn", type: "button", onclick: pedirReverAula }, "Rever a aula de acerto"),
  );

/**
 * A build without a falta list counts as having its engine.
 */
const semMotor = ({ b }: CarroDaBancada): boolean => !!b.falta?.includes("motor");

/**
 * The order matters: a pump that can't keep up comes first because no jet cures it, then a lean
 * stretch anywhere in the pull, and only then the lambda at the peak. That last test uses F.lo and
 * F.hi, while the text quotes the green band.
 */
function leituraDaMistura(c: CarroDaBancada): string {
  const r = leituraPuxada(c);
  if (!r)
    return "Mexeu no acerto (ou ainda não puxou): puxe no dinamômetro e eu leio a mistura. Gicleur maior deixa mais rica; menor, mais pobre.";
  const { bo, ln, lamPk, E } = r;
  const F = faixaLam(E);
  const alvo = `O alvo é a faixa verde do dinamômetro, ${fmt2(F.verde[0])} a ${fmt2(F.verde[1])}.`;
  const noPico = fmt2(lamPk);
  if (bo.length) return "Pela última puxada, a bomba não dá conta: gicleur nenhum resolve antes de trocar a bomba.";
  if (ln.length)
    return `Pela última puxada, a mistura está pobre em cima (λ até ${fmt2(piorLam(ln))}): gicleur maior. ${alvo}`;
  if (lamPk < F.lo) return `Pela última puxada, a mistura está rica (λ ${noPico} no pico): gicleur menor. ${alvo}`;
  if (lamPk > F.hi)
    return `Pela última puxada, a mistura está um pouco pobre (λ ${noPico} no pico): gicleur maior. ${alvo}`;
  return `Pela última puxada, a mistura está no lugar (λ ${noPico} no pico). Daqui para a frente é ajuste fino: teste um número acima ou abaixo e confira no dinamômetro e na pista.`;
}

/** One jet of the row under the carburettor's: what it would give. */
function candidato({ id, b, t }: CarroDaBancada, g: number, tem: boolean): string {
  // The jet is changed in a copy of the tune, so trying out a size leaves the car as it is.
  const { lamPk, ln, bo } = simAula(id, b, { ...t, gic: g });
  // Parts that don't apply are false and get filtered out before joining. A pump that falls short
  // is also marked as lean, and the jet on the car is never marked as not owned.
  return [
    g,
    g === t.gic && tr(" (no carro)"),
    ` → λ\u00a0${fmt2(lamPk)}`,
    (ln.length > 0 || bo.length > 0) && tr(", pobre"),
    !tem && g !== t.gic && tr(", não tem"),
  ]
    .filter(Boolean)
    .join("");
}

const AULA = "Aula do Seu Zé: ";

/**
 * Judges the tune as it stands now, pulled or not; both ends of the green band count as inside.
 */
const noVerde = ({ id, b, t }: CarroDaBancada): boolean => {
  const { verde } = faixaLam(engineSpec(id, b));
  const { lamPk } = simAula(id, b, t);
  return lamPk >= verde[0] && lamPk <= verde[1];
};

/** With nothing to mend, the lesson has the player taste a neighbouring jet: one from the box. */
export const gicleurParaProvar = (c: CarroDaBancada): number | undefined =>
  !c.cliente && aulaAcertoAtiva() && noVerde(c)
    ? [c.t.gic - VIZINHO, c.t.gic + VIZINHO].find((g) => S.gic.p.includes(g))
    : undefined;

/** Beside the main jets: what the next ones would do to the mixture. */
export function dicaGicleur(c: CarroDaBancada): HTMLElement | null {
  const { id, b, t, cliente } = c;
  const E = engineSpec(id, b);
  if (E.injecao || E.diesel || semMotor(c)) return null;
  if (!zeDaNumero(cliente)) return dicaLeitura(c, leituraDaMistura(c));
  // Ownership is judged against the box that belongs to the car: the job's jets for a customer,
  // the player's own otherwise.
  const caixinha = cliente && S.cliente ? gicleursBancada(S.cliente) : S.gic.p;
  const todos = gicleurs();
  // A jet of 125 gives the row 120, 125, 130. Neighbours missing from the catalogue drop out, but
  // the fitted jet stays whatever its size.
  const linha = [t.gic - VIZINHO, t.gic, t.gic + VIZINHO]
    // A customer's car may come with a jet of no catalogue size.
    .filter((g) => g === t.gic || todos.includes(g))
    .map((g) => candidato(c, g, caixinha.includes(g)))
    .join(" · ");
  const { verde } = faixaLam(E);
  // The lower neighbour is tried first; undefined leads to the general advice to change a number.
  const vizinho = gicleurParaProvar(c);
  const inducao = E.turbo ? "com turbo" : "sem turbo";
  return caixa([
    !cliente &&
      aulaAcertoAtiva() && [
        el("b", null, AULA),
        "Gicleur é igual sal: maior enriquece e protege, mas passando do ponto amarra; menor empobrece e dá força, até falhar e furar pistão. ",
        vizinho
          ? `O ${t.gic} do carro já está bom. Toque no ${vizinho} para provar e puxe no dinamômetro: se piorar, volte. `
          : "Mude um número e puxe de novo. ",
      ],
    frase(
      "Lambda no pico, com o ponto de agora: {0}. Alvo {1}: {2} a {3} (a faixa verde do dinamômetro).",
      linha,
      inducao,
      fmt2(verde[0]),
      fmt2(verde[1]),
    ),
  ]);
}

/** What isn't wrong by itself may still lie outside the mentor's reference. */
function leituraComReferencia({ id, b, t }: CarroDaBancada, r: ResumoPuxada): LeituraPonto {
  // Only "lugar" is checked against the reference, so knock or another warning is never softened.
  // A reference line that isn't ok turns it into "margem" when l.mais is set, else into "passou".
  const leitura = leituraPonto(r);
  const l = leitura === "lugar" && refAcerto(id, b, t).linhas.find(({ k }) => k === "ponto");
  return !l || l.ok ? leitura : l.mais ? "margem" : "passou";
}

function leituraDoPonto(c: CarroDaBancada): string {
  const r = leituraPuxada(c);
  if (!r)
    return "Mexeu no acerto (ou ainda não puxou): puxe no dinamômetro e eu leio o ponto. Adiantar dá força até detonar; atrasar deixa limpo, mas fraco.";
  // The cases cover the whole of LeituraPonto, so no default is needed; a new reading needs its
  // own case here.
  switch (leituraComReferencia(c, r)) {
    case "detona":
      return `Pela última puxada, está detonando de ${faixaRpm(r.kn)}: passou do limite. Atrase o ponto.`;
    case "margem":
      return "Pela última puxada, o ponto está atrasado: tem margem para adiantar. Vá aos poucos e puxe de novo; se detonar, volte.";
    case "passou":
      return "Pela última puxada, o ponto passou do melhor: mais avanço não dá força, só esquenta. Atrase um pouco.";
    case "limite":
      return "Pela última puxada, o ponto está no limite: mais um pouco e detona.";
    case "lugar":
      return "Pela última puxada, o ponto está no lugar, sem detonar. Daqui para a frente é ajuste fino: um grau a mais ou a menos, e confira no dinamômetro e na pista.";
  }
}

/** Beside the distributor's timing: what it does at the peak, and where it would knock. */
export function dicaPonto(c: CarroDaBancada): HTMLElement | null {
  const { id, b, t, cliente } = c;
  const E = engineSpec(id, b);
  // With any module fitted the distributor's setting gets no hint.
  if (E.ecu !== "none" || E.diesel || semMotor(c)) return null;
  if (!zeDaNumero(cliente)) return dicaLeitura(c, leituraDoPonto(c));
  const { pk } = simAula(id, b, t);
  const melhor = mbtAdv(pk.rpm, pk.boost);
  // The degrees at the peak aren't those that are set: the automatic advance comes on top.
  const noDistribuidor = Math.floor(t.ponto + Math.min(melhor, pk.kl - NO_LIMITE) - pk.adv);
  return caixa([
    !cliente &&
      aulaAcertoAtiva() && [
        el("b", null, AULA),
        "Ponto é a hora da faísca. Adiantar dá força até bater pino; atrasar deixa limpo, mas fraco. Escuta o motor. ",
      ],
    `Com ${t.ponto}° no distribuidor, no pico (${rpmTxt(pk.rpm)} rpm) a faísca sai a ${grau(pk.adv)} com o avanço automático. O melhor ali fica perto de ${grau(melhor)}; detona a partir de ≈ ${grau(pk.kl)}.`,
    ` No distribuidor, isso dá ≈ ${noDistribuidor}°.`,
  ]);
}
