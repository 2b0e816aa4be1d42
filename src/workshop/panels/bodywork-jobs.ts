import { type Obra, pagar, salvar } from "../../save";
import { S, brl } from "../../core";
import { CARS, part } from "../../catalogue";
import { toast } from "../../shell";

/** One step of an install plan. */
export interface PassoDeObra {
  cat: string;
  id: string;
}

const obras = (): Record<string, Obra> => S.obras ?? {};

/** The part is made by cutting and welding the body: it takes days and is never undone. */
export const ehServico = (cat: string, id: string): boolean => !!part(cat, id)?.servico;

const diasDe = ({ cat, id }: PassoDeObra): number => part(cat, id)?.dias ?? 0;

/** Jobs done together overlap: the longest one counts whole, every other one a day. */
export function diasDaObra(passos: readonly PassoDeObra[]): number {
  const dias = passos.map(diasDe).filter((d) => d > 0);
  return dias.length ? Math.max(...dias) + dias.length - 1 : 0;
}

export const textoDias = (n: number): string => (n === 1 ? "1 dia" : `${n} dias`);

export const faltamDias = (n: number): string => (n === 1 ? "falta 1 dia" : `faltam ${n} dias`);

/** "Chassi tubular (gaiola B integrada)" is the job "chassi tubular". */
function nomeDaObra({ cat, id }: PassoDeObra): string {
  const nome = part(cat, id)!.nome.replace(/\s*\([^)]*\)$/, "");
  return nome.charAt(0).toLowerCase() + nome.slice(1);
}

/** Starts the bodywork job of a plan that was carried out, or extends the one that runs. */
export function registraObra(car: string, passos: readonly PassoDeObra[]): Obra | null {
  if (!S.owned.includes(car)) return null;
  const servicos = passos.filter(({ cat, id }) => ehServico(cat, id));
  const dias = diasDaObra(servicos);
  if (!dias) return null;
  const antes = obraNoCarro(car);
  const nome = servicos.map(nomeDaObra).join(" + ");
  const obra: Obra = {
    ate: (antes?.ate ?? S.dia) + dias,
    nome: antes ? `${antes.nome} + ${nome}` : nome,
    custo: servicos.reduce((soma, { cat, id }) => soma + part(cat, id)!.preco, antes?.custo ?? 0),
  };
  (S.obras ??= {})[car] = obra;
  salvar();
  const fica = textoDias(obra.ate - S.dia);
  toast(`Obra começou: o ${CARS[car].nome} fica ${fica} na funilaria (pronto no dia ${obra.ate}).`, "al");
  return obra;
}

/** The job that holds a car, with the days that are left. */
export function obraNoCarro(car: string): (Obra & { falta: number }) | null {
  if (!S || !Object.hasOwn(obras(), car)) return null;
  const obra = obras()[car];
  if (obra.ate <= S.dia) {
    delete obras()[car];
    return null;
  }
  return { ...obra, falta: obra.ate - S.dia };
}

/** Why a car in the body shop can't run, or null. */
export function motivoObra(car: string): string | null {
  const obra = obraNoCarro(car);
  return (
    obra &&
    `Na funilaria: ${obra.nome} fica pronto no dia ${obra.ate} (${faltamDias(obra.falta)}). Durma para passar o dia ou pague a hora extra na Oficina.`
  );
}

/** Once a new day: cars leave the body shop. */
export function obrasDoDia(): void {
  for (const [car, obra] of Object.entries(obras())) {
    if (obra.ate > S.dia) continue;
    delete obras()[car];
    toast(`Obra pronta: o ${CARS[car]?.nome ?? car} saiu da funilaria (${obra.nome}).`, "ok");
  }
}

/** Price of having the car at once: 6 % of the job for every day left, at most 30 %. */
export function precoHoraExtra(car: string): number {
  const obra = obraNoCarro(car);
  if (!obra) return 0;
  return Math.max(500, Math.round((obra.custo * Math.min(0.3, 0.06 * obra.falta)) / 50) * 50);
}

export function horaExtra(car: string): boolean {
  const preco = precoHoraExtra(car);
  if (!preco || !pagar(preco)) return false;
  delete obras()[car];
  salvar();
  toast("Hora extra paga: a equipe virou a noite e o carro está pronto.", "ok");
  return true;
}

export const textoHoraExtra = (car: string): string => `Hora extra · ${brl(precoHoraExtra(car))}`;
