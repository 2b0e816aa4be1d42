/*
 * Puts into words how the player stands with objectives that are still open: the short count
 * beside an objective, and the toast after a podium in a class the mission doesn't want. The
 * numbers come from the game state and from the helpers in objectives, so a text and its test
 * count alike. Nothing here marks an objective; the marks in S.mis are just read.
 */
import { unidadesDe } from "../../save";
import { CARS } from "../../catalogue";
import { ganchos, S, brl } from "../../core";
import { REGRAS, type Missao, type ObjetivoMissao } from "../../rules";
import { toast } from "../../shell";
import { faltaNoCarro } from "../../workshop";
import { ativas } from "./missions";
import { classeDoCarro, codigoDeClasse, mesmaClasse, servicosDaMissao } from "./objectives";
import { enumera, frase } from "../../i18n";

function quanto(m: Missao, o: ObjetivoMissao): string | null {
  switch (o.tipo) {
    case "servicos":
      // The count is capped at the goal: with 5 jobs delivered of 3 wanted it reads 3 of 3.
      // Without n the goal is 1, as in the test.
      return frase("{0} de {1}", Math.min(servicosDaMissao(m), o.n ?? 1), o.n ?? 1);
    case "dinheiro":
      return frase("{0} de {1}", brl(Math.min(S.money, o.valor)), brl(o.valor));
    case "compra":
      return `${brl(o.preco)} · você tem ${brl(S.money)}`;
    case "circuito":
      return frase("{0} de {1}", Math.min(ganchos.vitoriasFase?.(o.fase) ?? 0, o.vit), o.vit);
    case "categoria": {
      const unidade = o.car ? unidadesDe(o.car)[0] : S.cur;
      const classe = unidade && classeDoCarro(unidade);
      return classe ? `${o.car ? CARS[o.car].nome : "o carro em uso"}: ${classe}` : null;
    }
    case "completo": {
      const faltas = unidadesDe(o.car).map((id) => faltaNoCarro(id).length);
      // Math.min of an empty list is Infinity, which is truthy, so the length is tested as well.
      // Units lacking 4 and 2 parts give "falta: 2"; a unit lacking none gives null.
      const menos = Math.min(...faltas);
      return faltas.length && menos ? `falta: ${menos}` : null;
    }
    default:
      return null;
  }
}

/** How far the player is with an objective, in a few words; null when there is nothing to count. */
export function progressoObj(m: Missao, o: ObjetivoMissao, feito: boolean): string | null {
  if (feito || !S) return null;
  try {
    return quanto(m, o);
  } catch {
    return null;
  }
}

/**
 * The last place that counts when the objective sets no pos.
 */
const PODIO = 3;

function nomeDaClasse(cat: string): string {
  // Both sides are reduced to the bare code, so the spelling of the class doesn't matter; one
  // without rules shows its own code in capitals.
  const chave = Object.keys(REGRAS).find((k) => codigoDeClasse(k) === codigoDeClasse(cat));
  return chave ? REGRAS[chave].nome : cat.toUpperCase();
}

function ouDe(nomes: readonly string[]): string {
  // Reversing a copy takes off the last name: A, B, C gives C and then B, A, which is turned back
  // before it is listed.
  const [ultimo, ...antes] = [...nomes].reverse();
  return antes.length ? frase("{0} ou {1}", enumera(antes.reverse()), ultimo) : ultimo;
}

/** What a mission wants from a stage of the national series in this class. */
export const pedePodio = (cat: string): ObjetivoMissao | undefined =>
  ativas()
    .flatMap(({ id, obj }) => obj.filter((_, i) => !S.mis[id].obj[i]))
    .find((o) => o.tipo === "cba" && (!o.cats || mesmaClasse(o.cats, cat)));

/** Tells a driver on the podium of the wrong class which one the mission asks for. */
export function avisoPodioFora(cat: string, pos: number): void {
  if (!S || pos < 1) return;
  for (const m of ativas()) {
    const o = m.obj.find(
      (o, i) =>
        o.tipo === "cba" && !S.mis[m.id].obj[i] && !!o.cats && pos <= (o.pos ?? PODIO) && !mesmaClasse(o.cats, cat),
    );
    // Skips a mission without a match, and narrows the type for the use of cats below.
    if (o?.tipo !== "cba") continue;
    toast(
      `Pódio na ${nomeDaClasse(cat)}, mas a missão "${m.titulo}" pede ${ouDe(o.cats!.map(nomeDaClasse))}. ` +
        "Corra uma etapa de uma delas com um carro que passe na vistoria.",
      "al",
    );
    // One toast is enough, even when several missions want another class.
    return;
  }
}
