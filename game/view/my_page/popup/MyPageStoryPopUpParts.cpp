/*
 * Shows a job's story on the character screen, as far as its level has opened it. SetUI decides
 * whose story is told and passes that model to Show, which takes the name, level and chapters all
 * from it. OnCreate has by then moved the story text into the scroll view's content, so that it
 * scrolls.
 */
#include "game/view/my_page/popup/MyPageStoryPopUpParts.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::View::MyPage {

namespace {

constexpr TextKey chapterText{50529}, levelText{50576}, opensText{20735};

}  // namespace

void MyPageStoryPanel::OnCreate() { storyValueText->GetObject().SetParent(storyScrollView->Content().Get(), false); }

void MyPageStoryPanel::Show(const CharacterModel& job) {
  auto stories = Model::Mst::CharacterStoryMstModelRepository::GetByMstId(job.CharacterMstId());
  // Sorting by release level puts the opened chapters at the front, which the lock line below
  // relies on. Chapters of equal level keep the repository's order.
  std::ranges::stable_sort(stories, {}, [](const auto& story) { return story->releaseLevel; });
  // A model with a data id below 1 counts as level 1, whatever its own level says.
  const int level = job.CharacterDataId() < 1 ? 1 : job.Level();
  std::vector<std::string> opened;
  for (const auto& story : stories)
    if (story->releaseLevel <= level) opened.push_back(story->story);
  // This is only logged. The panel still opens, with an empty story.
  if (opened.empty())
    Log::Error("{}.{}(): {} is null.", "MyPageStoryPopUpParts", "SetUI",
               stories.empty() ? "currentCharacterStoryMstItr" : "openedStoryMstItr");

  nameValueText->SetText(job.Name());
  storyValueText->SetText(opened.empty() ? "" : Join(opened, "\n\n") + "\n");
  const bool hasMore = opened.size() < stories.size();
  storyLockValueText->GetObject().SetActive(hasMore);
  // The first closed chapter sits right after the opened ones. With release levels 1, 20 and 40 at
  // level 25, two are open, so the line names chapter 3 and level 40.
  if (hasMore)
    storyLockValueText->SetText(fmt::format("{}{}\n{}{}{}", chapterText(), opened.size() + 1, levelText(),
                                            stories[opened.size()]->releaseLevel, opensText()));
}

void MyPageStoryPopUpParts::SetUI(const CharacterModel& characterModel) {
  // For a default dress-up, the range value holds the wearer's character id. If no wearer is
  // found, the given model tells its own story.
  const auto dress = BattleCharacterMultipleModelRepository::GetByCharacterMstId(characterModel.CharacterMstId());
  const auto wearer = dress && dress->IsTypeEnum(BattleCharacterMultipleModel::TypeEnum::DefaultDressUp)
                          ? CharacterModelRepository::GetDataOrMstByCharacterMstId(dress->RangeValue())
                          : nullptr;
  storyPanel->Show(wearer ? *wearer : characterModel);
}

void MyPageStoryPopUpParts::SetBackgroundChangeButtonGrayout(bool isGrayout) {
  buttonGroup->backgroundChangeButton->iconImage->SetColor(isGrayout ? Color(Config::ViewDefine::museumGreyColor)
                                                                     : Color::White());
}

}  // namespace Varek::View::MyPage
