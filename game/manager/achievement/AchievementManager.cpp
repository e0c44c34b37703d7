/*
 * Asks the game's server how achievements stand for the current scene and reports the completed
 * ones to the platform's service.
 */
#include "game/manager/achievement/AchievementManager.h"

#include "framework/social/KorvoSocial.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/net/achievement/AchievementApi.h"

namespace Varek::Manager::Achievement {

void AchievementManager::CheckAchievementProgress(std::function<void()> onFinish, ApiErrors onError) {
  // The closure owns onFinish, because the answer can arrive after this call has returned.
  const auto report = [onFinish = std::move(onFinish)](const auto& answer) {
    for (const auto& [id, isComplete, progress] : answer.accomplishList)
      if (isComplete)
        Korvo::KorvoSocial::ReportProgress(
            id, progress, [id](bool isReported) { Log::Debug("{} 完了: {}", id, isReported ? "True" : "False"); });
    // Runs even when no entry is complete.
    onFinish();
  };
  AchievementApi::CheckAchievement({.sceneName = CurrentScreen::SceneName()}, report, std::move(onError));
}

}  // namespace Varek::Manager::Achievement
