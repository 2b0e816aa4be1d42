import { nivelDoModulo } from "../../catalogue";
import { clamp } from "../../core";
import { type TelaRq, telaRqDe } from "../../instruments";
import { rpmDe } from "../../race";
import { MAP_PTS, RPM_BANDS } from "../../sim";
import type { HospedeModulo } from "../hooks";
import { camposDoMotor, NOME_CAMPO_RQ, poeTelaRq } from "../module/dash-screen-page";
import { type DadosPagina, mapaAtual, paginaModuloDados } from "../module/page-data";
import type { ItemEcu } from "../module/map-steps";
import type { MapaEcu } from "../module/page-maps";
import { modRolo, PAGS_ROLO } from "./module-dash-state";

export type DadosRolo = Pick<DadosPagina, "mapas" | "itens" | "px">;

/** The pages that this engine and module have. */
export function paginasRolo({ E, b }: HospedeModulo): (typeof PAGS_ROLO)[number][] {
  const completo = nivelDoModulo(b.ecu) > 1;
  const tem = {
    inj: E.injecao,
    ign: true,
    lam: E.injecao && completo,
    larg: true,
    boost: !!E.turbo && !E.turbo.mec && completo,
  };
  return PAGS_ROLO.filter((p) => tem[p.id]);
}

/** What the module's resting screen shows, value by value. */
export function itensPainelRolo({ id, E }: HospedeModulo): ItemEcu[] {
  const campos = camposDoMotor(E);
  const atual = (): TelaRq => telaRqDe(id, !!E.turbo, !!E.diesel);
  const item = (nome: string, le: (tela: TelaRq) => string, com: (tela: TelaRq, i: number) => TelaRq): ItemEcu => ({
    nome,
    get: () => Math.max(0, campos.indexOf(le(atual()) as (typeof campos)[number])),
    set: (i) => poeTelaRq(id, com(atual(), i)),
    o: { step: 1, min: 0, max: campos.length - 1, fmt: (i) => NOME_CAMPO_RQ[campos[i]] },
  });
  return [
    item(
      "Valor grande",
      (tela) => tela.topo,
      (tela, i) => ({ ...tela, topo: campos[i] }),
    ),
    ...atual().grade.map((_, qual) =>
      item(
        `Pequeno ${qual + 1}`,
        (tela) => tela.grade[qual],
        (tela, i) => ({ ...tela, grade: tela.grade.map((k, j) => (j === qual ? campos[i] : k)) }),
      ),
    ),
  ];
}

/** What the open page edits; nothing on the resting screen and in the menu. */
export function dadosRolo(host: HospedeModulo): DadosRolo | null {
  const { pag } = modRolo;
  if (!pag || pag === "menu") return null;
  if (pag === "painel") return { mapas: [], itens: itensPainelRolo(host), px: null };
  const dados = paginaModuloDados(pag, host.id, host.b, host.t);
  modRolo.mapa = clamp(modRolo.mapa, 0, Math.max(0, dados.mapas.length - 1));
  return dados;
}

export const mapaDoRolo = (dados: DadosRolo | null): MapaEcu | undefined =>
  dados ? mapaAtual(dados.mapas, modRolo.mapa) : undefined;

export const celulasDe = ({ arr, o }: MapaEcu): number => o.n ?? arr.length;

/** Cells or rows of the open page. */
export function contaRolo(dados: DadosRolo | null): number {
  const mapa = mapaDoRolo(dados);
  return mapa ? celulasDe(mapa) : (dados?.itens.length ?? 0);
}

/** Manifold pressure that the maps are being read at, bar. */
function pressaoAgora({ s }: HospedeModulo): number {
  const carga = clamp(s.cargaMotor || 0, 0, 1);
  return carga > 0.4 ? Math.max(0, s.boost) : -0.6 + 0.6 * carga;
}

/** Where on a map the engine runs now, between two cells; nothing while it stands or where there is no telling. */
export function celulaAgoraRolo(host: HospedeModulo, mapa: MapaEcu): number | null {
  const { s, marcha, ligado } = host;
  if (!ligado || s.broke) return null;
  const n = celulasDe(mapa);
  switch (mapa.tab) {
    case "injRpm":
    case "ignRpm":
      return clamp((rpmDe(s) - RPM_BANDS[0]) / 1000, 0, mapa.arr.length - 1);
    case "ignGear":
    case "boostGear":
      return typeof marcha === "number" && marcha > 0 ? clamp(marcha - 1, 0, n - 1) : null;
    case "compTemp":
      return null;
    default: {
      const p = pressaoAgora(host);
      const i = MAP_PTS.findIndex((ponto) => p <= ponto);
      if (i === 0) return 0;
      return i < 0 || i > n - 1 ? n - 1 : i - 1 + (p - MAP_PTS[i - 1]) / (MAP_PTS[i] - MAP_PTS[i - 1]);
    }
  }
}

/** The marked cell or row: at first the one that the engine runs in. */
export function selRolo(host: HospedeModulo, dados: DadosRolo): number {
  if (modRolo.sel === null) {
    const mapa = mapaDoRolo(dados);
    const agora = mapa ? celulaAgoraRolo(host, mapa) : null;
    modRolo.sel = agora === null ? (mapa?.o.inicio ?? 0) : Math.round(agora);
  }
  return modRolo.sel;
}
