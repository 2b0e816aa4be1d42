import { CARS, defaultBuild } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, K, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { MODELOS } from "../art-records";
import { desenhaCarro } from "../car/car-drawer";

// Every car on one sheet, to be looked at while drawing them. Only development builds carry it.

const COLUNAS = 6;
const LARG = 370;
const ALT = 140;

const PINTURAS = ["vermelho", "branco", "azul", "preto", "laranja", "prata", "marrom", "roxo"];

/** Tyres that the workshop's ranges end with, on the driven and on the other axle. */
const PNEUS: Record<"serie" | "maiores" | "menores", Partial<Build>> = {
  serie: {},
  maiores: {
    pneu: "slick",
    medT: { c: "slick", larg: 267, diam: 29.5, aro: 15 },
    medL: { larg: 235, perfil: 80, aro: 17 },
  },
  menores: {
    pneu: "slick",
    medT: { c: "slick", larg: 203, diam: 22, aro: 13 },
    medL: { larg: 155, perfil: 35, aro: 13 },
  },
};

/** All models at art scale, on the tyres asked for. */
export function folhaDeCarros(pneus: keyof typeof PNEUS = "serie"): Tela {
  const linhas = Math.ceil(MODELOS.length / COLUNAS);
  const [folha, g] = canvasDe(COLUNAS * LARG * K, linhas * ALT * K, OPACA);
  g.scale(K, K);
  g.fillStyle = "#6f7a86";
  g.fillRect(0, 0, COLUNAS * LARG, linhas * ALT);
  MODELOS.forEach((id, i) => {
    const b = { ...defaultBuild(id), ...(CARS[id].medFixa ? {} : PNEUS[pneus]), paint: PINTURAS[i % PINTURAS.length] };
    const x = (i % COLUNAS) * LARG + 20;
    const y = (Math.floor(i / COLUNAS) + 1) * ALT - 14;
    const ok = desenhaCarro(g, id, b, x, y, { estatico: true });
    pxText(g, ok ? id : id + ": sem arte", x, y + 5, ok ? "#1d1d22" : "#c8201a");
  });
  return folha;
}
