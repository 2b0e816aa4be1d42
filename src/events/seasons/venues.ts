/*
 * Builds three championship venues with cenarioDePista and registers them in the shared CENARIOS
 * table under the ids sprintol, copafest and juizo. Nothing is registered on import: a venue can
 * be found by its id only after instalaPistasGc has run.
 */
import { CENARIOS, cenarioDePista } from "../../venues";

const AZUL = "#2a7ad8";
const LARANJA = "#e2661f";
const AMARELO = "#f2d21b";
const VERMELHO = "#c8201a";
const PRETO = "#1a1a1e";
const CLARO = "#e8e8e8";

/** The tracks that the championships dress up. */
export function instalaPistasGc(): void {
  // The keys of this object become the venue ids, so renaming one breaks lookups by the old id.
  const pistas = {
    sprintol: cenarioDePista(
      "Sprintol Cup",
      {
        texto: "SPRINTOL CUP",
        corFaixa: AZUL,
        cadeira: "#1a2a48",
        fundo: "pedra",
        setores: [
          [8, 260],
          [650, 1000],
        ],
        cobertura: "arcos",
        corTeto: AZUL,
        varal: [AZUL, CLARO],
      },
      { dia: "#c4e0ff", noite: "#1c3a78" },
    ),
    copafest: cenarioDePista(
      "Sprintol Fest",
      {
        texto: "SPRINTOL FEST",
        corFaixa: LARANJA,
        bandeirao: true,
        cores: [AZUL, LARANJA, AMARELO, AZUL, CLARO, LARANJA, PRETO, AMARELO],
        fundo: "feira",
        setores: [[610, 1010]],
        espelho: true,
        cobertura: "lona",
        corTeto: AZUL,
        varal: [LARANJA, AZUL, AMARELO],
      },
      { noite: "#6a3458" },
    ),
    juizo: cenarioDePista(
      "Juízo Final",
      {
        texto: "JUIZO FINAL",
        corFaixa: VERMELHO,
        cadeira: "#2a0a0a",
        bandeirao: true,
        cores: [VERMELHO, PRETO, AMARELO, VERMELHO, PRETO, CLARO, VERMELHO, PRETO],
        fundo: "pedra",
        semTenda: true,
        corTeto: PRETO,
        varal: [VERMELHO, PRETO],
      },
      { dia: "#f0c8a8", anoitecer: "#e83a20", noite: "#7a1420" },
    ),
  };
  // An id already in the table keeps its venue, so a second call builds the three again but
  // replaces nothing.
  for (const [id, pista] of Object.entries(pistas)) if (!Object.hasOwn(CENARIOS, id)) CENARIOS[id] = pista;
}
