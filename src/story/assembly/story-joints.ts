import { atoNumero, ATOS, MISSOES } from "../../events";
import type { Missao } from "../../rules";
import { missaoDef, trocaNarracao } from "./add-block";

// The story comes in blocks of acts, and a build may carry only the first of them.

/** Where a block of acts joins the one before it: that one's last mission, its own first act and first missions. */
const BLOCOS_HIST = [
  { fim: "a7_final", ato: 8, prox: ["a8_nico"] },
  { fim: "a14_vitor", ato: 15, prox: ["a15_modulo"] },
  { fim: "a21_valdir", ato: 22, prox: ["a22_tubular"] },
  { fim: "a28_conta", ato: 29, prox: ["a29_beneficente", "a29_mutirao"] },
] as const;

/** What a mission says that waits for acts to come. */
const EM_BREVE_TXT = "Chega na próxima atualização";

export function tituloAto(n: number): string {
  const { nome, titulo } = ATOS[n] ?? atoNumero(n);
  return titulo ? `${nome} · ${titulo}` : nome;
}

/** Acts after a gap go, their missions with them, and every link to them. */
export function consertaAtosHist(): void {
  const k = ATOS.findIndex((ato) => ato?.n !== ATOS.indexOf(ato));
  if (k >= 0) {
    const saem = ATOS.slice(k).flatMap((ato) => (ato ? [ato.n] : []));
    console.warn(
      `[história] ATOS com buraco no índice ${k}: os atos ${saem.join(", ")} saem até o bloco anterior chegar`,
    );
    ATOS.length = k;
  }
  for (let i = MISSOES.length - 1; i >= 0; i--) if (!ATOS[MISSOES[i].ato ?? 0]) MISSOES.splice(i, 1);
  const ids = new Set(MISSOES.map(({ id }) => id));
  for (const m of MISSOES) {
    if (m.prox) m.prox = m.prox.filter((id) => ids.has(id));
    if (m.ato_fim !== undefined && !ATOS[m.ato_fim]) delete m.ato_fim;
  }
}

/** Stands for a block that this build lacks, and waits for good. */
function missaoDoBlocoQueFalta(n: number, ato: number | undefined): Missao {
  const id = `breve_${n}`;
  const titulo = tituloAto(n);
  return {
    id,
    ato,
    titulo: `Em breve: ${titulo}`,
    emBreve: true,
    desc:
      `A história continua no ${titulo}. ${EM_BREVE_TXT}: ` +
      "enquanto isso, o Circuito, a Agenda e as revanches continuam.",
    obj: [{ tipo: "flag", flag: `h_${id}`, txt: EM_BREVE_TXT }],
    requer: () => false,
    requerTxt: EM_BREVE_TXT,
  };
}

/** Leads each block's last mission on to the next block, or to the notice that it is still to come. */
export function encaixaBlocosHist(): void {
  for (const { fim, ato, prox } of BLOCOS_HIST) {
    const ultima = missaoDef(fim);
    if (!ultima) continue;
    const primeiras = prox.filter(missaoDef);
    const falta = !ATOS[ato] || !primeiras.length;
    const segue = falta ? [`breve_${ato}`] : primeiras;
    if (!falta) ultima.ato_fim ??= ato;
    else if (!missaoDef(segue[0])) MISSOES.push(missaoDoBlocoQueFalta(ato, ultima.ato));
    ultima.prox = [...new Set([...(ultima.prox ?? []), ...segue])];
  }
  if (ATOS[8]) trocaNarracao("q7_final_vitoria", (texto) => texto.startsWith("Fim do Ato 7"));
}
