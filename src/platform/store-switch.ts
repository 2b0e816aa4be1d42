import { RQ_CONFIG } from "../core";
import { hospedeiroDaPagina } from "./host";

export const LOJAS = ["site", "apk", "lojaweb", "play", "steam", "ios"] as const;
export type Loja = (typeof LOJAS)[number];

interface Canal {
  /** The game may update its own files; null: the build configuration decides. */
  ota: boolean | null;
  /** Texts may send the player outside this channel. */
  compraFora: boolean;
  nome: string;
}

const TABELA: Record<Loja, Canal> = {
  site: { ota: true, compraFora: true, nome: "site da Tarvo" },
  apk: { ota: true, compraFora: true, nome: "APK do site" },
  lojaweb: { ota: true, compraFora: true, nome: "" },
  play: { ota: null, compraFora: false, nome: "Google Play" },
  steam: { ota: false, compraFora: false, nome: "Steam" },
  ios: { ota: false, compraFora: false, nome: "App Store" },
};

const ehLoja = (v: unknown): v is Loja => LOJAS.some((l) => l === v);

const nomeLojaWeb = (): string => RQ_CONFIG.loja?.nomeLojaWeb ?? "";

/** The official site, in the words that texts use for it. */
const SITE = /\b(?:no|pelo) site\b|site da tarvo|site oficial|loja do site/i;

/** On each store, the rivals whose names its texts must not mention. */
const RIVAIS_DA_LOJA: Partial<Record<Loja, RegExp>> = {
  play: /\bsteam\b|app store/i,
  steam: /google play|app store/i,
  ios: /\bsteam\b|google play/i,
};

export interface ItemDeTexto {
  txt?: string;
  tit?: string;
}

export interface GrupoDeTextos<I> {
  tit: string;
  itens: I[];
}

const textoDe = (item: string | ItemDeTexto): unknown => (typeof item === "string" ? item : (item.txt ?? item.tit));

/** Which channel this build is shipped through, and what that channel allows. */
export const Distribuicao = {
  lojaDe(r: { distribuicao?: string; onde?: string; nativo?: boolean; so?: string }): Loja {
    if (ehLoja(r.distribuicao)) return r.distribuicao;
    if (r.nativo && r.so === "android") return "play";
    if (r.nativo && r.so === "ios") return "ios";
    return r.onde === "lojaweb" ? "lojaweb" : "site";
  },

  loja(): Loja {
    const { so } = hospedeiroDaPagina();
    const nativo = so === "android" || so === "ios";
    return Distribuicao.lojaDe({
      distribuicao: RQ_CONFIG.loja?.distribuicao,
      onde: RQ_CONFIG.loja?.onde,
      nativo,
      so,
    });
  },

  nome(loja: string = Distribuicao.loja()): string {
    if (loja === "lojaweb") return nomeLojaWeb();
    return ehLoja(loja) ? TABELA[loja].nome : "";
  },

  /** A feature that the table doesn't hold is off everywhere. */
  tem(recurso: string, loja: string = Distribuicao.loja()): boolean {
    const canal = TABELA[ehLoja(loja) ? loja : "site"];
    if (recurso === "ota") return canal.ota ?? RQ_CONFIG.ota?.noGooglePlay !== false;
    return recurso === "compraFora" && canal.compraFora;
  },

  deLoja: (loja: string = Distribuicao.loja()): boolean => loja === "play" || loja === "steam" || loja === "ios",

  /** The update channel's file. An app that "auto" found on Google Play reads the common one. */
  canalOta(loja: string = Distribuicao.loja()): string {
    if (loja === "apk") return "ota-apk.json";
    return loja === "play" && RQ_CONFIG.loja?.distribuicao === "play" ? "ota-play.json" : "ota.json";
  },

  /** The text sends the player to the official site or to another store. */
  mandaComprarFora(texto: unknown, loja: string = Distribuicao.loja()): boolean {
    if (typeof texto !== "string") return false;
    const lojaWeb = nomeLojaWeb().toLowerCase();
    return (
      SITE.test(texto) ||
      (!!lojaWeb && texto.toLowerCase().includes(lojaWeb)) ||
      (ehLoja(loja) && !!RIVAIS_DA_LOJA[loja]?.test(texto))
    );
  },

  semCompraFora<I extends string | ItemDeTexto>(
    itens: I[] | null | undefined,
    loja: string = Distribuicao.loja(),
  ): I[] {
    if (!itens) return [];
    if (Distribuicao.tem("compraFora", loja)) return itens;
    return itens.filter((i) => !Distribuicao.mandaComprarFora(textoDe(i), loja));
  },

  gruposSemCompraFora<I extends string | ItemDeTexto, G extends GrupoDeTextos<I>>(
    grupos: G[] | null | undefined,
    loja: string = Distribuicao.loja(),
  ): G[] {
    if (!grupos) return [];
    if (Distribuicao.tem("compraFora", loja)) return grupos;
    return grupos
      .filter((g) => !Distribuicao.mandaComprarFora(g.tit, loja))
      .map((g) => ({ ...g, itens: Distribuicao.semCompraFora(g.itens, loja) }))
      .filter((g) => g.itens.length > 0);
  },
};
