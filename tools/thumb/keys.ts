import type { Page } from "playwright-core";
import { passa } from "../driver";
import { type Maos, OLHADA, REACAO } from "./race";

/** What fingers do at the words of a tip, the first that fit: "+" holds a key, "-" lets it go, the others are struck. */
const AO_LER: readonly (readonly [RegExp, string])[] = [
  [/ quebrou/, "-w +s"],
  [/PASSOU A CHEGADA.*"P"/, "-w +s p"],
  [/PASSOU A CHEGADA/, "-w +s"],
  [/Estourou o pneu|Tire o pé ou o motor quebra|ALIVIA|alivie o pé para ela/, "-w"],
  [/^VERDE! Aperte e solte o FREIO/, "s"],
  [/^VERDE! Aperte/, "Space"],
  [/^VERDE! Pise .* o FREIO/, "+w -s"],
  [/^VERDE! Pise/, "+w -Space"],
  [/^VERDE! Solte o FREIO/, "-s"],
  [/^VERDE!/, "-Space"],
  [/^AGORA: solte o acelerador/, "-w d +w"],
  [/^AGORA:/, "d"],
  [/Tire um pouco o pé|Alivie o pé/, "6"],
  [/aperte 0/, "0"],
  [/^No corte! Solte a EMBREAGEM/, "-Space"],
  [/^EMBREAGEM e ACELERADOR no fundo|Segure a (?:EMBREAGEM|TRAVA) e (?:pise|ACELERE)/, "+Space +w"],
  [/Segure o FREIO e pise/, "+s +w"],
  [/(?:SOLTE|[Ss]olte) o acelerador/, "-w"],
  [/[Ss]egure o FREIO/, "+s"],
  [/[Ss]egure a (?:EMBREAGEM|TRAVA)/, "+Space"],
  [/Segure o ACELERADOR|^Acelerador no fundo|TERCEIRA BUZINA|^Segure!/, "+w"],
];

/** After so many days he knows the tree, and lets go in its time: so long after the first amber, ms. */
const NO_RITMO = 1550;

/** Does what the tip over the race says, with the keys of the legend. */
export function teclas(page: Page): Maos {
  const { keyboard } = page;
  const presas = new Set<string>();
  let lida = "";

  const aperta = async (tecla: string): Promise<void> => {
    const qual = tecla.slice(1);
    if (qual && tecla.startsWith("+")) {
      presas.add(qual);
      await keyboard.down(qual);
    } else if (qual && tecla.startsWith("-")) {
      presas.delete(qual);
      await keyboard.up(qual);
    } else {
      await keyboard.down(tecla);
      await passa(page, OLHADA);
      await keyboard.up(tecla);
    }
  };

  return {
    le({ dica }) {
      if (dica === lida) return [];
      const aliviou = /ALIVIA|alivie o pé para ela/.test(lida);
      lida = dica;
      const [, faz = aliviou ? "+w" : ""] = AO_LER.find(([diz]) => diz.test(dica)) ?? [];
      const logo = faz.split(" ").map((tecla) => ({ em: REACAO, faz: async () => tecla && aperta(tecla) }));
      if (!dica.endsWith("no VERDE!")) return logo;
      return [...logo, { em: NO_RITMO, faz: () => aperta(dica.includes("FREIO") ? "-s" : "-Space") }];
    },
    ocupadas: () => presas.size > 0,
    async solta() {
      lida = "";
      for (const tecla of presas) await keyboard.up(tecla);
      presas.clear();
    },
  };
}
