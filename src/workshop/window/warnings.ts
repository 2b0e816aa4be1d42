/*
 * Gathers the warnings about the car on the bench. The helpers test their own conditions and give
 * a falsy value when there is nothing to say, so avisosDaOficina can list them without checks; a
 * customer's car gets just the outdated map. Some conditions read ofAba and ofSel while drawing,
 * so a change of pane or system shows only after a new render, where renderOficina moves the cards
 * of tone pe to the front.
 */
import { avisoCambio, bicosCheios, pecaCurta, picoDeTorque } from "../../powertrain";
import { modalRevisao, precisaRevisao, resumoDesgaste } from "../car-service";
import { CAT_NOME, motorDo, part, type Peca } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { type Build, brl, S } from "../../core";
import { type CarroDaBancada, mapaDesatualizado, simAula } from "../../save";
import { abrir, refresh } from "../../shell";
import { type E, engineSpec } from "../../sim";
import { retificaMotor } from "../engine-repair";
import { enumera } from "../../i18n";
import { compativel } from "../fit";
import { novasQueServem, PROXIMA, temPedido } from "../shop/part-rows";
import { vaiAPeca } from "../shop/stock-pane";
import { faltaNoCarro, textoFalta } from "../garage/missing-items";
import { botao } from "../panels/notice";
import { mostraPane, mostraSistema } from "./navigation";
import { ofAba, ofSel } from "./window-state";

/** A warning: what it is about, the words, and what can be done about it. On the phone a tap opens its words. */
function aviso(tom: "pe" | "al", titulo: string, texto: Filho, acao: HTMLElement): HTMLElement {
  return el(
    "div",
    { class: `aviso ${tom}` },
    el("span", { class: `chip ${tom}` }, titulo),
    el("span", { class: "linha-txt" }, texto),
    acao,
  );
}

function quebrado(id: string): Filho {
  if (!Object.hasOwn(S.quebrado, id)) return null;
  const { motivo, custo } = S.quebrado[id]!;
  // Redraws only if retificaMotor gives a truthy answer. Cash equal to the cost is enough to leave
  // the button free.
  const conserta = botao(`Retificar por ${brl(custo)}`, () => void (retificaMotor(id) && refresh()), {
    pri: true,
    parado: S.money < custo,
  });
  return aviso("pe", "Quebrado", motivo, conserta);
}

const desgaste = (id: string): Filho =>
  precisaRevisao(id) &&
  aviso(
    "al",
    "Desgaste",
    resumoDesgaste(id),
    botao("Revisão completa", () => modalRevisao(id)),
  );

/**
 * Silent on the pane that its own button opens.
 */
const incompleto = (id: string): Filho =>
  ofAba !== "montar" &&
  faltaNoCarro(id).length > 0 &&
  aviso(
    "pe",
    "Incompleto",
    `${textoFalta(id)}. `,
    botao("Montar o carro", () => mostraPane("montar")),
  );

function torqueDemais({ id, b, t }: CarroDaBancada, { forca }: E): Filho {
  const nm = picoDeTorque(id, b, t);
  // The limit itself is still allowed: with forca at 400, a peak of 400 Nm gives no warning and
  // 401 does.
  if (nm <= forca) return null;
  return aviso(
    "pe",
    "Torque demais",
    `${nm} Nm no pico: passa do que o ${motorDo(id, b).nome} aguenta com esses internos (≈ ${forca} Nm). Cada passada castiga biela e pistão: o motor gasta muito mais rápido e, quanto mais passa do limite, mais cedo quebra. `,
    botao("Ver pistões e bielas", () => mostraSistema("internos")),
  );
}

/** Pump or injectors that starve the engine; the bigger ones may lie on the shelf already. */
function combustivelCurto({ id, b, t }: CarroDaBancada): Filho {
  if (b.falta?.includes("motor")) return null;
  const r = simAula(id, b, t);
  const cat = pecaCurta(r);
  // Some leave the factory at their limit, and last.
  if (!cat || !r.ln.length) return null;
  const motivo =
    cat === "bomba"
      ? "A bomba de combustível não dá conta deste motor: a mistura fica pobre e fura pistão."
      : bicosCheios(r.duty);
  // Takes the figure from a full engineSpec, so a candidate is judged with the rest of this car's
  // parts around it.
  const vazao = (com: Build): number => engineSpec(id, com)[cat === "bomba" ? "bombaCap" : "vazao"];
  // A truthy answer from compativel rules the part out, and a flow that only equals the present
  // one doesn't count as bigger.
  const maior = (p: Peca | undefined): boolean =>
    !!p && !compativel(id, cat, p, b) && vazao({ ...b, [cat]: p.id }) > vazao(b);
  // The first match in stock order, not necessarily the largest.
  const guardada = S.estoque.find((u) => u.cat === cat && maior(part(cat, u.id)));
  return aviso(
    "pe",
    "Vai quebrar",
    [motivo, guardada && ` No estoque: ${part(cat, guardada.id)!.nome}.`],
    botao(CAT_NOME[cat], () => mostraSistema(cat)),
  );
}

function mapaVelho({ id, b, t }: CarroDaBancada): Filho {
  if (!mapaDesatualizado(id, b, t)) return null;
  const acerta = botao("Acertar no Módulo", () => abrir("modulo"));
  acerta.title = "O Módulo completo, aberto no notebook";
  return aviso("al", "Mapa desatualizado", "Peças da injeção mudaram. ", acerta);
}

/** Who has bought several parts fits one after the other, without a way back to the garage in between. */
function paraMontar(c: CarroDaBancada): Filho {
  const novas = novasQueServem(c);
  const outras = novas.filter(({ cat }) => cat !== ofSel);
  if (!outras.length) return null;
  const [{ cat, id }] = outras;
  // Stands out only if the open system has nothing new of its own and no request waiting. With new
  // parts for turbo and bomba while turbo is open, outras has 1 and novas 2, so it stays plain;
  // with ign open both have 2.
  const vai = botao("Próxima peça ▶", () => vaiAPeca(cat, id), {
    pri: outras.length === novas.length && !temPedido(ofSel, c),
  });
  // leArgumentos builds a data-ajuste selector from the window's arguments, so this mark lets the
  // button be found and scrolled to like a setting.
  vai.dataset["ajuste"] = PROXIMA;
  return aviso("al", "No estoque", enumera(outras.map((u) => part(u.cat, u.id)!.nome)), vai);
}

/** What the car on the bench needs. */
export const avisosDaOficina = (c: CarroDaBancada, e: E): Filho[] => [
  !c.cliente && [
    quebrado(c.id),
    desgaste(c.id),
    incompleto(c.id),
    combustivelCurto(c),
    torqueDemais(c, e),
    avisoCambio(c.id, c.b, c.t),
    ofAba === "pecas" && paraMontar(c),
  ],
  mapaVelho(c),
];
