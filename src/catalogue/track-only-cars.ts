import { linha } from "../core";
import type { Build } from "../core/records";
import { CARS } from "./car-models";

/** What the track-only cars run, and nothing else in these categories. */
const SO_ISTO_199: Record<string, string> = {
  asa: "nao",
  spoiler: "nao",
  saia: "nao",
  tomada: "nao",
  fibra: "original",
  lata: "original",
  engate: "nao",
  peso: "none",
  alivioCab: "nao",
  estepe: "nao",
  tracao: "serie",
  farol: "serie",
  vidro: "serie",
  painelInt: "serie",
  chassi: "tubular",
  caixaAr: "tubs",
  gaiola: "b",
  pneu: "slick",
  freio: "serie",
};

/** The dragster has no springs and no other body. */
const SO_ISTO_DRG: Record<string, string> = { suspF: "serie", suspR: "serie", carroceria: "original" };

export const soPista = (id: string): boolean => !!CARS[id]?.soPista;

export const classeDe = (id: string): "FC" | "DRG" | null => CARS[id]?.classe ?? null;

export const ehCarroFC = (id: string): boolean => classeDe(id) === "FC";

export const ehDragster = (id: string): boolean => classeDe(id) === "DRG";

/** Factory cylinder head of the model. */
export const cabSerieDe = (id: string): string => CARS[id]?.serie?.cabecote ?? "serie";

/** Art id of the car: a Funny Car is drawn as the body it wears. */
export function idArte(id: string, b: Partial<Build> | null | undefined): string {
  const corpo = b?.carroceria;
  const outros = CARS[id]?.carrocerias?.slice(1);
  return corpo && outros?.includes(corpo) && corpo in CARS ? corpo : id;
}

/** The only part that a track-only model takes in that category; null where there is no such rule. */
export function soIsto199(id: string, cat: string): string | null {
  const modelo = CARS[id];
  if (!modelo?.soPista) return null;
  if (modelo.semSusp && Object.hasOwn(SO_ISTO_DRG, cat)) return SO_ISTO_DRG[cat];
  return linha(SO_ISTO_199, cat) ?? null;
}

/** The category is closed on this model. */
export function catFora199(id: string, _b: Partial<Build> | null | undefined, cat: string): boolean {
  if (cat === "carroceria") return !CARS[id]?.carrocerias;
  return cat !== "pneu" && cat !== "chassi" && soIsto199(id, cat) !== null;
}

/** Why a part may not go into a track-only model (or a Funny Car body onto another car); null when it may. */
export function motivoCarroPista(car: string, cat: string, peca: { id: string } | null | undefined): string | null {
  const modelo = CARS[car];
  if (!modelo || !peca) return null;
  const nm = modelo.curto;

  if (cat === "carroceria") {
    if (modelo.carrocerias) {
      return modelo.carrocerias.includes(peca.id) ? null : `O ${nm} só anda com uma das carrocerias de fibra dele.`;
    }
    return peca.id === "original" ? null : "É a carroceria do Funny Car: só serve no chassi dele.";
  }
  if (!modelo.soPista) return null;
  if (cat === "comb" && peca.id !== "metanol" && peca.id !== "nitrometano") {
    return `O tanque, a bomba e as linhas do ${nm} são para metanol ou nitrometano.`;
  }

  const unica = soIsto199(car, cat);
  if (unica === null || unica === peca.id) return null;
  switch (cat) {
    case "chassi":
      return `O chassi tubular é o próprio ${nm}: não troca.`;
    case "gaiola":
      return `A gaiola do ${nm} é o próprio chassi tubular.`;
    case "caixaAr":
      return `O chassi do ${nm} já é feito em volta do slick de 36 polegadas.`;
    case "pneu":
      return `O ${nm} anda de slick de 36 polegadas atrás e roda fina na frente.`;
    case "suspF":
    case "suspR":
      return `O ${nm} não tem suspensão: o chassi comprido torce e faz esse papel.`;
    case "tracao":
      return `O ${nm} é de tração traseira: não tem como passar o cardã para a frente.`;
    default:
      return modelo.semSusp
        ? `Não serve no ${nm}: ele não tem carroceria, só o chassi tubular, o motor e a asa.`
        : `Não serve no ${nm}: é um chassi tubular de pista com a carroceria de fibra por cima.`;
  }
}
