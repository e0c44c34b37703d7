/*
 * Fills the panel of a playable stage with label and value pairs, shows one pair at a time and
 * opens or closes it by its width. Setup comes first: until it has seen a playable stage, the
 * other methods return without doing anything.
 */
#include "game/view/quest_event_map/board/MapStageInfoView.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::QuestEventMap {

namespace {
constexpr float openingTime = 0.8f;
}

void MapStageInfoView::Setup(const SetupArgument& argument) {
  isPlayable = argument.isPlayable;
  GetObject().SetActive(isPlayable);
  if (!isPlayable) return;
  const auto ratio = [](int part, int whole) { return fmt::format("{}/{}", part, whole); };
  // The order must follow Map2DStageInfoType, as ChangeInfo uses its value as the index. Mission
  // is 2, so it picks the third entry, such as "3/5".
  textDataArray = {
      {argument.questName, ""},
      {LocalizationManager::Localize(51547, "AP："), std::to_string(argument.ap)},
      {LocalizationManager::Localize(51548, "ミッション："), ratio(argument.missionClearNum, argument.missionNum)},
      {LocalizationManager::Localize(51549, "参加報酬："),
       ratio(argument.receivedParticipantRewardNum, argument.participantRewardNum)},
  };
  ChangeInfo(Map2DStageInfoType::QuestName);
}

void MapStageInfoView::ChangeInfo(Map2DStageInfoType type) {
  if (!isPlayable) return;
  const auto& [category, body] = textDataArray.at(static_cast<size_t>(type));
  viewRoot->categoryText->SetText(category);
  viewRoot->bodyText->SetText(body);
  viewRoot->bodyText->GetObject().SetActive(!body.empty());
}

void MapStageInfoView::Show() {
  if (!isPlayable) return;
  // Brings an earlier opening to its end first, so that a panel that is already active stands at
  // full width and isn't opened anew.
  opening.Complete();
  if (GetObject().IsActiveSelf()) return;
  GetObject().SetActive(true);
  viewRoot->GetObject().GetTransform().SetScale({0, 1});
  opening = Tween::Scale(viewRoot, {1, 1}, openingTime).SetEase(Ease::OutBack);
}

void MapStageInfoView::Hide() {
  if (!isPlayable) return;
  // The tween has to end before the width is set to 0, or it would go on widening the closed
  // panel.
  opening.Complete();
  viewRoot->GetObject().GetTransform().SetScale({0, 1});
  GetObject().SetActive(false);
}

}  // namespace Varek::View::QuestEventMap
