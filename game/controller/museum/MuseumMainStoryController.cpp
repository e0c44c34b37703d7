/*
 * Lets the player read the stories of one arc again, sorted by character and chapter. Load builds
 * stories from the arc's map and the stages that the server reports; the selected character
 * decides which chapters are listed, and an opened chapter which story buttons appear. played
 * holds what the screen was entered with, and after a story it leads back to the same character,
 * chapter and story. ToggleChapter and SwitchCharacter change the list while it is faded out and
 * keep a mask over the scene meanwhile. Both rely on isChapterButtonOpen and questAreaMstId to
 * know what is open.
 */
#include "engine/motion/Tween.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/controller/museum/MuseumScreen.h"
#include "game/data/museum/MuseumQuestMapGroupTypeValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/museum/MuseumMainStoryInitialData.h"
#include "game/event_handler/scenario/StoryInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/net/museum/MuseumApi.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/museum/MuseumMainStory.h"

namespace Varek::Controller::Museum {

using namespace Model::QuestOutBattle;

// In seconds. slideTime has to stay below switchTime, or the list would still be moving when
// SwitchCharacter replaces its contents.
static constexpr double fadeTime = 0.3, switchTime = 0.8, slideTime = 0.5;
// How far to the side the list moves while the character changes.
static constexpr float slideWay = 100;

// An arc of the main story to read again. Who comes back from a story finds its chapter open.
class MuseumMainStoryController : public MuseumScreen,
                                  public EventHandler::Museum::IMuseumMainStoryEventHander,
                                  public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = MuseumMainStoryInitialData;

  BackType ViewBackType() const override;
  void Initialize(const BaseInitialData& data) override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnTransitionSceneBackStart() override;

  void OnMuseumMainStoryListButton(int questAreaMstId, Ref<MuseumMainStoryListParts> parts) override {
    StartTask(ToggleChapter(questAreaMstId, std::move(parts)));
  }
  void OnMuseumMainStoryScenarioButton(int scenarioButtonListIndex, int storyIndex, int questStageMstId,
                                       QuestScenarioType questScenarioType) override;
  void OnCharacterButton(int characterUniqueId, Ref<SceneObject> selectedCharacterButtonObj) override {
    StartTask(SwitchCharacter(characterUniqueId));
  }
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 private:
  RoutineOf<bool> Load() override;
  void OnAppeared() override;
  void ShowChapters();
  Routine ToggleChapter(int area, Ref<MuseumMainStoryListParts> parts);
  const MuseumStories::Story* FindPlayed() const;
  Routine SwitchCharacter(int characterUniqueId);

  WIRED(MuseumCharacterListScrollView, museumCharacterListScrollView);
  WIRED(MuseumMainStoryListView, museumMainStoryListView);

  // The default arc serves when the screen is entered without data of its own.
  InitialData played{.questMapGroupType = QuestMapGroupType::Impulse};
  MuseumStories stories;
  // Zero means that there is no character, and then no chapters are listed.
  int selectedCharacterUniqueId{};
  // Has to be read together with questAreaMstId, which keeps its value when the chapter is closed.
  bool isChapterButtonOpen = false;
  int questAreaMstId{};                       // the chapter opened last
  std::vector<MuseumStories::Story> chapter;  // its stories
};
SCENE("MuseumMainStory", MuseumMainStoryController);

MuseumMainStoryController::BackType MuseumMainStoryController::ViewBackType() const {
  // The group comes from the stored museum value, not from played. There is no default case, so a
  // compiler that checks switches over enums can point out a group that is added later.
  switch (MuseumQuestMapGroupTypeValue::GetValue<MuseumQuestMapGroupTypeValue>().museumMainStoryQuestMapGroupType) {
    case QuestMapGroupType::Hatred: return BackType::QuestHatred;
    case QuestMapGroupType::Real: return BackType::QuestReal;
    case QuestMapGroupType::Fusion: return BackType::QuestFusion;
    case QuestMapGroupType::Selection: return BackType::QuestSelection;
    case QuestMapGroupType::None:
    case QuestMapGroupType::Impulse: break;
  }
  return BackType::QuestCollapse;
}

void MuseumMainStoryController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) played = *given;
}

RoutineOf<bool> MuseumMainStoryController::Load() {
  // The map may be missing. OrBlank then supplies an empty record for the request and the title,
  // while stories stays empty and so yields no characters.
  const auto map = VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(
      QuestMapType::Normal, played.questMapGroupType, QuestLevelType::Normal);
  const auto progress = co_await MuseumApi::GetMainScenarioProgress({.questMapMstId = map.OrBlank().questMapMstId}, {},
                                                                    ShowErrorsAndLeave());
  if (!progress) co_return false;
  CheckMasterInfo(VarekQuestScenarioMstModelRepository::GetAll());
  CheckMasterInfo(QuestStageMstModelRepository::GetAll());
  if (map) stories = MuseumStories(map, progress->questStageMstIds);
  museumPageSubjectView->SetUI(map.OrBlank().name);

  const auto characters = stories.Characters();
  // The character of the story just read comes first, then the first in the list. With neither,
  // the id stays 0.
  selectedCharacterUniqueId = played.characterUniqueId;
  if (!selectedCharacterUniqueId && !characters.empty())
    selectedCharacterUniqueId = characters.front()->characterUniqueId;
  // Has to precede the search for the parts below, which looks in the list that this fills.
  ShowChapters();
  museumCharacterListScrollView->SetUI(characters, played.questMapGroupType, selectedCharacterUniqueId);

  // A chapter opens by itself only for someone who comes back with a character and whose chapter
  // is in the list. ToggleChapter ends by fading the list in, so only the other branch has to do
  // that here.
  const auto parts = museumMainStoryListView->GetPreviousSelectedMuseumMainStoryListParts(played.questAreaMstId);
  if (parts && played.characterUniqueId)
    StartTask(ToggleChapter(played.questAreaMstId, parts));
  else
    museumMainStoryListView->Fade(1, fadeTime);
  co_return true;
}

void MuseumMainStoryController::OnAppeared() {
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolMuseum);
}

// Without a character there are none.
void MuseumMainStoryController::ShowChapters() {
  const int id = selectedCharacterUniqueId;
  museumMainStoryListView->SetMuseumMainStoryListView(id ? stories.ChaptersOf(id) : std::vector<int>(),
                                                      stories.OpenChaptersOf(id), id,
                                                      played.questMapGroupType == QuestMapGroupType::Selection);
}

// Opens the chapter, also when another one is open, or closes it.
Routine MuseumMainStoryController::ToggleChapter(int area, Ref<MuseumMainStoryListParts> parts) {
  // Lasts until the routine ends, so that no second press comes in during the waits.
  const EventMaskCanvasScope mask(MaskType::Scene, true);
  // With nothing open, a press on chapter 5 opens it. A press on 7 then opens 7 in its place, and
  // another press on 7 closes it. This has to be worked out before questAreaMstId is overwritten.
  const bool opens = !isChapterButtonOpen || area != questAreaMstId;
  questAreaMstId = area;
  museumMainStoryListView->SetDeleteAllMainStoryScenarioButton();
  museumMainStoryListView->Fade(0, fadeTime);
  // The buttons are put in only once the list has faded out.
  co_await Seconds(fadeTime);
  if (opens) {
    // Has to be set before FindPlayed, which searches it and returns a pointer into it.
    chapter = stories.StoriesOf(area);
    parts->SetScenarioButtonList(chapter, FindPlayed());
  }
  isChapterButtonOpen = opens;
  museumMainStoryListView->SetScenarioButtonListScrollView(parts);
  co_await Seconds(fadeTime);
  museumMainStoryListView->Fade(1, fadeTime, false);
}

// The story that the player came back from, or null. It is looked for only under the character it
// was read with, and it must have been reached. The pointer holds until chapter is filled again.
const MuseumStories::Story* MuseumMainStoryController::FindPlayed() const {
  if (selectedCharacterUniqueId != played.characterUniqueId) return nullptr;
  const auto found = std::ranges::find_if(chapter, [this](const auto& story) {
    return story.isReached && story.questStageMstId == played.questStageMstId && story.storyIndex == played.storyIndex;
  });
  return found == chapter.end() ? nullptr : &*found;
}

void MuseumMainStoryController::OnMuseumMainStoryScenarioButton(int scenarioButtonListIndex, int storyIndex,
                                                                int questStageMstId,
                                                                QuestScenarioType questScenarioType) {
  // A button without a kind of story leads nowhere.
  if (questScenarioType == QuestScenarioType::None) return;
  // The list covers the character's stories, not just the open chapter, so the place in it differs
  // from the button's index. The button's index goes to chapter, and at throws if it is out of
  // range.
  const auto list = stories.ReadingListOf(selectedCharacterUniqueId);
  // Handed on counted from 1: the third story gives 3, and one that isn't in the list gives 0.
  const auto place = std::ranges::find(list, chapter.at(scenarioButtonListIndex).questScenarioMstId);
  HeaderCanvas::Instance()->SetActive(false);
  FooterCanvas::Instance()->SetActive(false);
  OnTransitionSceneStart(
      std::string(NameOf(questScenarioType == QuestScenarioType::Poem ? SceneType::Poem : SceneType::Scenario)),
      StoryInitialPreData{.storyIndex = storyIndex,
                          .questStageMstId = questStageMstId,
                          .deckDataId = 1,
                          .isMuseum = true,
                          .storyNo = 1,
                          .questScenarioMstIdList = list,
                          .characterUniqueId = selectedCharacterUniqueId,
                          .museumListIndex = place == list.end() ? 0 : static_cast<int>(place - list.begin()) + 1});
}

// Fades and slides the old chapters out, replaces them unseen and brings the new ones in from the
// same side.
Routine MuseumMainStoryController::SwitchCharacter(int characterUniqueId) {
  const EventMaskCanvasScope mask(MaskType::Scene, true);
  // Set first, because ShowChapters reads it further down.
  selectedCharacterUniqueId = characterUniqueId;
  museumCharacterListScrollView->SetUIEffect(characterUniqueId);
  SceneObject& list = museumMainStoryListView->ChapterList();
  Tween::MoveX(&list, slideWay, slideTime);
  museumMainStoryListView->Fade(0, switchTime);
  // Waits for the longer of the two movements: the slide takes 0.5 seconds and the fade 0.8.
  co_await Seconds(switchTime);

  // The open chapter belonged to the other character. If this stayed true, the back button would
  // try to close a chapter instead of leaving.
  isChapterButtonOpen = false;
  museumMainStoryListView->SetCloseMuseumMainStoryListView();
  museumMainStoryListView->SetDeleteAllMainStoryScenarioButton();
  // Puts the list exactly where the way back in begins, whatever the first slide left.
  list.GetTransform().SetAnchoredPosition({slideWay, 0});
  ShowChapters();
  Tween::MoveX(&list, 0, slideTime);
  museumMainStoryListView->Fade(1, switchTime);
  // Keeps the mask until the new list is fully visible.
  co_await Seconds(switchTime);
}

// --- The ways out

// From a story the history leads back into it.
void MuseumMainStoryController::OnTransitionSceneBackStart() {
  // The first press on back only closes the open chapter: the same area goes to ToggleChapter,
  // which therefore closes it. The next press leaves the screen.
  if (isChapterButtonOpen) {
    const auto parts = museumMainStoryListView->GetPreviousSelectedMuseumMainStoryListParts(questAreaMstId);
    return OnMuseumMainStoryListButton(questAreaMstId, parts);
  }
  // The library's menu takes the place of the story, as otherwise back would switch between the
  // story and this screen.
  const std::string before = GetBackScene();
  if (before == NameOf(SceneType::Scenario) || before == NameOf(SceneType::Poem))
    return OnTransitionSceneStart(SceneType::MuseumLibraryMenu);
  BaseController::OnTransitionSceneBackStart();
}

void MuseumMainStoryController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // The lights on the character icons are stopped before the base class starts the transition.
  museumCharacterListScrollView->SetAllIconLightRollActive(false);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Museum
