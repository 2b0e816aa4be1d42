import { buildOf } from "./cars/build-access";
import { nivelReserv, nomeReservCurto, reservPedido, reservQueCabe } from "../sim";
import { tuneOf } from "./cars/tune-access";
import { ganchos, brl } from "../core";
import { CARS, nomesAerofolio, carroCurto } from "../catalogue";
import { enumera } from "../i18n";
import { modal, toast } from "../shell";
import { setCond } from "./cars/condition";
import { salvar } from "./persist";
import type { AvisoDeCarga, Unidade } from "./records";
import { S } from "../core/loaded-game";

const conhecidos = (ids: readonly Unidade[]): Unidade[] => ids.filter((id) => id in CARS);

/** What the rule-break notice calls the part that left. */
const SAIU_DA_MONTAGEM: ReadonlyMap<string, string> = new Map([
  ["alim", "o par de carburadores laterais (com turbo entra o duplo progressivo)"],
  ["ic", "o intercooler do aspirado"],
  ["aqNitro", "o aquecedor da garrafa sem nitro"],
  ["comb", "o nitrometano do carburado (volta o metanol)"],
  ["bomba", "a bomba de injeção do carburado (entra a mecânica de competição)"],
]);

function falasDoAviso(aviso: AvisoDeCarga): { q: string; t: string }[] {
  const giovani = (t: string): { q: string; t: string }[] => [{ q: "giovani", t }];
  switch (aviso.t) {
    case "kit":
      return ganchos.falasKits?.(aviso) ?? [];
    case "roupa":
      return giovani(
        `O macacão antichama não é mais item à parte da vistoria. Fiquei com o seu e já paguei: ${brl(aviso.din)} no seu caixa.`,
      );
    case "troca":
      return giovani(
        `O ${aviso.velho} saiu de linha e as peças dele sumiram do mercado. Passei tudo o que estava nele para uma carroceria de {car:${aviso.vira}}: o motor, as peças e o acerto são os mesmos. A diferença das carrocerias, ${brl(aviso.din)}, já está no seu caixa.`,
      );
    case "venda":
      return giovani(
        `O ${aviso.velho} saiu de linha e as peças dele sumiram do mercado. Como você já tem um {car:fernao_sedan}, fiquei com ele pelo preço de sempre: ${brl(aviso.din)} no seu caixa.`,
      );
  }
}

/** On entering the game: the junkyard's owner tells what left the garage when the save was loaded. */
export function aposentadoCarros(): void {
  const avisos = S.vars.carrosSairam;
  if (!avisos?.length || !ganchos.enfileiraCena) return;
  delete S.vars.carrosSairam;
  ganchos.enfileiraCena([{ cena: "garagem", palco: ["giovani"] }, ...avisos.flatMap(falasDoAviso)]);
  salvar();
}

export function avisoAerofolio(): boolean {
  const ids = S.avisosAero;
  if (!ids) return false;
  delete S.avisosAero;
  salvar();
  const carros = [...new Set(conhecidos(ids).map(carroCurto))];
  if (!carros.length) return false;
  toast(`Aerofólio agora só nestes carros: ${nomesAerofolio()}. O do ${carros.join(", ")} foi para o estoque.`, "al");
  return true;
}

export function avisoFunnyCarAntigo(): boolean {
  const din = S.avisoFC;
  if (!din) return false;
  delete S.avisoFC;
  salvar();
  const corisco = CARS["corisco"]?.curto ?? "Corisco";
  toast(
    `A carroceria de Funny Car feita de cada carro saiu do jogo: ${brl(din)} voltaram para o seu caixa. O Funny Car agora é um carro próprio, o ${corisco}, na Concessionária.`,
    "al",
  );
  return true;
}

export function avisoRealidade(): boolean {
  const avisos = S.avisosReal;
  if (!avisos) return false;
  delete S.avisosReal;
  salvar();
  const carros = conhecidos([...new Set(avisos.map((a) => a.id))]).map((id) => {
    const saiu = avisos.filter((a) => a.id === id).flatMap((a) => a.saiu.map((peca) => peca.split(":")[0]));
    const nomes = [...new Set(saiu)].map((cat) => SAIU_DA_MONTAGEM.get(cat) ?? cat);
    return `${carroCurto(id)}: ${enumera(nomes)}`;
  });
  if (!carros.length) return false;
  toast(
    `Montagens que fogem da realidade foram acertadas e as peças foram para o estoque. ${carros.join(". ")}.`,
    "al",
  );
  return true;
}

/** Fits the reservoir that the launch needs, where the fitted one falls short. */
function ganhaReservatorio(id: Unidade): string | null {
  const b = buildOf(id);
  const pedido = reservPedido(id, b, tuneOf(id));
  const cabe = pedido && reservQueCabe(pedido, b);
  if (!cabe || nivelReserv(cabe) <= nivelReserv(b.reserv)) return null;
  b.reserv = cabe;
  setCond(id, "reserv", 100);
  return `${carroCurto(id)} (${nomeReservCurto(cabe)})`;
}

/** Once a save: the fuel surge came with a new rule, and no car may start failing because of it. */
export function presenteReserv(): boolean {
  if (S.reservDado) return false;
  const carros = conhecidos(S.owned).map(ganhaReservatorio).filter(Boolean);
  S.reservDado = 1;
  salvar();
  if (!carros.length) return false;
  modal(
    "Reservatório de combustível",
    `Regra nova: na arrancada forte, o tanque de série deixa a bomba puxar ar e o motor engasga. Para os seus carros não falharem, o reservatório certo já foi instalado, sem custo: ${carros.join(", ")}.`,
    [{ t: "Entendi", pri: true }],
  );
  return true;
}

/**
 * What the hub still has to tell about repairs of the save. One notice a draw: only two toasts fit on the screen, and
 * a third would push out one that nobody has read.
 */
export const avisosDoHub = (): boolean =>
  avisoAerofolio() || avisoFunnyCarAntigo() || avisoRealidade() || presenteReserv();

/** After a run whose launch starved the fuel pump: the hint shows once a save. */
export function dicaReserv(): boolean {
  if (S.flags.dicaReserv) return false;
  S.flags.dicaReserv = true;
  salvar();
  const pedido = reservPedido(S.cur, buildOf(S.cur), tuneOf(S.cur));
  const nome = nomeReservCurto(pedido && pedido !== "serie" ? pedido : "cash");
  toast(
    `Faltou combustível na largada: o carro arrancou forte, a bomba puxou ar e o motor engasgou. O ${nome} resolve (Oficina, Alimentação, Reservatório de combustível).`,
    "al",
  );
  return true;
}
