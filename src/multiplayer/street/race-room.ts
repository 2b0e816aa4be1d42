import { aberta, abrirOnline } from "../../online";
import { race, saiLivreSemResumo } from "../../race";
import { estaLivre } from "../../shell";
import { canalOk } from "../replay/channel-live";
import { MUNDO } from "../page-world";
import { criar, entrar, pronto } from "../room/rooms";
import { sair } from "./connection";
import { enviar } from "./send";
import { type Chamado, ehAtual, type EstadoRua } from "./state";

/** ms that the last words to the street get, between two looks at the room, and for as long as it is looked at. */
const DESPEDE_MS = 400;
const OLHA_MS = 300;
const DESISTE_MS = 30_000;

/** From the avenue to the race tab. */
function deixaRua(st: EstadoRua): void {
  st.paraRacha = true;
  if (race === st.R) saiLivreSemResumo(st.R);
  abrirOnline("racha");
}

/** Both said yes on the street: neither has to say it again in the room, for as long as he waits there. */
function autoPronto(codigo: string): void {
  const ate = performance.now() + DESISTE_MS;
  const olha = (): void => {
    const { st } = MUNDO;
    if (performance.now() > ate || (st && st.sala.codigo !== codigo)) return;
    if (st?.op?.oi && st.fase === "sala" && canalOk(st.canal) && aberta() && estaLivre()) pronto();
    else setTimeout(olha, OLHA_MS);
  };
  olha();
}

/** The caller opens a private room and tells the other its code. */
export async function abreSalaRacha(st: EstadoRua, { com, id }: Chamado): Promise<void> {
  deixaRua(st);
  await criar({ local: "rua", publica: false, serie: 1 }, true);
  const codigo = MUNDO.st?.sala.codigo;
  if (codigo) {
    enviar(st, { k: "sala", para: com, id, codigo });
    autoPronto(codigo);
  } else enviar(st, { k: "cancela", para: com, id });
  setTimeout(() => ehAtual(st) && sair(), DESPEDE_MS);
}

/** The called driver follows into the room. */
export async function vaiParaSala(st: EstadoRua, codigo: string): Promise<void> {
  deixaRua(st);
  sair();
  await entrar(codigo);
  autoPronto(codigo);
}
