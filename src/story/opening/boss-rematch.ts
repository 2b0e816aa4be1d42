/*
 * Adds the rematch to the story as one block: opponent, scenes, lines between races, the event and
 * its mission. Winning the event meets the mission's objective, and the reward sets black_vencido,
 * the flag by which a prize still owed is found later. The link to the main story comes last, as
 * it needs the mission to exist.
 */
import { txtCarros } from "../../catalogue";
import { juntaBloco, ligaMissao, missaoDef } from "../assembly/add-block";
import { missaoFeita } from "../../events";
import { LINHA_EXTRA } from "../missions/main-mission";
import { CENAS_REVANCHE_BLACK } from "./boss-rematch-scenes";
import { RIVAL_BLACK } from "./boss";

/**
 * Shared by the opponent, the event and the lines between races, which refer to each other through
 * it.
 */
const ID = "black35";
const MISSAO = "a35_black";

/** He comes back once the story is over, for whoever leads to it. */
export function instalaRevancheBlack(): void {
  juntaBloco({
    rivais: { [ID]: RIVAL_BLACK },
    cenas: CENAS_REVANCHE_BLACK,
    entreSerie: {
      [ID]: {
        "1x0": "Perdão, eu já estava preenchendo o seu segundo recibo.",
        "0x1": "Que noite agradável.",
        "1x1": "Empate? Não tenho formulário para isso.",
      },
    },
    eventos: {
      [ID]: {
        titulo: "Valendo a outra chave",
        desc: txtCarros(
          "O Senhor BLACK traz o {nome:lince} prata para a Avenida Industrial daqui. Melhor de três, valendo a chave dele.",
        ),
        local: "rua",
        rival: ID,
        formato: "serie",
        vitorias: 2,
        et: 6.82,
        inscricao: 0,
        premio: 0,
        famaRua: 50,
        regras: "livre",
        cenario: "avenida",
        noite: true,
        antes: "bk_revanche_antes",
        vitoria: "bk_revanche_vitoria",
        derrota: "bk_revanche_derrota",
        entre: ID,
      },
    },
    missoes: [
      {
        id: MISSAO,
        ato: 35,
        titulo: "A chave do Senhor BLACK",
        desc: txtCarros("Um {nome:lince} prata parou no portão. O dono guarda recibos, e um deles é seu."),
        obj: [{ tipo: "evento", ev: ID, txt: "Vença a melhor de três contra o Senhor BLACK" }],
        inicio: "bk_volta",
        introNaHora: true,
        // Until then the mission waits; having a requerTxt, it isn't kept out of the lists.
        requer: (s) => missaoFeita(s, "a35_chave"),
        requerTxt: "Depois de “A chave do Fernão”",
        rec: { famaRua: 30, flags: ["black_vencido"] },
        extra: { diamantes: 100 },
      },
    ],
  });
  // Without that mission the block stays registered but unlinked.
  if (!missaoDef("a35_volta")) return;
  ligaMissao("a35_volta", [MISSAO]);
  // Keeps a repeated call from listing the mission twice.
  if (!LINHA_EXTRA.includes(MISSAO)) LINHA_EXTRA.push(MISSAO);
}
