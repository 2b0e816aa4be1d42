import { catEscondida } from "../../powertrain";
import { AERO_LIGADO, alimInj, CAT_NOME, CATS_AERO, ehAwd, FAISCA, PARTS } from "../../catalogue";
import type { CarroDaBancada } from "../../save";
import { ecuAceita3Step } from "../../sim";

/** Where a system is seen: in the open engine bay, or on the car from the side. */
export type VistaOf = "cofre" | "carro";

export interface GrupoOf {
  id: string;
  vista: VistaOf;
  cats: string[];
  /** Its heading in a tab that holds more than it. */
  nome?: string;
}

const grupo = (id: string, vista: VistaOf, cats: string, nome?: string): GrupoOf => ({
  id,
  vista,
  cats: cats.split(" "),
  nome,
});

/** The systems of a car, by group. */
export const GRUPOS_OF: GrupoOf[] = [
  grupo("motor", "cofre", "bloco cabecote internos comando tampa polias correia volante"),
  grupo("alim", "cofre", "alim coletor bomba reserv bicos comb ecu ign ampIgn step3 modDiesel avanco aguaMet"),
  grupo("arref", "cofre", "radiador ventoinha liquido mangueiras bombaAgua oleo bombaOleo carter radOleo respiro"),
  grupo("nitro", "cofre", "nitro aqNitro", "Nitro"),
  grupo("turbo", "cofre", "turbo lata wg wgSaida ic press coletorEsc saida"),
  grupo("trans", "carro", "emb caixa cambio dif tracao"),
  grupo("rodas", "carro", "pneu roda estepe", "Rodas e pneus"),
  grupo("chassi", "carro", "suspF suspR barra caixaAr chassi freio peso engate", "Suspensão e chassi"),
  grupo("seg", "carro", "carroceria gaiola para kitSeg fibra visual", "Carroceria e segurança"),
  grupo("aero", "carro", "asa spoiler saia tomada"),
  grupo("painel", "carro", "relTurbo relOleo relComb relLambda relGiro", "Relógios do painel"),
];

/** View of each system. */
export const VISTA_CAT: Record<string, VistaOf> = {};

export interface AbaOf {
  id: string;
  nome: string;
  /** Where the tabs stand in a narrow column. */
  curto?: string;
  grupos: string[];
}

export const ABAS_OF: readonly AbaOf[] = [
  { id: "motor", nome: "Motor", grupos: ["motor"] },
  { id: "alim", nome: "Alimentação", grupos: ["alim", "nitro"] },
  { id: "turbo", nome: "Turbo e escape", grupos: ["turbo"] },
  { id: "arref", nome: "Arrefecimento e óleo", curto: "Água e óleo", grupos: ["arref"] },
  { id: "trans", nome: "Transmissão", grupos: ["trans", "rodas"] },
  { id: "chassi", nome: "Chassi e segurança", grupos: ["chassi", "seg"] },
  { id: "visual", nome: "Visual", grupos: ["aero", "painel"] },
];

/** Once the catalogue is whole: systems that are out of the game leave their groups. */
export function instalaSistemas(): void {
  const tira = (g: GrupoOf, fora: readonly string[]): void => {
    g.cats = g.cats.filter((cat) => !fora.includes(cat));
  };
  if (!FAISCA.limiteBobina) for (const g of GRUPOS_OF) tira(g, ["ampIgn"]);
  if (!AERO_LIGADO) {
    const aero = GRUPOS_OF.find(({ id }) => id === "aero")!;
    tira(aero, [...CATS_AERO, "farol", "vidro"]);
    aero.cats.push("farol", "vidro");
  }
  for (const { vista, cats } of GRUPOS_OF) for (const cat of cats) VISTA_CAT[cat] = vista;
  VISTA_CAT["saida"] = "carro";
}

const ehRelogio = (cat: string): boolean => /^rel[A-Z]/.test(cat);

function escondida({ id, b, cliente }: CarroDaBancada, cat: string): boolean {
  if (!Object.hasOwn(PARTS, cat) || catEscondida(id, b, cat)) return true;
  if (cat === "barra") return ehAwd(b);
  if (cat === "bicos") return !alimInj(b.alim);
  if (cat === "step3") return cliente || !ecuAceita3Step(b.ecu);
  return cliente && ehRelogio(cat);
}

/** The tabs that have something to show for a car, each with its systems. */
export const abasDoCarro = (c: CarroDaBancada): (AbaOf & { cats: string[] })[] =>
  ABAS_OF.map((aba) => ({
    ...aba,
    cats: GRUPOS_OF.filter(({ id }) => aba.grupos.includes(id)).flatMap(({ cats }) =>
      cats.filter((cat) => !escondida(c, cat)),
    ),
  })).filter(({ cats }) => cats.length > 0);

/** The system to show in place of one that the car doesn't have. */
export function sistemaValido({ b, cliente }: CarroDaBancada, cat: string | null): string {
  if (!cat || !Object.hasOwn(CAT_NOME, cat)) return "turbo";
  if (!AERO_LIGADO && CATS_AERO.includes(cat)) return "visual";
  if (cat === "bicos" && !alimInj(b.alim)) return "bomba";
  if (cat === "step3" && (cliente || !ecuAceita3Step(b.ecu))) return "ecu";
  return cat === "barra" && ehAwd(b) ? "turbo" : cat;
}

/** Each heading of a tab before the first of its systems that the car has. */
export function titulosDosGrupos(cats: readonly string[]): Map<string, string> {
  const titulos = GRUPOS_OF.flatMap((g): [string, string][] => {
    const primeiro = cats.find((cat) => g.cats.includes(cat));
    return primeiro && g.nome ? [[primeiro, g.nome]] : [];
  });
  return new Map(titulos);
}

/** What a tap on the engine bay selects, where the picture's part has another name; null: nothing. */
export const CAT_PICK: Readonly<Record<string, string | null>> = {
  escape: "coletorEsc",
  injDiesel: "bomba",
  cofre: null,
};

/** Parts that light up in the engine bay for a system, where they aren't the system's own. */
export const DESTAQUE_COFRE: Readonly<Record<string, readonly string[]>> = {
  comando: ["cabecote"],
  coletorEsc: ["coletorEsc", "escape"],
  // Its box sits in the cabin, wired to the ignition.
  step3: ["ign"],
  aqNitro: ["nitro"],
  bomba: ["bomba", "injDiesel"],
  bicos: ["bicos", "injDiesel"],
  avanco: ["injDiesel"],
};
