import type { GanchosArt } from "./art";
import type { GanchosAudio } from "./audio";
import type { GanchosBay3d } from "./bay3d";
import type { GanchosCareer } from "./career";
import type { GanchosCharacters } from "./characters";
import type { GanchosCity } from "./city";
import type { GanchosDyno } from "./dyno";
import type { GanchosEvents } from "./events";
import type { GanchosExhaustWheels } from "./exhaust_wheels";
import type { GanchosInstruments } from "./instruments";
import type { GanchosLessons } from "./lessons";
import type { GanchosMenus } from "./menus";
import type { GanchosMultiplayer } from "./multiplayer";
import type { GanchosOnline } from "./online";
import type { GanchosPlatform } from "./platform";
import type { GanchosPowertrain } from "./powertrain";
import type { GanchosRace } from "./race";
import type { GanchosStory } from "./story";
import type { GanchosStoryContent } from "./story_content";
import type { GanchosVenues } from "./venues";
import type { GanchosWorkshop } from "./workshop";

/** Every optional operation of the game, each declared in the file of the room that owns it. */
export interface Ganchos
  extends GanchosArt,
    GanchosAudio,
    GanchosBay3d,
    GanchosCareer,
    GanchosCharacters,
    GanchosCity,
    GanchosDyno,
    GanchosEvents,
    GanchosExhaustWheels,
    GanchosInstruments,
    GanchosLessons,
    GanchosMenus,
    GanchosMultiplayer,
    GanchosOnline,
    GanchosPlatform,
    GanchosPowertrain,
    GanchosRace,
    GanchosStory,
    GanchosStoryContent,
    GanchosVenues,
    GanchosWorkshop {}

/**
 * Calls towards rooms that the caller may not import, or that may be missing: `ganchos.somUi?.("clique")`.
 * The owner fills its own operations in its `instala()`.
 */
export const ganchos: Ganchos = {};
