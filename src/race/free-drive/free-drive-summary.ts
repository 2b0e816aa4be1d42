/*
 * Builds the closing panel of an outing from the session record in `R.livre` and the car's state
 * in the save. `resumoLivre` puts the parts together: a slip with the best marks, the car's
 * condition, repair notices, the last datalog and the buttons. Whether the car broke decides which
 * notices appear and whether driving on is offered. Parts with nothing to show yield null or false
 * instead of an element.
 */
import { el, type Filho, OPC } from "../../platform";
import { type Race, S, brl, fmt1, fmt3, ganchos } from "../../core";
import { CARS } from "../../catalogue";
import { condDe } from "../../save";
import { impedeCorrer } from "../../workshop";
import { uVel, vel, type Lugar } from "../../shell";
import { fila } from "../../characters";
import { condicaoDoCarro } from "../result/condition-row";
import { blocoDatalog } from "../result/datalog-block";
import { ofertaRetifica } from "../blow-up/engine-rebuild";
import { continuarLivre, voltarDoLivre } from "./free-drive";
import type { MarcaLivre, VoltaLivre } from "./free-drive-record";
import { VEL_MARCA } from "../hud/gps-meter";
import { dobraDoDatalog } from "../result/result";
import { corrida } from "../state";
import { linhaCupom, papelImpresso } from "../result/time-slip";

const VOLTAR: Readonly<Record<Lugar, string>> = {
  garagem: "Voltar à garagem",
  rua: "Voltar ao posto",
  mapa: "Voltar ao mapa",
  autodromo: "Voltar ao autódromo",
  oficina: "Voltar à oficina",
  desmanche: "Voltar ao desmanche",
};

/** Label of the summary's main button. */
export function rotuloVoltaLivre(volta?: VoltaLivre | null): string {
  // A waiting scene comes first, ahead of the window or place the outing started from. Without a
  // `volta` the label falls back to the garage.
  if (fila.length) return "Continuar ▶";
  if (volta?.janela === "carros") return "Voltar para Meus carros";
  return VOLTAR[volta?.local ?? "garagem"];
}

function marca({ livre }: Race, k: MarcaLivre): string {
  const { melhor } = livre!;
  const t = melhor[k];
  if (t === undefined) return "—";
  // The 100 km/h and 60 ft marks print their time alone; the two longer distances add the speed
  // reached there, when one was recorded.
  const v = k === "t100" || k === "t60" ? undefined : melhor[VEL_MARCA[k]];
  return `${fmt3(t)} s${v ? ` · ${Math.round(vel(v))} ${uVel()}` : ""}`;
}

/**
 * The unit is chosen before rounding: 0.4 km gives "400 m", while 0.9996 km still counts as metres
 * and gives "1000 m".
 */
const rodou = (km: number): string => (km < 1 ? `${Math.round(km * 1000)} m` : `${fmt1(km)} km`);

function fecho({ s, livre }: Race): string {
  const { saidas } = livre!;
  // `broke` holds the text of the failure itself, so it can be printed as the verdict and takes
  // the place of the launch count.
  if (s.broke) return s.broke;
  if (!saidas) return "Nenhuma saída medida. Pare, acelere e o medidor mede sozinho.";
  return `${saidas} ${saidas === 1 ? "saída medida" : "saídas medidas"} na sessão.`;
}

function cupom(R: Race): HTMLElement {
  // `vmax` is in m/s and grows only in neutral or a forward gear. At 0.5 or less the slip shows a
  // dash, so an outing spent at rest or in reverse claims no top speed.
  const { vmax, km } = R.livre!;
  const { apelido, numero } = S.piloto;
  return papelImpresso(
    "livre-slip",
    el("h4", null, "TUCANO GPS · MELHORES DA SESSÃO"),
    linhaCupom("Piloto", `${apelido} #${numero}`),
    linhaCupom("Carro", CARS[R.s.id].nome),
    linhaCupom(OPC.unidade === "mph" ? "0–60 mph" : "0–100 km/h", marca(R, "t100")),
    linhaCupom("60 pés", marca(R, "t60")),
    linhaCupom("201 m", marca(R, "t201")),
    linhaCupom("402 m", marca(R, "t402")),
    linhaCupom("Velocidade máxima", vmax > 0.5 ? `${Math.round(vel(vmax))} ${uVel()}` : "—"),
    linhaCupom("Rodou", rodou(km)),
    el("p", { class: "veredito" }, fecho(R)),
  );
}

/**
 * Reads the cost without a check, so call it only when `S.quebrado` has an entry for the car;
 * `resumoLivre` tests that first.
 */
function avisoRetifica(car: string): Filho {
  return el(
    "div",
    { class: "aviso pe" },
    el("span", { class: "chip pe" }, "Retífica"),
    el(
      "span",
      null,
      `${brl(S.quebrado[car].custo)} no Cofre do motor. Antes de voltar, puxe no dinamômetro e olhe a lambda e o avanço.`,
    ),
  );
}

const avisoCambio = (custo: number): Filho =>
  el(
    "div",
    { class: "aviso pe" },
    el("span", { class: "chip pe" }, "Câmbio"),
    el("span", null, `Conserto do câmbio: ${brl(custo)}.`),
  );

/** Why the outing can't go on, though the engine still runs. */
function avisoParado(car: string): Filho {
  const motivo = impedeCorrer(car);
  return (
    motivo && el("div", { class: "aviso pe" }, el("span", { class: "chip pe" }, "Parado"), el("span", null, motivo))
  );
}

const dobra = (R: Race): Filho => {
  // Stays null until fechaSaidaLivre keeps a launch with more than five log rows, and then there
  // is no datalog to unfold.
  const { ultimo } = R.livre!;
  return (
    ultimo && dobraDoDatalog("Ver o datalog da última saída (giro, lambda, pressão, patinação)", blocoDatalog(ultimo))
  );
};

function oferta(car: string): Filho {
  const botao = ofertaRetifica(car);
  return botao && el("div", { class: "fila ofertas" }, botao);
}

/**
 * Driving on needs both an unbroken car and no reason from `impedeCorrer`; leaving is possible in
 * every case.
 */
function botoes({ s }: Race): HTMLElement {
  return el(
    "footer",
    { class: "fila" },
    !s.broke &&
      !impedeCorrer(s.id) &&
      el(
        "button",
        { id: "livre-continuar", class: "btn", type: "button", onclick: continuarLivre },
        "Continuar andando",
      ),
    el(
      "button",
      { id: "livre-voltar", class: "btn pri", type: "button", onclick: voltarDoLivre },
      rotuloVoltaLivre(corrida?.volta),
    ),
  );
}

function gastouPneu({ s, livre }: Race): Filho {
  // Each condition is rounded before the subtraction, so 80.4 to 79.6 gives 80 - 80 = 0 and no
  // line, while 80.6 to 79.4 gives 81 - 79 = 2. Tyres in better condition than at the start give a
  // negative number and no line either.
  const n = Math.round(livre!.pneuSaiu) - Math.round(condDe(s.id, "pneu"));
  return n > 0 && el("p", null, `Este passeio gastou ${n}% do pneu.`);
}

/** Missions that ask for a time on the meter are the exception: one is open, or its scene waits already. */
const oQueNaoConta = (): string =>
  fila.length || (ganchos.ativas?.() ?? []).some(({ obj }) => obj.some(({ tipo }) => tipo === "livre"))
    ? "Modo livre não paga prêmio, não dá experiência e não conta recorde. Pneu, embreagem e motor gastam como no treino do autódromo."
    : "Modo livre não paga prêmio, não dá experiência e não conta missão nem recorde. Pneu, embreagem e motor gastam como no treino do autódromo.";

/** What an outing brought. */
export function resumoLivre(R: Race): HTMLElement {
  const { id, broke, quebrouCx } = R.s;
  // Needs the failure of this outing and its entry in the save, since the notice takes the cost
  // from that entry. The gearbox below is looked up separately, so each notice depends on its own
  // record.
  const quebrado = !!broke && !!S.quebrado[id];
  const cambio = broke ? S.cxQuebrado?.[id] : undefined;
  return el(
    "section",
    { class: "janela result", "aria-label": "Resumo do modo livre" },
    el(
      "div",
      { class: "corpo" },
      el(
        "h2",
        { class: broke ? "pe-txt" : "" },
        broke ? `${quebrouCx ? "CÂMBIO" : "MOTOR"} QUEBROU` : "MODO LIVRE",
        el("small", { class: "mut" }, `Av. Industrial · ${CARS[id].nome}`),
      ),
      cupom(R),
      condicaoDoCarro(id),
      gastouPneu(R),
      quebrado && avisoRetifica(id),
      cambio && avisoCambio(cambio.custo),
      !broke && avisoParado(id),
      el("p", { class: "mut" }, oQueNaoConta()),
      dobra(R),
      quebrado && oferta(id),
    ),
    botoes(R),
  );
}
