import { quebraDiesel } from "../diesel/diesel-step";
import type { Sim } from "./record";
import { PASSO } from "./working";

/** The block gave way: its share of the risk is large, or at least half of what the run added. */
const culpaDoBloco = (s: Sim): boolean =>
  s.riscoBloco > 50 || (s.riscoBloco > 0 && s.riscoBloco >= 0.5 * (s.risk - s.risco0));

/** What broke the engine in this step, as the player reads it. */
export function quebraMotor(s: Sim): string {
  const { E: e } = s;
  const giro = PASSO.rpm > e.lim + 300;
  if (e.diesel) {
    const propria = quebraDiesel(s);
    if (propria) return propria;
    if (culpaDoBloco(s)) {
      return `Torque demais para o ${e.M.nome}: biela entortou (internos fracos para esse débito).`;
    }
    return giro
      ? "Giro demais: válvula encostou no pistão."
      : "O motor não aguentou: os internos estavam no fim da vida.";
  }
  if (culpaDoBloco(s)) return `Torque demais para o ${e.M.nome}: biela entortou (internos fracos para essa pressão).`;
  if (PASSO.res.knock * 1.4 > PASSO.res.lean * 260) return "Detonou: junta de cabeçote queimada.";
  return giro ? "Giro demais: válvula encostou no pistão." : "Mistura pobre: pistão furado.";
}
