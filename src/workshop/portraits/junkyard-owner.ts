/*
 * Chooses what the junkyard owner says about each part, engine and car on offer. The condition of
 * a thing is sorted into a key of `FALAS_GIOVANI`, `falasDoPatio` counts how often that key came
 * up, and `fraseGiovani` picks the line and settles the form of address. Nothing is random or
 * stored, so the same offers in the same order keep their lines until the day of the yard changes.
 * The resulting maps are keyed by the objects themselves, so a lookup needs the same object and
 * not a copy.
 */
import { el } from "../../platform";
import { oa } from "../../characters";
import { hashTxt, S } from "../../core";
import { condMotor, type ItemDesmanche } from "../../save";
import type { CarroUsado, MotorUsado } from "../garage/junkyard/offers";

/** Giovani's lines by what he talks about. Which one comes depends on how many there are. */
export const FALAS_GIOVANI = {
  patio: [
    "Aqui tem de tudo, fiote, achar é que é outra conversa.",
    "Chegou batido fresquinho de madrugada, pode pôr a mão que ainda tá morno.",
    "A garantia vale até o portão, e o portão é logo ali.",
    "Pode mexer em tudo, fiote, só não acorda o cachorro.",
    "Se não tá em cima da pilha, tá embaixo, e eu não vou descer.",
  ],
  pecaBoa: [
    "Essa aí eu quase guardei pra mim, fiote.",
    "Tá boa, e olha que eu não costumo falar isso sério.",
    "Saiu de carro de vó, juro pela vó, que quase não corria.",
  ],
  pecaMedia: [
    "Tem marca de uso, fiote, e eu também tenho.",
    "Funciona que é uma beleza, bonita é que ela nunca foi.",
    "Até ontem essa aí tava trabalhando.",
  ],
  pecaRuim: [
    "Cansada ela tá, {meu amigo|minha amiga}, por isso o preço veio deitado.",
    "Segura até o fim de semana, fiote, só não pergunta qual.",
    "Eu vendo de olho fechado, você é que compra de olho aberto.",
  ],
  motorBom: [
    "Esse pegou de primeira, fiote, até eu levei susto.",
    "Motor redondo, {meu amigo|minha amiga}, deu dó de tirar do carro.",
  ],
  motorMedio: ["Solta uma fumacinha, fiote, mas é de saudade do carro.", "Ontem ele andou, hoje tá pensando."],
  motorRuim: [
    "Pra retífica tá no ponto, fiote, pra andar só na descida.",
    "Dentro dele tem peça boa, uma pelo menos eu garanto.",
  ],
  motorBatendo: [
    "Isso não é batida, fiote, é ritmo, só que ritmo caro.",
    "Bate, sim, e honesto do jeito que eu sou já aviso que bate bastante.",
  ],
  carroBom: [
    "Esse entrou andando, fiote, estacionou e quase pediu café.",
    "Leva logo, {meu amigo|minha amiga}, antes que eu me apegue.",
  ],
  carroMedio: ["Anda, fiote, e os barulhos vão de brinde.", "Liga, engata e reclama, igualzinho a mim de manhã."],
  carroRuim: [
    "É um projeto, fiote, que é o nome bonito de lata com documento.",
    "Falta um pouco de cada coisa, mas escuta a buzina que ele tem.",
  ],
  carroSemMotor: [
    "Sem motor ele não quebra mais, fiote, olha a vantagem.",
    "É o mais silencioso do pátio, e ainda não bebe.",
  ],
  carroBatendo: [
    "Escuta só, fiote, é o motor pedindo pra sair.",
    "Até o portão ele vai batendo, dali em diante ele é seu.",
  ],
  compra: [
    "Fechado, fiote, e devolução só no Natal, que é quando eu viajo.",
    "Agora é seu, {meu amigo|minha amiga}, que eu já nem lembro de onde veio.",
  ],
  venda: [
    "É o que dá, fiote, que eu também tenho cachorro pra sustentar.",
    "Pago isso e ainda faço cara de triste, de graça.",
    "Mais que isso, fiote, só se vier de tanque cheio.",
  ],
} as const satisfies Record<string, readonly string[]>;

export type FalaGiovani = keyof typeof FALAS_GIOVANI;

/**
 * `Object.hasOwn` keeps inherited names such as `toString` from passing as a key of the table.
 */
const ehFala = (tipo: string): tipo is FalaGiovani => Object.hasOwn(FALAS_GIOVANI, tipo);

/** The same key always gets the same line; `depois`: one of those that follow it. */
export function fraseGiovani(tipo: string, chave: string, depois = 0): string {
  // An unknown kind falls back to the general yard lines. No list may be empty, or the remainder
  // below would be NaN.
  const falas: readonly string[] = FALAS_GIOVANI[ehFala(tipo) ? tipo : "patio"];
  return falas[(hashTxt(chave) + depois) % falas.length].replace(/\{(.*)\|(.*)\}/, (_, ele, ela) => oa(ele, ela));
}

/** What he says of the things of the yard, until the next yard comes: nobody tells a joke twice in a row. */
function falasDoPatio<T>(letra: string, coisas: readonly T[], tipoDe: (coisa: T) => FalaGiovani): Map<T, string> {
  // Counted per kind, so each kind walks through its own list. A list of two lines starts over
  // with the third thing of that kind.
  const ditas = new Map<FalaGiovani, number>();
  return new Map(
    coisas.map((coisa) => {
      const tipo = tipoDe(coisa);
      const n = ditas.get(tipo) ?? 0;
      ditas.set(tipo, n + 1);
      // The key holds only letter and day, not the thing. All of one kind thus start from the same
      // line and `n` alone moves them on; a key per thing could land two neighbours on the same
      // joke.
      return [coisa, fraseGiovani(tipo, [letra, S.desm?.dia ?? 0].join("|"), n)];
    }),
  );
}

/**
 * Parts are judged more strictly than engines: 72 is a middling part but already a good engine.
 */
const tipoPecaGiovani = (cond: number): FalaGiovani => (cond >= 85 ? "pecaBoa" : cond >= 72 ? "pecaMedia" : "pecaRuim");

function tipoMotorGiovani(m: MotorUsado): FalaGiovani {
  // A broken engine is called knocking whatever its condition, so this comes before the figures.
  if (m.quebrado) return "motorBatendo";
  const cond = condMotor(m);
  return cond >= 72 ? "motorBom" : cond >= 52 ? "motorMedio" : "motorRuim";
}

function tipoCarroGiovani({ falta, quebrado, cond, b }: CarroUsado): FalaGiovani {
  // A missing engine outranks a broken one, and both outrank the general state.
  if (falta.includes("motor")) return "carroSemMotor";
  if (quebrado) return "carroBatendo";
  // The worst of the three counts, and a category without a value passes as 100. Block 70,
  // internals 55 and camshaft 90 give 55: too good for `carroRuim`, but short of the 64 that
  // `carroBom` needs.
  const motor = Math.min(...["bloco", "internos", "comando"].map((cat) => cond[cat] ?? 100));
  // The default of 0.5 lies between the two bounds, so a car of unknown state can't be called
  // good.
  const estado = b.estado ?? 0.5;
  if (falta.length >= 2 || estado < 0.34 || motor < 50) return "carroRuim";
  // A single missing thing is enough to rule out `carroBom`; two already made it `carroRuim`
  // above.
  return !falta.length && estado >= 0.62 && motor >= 64 ? "carroBom" : "carroMedio";
}

/**
 * The letters `p`, `m` and `c` give parts, engines and cars separate keys on the same day.
 */
export const falasDasPecas = (itens: readonly ItemDesmanche[]): Map<ItemDesmanche, string> =>
  falasDoPatio("p", itens, ({ cond }) => tipoPecaGiovani(cond));

export const falasDosMotores = (motores: readonly MotorUsado[]): Map<MotorUsado, string> =>
  falasDoPatio("m", motores, tipoMotorGiovani);

export const falasDosCarros = (carros: readonly CarroUsado[]): Map<CarroUsado, string> =>
  falasDoPatio("c", carros, tipoCarroGiovani);

export const linhaGiovani = (fala: string): HTMLElement =>
  el("small", { class: "fala-giovani" }, el("b", null, "Giovani: "), `“${fala}”`);
