/*
 * Builds the fuel part of the settings: diesel controls, mixture, launch reservoir, and what pump
 * and injectors can feed. The exported acerto functions take the car's context and add their boxes
 * to it, or leave early where the fuel system gives them nothing to show. Pump and injectors are
 * judged against one demand figure by the same tone rule, so both start to warn at the same share
 * of their capacity.
 */
import { avisoDiesel, bicosCheios, controlesDiesel } from "../../../powertrain";
import { part } from "../../../catalogue";
import { el, type Filho, fill } from "../../../platform";
import { milhar, fmt2 } from "../../../core";
import { comSentido, tr } from "../../../i18n";
import { simAula } from "../../../save";
import { abrir } from "../../../shell";
import { type E, nivelReserv, nomeReservCurto, peakPower, reservPedido, reservVale } from "../../../sim";
import { botao, caixa, nota, type Tom } from "../../panels/notice";
import { passoSalvo } from "../saved-stepper";
import { acertoCarburador } from "./carburettor";
import { type AcertoOf, contaAcerto, DICA_MODULO } from "./setting";

export const CATS_DO_DIESEL = ["alim", "bomba", "bicos", "modDiesel", "avanco", "aguaMet"];

/** "na gasolina", "no etanol". */
export const naComb = ({ fuel }: E): string => `${fuel.nome === "gasolina" ? "na" : "no"} ${fuel.nome}`;

/** Fuel quantity, injection advance and boost of a diesel, with what the exhaust says to them. */
export function acertoDiesel(c: AcertoOf): void {
  const { id, b, t } = c;
  const leitura = el("div");
  const le = (): void => void fill(leitura, avisoDiesel(id, b, t));
  le();
  // The callback receives the new value first, while contaAcerto wants the old one first. The
  // advice is filled in again because it depends on the tune.
  const passo = passoSalvo((v, antes) => {
    contaAcerto(c, "debito", antes, v);
    le();
  });
  c.add(
    el("h3", null, "Acerto do diesel"),
    nota(
      "O diesel não tem faísca: o acelerador dosa o débito. Mais débito é mais torque enquanto sobra ar; quando falta ar, vira fumaça preta e o escape esquenta até derreter pistão. Mais pressão de turbina é mais ar.",
    ),
    controlesDiesel(id, b, t, passo),
    leitura,
  );
}

/** How the mixture is set: by jets, or in the engine module. */
export function acertoAlimentacao(c: AcertoOf): void {
  if (c.e.diesel) return;
  if (!c.e.injecao) {
    acertoCarburador(c);
    return;
  }
  const acerta = botao("Acertar no Módulo", () => abrir("modulo"));
  acerta.title = DICA_MODULO;
  c.add(el("div", { class: "fila" }, el("span", null, "Injeção: a mistura é ajustada no Módulo."), acerta));
}

/**
 * Tells whether the fitted reservoir holds the launch. A car that asks for none gets no box; a
 * fitted one of the same level as the one asked for is enough.
 */
export function acertoReservatorio({ id, b, t, add }: AcertoOf): void {
  if (!reservVale(b)) {
    add(
      caixa(
        "ok",
        "Célula da bomba",
        "A bomba de competição já vem com a célula dela: o reservatório não conta neste carro.",
      ),
    );
    return;
  }
  const pede = reservPedido(id, b, t);
  if (!pede) return;
  const falta = nivelReserv(pede) > nivelReserv(b.reserv);
  add(
    falta
      ? caixa(
          "pe",
          comSentido("Largada (saída)"),
          `Vai faltar combustível na largada com o que está montado: este carro pede o ${nomeReservCurto(pede)}.`,
        )
      : caixa("ok", comSentido("Largada (saída)"), "O reservatório montado segura a arrancada deste carro."),
  );
}

/** Where the demand comes near to what a part delivers. */
const PERTO = 0.85;

/**
 * With a capacity of 400, a demand above 400 gives "pe", above 340 up to 400 gives "al", and 340
 * or less gives "ok".
 */
const tomDe = (pede: number, cap: number): Tom => (pede > cap ? "pe" : pede > PERTO * cap ? "al" : "ok");

/** What pump and injectors deliver against what the engine burns, in cv on the fitted fuel. */
export function acertoBombaEBicos({ id, b, t, e, add }: AcertoOf): void {
  if (e.diesel) return;
  const semMotor = b.falta?.includes("motor");
  const cv = semMotor ? 0 : Math.round(peakPower(id, b, t).cv);
  // Brings the power into the unit of the capacities: 300 cv with a fuel multiplier of 1.5 and a
  // turbo asks for 300 × 1.5 × 1.1 = 495.
  const pede = cv * e.fuel.mult * (e.turbo ? 1.1 : 1);
  // Goes the other way for display: a capacity of 600 with a multiplier of 1.5 reads 400 cv. The
  // text ends in a space because the next sentence is joined straight onto it.
  const capacidade = (cap: number): string => `${tr(`≈ ${milhar(Math.round(cap / e.fuel.mult))} cv ${naComb(e)}.`)} `;
  const { bo, duty } = semMotor ? { bo: [], duty: 0 } : simAula(id, b, t);
  // Anything in bo turns the box to "pe", even when the capacity covers the demand. Without an
  // engine bo is empty and the demand is 0.
  const tom = bo.length ? "pe" : tomDe(pede, e.bombaCap);
  const bomba = caixa(tom, "Bomba", [
    `${part("bomba", b.bomba)?.nome ?? "—"}: ${capacidade(e.bombaCap)}`,
    semMotor ? "O carro está sem motor." : `O motor faz ${cv} cv hoje.`,
    tom === "al" && " Ela já trabalha perto do limite: uma maior dá folga.",
  ]);
  add(bomba, bicos(e, pede, capacidade, !!bicosCheios(duty)));
}

function bicos(e: E, pede: number, capacidade: (cap: number) => string, cheios: boolean): Filho {
  if (!e.injecao) {
    return nota(
      "Carburado não tem bico injetor: a mistura vem do gicleur e a bomba só precisa entregar volume e pressão. Para usar bicos, instale o kit de injeção em Alimentação.",
    );
  }
  // Grows with flow and cylinders alike: a vazao of 100 on 4 cylinders gives 640. Injectors
  // already found full by their duty are "pe" whatever this comparison says.
  const cap = 1.6 * e.vazao * e.cil;
  return caixa(
    cheios ? "pe" : tomDe(pede, cap),
    "Bicos",
    `${e.nBicos} bicos de ${e.bicoLbh} lb/h (${e.bicoN} por cilindro): ${capacidade(cap)}Tempo morto ${fmt2(e.tMorto)} ms.`,
  );
}
