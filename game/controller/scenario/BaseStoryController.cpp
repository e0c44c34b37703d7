/*
 * Holds what the story screens share: taking over their initial data, fetching pages and voices,
 * moving through the museum, and choosing the scene that follows. Data from before or after a
 * battle sets the fields that the later steps read, such as the stage and the story index.
 * Requests and downloads are coroutines that the screens can wait for. The ways out test for
 * special stages first and fall back to the usual battle or result scene.
 */
#include "game/controller/scenario/BaseStoryController.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/museum/MuseumMainStoryInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/manager/scenario/ScenarioEffectPlayer.h"

namespace Varek::Controller::Scenario {

using Extension = QuestOutBattleControllerExtension;

// A template, since the data for before and after a battle are separate types that share these
// field names.
template <class Data>
void BaseStoryController::TakeOver(const Data& data) {
  questViewType = data.questViewType;
  storyIndex = data.storyIndex;
  storyNo = data.storyNo;
  questStageMstId = data.questStageMstId;
  deckDataId = data.deckDataId;
  questDataId = data.questDataId;
  isTutorial = data.isTutorial;
}

// Data for before a battle also carries the museum's list and position, data for after it the
// scene to go to next. With other data the fields keep their values.
void BaseStoryController::Initialize(const BaseInitialData& data) {
  if (const auto* pre = data.As<InitialPreData>()) {
    TakeOver(*pre);
    isMuseum = pre->isMuseum;
    questScenarioMstIdList = pre->questScenarioMstIdList;
    characterUniqueId = pre->characterUniqueId;
    museumListIndex = pre->museumListIndex;
  } else if (const auto* post = data.As<InitialPostData>()) {
    TakeOver(*post);
    postTransitionScene = post->postTransitionScene;
  }
}

void BaseStoryController::OnPressAndroidBackKey() {
  Log::Debug("{} Androidバックキー", SceneName());
  // While a mask blocks the key, the press is only logged; otherwise a popup says that the key is
  // disabled here.
  if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
  ShowPopupWithAndroidBackkeyDisabled({});
}

// --- Pages

bool BaseStoryController::IsInterrupted() const { return IsOpenPopup() || IEventMask::Instance()->CheckIsMask(); }

// Returns null on failure, but not before the error popup and a transition it may cause are over.
// The caller therefore doesn't go on while the screen is being left.
RoutineOf<Ptr<const GetScenarioStoryMstRes>> BaseStoryController::Request(int index, int number) {
  const auto answer = co_await ScenarioApi::GetQuestStoryMstList({index, number}, {}, ShowErrors());
  if (answer) co_return answer;
  // The popup's OK may lead to the title. That move raises its mask a moment later, and ends this task with the screen.
  do {
    co_await Until([this] { return !IsInterrupted(); });
    // The pause gives a late mask time to appear. If a popup or mask is up at its end, the loop
    // waits again, so null is returned after a pause that ends undisturbed.
    co_await Seconds(TransitionTime);
  } while (IsInterrupted());
  co_return nullptr;
}

// A failed request and an answer without records both give an empty list; callers can't tell them
// apart by it.
RoutineOf<BaseStoryController::Pages> BaseStoryController::FetchPages(int index, int number) {
  Pages pages;
  if (const auto answer = co_await Request(index, number))
    for (const auto& record : answer->varekQuestStoryMstList)
      pages.emplace_back(MakePtr<Data::Mst::VarekQuestStoryMstRecord>(record));
  co_return pages;
}

// True for an empty list as well, as all_of finds no page without texts.
bool BaseStoryController::HaveTexts(const Pages& pages) {
  return std::ranges::all_of(
      pages, [](const auto& page) { return LocalizationManager::HasTextsOfStory(page->questStoryMstId); });
}

// The pages are taken by value, so they live in the coroutine for as long as it runs. Pages
// without a voice sheet add no files, and with no files the download is not started.
Routine BaseStoryController::DownloadVoices(Pages pages) {
  std::vector<std::string> files;
  for (const auto& page : pages)
    if (!page->voiceQueueSheet.empty())
      std::ranges::copy(Manager::Scenario::FilesOfCueSheet(page->voiceQueueSheet), std::back_inserter(files));
  if (!files.empty()) co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(files, false);
}

Routine BaseStoryController::BifurcationStoryChoice(bool isScenario) {
  // The choice between branches belongs to the story after a battle; for other view types the
  // index and isFirstAnswer stay as they are.
  if (questViewType != QuestViewType::Post) co_return;
  const auto choice = co_await Extension::BifurcationStoryChoice(questStageMstId, isScenario);
  // An index of -1 means that the choice names no other story, so the current one is kept.
  // isFirstAnswer is taken over in either case.
  if (choice.nextStoryIndex != -1) storyIndex = choice.nextStoryIndex;
  isFirstAnswer = choice.isFirstAnswer;
}

// --- The museum

void BaseStoryController::ShowMuseumButtons(MuseumButtonPartsView& view, bool hasNextPage) const {
  // museumListIndex counts from 1, so 0 means a place outside the list, and both arrows are then
  // off. In a list of three, index 1 has no way back; index 3 has a way on if more pages follow or
  // IsLastInMuseum denies the end.
  const bool isInList = museumListIndex >= 1 && museumListIndex <= std::ssize(questScenarioMstIdList);
  view.GetObject().SetActive(true);
  view.SetUI(isInList && museumListIndex > 1, isInList && (hasNextPage || !IsLastInMuseum()), Stage().OrBlank().name);
}

void BaseStoryController::MuseumTransition(int listIndex) {
  if (listIndex < 1 || listIndex > std::ssize(questScenarioMstIdList)) return;
  museumListIndex = listIndex;
  // listIndex counts from 1 and the vector from 0: index 1 reads element 0. The range check above
  // makes this access valid.
  const auto entries =
      VarekQuestScenarioMstModelRepository::GetByQuestScenarioMstId(questScenarioMstIdList[listIndex - 1]);
  if (entries.empty()) return;
  const auto& entry = entries.front();
  const QuestScenarioType type = entry.ScenarioType();
  // Scenario and character match entries open the scenario scene and poems the poem scene. Other
  // types have no scene here, so the move ends.
  const bool isScenario = type == QuestScenarioType::Scenario || type == QuestScenarioType::CharacterMatch;
  if (!isScenario && type != QuestScenarioType::Poem) return;
  // The list, the character and the new index travel along, so that the next screen can move
  // through the museum in the same way.
  OnTransitionSceneStart(std::string(NameOf(isScenario ? SceneType::Scenario : SceneType::Poem)),
                         InitialPreData{.storyIndex = entry->matchQuestStoryIndex,
                                        .questStageMstId = entry->questStageMstId,
                                        .deckDataId = 1,
                                        .isMuseum = true,
                                        .storyNo = 1,
                                        .questScenarioMstIdList = questScenarioMstIdList,
                                        .characterUniqueId = characterUniqueId,
                                        .museumListIndex = listIndex});
}

void BaseStoryController::OnMuseumSceneCloseButton() {
  const int area = Stage().OrBlank().questAreaMstId;
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(area);
  // Returns to the museum's story list at the current stage and story. If the area has no map, the
  // group is passed as None.
  OnTransitionSceneStart(std::string(NameOf(SceneType::MuseumMainStory)),
                         MuseumMainStoryInitialData{questStageMstId, area, characterUniqueId,
                                                    map ? map.MapGroup() : QuestMapGroupType::None, storyIndex});
}

// --- The ways out

void BaseStoryController::GoToBattle(int questStageMstId, int deckDataId) {
  if (Extension::IsSpaceStarwispsStage(questStageMstId))
    return Extension::TransitionToSpaceStarwispsGameScene(questStageMstId);
  Extension::TransitionToQuestSceneAsCreateBattle(questStageMstId, deckDataId, false);
}

// Works on its own fields and goes through Instance(), so it can be called later without the story
// screen that made it. The special stages are tested first and win over a requested stage menu;
// what remains goes to the result scene.
void BaseStoryController::WayToResult::operator()() const {
  if (Extension::IsSpaceStarwispsStage(questStageMstId))
    return Extension::TransitionToSpaceStarwispsResultScene(questStageMstId);
  if (postTransitionScene == PostTransitionScene::QuestStageMenu)
    return Instance()->OnTransitionSceneStart(SceneType::QuestStageMenu, LoadMode::Replace);
  Extension::TransitionToQuestResultScene(questDataId, questStageMstId, isFirstAnswer);
}

void BaseStoryController::LeaveSideStory() const {
  const Callback<> toStages = [] { Extension::TransitionToQuestStageMenuSceneFromResult(true); };
  // This one view type goes straight to the stages; the others see a movie first.
  if (questViewType == QuestViewType::MirrowC)
    toStages();
  else
    PlayMovieThen(MovieResourceType::mirrowLoopMovie, 0, toStages);
}

void BaseStoryController::PlayMovieThen(MovieResourceType type, int value, const Callback<>& next) {
  // When CheckPlayMovie returns false, next is run here at once. Otherwise it is left to the
  // movie, which was handed the callback; calling it here too would run it twice.
  if (!MovieResourceManager::CheckPlayMovie(type, value, next)) next();
}

}  // namespace Varek::Controller::Scenario
