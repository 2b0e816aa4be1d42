import { arteDe, dadosDrg, desenhaCarro, MODELOS } from "../../art";
import { defaultBuild, montagemMotor, saidaDoEscape } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, type Contexto, K, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { bocasEscape } from "./outlets";

// Every body with every exit, to be looked at while drawing pipes. Only development builds carry it.

const LARG = 200;
const ALT = 132;
const MARGEM = 8;

/** A column of the sheet. */
const SAIDAS: [nome: string, b: Partial<Build>][] = [
  ["traseira", { saida: "traseira" }],
  ["para-lama, em cima", { saida: "lateral", saidaXY: "alto" }],
  ["para-lama, embaixo, 45", { saida: "lateral", saidaXY: "baixo", saidaPonta: 45 }],
  ["para-choque", { saida: "lateral", saidaXY: "frente" }],
  ["reta, para-lama", { saida: "lateral", saidaXY: "alto", saidaPonta: "reto" }],
  ["reta, para-choque", { saida: "lateral", saidaXY: "frente", saidaPonta: "reto" }],
  ["capo, turbo 106", { saida: "capo", turbo: "t106" }],
  ["zoomies", { saida: "zoomies" }],
  ["aberta, alivio embaixo", { saida: "aberto", turbo: "t58", wgSaida: "baixo" }],
];

/** Where the gas leaves: a short stroke that nobody takes for a part of the car. */
function marcaBocas(g: Contexto, id: string, b: Build, x: number, y: number): void {
  for (const boca of bocasEscape(id, b)) {
    g.fillStyle = boca.tipo === "wg" ? "#35f0ff" : "#ff3df2";
    for (let n = 0; n < 6; n++) {
      const [px, py] = [boca.x + n * Math.cos(boca.ang), boca.y + n * Math.sin(boca.ang)];
      g.fillRect(x + Math.round(px) / K, y + Math.round(py) / K, 1 / K, 1 / K);
    }
  }
}

/** The end of the car that the exit is at. */
function umaCelula(g: Contexto, id: string, pecas: Partial<Build>, x: number, chao: number): void {
  const b: Build = { ...defaultBuild(id), paint: "vermelho", ...pecas };
  const { ground, size } = arteDe(id, b)!;
  const atras = saidaDoEscape(b).fim === "traseira" || montagemMotor(id) === "traseiro" || !!dadosDrg(id);
  const esquerda = atras ? x + MARGEM : x + LARG - MARGEM - size[0];
  g.save();
  g.beginPath();
  g.rect(x, chao + MARGEM - ALT, LARG - 1, ALT);
  g.clip();
  if (desenhaCarro(g, id, b, esquerda, chao, { estatico: true })) marcaBocas(g, id, b, esquerda, chao - ground);
  g.restore();
}

/** The models from `de` up to `ate`, one a row, at art scale. */
export function folhaDeEscapes(de = 0, ate: number = MODELOS.length): Tela {
  const modelos = MODELOS.slice(de, ate);
  const [folha, g] = canvasDe(SAIDAS.length * LARG * K, modelos.length * ALT * K, OPACA);
  g.scale(K, K);
  g.fillStyle = "#6f7a86";
  g.fillRect(0, 0, SAIDAS.length * LARG, modelos.length * ALT);
  modelos.forEach((id, linha) => {
    SAIDAS.forEach(([nome, pecas], coluna) => {
      const chao = (linha + 1) * ALT - 12;
      umaCelula(g, id, pecas, coluna * LARG, chao);
      pxText(g, linha ? id : `${id}: ${nome}`, coluna * LARG + 2, chao + 4, "#1d1d22");
    });
  });
  return folha;
}
