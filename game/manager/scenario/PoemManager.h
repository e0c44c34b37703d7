#pragma once
#include "game/manager/scenario/StoryMusic.h"
#include "game/view/quest_out_battle/QuestBlurEffects.h"
#include "game/view/scenario/PoemContentParts.h"
#include "game/view/scenario/StoryButtons.h"

namespace Varek::Manager::Scenario {

using View::Scenario::PoemContentParts;

// The columns of one form of poem.
class PoemContainer : public Component {
 public:
  WIRED_LIST(PoemContentParts, columns, 1);
};

// Plays a poem page by page. The columns of a divided one show their page one after the other, and turn it together.
class PoemManager : public Component {
 public:
  enum class PlayType { Play, Skip };
  using Pages = std::vector<VarekQuestStoryMstModel>;
  static constexpr float resolutionOrigin = 10;  // of the blur, when a page begins

  // The pages of each column, from the left.
  void PlayPoem(const std::vector<Pages>& stories, const QuestStageMstModel& questStageMstModel);
  void OnPoemSkip(bool isMuseum);
  void MoveToNextScene();

  // They stand in front of everything here, and are the screen's.
  Ref<StorySkipSceneButtonView> scenarioSceneSkipButton;
  Ref<MuseumButtonPartsView> museumButtonPartsView;

 private:
  void StopAllRoutines();
  Routine PlayPoemSequence();
  Routine ClearStory();
  Routine TransitionToNextScene();
  Routine ClearTextWhenDone(double leastTime);
  void TurnPage();
  void PlayBgm(const PoemContentParts& column);
  void PlayBlurAnimation(float endValue, double duration, double delay, Ease ease);

  WIRED_SELF(Canvas, canvas);  // around those of the pictures, which would else fill the screen
  WIRED(PoemContainer, poemContainer);
  WIRED(PoemContainer, divisionPoemContainer);
  WIRED_SELF(View::QuestOutBattle::QuestGaussianBlurEffectView, questGaussianBlurEffectView);

  QuestStageMstModel questStageMstModel;
  std::vector<Ref<PoemContentParts>> poemContentPartsList;
  Ref<PoemContentParts> currentPoemContentParts;
  int currentStoryIndex{}, maxStoryIndex{};
  PlayType currentPlayType = PlayType::Play;
  bool isInited{}, isPlayEnd{};
  StoryMusic music;
  Tween blurring;
};

}  // namespace Varek::Manager::Scenario

namespace Varek {
using Manager::Scenario::PoemManager;
}  // namespace Varek
