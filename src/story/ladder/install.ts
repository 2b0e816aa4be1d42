/*
 * Adds the Zardel ladder to the game: its rivals, rules, races, missions and scenes go in as one
 * block, its first mission is linked to a7_final, and progress events are watched to count results
 * and give prizes.
 */
import { ganchos } from "../../core";
import { juntaBloco, ligaMissao } from "../assembly/add-block";
import { progresso } from "../missions/missions";
import { cartaoZardel } from "./ladder-card";
import { ENTRE_ZARDEL, eventosZardel, missoesZardel, regrasZardel } from "./ladder-races";
import { cenasZardel } from "./ladder-scenes";
import { carrosParaZardel, contaZardel, premiosZardel, zardelNoQuadro } from "./ladder-state";
import { nomeZardel, ZARDEL, zardelDe } from "./ladder-table";
import { rivaisZardel } from "./member-cars";
import { olharZardel } from "./member-look";
import { juntaAdesivosZardel, telaAdesivoZardel } from "./team-sticker";

/** The rival team's ladder, on top of the story's tables. */
export function instalaZardel(): void {
  juntaAdesivosZardel();
  juntaBloco({
    rivais: rivaisZardel(),
    regras: regrasZardel(),
    eventos: eventosZardel(),
    missoes: missoesZardel(),
    cenas: cenasZardel(),
    entreSerie: ENTRE_ZARDEL,
  });
  ligaMissao("a7_final", [ZARDEL[0].id]);
  // A result against a member, won or lost, is counted before the missions hear of it through
  // antes; prizes come after them, and only for a win. Events without a ladder race go straight
  // through to antes.
  progresso.estende("zardel", (antes) => (tipo, dados) => {
    const integrante = tipo === "evento" && "ev" in dados ? zardelDe(dados.ev)?.id : undefined;
    const venceu = "venceu" in dados && !!dados.venceu;
    if (integrante) contaZardel(integrante, venceu);
    antes(tipo, dados);
    if (integrante && venceu) premiosZardel();
  });
  Object.assign(ganchos, {
    carrosParaZardel,
    cartaoZardel,
    nomeZardel,
    olharZardel,
    telaAdesivoZardel,
    zardelNoQuadro,
  } satisfies Partial<typeof ganchos>);
}
