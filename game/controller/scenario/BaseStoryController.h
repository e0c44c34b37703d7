#pragma once
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/scenario/StoryInitialData.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/net/scenario/ScenarioApi.h"
#include "game/view/scenario/StoryButtons.h"

namespace Varek::Controller::Scenario {

// What stands in front of a story. A tap anywhere else on the screen is one on the first button.
class StoryControls : public Component {
 public:
  WIRED(StorySkipButtonView, skipButton);
  WIRED(StorySkipSceneButtonView, scenarioSceneSkipButton);
  WIRED(MuseumButtonPartsView, museumButtonPartsView);
};

// What the screens of stories and poems share: pages and voices, the question at a branch, the museum, the ways out.
class BaseStoryController : public BaseQuestOutBattleController, public IScenarioEventHandler {
 public:
  using InitialPreData = StoryInitialPreData;
  using InitialPostData = StoryInitialPostData;
  using PostTransitionScene = Varek::PostTransitionScene;

  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  BackType ViewBackType() const override { return BackType::Black; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressAndroidBackKey() override;

  void OnMuseumBackScenarioButton() override { MuseumTransition(museumListIndex - 1); }
  void OnMuseumNextScenarioButton() override { MuseumTransition(museumListIndex + 1); }
  void OnMuseumSceneCloseButton() override;

 protected:
  using Pages = std::vector<VarekQuestStoryMstModel>;

  // Where a story after a battle leads. It needs no screen, so it can follow a movie.
  struct WayToResult {
    int questStageMstId, questDataId;
    bool isFirstAnswer;
    PostTransitionScene postTransitionScene;

    void operator()() const;
  };

  // From the server; 0 asks for all. After a failure there is no answer, and the player has been told.
  RoutineOf<Ptr<const GetScenarioStoryMstRes>> Request(int storyIndex, int storyNo);
  RoutineOf<Pages> FetchPages(int storyIndex, int storyNo);
  // Of pages on the device. Texts that have been lost only come back with the pages.
  static bool HaveTexts(const Pages& pages);
  static Routine DownloadVoices(Pages pages);
  Routine BifurcationStoryChoice(bool isScenario);
  QuestStageMstModel Stage() const { return QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId); }

  bool IsLastInMuseum() const { return museumListIndex == std::ssize(questScenarioMstIdList); }
  void ShowMuseumButtons(MuseumButtonPartsView& view, bool hasNextPage = false) const;

  bool BeginLeaving() { return !std::exchange(_istransision, true); }  // true the first time only
  static void GoToBattle(int questStageMstId, int deckDataId);
  WayToResult ToResult() const { return {questStageMstId, questDataId, isFirstAnswer, postTransitionScene}; }
  void LeaveSideStory() const;
  // After the movie this screen is gone.
  static void PlayMovieThen(Model::Mst::MovieResourceType type, int value, const Callback<>& next);

  QuestViewType questViewType{};
  int storyIndex = 1, storyNo = 1, questStageMstId = 1, deckDataId = 1, questDataId{};
  bool isTutorial{}, isMuseum{}, isFirstAnswer{};
  PostTransitionScene postTransitionScene{};

 private:
  template <class Data>
  void TakeOver(const Data& data);
  bool IsInterrupted() const;
  void MuseumTransition(int listIndex);

  std::vector<int> questScenarioMstIdList;
  int characterUniqueId{};
  int museumListIndex{};  // from 1
  bool _istransision{};
};

}  // namespace Varek::Controller::Scenario
