import { type Build, ehNumero, ehRegistro, modeloDe, type Save, brl } from "../../core";
import { CARS } from "../../catalogue";
import { avisa, rivaisDoSave } from "../../save";
import { AVULSOS_SEG, type Avulso, espelhaKit, ITENS_KIT, kitDosAvulsos } from "./safety-kits";
import { enumera } from "../../i18n";

const AVULSOS = Object.keys(AVULSOS_SEG) as Avulso[];

const ehAvulso = (item: { cat?: unknown }): item is { cat: Avulso } => AVULSOS.includes(item.cat as Avulso);

const pagoOu = (pago: unknown, preco: number): number => (ehNumero(pago) && pago > 0 ? pago : preco);

/** What the owner gets back for a loose unit; one that no kit ever held is worth nothing. */
function valorSolto(item: { cat: Avulso; id?: unknown; pago?: unknown }): number {
  const { id, preco } = AVULSOS_SEG[item.cat];
  return item.id === id ? pagoOu(item.pago, preco) : 0;
}

/** Takes the loose items out of a list and adds up what they were worth. */
function tiraAvulsos<T extends { cat?: unknown }>(lista: T[]): [resto: T[], valor: number] {
  const valor = lista.reduce((soma, item) => soma + (ehAvulso(item) ? valorSolto(item) : 0), 0);
  return [lista.filter((item) => !ehAvulso(item)), valor];
}

/** What was paid for the parts of one car, by category, as the save holds it. */
function pagosDe(s: Save, carro: string): Record<string, unknown> | null {
  const { pagos } = s as { pagos?: unknown };
  if (!ehRegistro(pagos) || !Object.hasOwn(pagos, carro)) return null;
  const doCarro = pagos[carro];
  return ehRegistro(doCarro) ? doCarro : null;
}

function anotaPagoKit(s: Save, carro: string, id: string, valor: number): void {
  const campos = s as { pagos?: unknown };
  const pagos = ehRegistro(campos.pagos) ? campos.pagos : (campos.pagos = {} as Record<string, unknown>);
  const doCarro = pagosDe(s, carro) ?? ((pagos as Record<string, unknown>)[carro] = {});
  (doCarro as Record<string, unknown>)["kitSeg"] = { id, v: Math.round(valor) };
}

/** Gives one build its kit; what the kit doesn't hold is refunded to the owner. */
function converteBuild(s: Save, carro: string, b: Build, convertidos: string[]): number {
  const meu = s.owned.includes(carro);
  const pagos = pagosDe(s, carro);
  let devolve = 0;
  if (!b.kitSeg) {
    const kit = kitDosAvulsos(b);
    const noKit = ITENS_KIT[kit] ?? [];
    let valorKit = 0;
    for (const cat of AVULSOS) {
      const { id, preco } = AVULSOS_SEG[cat];
      if (b[cat] !== id) continue;
      const pago = pagos?.[cat];
      const valor = ehRegistro(pago) && pago["id"] === id ? pagoOu(pago["v"], preco) : preco;
      if (noKit.includes(cat)) valorKit += valor;
      else if (meu) devolve += valor;
    }
    b.kitSeg = kit;
    if (meu && kit !== "nao") {
      convertidos.push(carro);
      if (valorKit > 0) anotaPagoKit(s, carro, kit, valorKit);
    }
  }
  if (pagos) for (const cat of AVULSOS) delete pagos[cat];
  espelhaKit(b);
  return devolve;
}

/** Once a save: belt, extinguisher, bucket seat and master switch became levels of a safety kit. */
export function migrarKits(s: Save): Save {
  if (!ehRegistro(s) || s.kits19) return s;
  const convertidos: string[] = [];
  let din = 0;

  for (const [carro, b] of Object.entries(s.builds ?? {}))
    if (ehRegistro(b)) din += converteBuild(s, carro, b, convertidos);
  for (const b of [s.cliente?.b, ...rivaisDoSave(s).map((rival) => rival.b)]) {
    if (!ehRegistro(b)) continue;
    b.kitSeg ||= kitDosAvulsos(b);
    espelhaKit(b);
  }

  const colhe = <T extends { cat?: unknown }>(lista: T[]): T[] => {
    const [resto, valor] = tiraAvulsos(lista);
    din += valor;
    return resto;
  };
  if (Array.isArray(s.estoque)) s.estoque = colhe(s.estoque);
  for (const entrega of s.entregas ?? []) if (Array.isArray(entrega.itens)) entrega.itens = colhe(entrega.itens);
  // Nothing was paid for these yet.
  if (Array.isArray(s.carrinho)) s.carrinho = s.carrinho.filter((item) => !ehAvulso(item));
  if (Array.isArray(s.desm?.itens)) s.desm.itens = s.desm.itens.filter((item) => !ehAvulso(item));

  const missao = s.mis?.["a11_ivone"];
  if (missao && missao.estado !== "feita") missao.obj = [false];

  din = Math.round(din);
  if (din > 0) s.money += din;
  if (din > 0 || convertidos.length) avisa(s, { t: "kit", din, carros: convertidos });
  s.kits19 = 1;
  return s;
}

/** What the junkyard's owner tells about it. */
export function falasKits({ din, carros }: { din: number; carros: readonly string[] }): { q: string; t: string }[] {
  const meus = [...new Set(carros.filter((id) => id in CARS).map((id) => `{car:${modeloDe(id)}}`))];
  return [
    "Cinto, banco concha, extintor e chave geral agora vêm em kit de segurança: básico, intermediário e completo.",
    meus.length > 0 && `O que estava montado virou o kit que ele fechava: ${enumera(meus)}.`,
    din > 0 && `As peças que sobraram eu fiquei e já paguei: ${brl(din)} no seu caixa.`,
    "Carro abaixo de 6,40 s nos 201 m agora pede o kit completo, com macacão, luvas e sapatilha.",
  ]
    .filter((t) => typeof t === "string")
    .map((t) => ({ q: "giovani", t }));
}
