/*
 * Keeps the visited screens in one list that all controllers share, which is why the methods are
 * static. AddQueueData appends, PopTransitionQueue drops the last entry, and the readers fall back
 * to the default scene or empty data when the list is too short. AfterGoingBack works on a copy,
 * so its result counts only once the caller stores it.
 */
#include "game/controller/common/screen/ScreenHistory.h"

#include <algorithm>

namespace Varek::Controller::Common {

namespace {

constexpr std::string_view sceneBlackList[] = {"test",
                                               "TestTransitionBack",
                                               "TutorialMovie",
                                               "GuildBoxGachaOP",
                                               "CleanController",
                                               "Poem",
                                               "Scenario",
                                               "Novel",
                                               "QuestResult",
                                               "GveResult",
                                               "GveBattleController",
                                               "QuestBattleController",
                                               "PelqQuestBattleController",
                                               "PigQuestBattleController"};

// The pointer leads into the vector and is good only until entries are added or removed, so it is
// fetched anew for each use.
ScreenHistory::QueueData* Previous() {
  auto& entries = ScreenHistory::queueDatas();
  return entries.size() < 2 ? nullptr : &entries[entries.size() - 2];
}

}  // namespace

std::vector<ScreenHistory::QueueData>& ScreenHistory::queueDatas() {
  // Allocated once and not destroyed, so the list can still be used while other statics are being
  // torn down.
  static auto& entries = *new std::vector<QueueData>;
  return entries;
}

std::string ScreenHistory::GetBackScene() { return Previous() ? Previous()->scene : defaultScene; }

BaseInitialData ScreenHistory::GetCurrentSceneInitialData() {
  return queueDatas().empty() ? BaseInitialData() : queueDatas().back().initial;
}

BaseInitialData ScreenHistory::GetPreviousSceneInitialData() {
  return Previous() ? Previous()->initial : BaseInitialData();
}

void ScreenHistory::UpdateCurrentInitialData(const BaseInitialData& data) {
  if (!queueDatas().empty()) queueDatas().back().initial = data;
}

bool ScreenHistory::UpdateBackSceneInitialData(const BaseInitialData& data) {
  if (!Previous()) return false;
  Previous()->initial = data;
  return true;
}

void ScreenHistory::PopTransitionQueue() {
  if (!queueDatas().empty()) queueDatas().pop_back();
}

void ScreenHistory::AddQueueData(QueueData entry) {
  queueDatas().push_back(std::move(entry));
  // An eleventh entry pushes out the oldest. One removal is enough, as each call adds one.
  if (queueDatas().size() > queueMaxNum) queueDatas().erase(queueDatas().begin());
}

std::vector<ScreenHistory::QueueData> ScreenHistory::AfterGoingBack() {
  auto entries = queueDatas();
  if (!entries.empty()) entries.pop_back();
  // Looks through the whole list: [Mypage, QuestStageMenu, QuestBattleController, QuestResult]
  // loses its last entry above and the battle here, which leaves QuestStageMenu as the current
  // screen.
  std::erase_if(entries, [](const QueueData& entry) { return std::ranges::count(sceneBlackList, entry.scene) > 0; });
  if (entries.empty()) entries.push_back({defaultScene, {}});
  return entries;
}

}  // namespace Varek::Controller::Common
