// Races between simulated players over bad lines: npx tsx tools/live/run.ts [rooms]
import { BOA, comparaSalas, RUIM, rodadasRompidas, salasRompidas } from "./live-races";

const SALAS = Number(process.argv[2] ?? 3000);

/**
 * No chance here: i * 37 % 91 takes each value from 0 to 90 once in 91 rooms, so atraso covers 10
 * to 100 ms; room 3 gets 30.
 */
const ruim = await comparaSalas(SALAS, (i) => ({ ...RUIM, atraso: 10 + ((i * 37) % 91) }));
console.log("20 to 400 ms there and back, 5 % lost, breaks of up to 4 s:", ruim);
console.log("80 ms, give or take 20:", await comparaSalas(SALAS / 3, () => BOA));
console.log("breaks of 1 to 60 s, on one side or both:", await salasRompidas(SALAS));
console.log("the same in heats:", await rodadasRompidas(SALAS / 3));
