/*
 * Shows the fuel side of the engine: injectors, pump, reservoir and what the last pull demanded of
 * them. The figures come from the engine state, and the pull's points add the peaks when there are
 * any. The reservoir part is worked out once and closes the page for carburetted and injected
 * engines alike. The third entry of a row marks it as good ("ok") or as a warning ("pe").
 */
import { part } from "../../catalogue";
import { type Build, type Tune, fmt1, fmt2 } from "../../core";
import type { PontoPuxada } from "../../save";
import { DUTY_MAX, type E, nomeReserv, pressaoComb, reservBasta, reservConta, reservNecessario } from "../../sim";
import { type DadoEcu, dadosEcu, notaEcu } from "./page-parts";
import { maiuscula } from "../../i18n";

/** Injectors this busy are about to run out. */
const DUTY_ALTO = 0.88;

/** Fuel pressure, and whether the launch leaves the pump dry. */
export function infoReservModulo(id: string, b: Build, t: Tune, E: E): HTMLElement[] {
  // The need depends on the car, its parts and its tune, whereas the two checks after it look at
  // the parts alone, so a change of tune can turn the verdict.
  const pede = reservNecessario(id, b, t);
  const basta = reservBasta(b, pede);
  const conta = reservConta(b);
  const dados: DadoEcu[] = [
    ["Pressão de combustível", `${fmt1(pressaoComb(E, 0, 0))} bar${E.turbo ? " + a do turbo" : ""}`],
    ["Reservatório", conta ? maiuscula(nomeReserv(b.reserv)) : "Célula da bomba", basta ? undefined : "pe"],
    ["Na arrancada", basta ? "não falta" : `pede ${nomeReserv(pede)}`, basta ? "ok" : "pe"],
  ];
  // The pump is asked first: one that makes the reservoir irrelevant gets its own note, whatever
  // the comparison of needed and fitted says.
  const nota = !conta
    ? "Bomba de competição já vem com a célula dela: não falta combustível na arrancada."
    : basta
      ? "Se a pressão de combustível cair na arrancada (bandeira COMB no painel e canal P. comb. no datalog), falta reservatório: cash tank para a arrancada forte, surge tank para a de slick."
      : `Na arrancada o combustível corre para trás do tanque e o pescador puxa ar: a pressão de combustível cai, a mistura empobrece e, insistindo, o motor esquenta e quebra. Esse carro pede um ${nomeReserv(pede)}.`;
  return [dadosEcu(dados), notaEcu(nota)];
}

function daPuxada(px: readonly PontoPuxada[] | null): DadoEcu[] {
  // The names repeat those of the real rows, so the table keeps its shape before the first pull.
  if (!px) return ["Injeção máx.", "Duty máx.", "λ no pico"].map((nome) => [nome, "—"]);
  const duty = Math.max(...px.map((p) => p.duty));
  // The list must not be empty, because reduce has no starting value here and would throw. On
  // equal power the earlier point is kept.
  const pico = px.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
  // Duty is a fraction: 0.91 prints as 91% and is marked, being above DUTY_ALTO, while exactly
  // 0.88 still passes.
  return [
    ["Injeção máx.", fmt2(Math.max(...px.map((p) => p.ms))) + " ms"],
    ["Duty máx.", Math.round(100 * duty) + "%", duty > DUTY_ALTO ? "pe" : "ok"],
    ["λ no pico", fmt2(pico.lam)],
  ];
}

/** Injectors, pump and fuel of the engine that the maps are written for. */
export function paginaBicos(id: string, b: Build, t: Tune, E: E, px: readonly PontoPuxada[] | null): HTMLElement[] {
  // The pump's capacity as power on the fitted fuel: a capacity of 600 with a multiplier of 1.5
  // shows 400 cv, so a larger multiplier lowers the figure.
  const bomba = `≈ ${Math.round(E.bombaCap / E.fuel.mult)} cv`;
  const reserv = infoReservModulo(id, b, t, E);
  if (!E.injecao) {
    return [
      dadosEcu([
        ["Alimentação", part("alim", b.alim)?.nome ?? "carburador"],
        ["Combustível", E.fuel.nome],
        ["Bomba", bomba],
      ]),
      notaEcu(
        "Carburado: a mistura é do gicleur, no Cofre. Com o kit de injeção esta página mostra os bicos, o duty e a bomba.",
      ),
      ...reserv,
    ];
  }
  // The pump row is marked when any point of the pull carries the bomba flag. Without a pull it
  // stays unmarked, since nothing has been measured.
  return [
    dadosEcu([
      ["Bicos", `${E.nBicos} × ${E.bicoLbh} lb/h`],
      ["Por cilindro", `${E.bicoN} × ${E.bicoLbh} = ${E.vazao} lb/h`],
      ["Tempo morto", fmt2(E.tMorto) + " ms"],
      ["Duty útil", Math.round(100 * DUTY_MAX) + "%"],
      ["Bomba", bomba, px?.some((p) => p.bomba) ? "pe" : undefined],
      ["Combustível", E.fuel.nome],
      ...daPuxada(px),
    ]),
    notaEcu(
      "Passou de uns 85% de duty, o bico não dá conta e a mistura empobrece em alta, mesmo com o mapa certo. Bico grande também não resolve sem bomba: ela precisa entregar o combustível que os bicos pedem.",
    ),
    ...reserv,
  ];
}
