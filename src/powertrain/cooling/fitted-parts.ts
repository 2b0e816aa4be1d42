import { categoriaDe } from "../../rules";
import { part } from "../../catalogue";
import type { Build } from "../../core";
import { toast } from "../../shell";
import { PADRAO_ARREF, radiadorPara, carterPara, ventoinhaSerie } from "../../sim";
import { padraoPress } from "./charge-pipe-look";
import { sincAgua } from "./saved-heat";

/** Answers of the class test by content of the build: it may have to simulate the car. */
const ehDeRua = new Map<string, boolean>();
const MAX_RESPOSTAS = 50;
let classificando = false;

/** The build races in a Street class, where a car needs its radiator. */
export function categoriaStreet(id: string, b: Build): boolean {
  if (classificando) return false;
  const chave = id + JSON.stringify(b);
  const sabida = ehDeRua.get(chave);
  if (sabida !== undefined) return sabida;
  classificando = true;
  let street = false;
  try {
    const classe = categoriaDe(id, structuredClone(b));
    street = classe?.grupo === "st" || classe?.cod === "TST";
  } catch {
    // A car that can't be classed goes as it is.
  } finally {
    classificando = false;
  }
  if (ehDeRua.size >= MAX_RESPOSTAS) ehDeRua.clear();
  ehDeRua.set(chave, street);
  return street;
}

function devolveRadiador(id: string, b: Build): void {
  if (b.radiador !== "nenhum" || !categoriaStreet(id, b)) return;
  b.radiador = "serie";
  toast("Sem radiador só vale nas categorias de pista: o radiador de série voltou para o carro.", "al");
}

type CampoArref = keyof typeof PADRAO_ARREF;
const CAMPOS = Object.keys(PADRAO_ARREF) as CampoArref[];

const faltaNoBuild = (b: Build, campo: CampoArref): boolean =>
  campo === "corMangueira" ? !b.corMangueira : !part(campo, b[campo]);

/** Completes the cooling and oil parts of a build. Every look at a car asks for it: a complete one stays untouched. */
export function padraoArref(id: string, b: Build): Build {
  b.radiador ??= radiadorPara(id, b);
  b.carter ??= carterPara(id, b);
  devolveRadiador(id, b);
  for (const campo of CAMPOS) if (faltaNoBuild(b, campo)) b[campo] = PADRAO_ARREF[campo];
  if (!part("ventoinha", b.ventoinha)) b.ventoinha = ventoinhaSerie(id, b);
  if (b.mangueiras !== "silicone") b.corMangueira = "preto";
  padraoPress(b);
  sincAgua(id);
  return b;
}
