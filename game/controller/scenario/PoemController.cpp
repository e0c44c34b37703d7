/*
 * Plays a poem as one or two columns of pages and then moves to whatever its view type leads to.
 * PoemInit does the work in a fixed order: load the main column, add a second one if the
 * configuration pairs the index with another, download the voices, and only then hand everything
 * to the manager. A poem without pages leaves through OnNextScene, the same exit as one that has
 * been played.
 */
#include "game/config/ConfigRepository.h"
#include "game/controller/scenario/BaseStoryController.h"
#include "game/data/story/StoryConfigValue.h"
#include "game/manager/scenario/PoemManager.h"
#include "game/model/common/Mapped.h"

namespace Varek::Controller::Scenario {

using Data::Story::DivisionPoemInfo;
using Data::Story::StoryConfigValue;

// The screen of a poem: before a battle, after it, or in the museum.
class PoemController : public BaseStoryController {
 public:
  // Replaces the base's default of 1.
  PoemController() { storyIndex = 2; }

  void OnSkipButtonClicked() override { poemManager->OnPoemSkip(isMuseum); }
  void OnSkipSceneButtonClicked() override {
    if (isMuseum)
      OnSkipButtonClicked();
    else
      poemManager->MoveToNextScene();
  }
  void OnNextScene(bool isAllSkip) override;
  void OnGetQuestStoryMstList(int, int, std::function<void(const GetScenarioStoryMstRes&)>) override {}

 private:
  void OnStart() override;
  Routine PoemInit();
  // An empty result makes PoemInit leave the screen.
  RoutineOf<Pages> LoadMainColumn();

  WIRED(PoemManager, poemManager);
  WIRED(StoryControls, controls);
};
SCENE("Poem", PoemController);

// The manager gets its buttons before the task starts, so they are in place by the time PlayPoem
// runs.
void PoemController::OnStart() {
  poemManager->scenarioSceneSkipButton = controls->scenarioSceneSkipButton;
  poemManager->museumButtonPartsView = controls->museumButtonPartsView;
  StartTask(PoemInit());
}

Routine PoemController::PoemInit() {
  std::vector<Pages> columns{co_await LoadMainColumn()};
  if (columns.front().empty()) co_return OnNextScene(false);
  // With a record of base 2 and division 5, a poem of index 2 gets the pages of 5 as its second
  // column. No record, a division index of 0 or an empty answer leaves the poem with one column.
  const auto division = FirstWith(ConfigRepository::Get<StoryConfigValue>().divisionPoemInfo,
                                  &DivisionPoemInfo::basePoemStoryIndex, storyIndex);
  if (const int divisionStoryIndex = division ? division->divisionPoemStoryIndex : 0)
    if (auto pages = co_await FetchPages(divisionStoryIndex, 0); !pages.empty()) columns.push_back(std::move(pages));
  for (const Pages& pages : columns) co_await DownloadVoices(pages);
  poemManager->PlayPoem(columns, Stage());
  if (isMuseum) ShowMuseumButtons(*controls->museumButtonPartsView);
}

// The server decides how a story that has branched goes on, so that one is never read from the device.
RoutineOf<PoemController::Pages> PoemController::LoadMainColumn() {
  // An index in the list goes straight to the request at the end. Stored pages of any other index
  // are used only if there are some and their texts are still there.
  if (!std::ranges::count(ConfigRepository::Get<StoryConfigValue>().bifurcationStoryIndexList, storyIndex)) {
    co_await BifurcationStoryChoice(false);
    if (auto stored = VarekQuestStoryMstModelRepository::GetByStoryIndex(storyIndex);
        !stored.empty() && HaveTexts(stored))
      co_return stored;
  }
  co_return co_await FetchPages(storyIndex, 0);
}

void PoemController::OnNextScene(bool) {
  // A second call, such as a tap while the screen is already being left, ends here, so only one
  // transition starts.
  if (!BeginLeaving()) return;
  if (isMuseum) return OnTransitionSceneBackStart();
  switch (questViewType) {
    case QuestViewType::Pre: return GoToBattle(questStageMstId, deckDataId);
    case QuestViewType::Post: return ToResult()();
    case QuestViewType::MirrowA:
    case QuestViewType::MirrowB:
    case QuestViewType::MirrowC: return LeaveSideStory();
    case QuestViewType::None:
    case QuestViewType::AreaIntroduction:
    case QuestViewType::Ending: break;
  }
}

}  // namespace Varek::Controller::Scenario
