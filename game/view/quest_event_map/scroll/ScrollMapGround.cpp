/*
 * Works out from the stage list how far the player has come, and gives the land its origin and
 * picture. The next stage is looked up at the index clearCount, so the cleared stages are expected
 * to come first.
 */
#include "game/view/quest_event_map/scroll/ScrollMapGround.h"

#include "game/view/quest_event_map/board/MapPieces.h"

namespace Varek::View::QuestEventMap {

ScrollMapProgress ScrollMapProgress::Of(const Stages& stages, QuestLevelType level) {
  const auto isCleared = [](const auto& stage) { return stage->questVarekStageDataModel.hasGotFirstReward; };
  ScrollMapProgress progress{.clearCount = static_cast<int>(std::ranges::count_if(stages, isCleared))};
  bool isNextLocked = false;
  if (progress.clearCount < std::ssize(stages)) {
    const auto& next = stages[static_cast<size_t>(progress.clearCount)];
    isNextLocked = !next->CanPlayStage();
    // If there are gaps among the cleared stages, the one found here may itself be cleared, and
    // the id stays 0.
    if (!isNextLocked && !isCleared(next)) progress.nextStageId = next->questVarekStageDataModel.questStageMstId;
  }
  // It opens together with the way to the next stage.
  const int needed = StageClearCountForHoleEffect + (isNextLocked ? 1 : 0);
  // Nine clears open the hole on the normal level if the tenth stage can be played or doesn't
  // exist; while it is locked, ten are needed.
  progress.isHoleOpen = level == QuestLevelType::Hard || progress.clearCount >= needed;
  return progress;
}

void HangOnLeftEdge(SceneObject& land) {
  constexpr Vector2 leftMiddle{0, 0.5f};
  auto& transform = land.GetTransform();
  transform.SetAnchors(leftMiddle, leftMiddle);
  transform.SetPivot(leftMiddle);
  transform.SetAnchoredPosition({});
}

void ScrollMapGround::Show(const SpritePtr& picture) { backgroundImage->SetSprite(PictureOrDark(picture)); }

}  // namespace Varek::View::QuestEventMap
