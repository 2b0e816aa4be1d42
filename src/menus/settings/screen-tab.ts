/*
 * Builds the screen and sound tab, ending with the desktop section where there is a desktop shell.
 * The full-screen row appears only if the platform has that mode. Switches and sliders both write
 * to OPC, but a slider does not call refaz, since a rebuild would replace the bar under the
 * player's finger.
 */
import { musicaVol } from "../../audio";
import { ganchos } from "../../core";
import { OPC, Plataforma } from "../../platform";
import { audioInit, alternaTelaCheia } from "../../shell";
import { secComputador } from "./desktop-options";
import { botao, LIGA, linha, opcao, volume } from "./option-rows";
import type { Secao } from "./settings-panel";

export const abaTela = (refaz: () => void): Secao[] => [
  {
    titulo: "Tela",
    linhas: [
      Plataforma.telaCheia.tem()
        ? linha(
            { titulo: "Tela cheia", texto: "Também no botão ⛶ do topo." },
            botao("Alternar", () => void alternaTelaCheia()),
          )
        : null,
    ],
  },
  {
    titulo: "Som",
    linhas: [
      opcao({ titulo: "Som", texto: "Motor, turbo, espirro e cliques." }, "som", LIGA, refaz, () => {
        // OPC.som already has the new value here. Audio is started only when sound was turned on,
        // while the music volume is applied again in both cases.
        if (OPC.som) audioInit();
        musicaVol();
      }),
      volume("Volume geral", "vol"),
      volume("Volume do motor", "volMotor"),
      volume("Sons da interface", "volUi", () => ganchos.somUi?.("mover")),
      volume("Música", "volMusica", audioInit),
    ],
  },
  { inteira: secComputador(refaz) },
];
