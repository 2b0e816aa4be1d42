import { ganchos, hashTxt, S } from "../../core";
import type { PersonagensDoJogo, VisualPersonagem } from "../../characters";
import { rngCen } from "../../shell";
import type { AparenciaPiloto, Rgb, TrajePiloto } from "./driver-record";
import { capaceteDaSemente, capaceteDoPiloto } from "../helmets/helmets";
import { hexRgbP, mixP } from "../drawing/primitives";

/** Helmet and outfit colours of rivals. */
export const CORES_CAP_RIVAL = [
  "#c8201a",
  "#1f60c8",
  "#e0b02a",
  "#f2f0e8",
  "#2f8a55",
  "#7a3aa8",
  "#ff8c00",
  "#14131c",
  "#b8bec8",
] as const;

/** Sleeves of the outfits that don't have long ones. */
const MANGA_ROUPA: Readonly<Record<string, AparenciaPiloto["manga"]>> = {
  camiseta: "curta",
  polo: "curta",
  botao: "curta",
  colete: "curta",
  regata: "sem",
};

const BRANCO: Rgb = [255, 255, 255];
const PRETO: Rgb = [0, 0, 0];
const TONS = 6;

/** Helmets are worn at the track only. */
export const semCapaceteEm = (local: string | null | undefined): boolean => local !== "pista";

/** Six tones around one hair colour. */
function rampaDe(cor: string | undefined): readonly Rgb[] {
  const base = hexRgbP(cor);
  return [
    mixP(base, BRANCO, 0.45),
    mixP(base, BRANCO, 0.22),
    base,
    mixP(base, PRETO, 0.25),
    mixP(base, PRETO, 0.5),
    mixP(base, PRETO, 0.78),
  ];
}

function rampaCabelo(cabelos: PersonagensDoJogo["CABELOS"], cor: string): readonly Rgb[] {
  const listado = Object.hasOwn(cabelos, cor) ? cabelos[cor] : undefined;
  return listado?.r ? listado.r.slice(0, TONS).map(hexRgbP) : rampaDe(listado?.cor ?? cor);
}

/** As much of a look as one sees of somebody in a car. */
type AoVolante = Required<
  Pick<
    VisualPersonagem,
    | "tracos"
    | "corpo"
    | "pele"
    | "cabelo"
    | "corCabelo"
    | "barba"
    | "corBarba"
    | "chapeu"
    | "corChapeu"
    | "oculos"
    | "corOculos"
    | "roupa"
    | "corRoupa"
    | "corRoupa2"
    | "corCalca"
  >
>;

function aparencia(v: AoVolante, pele: readonly Rgb[], rampa: (cor: string) => readonly Rgb[]): AparenciaPiloto {
  const fem = v.tracos === "fem";
  const barba = fem ? "nenhuma" : v.barba;
  const manga = Object.hasOwn(MANGA_ROUPA, v.roupa) ? MANGA_ROUPA[v.roupa] : "longa";
  const macacao = v.roupa.startsWith("macacao");
  return {
    fem,
    corpo: v.corpo,
    pele: pele.slice(0, TONS),
    cabelo: v.cabelo,
    rc: rampa(v.corCabelo),
    barba,
    rb: rampa(v.corBarba || v.corCabelo),
    chapeu: v.chapeu,
    corChapeu: hexRgbP(v.corChapeu),
    oculos: v.oculos,
    corOculos: hexRgbP(v.corOculos),
    manga,
    macacao,
    roupa: v.corRoupa,
    roupa2: v.corRoupa2,
    calca: v.corCalca,
    chave: [
      fem ? "f" : "m",
      v.corpo,
      v.pele,
      v.cabelo,
      v.corCabelo,
      barba,
      v.corBarba ?? "",
      v.chapeu,
      v.corChapeu,
      v.oculos,
      v.corOculos,
      manga,
      macacao ? 1 : 0,
      v.corRoupa,
      v.corRoupa2,
      v.corCalca,
    ].join(","),
  };
}

const PELE_MEDIA = 3;

/** How the driver of a character's look is painted; null while the game has no characters. */
export function visPiloto(dna: VisualPersonagem | null | undefined): AparenciaPiloto | null {
  const P = ganchos.Personagens;
  if (!P) return null;
  const v = P.normaliza(dna ?? P.ELENCO["jogador"]);
  return aparencia(v, P.PELES[v.pele] ?? P.PELES[PELE_MEDIA], (cor) => rampaCabelo(P.CABELOS, cor));
}

/** The default skin and hair, for a game without characters. */
const PELE_PADRAO = ["#f0cca4", "#e1b084", "#cd956a", "#ad744f", "#82533a", "#40251b"];
const CABELO_PADRAO = "#432b20";

const corDeSeis = (cor: string): boolean => /^#[0-9a-f]{6}$/i.test(cor);

/** A driver whom nobody described: racing overalls in the colour of his record. */
export function visDoMacacao({ roupa, fem }: Pick<TrajePiloto, "roupa" | "fem">): AparenciaPiloto {
  const simples = {
    tracos: fem ? "fem" : "masc",
    roupa: "macacao_corrida",
    corRoupa: corDeSeis(roupa) ? roupa : "#1d1d22",
    chapeu: "nenhum",
  };
  return (
    visPiloto(simples) ??
    aparencia(
      {
        ...simples,
        corpo: "medio",
        pele: PELE_MEDIA,
        cabelo: "curto",
        corCabelo: CABELO_PADRAO,
        barba: "nenhuma",
        corBarba: null,
        corChapeu: "",
        oculos: "nenhum",
        corOculos: "",
        corRoupa2: "",
        corCalca: "",
      },
      PELE_PADRAO.map(hexRgbP),
      rampaDe,
    )
  );
}

/** The player as driver. The record is only read, so one serves a whole race. */
export function coresPiloto(semCapacete: boolean): TrajePiloto {
  const v = (S && ganchos.visualDoPiloto?.()) || {};
  const cap = v.corChapeu || v.corRoupa2 || "#e2661f";
  return {
    cap,
    cap2: v.corRoupa2 && v.corRoupa2 !== v.corChapeu ? v.corRoupa2 : "#f2f0e8",
    roupa: v.corRoupa || "#1d1d22",
    capacete: capaceteDoPiloto(),
    fem: v.tracos === "fem",
    vis: visPiloto(v),
    semCap: semCapacete,
  };
}

/** The look of a rival: the cast's own, or one drawn from the seed, the same every time. */
export function dnaDoRival(semente: string, personagem?: string | null): VisualPersonagem | null {
  const P = ganchos.Personagens;
  if (!P) return null;
  const id = personagem && (ganchos.idPersonagem?.(personagem) ?? personagem);
  if (id && Object.hasOwn(P.ELENCO, id)) return P.ELENCO[id];
  return P.sortear(rngCen(hashTxt(semente || "x")));
}

/** A rival as driver: the seed (name, else car) always gives the same one. */
export function coresPilotoRival(
  semente: string,
  personagem: string | null | undefined,
  semCapacete: boolean,
): TrajePiloto {
  let h = 0;
  for (const letra of semente || "x") h = (Math.imul(h, 31) + letra.charCodeAt(0)) >>> 0;
  const cor = (i: number): string => CORES_CAP_RIVAL[(h >>> (4 * i)) % CORES_CAP_RIVAL.length];
  const cap = cor(0);
  const dna = dnaDoRival(semente, personagem);
  const vis = dna && visPiloto(dna);
  return {
    cap,
    cap2: cor(1) === cap ? "#14131c" : cor(1),
    roupa: cor(2) === cap ? "#1d1d22" : cor(2),
    capacete: capaceteDaSemente(semente),
    fem: !!vis?.fem,
    vis,
    semCap: semCapacete,
  };
}
