/*
 * Sorts scenes into kinds by looking their names up in fixed tables. The kinds overlap:
 * "TutorialMovie" is an additional, a tutorial and a movie scene at once, so one positive answer
 * doesn't rule out the others. Names must match exactly, including case, and an unknown name
 * belongs to no kind. The core scenes have a richer table, which both IsCoreScene() and
 * AdditionalScenesOf() read, so one new row there serves both.
 */
#include "game/config/SceneKinds.h"

#include <algorithm>

namespace Varek::Config {

namespace {

constexpr std::string_view additionalSceneList[] = {"Common", "CardDetail", "CharacterDetail", "TutorialMovie",
                                                    "GachaBonusDetail"};
constexpr std::string_view tutorialSceneList[] = {"TutorialGacha", "TutorialName", "TutorialMovie",
                                                  "TutorialResourceDownload", "TutorialCharacterSelection"};
constexpr std::string_view movieSceneList[] = {"TutorialMovie", "GuildTutorialMovie", "GuildBoxGachaOP"};

// A core scene with room for five companions. Unused places stay empty, and the first empty one
// ends the list, so companions must be entered without a gap. A sixth doesn't compile until the
// array grows.
struct CoreScene {
  std::string_view name;
  std::string_view additional[5] = {};
};
// Companions may be shared: "QuestBattlePlay" stands under both QuestBattleController and
// PigQuestBattleController. A companion's name therefore doesn't tell which core scene brought it.
constexpr CoreScene coreSceneList[] = {
    {"CleanController"},
    {"QuestBattleController", {"QuestBattlePlay", "QuestBattleUI"}},
    {"PelqQuestBattleController", {"PelqQuestBattlePlay", "PelqQuestBattleUI"}},
    {"RaidBattleController", {"RaidBattlePlay", "RaidBattleUI"}},
    {"GveBattleController", {"GveBattlePlay", "GveBattleUI"}},
    {"QuestTutorialController"},
    {"GvgBattleController", {"GvgBattlePlayVer2", "GvgBattleUIVer2"}},
    {"GvgBattleControllerVer2",
     {"GvgBattlePlayVer2", "GvgBattleUIVer2", "GvgReplayUIVer2", "GvgVOZSupporterUIVer2", "GvgVOZPlayerUIVer2"}},
    {"SpaceStarwisps"},
    {"SugorokuController", {"SugorokuPlay", "SugorokuUI"}},
    {"PigQuestBattleController", {"QuestBattlePlay", "PigQuestBattleUI"}},
    {"InsectController", {"InsectPlay", "InsectUI"}}};

bool IsIn(const auto& list, std::string_view name) { return std::ranges::find(list, name) != std::end(list); }

}  // namespace

bool SceneKinds::IsCoreScene(std::string_view sceneName) {
  return std::ranges::find(coreSceneList, sceneName, &CoreScene::name) != std::end(coreSceneList);
}
bool SceneKinds::IsAdditionalScene(std::string_view sceneName) { return IsIn(additionalSceneList, sceneName); }
bool SceneKinds::IsTutorialScene(std::string_view sceneName) { return IsIn(tutorialSceneList, sceneName); }
bool SceneKinds::IsMovieScene(std::string_view sceneName) { return IsIn(movieSceneList, sceneName); }

// Copies the places before the first empty one: "SugorokuController" gives "SugorokuPlay" and
// "SugorokuUI". When all five are filled, as for "GvgBattleControllerVer2", the search ends at the
// array's end and all five are returned. An unknown name and a core scene without companions, such
// as "CleanController", both give an empty list; IsCoreScene() tells them apart. The views point
// at string literals, so they stay valid after the call.
std::vector<std::string_view> SceneKinds::AdditionalScenesOf(std::string_view coreScene) {
  const auto found = std::ranges::find(coreSceneList, coreScene, &CoreScene::name);
  if (found == std::end(coreSceneList)) return {};
  return {std::begin(found->additional), std::ranges::find(found->additional, "")};
}

}  // namespace Varek::Config
