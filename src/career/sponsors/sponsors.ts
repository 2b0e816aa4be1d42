import { S } from "../../core";
import { ATOS, missaoFeita } from "../../events";
import { missaoDef } from "../../story";

export interface Patrocinador {
  id: string;
  nome: string;
  /** Street and track fame, and the act with the mission that stands for it. */
  req: { rua?: number; pista?: number; ato?: number; missao?: string };
  /** Weekly pay, and the most that it adds to a won prize. */
  semana: number;
  bonus: number;
  desc: string;
}

// biome-ignore format: a table
/** Who sponsors a driver, from the corner shop to the country's largest names. */
export const PATROS: Patrocinador[] = [
  { id: "graxa", nome: "Graxa & Cia", req: { rua: 15 }, semana: 600, bonus: 150, desc: "Loja de lubrificantes do bairro." },
  { id: "posto", nome: "Posto Brasil", req: { rua: 35 }, semana: 1200, bonus: 300, desc: "Combustível com desconto e a galera do racha." },
  { id: "peca", nome: "Peça Fácil", req: { pista: 30 }, semana: 2000, bonus: 500, desc: "A loja da Internet. Quer o nome nos campeonatos." },
  { id: "retifica", nome: "Retífica Pedra Alta", req: { pista: 60 }, semana: 3500, bonus: 900, desc: "Motor feito à mão. Patrocina quem anda forte." },
  { id: "rq", nome: "Ronquel Racing Team", req: { rua: 60, pista: 100 }, semana: 6000, bonus: 1500, desc: "A equipe da cidade inteira." },
  { id: "ferrumax", nome: "Ferrumax", req: { pista: 140, ato: 11, missao: "a11_etapa" }, semana: 9000, bonus: 2200, desc: "Peças forjadas e billet. Quer o nome no vidro de quem passa na vistoria nacional." },
  { id: "bicotrom", nome: "Bicotrom", req: { pista: 170, ato: 15, missao: "a15_serra" }, semana: 12000, bonus: 3000, desc: "Módulos e bicos. Patrocina quem acerta o motor no frio da serra." },
  { id: "vultra_metanol", nome: "Vultra Metanol", req: { pista: 200, ato: 18, missao: "a18_kelly" }, semana: 15000, bonus: 3800, desc: "Combustível de corrida, do metanol ao nitrometano." },
  { id: "rqtech", nome: "Rontech", req: { pista: 240, ato: 25, missao: "a25_tres" }, semana: 20000, bonus: 5000, desc: "Turbinas e compounds. Quer três mil cavalos com o nome deles no capô." },
  { id: "ondrel", nome: "Ondrel", req: { pista: 280, ato: 28, missao: "a28_conta" }, semana: 26000, bonus: 6500, desc: "A marca da Super Final. Patrocina a equipe que leva a final para casa." },
];

/** The sponsor under contract. */
export const patroAtual = (): Patrocinador | null => PATROS.find(({ id }) => id === S?.patro) ?? null;

/** The story of this build reaches as far as the sponsor asks. */
export const patroNoJogo = ({ req: { ato } }: Patrocinador): boolean => ato === undefined || ATOS.length > ato;

export function patroHistOk({ req: { ato, missao } }: Patrocinador): boolean {
  if (ato === undefined) return true;
  return missao && missaoDef(missao) ? missaoFeita(S, missao) : (S.ato || 0) >= ato;
}

/** The sponsor would sign the player today. */
export const podePatro = (p: Patrocinador): boolean =>
  patroNoJogo(p) && patroHistOk(p) && S.famaRua >= (p.req.rua ?? 0) && S.famaPista >= (p.req.pista ?? 0);
