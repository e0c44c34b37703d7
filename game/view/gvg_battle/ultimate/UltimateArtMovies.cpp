/*
 * Holds the fixed staging of the gods' summoning films: which figure and background to use, and
 * where the effects stand. Movies builds the table at its first use, and Of picks an entry by the
 * god's number. What comes back is a reference into that one table, so callers share it and
 * nothing is copied. A number outside the table leads to the empty entry at the front instead of
 * failing.
 */
#include "game/view/gvg_battle/ultimate/UltimateArtMovies.h"

namespace Varek::View::GvgBattle {

namespace {

// The upper and lower end of a twister, as children of it. The upper one is the ground effect
// again, turned 180 degrees about z so that it stands on its head. Four of god 6's five twisters
// take these ends; the last, E, goes without.
std::vector<EffectObject> TwisterEnds() {
  // Places are within the twister and so grow with its scale: under twister A, whose height is
  // scaled by 2.5, the 145 here becomes 362.5 outside it.
  return {{"GDS006_twist_top", {0, 145, 0}, {0, 0, 180}, {2, 2.4f, 2}, "GDS006_twist_ground"},
          {"GDS006_twist_ground", {}, {}, {2, 1.2f, 2}}};
}

// By the god's number.
const std::vector<UltimateArtMovie>& Movies() {
  // An entry's position in the list is its god's number, so a new god goes at the end and none may
  // be moved or taken out. The empty first entry has null names and no effects; a std::string must
  // not be made from those names. Fields go by order: object, place, turn, scale, resource,
  // children. Where children follow without a resource of their own, as in GDS005_tornado, a
  // nullptr has to hold the resource's place. Naming a resource lets one effect appear several
  // times under different object names, as GDS003_ice_ex does. A negative x scale mirrors the
  // effect sideways.
  static const auto& movies = *new std::vector<UltimateArtMovie>{
      {},
      {"GDsmn_001",
       nullptr,
       {
           {"GDS_001", {}, {}, {1, 1, 1}},
           {"GDS_001LanceEdge", {-8, -4.56f, 0}, {}, {1, 1, 1}},
           {"GDS_001CloudWipe", {0, -0.5f, 1}, {}, {1, 1, 1}},
           {"GDS003_frontwind_start", {0, 0, 3}, {0, 180, 0}, {0.02f, 0.02f, 1}},
       }},
      {"GDSmn_002",
       "GDS_002_bg",
       {
           {"GDS002_last_glow", {0, 26.89f, -3.4f}, {0, 180, 0}, {1, 1, 1}},
           {"GDS002_handfire", {0, 13.04f, -0.24f}, {}, {1, 1, 1}},
           {"GDS002_handfire_b", {3.02f, 9.47f, -0.87f}, {}, {1, 1, 1}, "GDS002_handfire"},
           {"GDS002_start_dust", {-1.67f, -2.88f, 9.33f}, {0, 180, 0}, {0.5f, 0.5f, 0.5f}},
           {"GDS002_bg_cloud", {0, 66.6f, 57}, {0, 180, 0}, {2, 2, 2}},
           {"GDS002_wind_fierdust", {0, 32.2f, 108.6f}, {0, 180, 0}, {1, 1, 1}},
           {"GDS002_fireball", {0, 64.8f, 50.2f}, {0, 180, 0}, {2, 2, 2}},
           {"GDS002_wind_fierdust_b", {0, -0.5f, 133.3f}, {0, 180, 0}, {1, 1, 1}, "GDS002_wind_fierdust"},
           {"GDS002_wind_fire", {0, 0, 169.1f}, {0, 180, 0}, {1.3f, 1.3f, 1.3f}},
           {"GDS002_wind_fire_b", {0, -25.9f, 85.4f}, {0, 180, 0}, {1.5f, 1.5f, 1.5f}, "GDS002_wind_fire"},
       }},
      {"GDSmn_003",
       nullptr,
       {
           {"GDS003_auraring", {0, 0, 21.6f}, {0, 180, 0}, {2.5f, 2.5f, 2.5f}},
           {"GDS003_glow", {0, -40.9f, -5.2f}, {0, 180, 0}, {5, 5, 5}},
           {"GDS003_ice_ex", {0, 3.5f, -4.3f}, {0, 180, 0}, {4, 4, 4}},
           {"GDS003_ice_ex_b", {0, 3.5f, 0}, {0, 180, 0}, {2.5f, 2.5f, 2.5f}, "GDS003_ice_ex"},
           {"GDS003_frontwind", {0, 0, 48.9f}, {0, 180, 0}, {0.5f, 0.5f, 0.5f}},
           {"GDS003_frontwind_start", {0, 0, 45.9f}, {0, 180, 0}, {0.25f, 0.25f, 1}},
           {"GDS003_frontwind_b", {0, 0, 50}, {0, 180, 0}, {7, 5, 5}, "GDS003_frontwind"},
           {"GDS003_frontwind_start_b", {0, 5.89f, 45.9f}, {0, 180, 0}, {1.5f, 1.5f, 1}, "GDS003_frontwind_start"},
           {"GDS003_frontwind_start_c", {0, 0, 45.9f}, {0, 180, 360}, {4, 4, 2}, "GDS003_frontwind_start"},
           {"GDS003_bg", {0, -48, 169.9f}, {180, 180, 180}, {10, 10, 10}},
       }},
      {"GDsmn_004",
       nullptr,
       {
           {"GodSummonMeteor", {}, {0, 180, 0}, {1, 1, 1}},
           {"GodSummonMeteor2", {}, {0, 180, 0}, {1, 1, 1}},
           {"GodSummonMeteor3", {0, 0, -1}, {0, 180, 0}, {1, 1, 1}},
       }},
      {"GDsmn_005",
       "GDS_005_bg",
       {
           {"GDS003_frontwind_A", {0, 0, 21.36f}, {0, 180, 0}, {-0.5f, 0.5f, 0.5f}, "GDS003_frontwind"},
           {"GDS005_tornado_start", {0, -76.6f, 190}, {0, 180, 0}, {1, 1, 1}},
           {"GDS005_cloud_top", {0, 136, 102}, {0, 180, 0}, {5, 7, 5}},
           {"GDS005_cloud_top_right", {0, 146, 115}, {0, 180, 180}, {3, 3, 4}, "GDS005_cloud_ground"},
           {"GDS005_cloud_ground_dark", {0, -126, 102}, {0, 180, 180}, {5, 5, 5}, "GDS005_cloud_top"},
           {"GDS005_cloud_ground_S", {0, -102, 81.4f}, {0, 180, 0}, {3, 4, 2}, "GDS005_cloud_ground"},
           {"GDS005_cloud_ground_M", {0, -59, 115}, {0, 180, 0}, {-4, 4, 4}, "GDS005_cloud_ground"},
           {"GDS005_tornado",
            {0, -32.6f, 124.6f},
            {0, 180, 0},
            {1.5f, 2, 1.5f},
            nullptr,
            {{"GDS005_tornado_start", {}, {}, {1, 1, 1}}}},
           {"GDS005_door", {0, 10, 60}, {0, 180, 0}, {1, 1, 1}},
           {"GDS005_door_end", {0, 0, 60}, {0, 180, 0}, {1, 1, 1}},
       }},
      {"GDsmn_006",
       "GDS_006_bg",
       {
           {"GDS006_twister_t02_A", {77, -171, 200}, {0, 180, 0}, {2, 2.5f, 2}, "GDS006_twister_t02", TwisterEnds()},
           {"GDS006_twister_t02_B",
            {-93.1f, -158, 326},
            {0, 180, 0},
            {2, 2.5f, 2},
            "GDS006_twister_t02",
            TwisterEnds()},
           {"GDS006_twister_t02_C", {-88, -171, 685}, {0, 180, 0}, {3, 3.5f, 3}, "GDS006_twister_t02", TwisterEnds()},
           {"GDS006_twister_t02_D", {144, -171, 912}, {0, 180, 0}, {3, 3.5f, 3}, "GDS006_twister_t02", TwisterEnds()},
           {"GDS006_twister_t02_E", {-51, -171, 1305}, {0, 180, 0}, {3, 3.5f, 3}, "GDS006_twister_t02"},
           {"GDS006_sonick_wave_A", {0, -0.35f, -0.1f}, {3, 0, 0}, {0.3f, 0.3f, 0.3f}, "GDS006_sonick_wave"},
           {"GDS006_sonick_wave_B", {0, -0.35f, 0}, {12, 0, 0}, {0.2f, 0.2f, 0.2f}, "GDS006_sonick_wave"},
           {"GDS006_sonick_wave_C", {0, -0.35f, 0}, {12, 0, 0}, {0.1f, 0.1f, 0.1f}, "GDS006_sonick_wave"},
       }},
  };
  // Allocated once and never freed, so references into the table stay valid even while other
  // static objects are being destroyed at exit.
  return movies;
}

}  // namespace

// The result can be kept for as long as the program runs, and must be treated as read-only.
const UltimateArtMovie& UltimateArtMovie::Of(int godType) {
  // std::ssize is signed, which keeps the comparison with an int honest. With seven entries, 1 to
  // 6 find their god, while -1, 0 and 7 get the empty entry.
  return Movies()[godType > 0 && godType < std::ssize(Movies()) ? static_cast<size_t>(godType) : 0];
}

}  // namespace Varek::View::GvgBattle
